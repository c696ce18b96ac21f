import { formatNumberToUnit } from '@/core/util/money'
import { getTime } from '@/core/util/dates'

/** An amount with the unit that the server gives it, or else in yuan. */
export const amountText = (amount?: string, unit?: string) =>
  unit ? `${amount ?? '-'}${unit}` : `${amount ? formatNumberToUnit(amount) : '-'}元`

/** Notes when the figures have come. */
export const timed = <Figures extends object>({ data }: { data: Figures }) =>
  ({ data: { ...data, updatedAt: getTime('MM-dd HH:mm') } })
