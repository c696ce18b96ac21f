import type { CreditAccountInfo } from '@/records/customers/credit'
import { numAdd } from '@/core/util/decimal'

/** By how much the limit is exceeded; undefined when it isn't, or when there is no limit to compare with. */
export function excessAmount({ oweMoney, credit }: Pick<CreditAccountInfo, 'oweMoney' | 'credit'>): string | undefined {
  const excess = credit === '' || credit == null ? '0.00' : numAdd(oweMoney, credit)
  return excess === '0.00' ? undefined : excess
}

/** The same in days. */
export function excessDays({ oweDays, days }: Pick<CreditAccountInfo, 'oweDays' | 'days'>): number | undefined {
  const excess = Number.parseInt(String(oweDays)) - Number.parseInt(String(days))
  return excess > 0 ? excess : undefined
}
