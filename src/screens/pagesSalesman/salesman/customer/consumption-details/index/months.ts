import type { Amount } from '@/core/util/amount'
import type { ConsumptionDetailsVo, ConsumptionMonthVo } from '@/records/customers/transaction'
import { groupDigits } from '@/core/util/money'

export type JoinedMonth = ConsumptionMonthVo & Required<Pick<ConsumptionMonthVo, 'consumptionDetailsVoList'>>

/** A page may end within a month. The next one goes on with it, and the totals of the first hold. */
export function joinMonths(months: readonly ConsumptionMonthVo[]): JoinedMonth[] {
  const joined = new Map<string | undefined, JoinedMonth>()
  for (const month of months) {
    const known = joined.get(month.time) ?? { ...month, consumptionDetailsVoList: [] }
    const ids = new Set(known.consumptionDetailsVoList.map(entry => entry.consumptionId))
    const added = (month.consumptionDetailsVoList ?? []).filter(entry => !ids.has(entry.consumptionId))
    joined.set(month.time, { ...known, consumptionDetailsVoList: [...known.consumptionDetailsVoList, ...added] })
  }
  return [...joined.values()]
}

/** The last second of a month "2024-02". */
export function endOfMonth(month: string): string {
  const [year, number] = month.split('-').map(Number) as [number, number]
  return `${month}-${new Date(year, number, 0).getDate()} 23:59:59`
}

export const monthName = (month?: string) => month ? `${month.replace('-', '年')}月` : '-'

/** "2024-5-7" */
export const dayName = (time = '') => time.slice(0, 10).replaceAll('-0', '-')

/** Groups the thousands of an amount and leaves its decimals alone; other text stays as it is. */
export function groupThousands(amount: Amount): string {
  const text = String(amount ?? '-').trim()
  const [, minus, whole, decimals = ''] = /^(?:\+|(-))?(\d+)(\.\d*)?$/.exec(text) ?? []
  return whole ? `${minus ?? ''}${groupDigits(whole)}${decimals}` : text
}

/** Payments of these kinds have no page of their own. */
export const hasDetail = ({ payType }: ConsumptionDetailsVo) => !['5', '6'].includes(payType)
