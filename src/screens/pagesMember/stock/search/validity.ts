import type { StockQueryForm } from '@/records/goods/stock-query'

type Validity = Pick<StockQueryForm, 'startInvalidDate' | 'endInvalidDate'>

/** Why a date cannot be taken: the other one stands on its wrong side. */
export const wrongDate = ({ startInvalidDate: start, endInvalidDate: end }: Validity, changed: keyof Validity): string | undefined =>
  start && end && start > end ? `请选择正确的${changed === 'startInvalidDate' ? '开始' : '结束'}时间` : undefined

/** The date that is still missing for a range. */
export function missingDate({ startInvalidDate: start, endInvalidDate: end }: Validity): string | undefined {
  if (Boolean(start) !== Boolean(end))
    return start ? '请选择结束时间' : '请选择开始时间'
}
