/*
 * Defines the tabs of a promoter's order list and turns the chosen tab into the condition of the
 * query. The condition then goes through `pageOwnOrders`, which narrows it to promoted orders.
 */
import type { OrderTab } from '@/components/orders/order-states'
import type { OrderQueryCondition } from '@/records/orders/order-list'
import type { PageQuery } from '@/records/app/page'
import type { SettlementState } from '@/records/promoters/promoter-earnings'
import type { RoleIndex } from '@/records/people/user'
import { myPageOrder } from '@/api/orders/orders'

/** How far the commission has been paid; empty for all. What the customer has yet to pay stands apart. */
export type SettledState = SettlementState | 'WAIT_PAY' | ''

const all: OrderTab<SettledState>[] = [
  { name: '全部', state: '' },
  { name: '待支付', state: 'WAIT_PAY', count: 'wailPayCounts' },
  { name: '待结算', state: 'NO_SETTLEMENT', count: 'waitSettleCount' },
  { name: '部分结算', state: 'PART_SETTLEMENT', count: 'partSettleCount' },
  { name: '结算完成', state: 'FINISH_SETTLEMENT', count: 'finishSettleCount' },
  { name: '失效', state: 'INVALID', count: 'invalidCount' },
]

/** External promoters have nothing to do with payments. */
export const settledTabs = (role: RoleIndex) => all.filter(({ state }) => role !== 3 || state !== 'WAIT_PAY')

/**
 * WAIT_PAY is no settlement state, so it is asked for as NO_SETTLEMENT together with a process
 * state. The tab 待结算 sends the same settlement state with an empty process state.
 */
export const settlementCondition = (state: SettledState): OrderQueryCondition => state === 'WAIT_PAY'
  ? { settlementState: 'NO_SETTLEMENT', processStatCode: 'WAIT_PAY' }
  : { settlementState: state, processStatCode: '' }

/**
 * The mark comes after the spread, so it wins over a value in the caller's condition, and the
 * caller's query is left unchanged.
 */
export const pageOwnOrders = (query: PageQuery<OrderQueryCondition>) =>
  myPageOrder({ ...query, condition: { ...query.condition, isPopularizeOrder: 'Y' } })
