import type { OutOfStockCondition } from '@/records/goods/out-of-stock'
import type { Query } from '@/platform/pages'
import { getTime } from '@/core/util/dates'

/** What finds the line that a log or an order names; nothing when the list hands it over. */
export function lookupOf({ type, orderNo, orderDetailNo, startDate }: Query): OutOfStockCondition | undefined {
  const range = { startDate, endDate: getTime() }
  if (type === 'jump')
    return { orderNo, ...range }
  if (type === 'jumps')
    return { orderDetailNo, ...range }
}
