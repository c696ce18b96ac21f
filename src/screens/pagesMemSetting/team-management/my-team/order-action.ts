import type { ProcessStatCode } from '@/records/orders/order'
import type { RoleIndex } from '@/records/people/user'
import { $orderStat } from '@/core/order-stat'

const actions = { UNREVIEWED: '去审核', WAIT_PAY: '取消订单', SEND: '查看物流' } as const
export type TeamOrderAction = typeof actions[keyof typeof actions]

/** What can be done about a team's order from the list: nothing where the user's role may do nothing in that state. */
export const actionFor = (state: ProcessStatCode, role: RoleIndex): TeamOrderAction | undefined =>
  $orderStat[role]?.[state]?.opt.length ? (actions as Partial<Record<ProcessStatCode, TeamOrderAction>>)[state] : undefined
