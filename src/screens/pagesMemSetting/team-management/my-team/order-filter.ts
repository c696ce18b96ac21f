import type { OrderQueryCondition, OrderSourceChannel } from '@/records/orders/order-list'

/** What narrows the list of a team's orders. Dates hold the whole day, as "2025-03-09 23:59:59". */
export type OrderFilter = Required<
  Pick<OrderQueryCondition, 'userName' | 'productInfo' | 'startDate' | 'endDate' | 'isAll' | 'orderSourceChannel' | 'juniorTeamId'>
>

export const emptyFilter = (): OrderFilter =>
  ({ userName: '', productInfo: '', startDate: '', endDate: '', isAll: 'Y', orderSourceChannel: 'ALL', juniorTeamId: '' })

export const channels: { value: OrderSourceChannel, label: string }[] = [
  { value: 'ALL', label: '全部来源' },
  { value: 'LHT', label: '澜禾通订单' },
  { value: 'B2B', label: '汇购订单' },
  { value: 'EXTERNAL', label: '外部订单' },
]

type Dates = Pick<OrderFilter, 'startDate' | 'endDate'>

/** The dates with a new first or last day, or why it cannot be chosen. */
export function withDay(dates: Dates, end: keyof Dates, day: string): Dates | string {
  const changed = { ...dates, [end]: `${day} ${end === 'startDate' ? '00:00:00' : '23:59:59'}` }
  if (!changed.startDate || !changed.endDate || changed.startDate <= changed.endDate)
    return changed
  return end === 'startDate' ? '开始时间大于结束时间' : '结束时间小于开始时间'
}

/** A search takes both days or none. */
export function missingDay({ startDate, endDate }: Dates): string | undefined {
  if (Boolean(startDate) === Boolean(endDate))
    return undefined
  return startDate ? '请输入结束日期' : '请输入开始日期'
}
