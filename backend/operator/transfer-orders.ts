/*
 * Lists transfer orders and moves one along by a named step. The state in each answer comes from
 * stateOf, not from a stored field.
 */
import type { TransferOrder } from '../world/zone/transfer-orders.ts'
import type { TransferStep } from '../world/zone/transfer-steps.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { stateOf, transferOrders as kept } from '../world/zone/transfer-orders.ts'
import { advanceTransfer, transferStepNames } from '../world/zone/transfer-steps.ts'

/** What the companies of the group do about the orders that they have placed with each other. */
export const transferOrders = family()

const shown = (order: TransferOrder) => {
  const { orderId, orderNum, buyerOrgId, sellerOrgId } = order
  return { orderId, orderNum, buyerOrgId, sellerOrgId, processStatCode: stateOf(order) }
}

// Spreading makes a new array, so reverse does not touch the kept orders. The last 50 come out
// with the latest first.
transferOrders.get('/transfer-orders', c => ok([...c.get('world').of(kept).values()].slice(-50).reverse().map(shown)))

transferOrders.post(`/transfer-orders/:order/:step{${transferStepNames.join('|')}}`, async (c) => {
  const world = c.get('world')
  const name = c.req.param('order')
  const order = [...world.of(kept).values()].find(({ orderId, orderNum }) => [orderId, orderNum].includes(name)) ?? refuse('1', '没有这张调拨订单')
  // Both fields may be missing and then reach advanceTransfer as undefined.
  const { share, reason } = await bodyOf<{ share: number, reason: string }>(c)
  advanceTransfer(world, order, c.req.param('step') as TransferStep, { share, reason }) // the pattern lets no other name pass
  // Read after the step, so processStatCode is the new one.
  return ok(shown(order))
})
