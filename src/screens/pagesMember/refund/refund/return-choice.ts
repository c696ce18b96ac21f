/*
 * Keeps which lines of a single order are ticked for return. A choice is not changed in place:
 * both toggles build a new one, or give undefined when no line is left, so callers must store what
 * they get. markedOrder then turns the choice into flags and a count on a copy of the order.
 */
import type { ApplyReturnItem, ApplyReturnOrderVo, ChosenReturn } from '@/records/after-sales/member-return'

/** Lines of one order. */
export interface ReturnChoice { orderId: string, lineIds: string[] }

export const isReturnable = ({ returnableQuantity }: Pick<ApplyReturnItem, 'returnableQuantity'>) => returnableQuantity > 0

export const returnableIds = ({ orderItemList = [] }: ApplyReturnOrderVo) => orderItemList.filter(isReturnable).map(({ id }) => id)

/**
 * Compares only the counts, which is enough as long as the choice holds no line twice and none
 * that can't go back.
 */
export const isAllChosen = (order: ApplyReturnOrderVo, choice?: ReturnChoice) =>
  choice?.orderId === order.orderId && choice.lineIds.length === returnableIds(order).length

const chosen = (orderId: string, lineIds: string[]) => lineIds.length ? { orderId, lineIds } : undefined

/** Ticks all that can go back, or takes all ticks away. */
export const toggleOrder = (order: ApplyReturnOrderVo, choice?: ReturnChoice) =>
  chosen(order.orderId, isAllChosen(order, choice) ? [] : returnableIds(order))

export function toggleLine(order: ApplyReturnOrderVo, { id }: ApplyReturnItem, choice?: ReturnChoice) {
  const lineIds = choice?.lineIds ?? []
  return chosen(order.orderId, lineIds.includes(id) ? lineIds.filter(other => other !== id) : [...lineIds, id])
}

/** The order with its ticks, as the server gets it with the application. */
export const markedOrder = (order: ApplyReturnOrderVo, index: number, choice: ReturnChoice): ChosenReturn => ({
  ...order,
  index,
  isAllCheck: isAllChosen(order, choice),
  selectNumber: choice.lineIds.length,
  orderItemList: (order.orderItemList ?? []).map(line => ({ ...line, isAllCheck: choice.lineIds.includes(line.id) })),
})
