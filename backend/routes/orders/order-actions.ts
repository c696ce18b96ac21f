/*
 * Carries out what a salesman asks for an order: cancelling, closing, stopping invoicing,
 * confirming receipt and reviewing. Each handler gets the order through `visibleOrder`, which
 * refuses unknown orders and those the caller may not see, and then leaves the change to the order
 * functions of the world. The caller's name goes along with each change.
 */
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller, callingSalesman, family } from '../../caller.ts'
import { cancel, cancelInvoicing, close, review } from '../../world/orders/order-actions.ts'
import { salesmanOf } from '../../world/orders/orderers.ts'
import { record, sign } from '../../world/orders/order-steps.ts'
import { isPromoter } from '../../world/people/people.ts'
import { leadsTeam } from '../../world/people/teams.ts'
import { needRight, visibleOrder } from './order-views.ts'

/** Promoters have no rights of their own, and may do with their orders what others need a right for. */
const needRightOrPromoter = (c: Context<Env>, right: string) => { if (!isPromoter(callingSalesman(c))) needRight(c, right) }

/** What a salesman does with an order. */
export const orderActions = family()

orderActions.get('/app/member/order/cancelOrder', (c) => {
  // Unlike closing, this needs no right; seeing the order is enough to ask for it.
  cancel(c.get('world'), visibleOrder(c, c.req.query('orderId')), c.req.query('reason') ?? '', caller(c).account.name)
  return ok()
})

/**
 * The body shared by closing and stopping invoicing. `state` tells how the money is dealt with,
 * for example NOT_REFUND.
 */
interface StopRequest { orderId: string, refundRemark: string, state: string }

orderActions.post('/order/closeOrder', async (c) => {
  // The right is checked before the order is looked up, so a caller without it gets the same
  // answer whether or not the order exists.
  needRightOrPromoter(c, 'CloseOrder')
  const { orderId, refundRemark = '', state = '' } = await bodyOf<StopRequest>(c)
  close(c.get('world'), visibleOrder(c, orderId), refundRemark, state, caller(c).account.name)
  return ok()
})

orderActions.post('/order/cancelDistribution', async (c) => {
  needRightOrPromoter(c, 'OrderCancelDistribution')
  const { orderId, refundRemark = '', state = '' } = await bodyOf<StopRequest>(c)
  cancelInvoicing(c.get('world'), visibleOrder(c, orderId), refundRemark, state, caller(c).account.name)
  return ok()
})

/** Receipt of a parcel. */
orderActions.get('/app/member/order/comfirmOrder', (c) => {
  const { orderId, packageId } = c.req.query()
  const order = visibleOrder(c, orderId)
  // Signing works once per parcel: a second confirmation finds no unsigned parcel with this id and
  // is refused, as is an id that is not in the order.
  if (!order.parcels.some(parcel => parcel.packageId === packageId && !parcel.signed)) refuse('1', '包裹已收货')
  sign(order, packageId)
  record(order, '已确认收货', caller(c).account.name)
  return ok()
})

// An order that never needed a review has no reasons and answers with an empty list.
orderActions.get('/lht/order/findTriggeringConditionByOrderId', c => ok(visibleOrder(c, c.req.query('orderId')).reviewReasons ?? []))

orderActions.get('/lht/order/reviewOrderByLeader', (c) => {
  const { account } = caller(c)
  const order = visibleOrder(c, c.req.query('orderId'))
  const world = c.get('world')
  // Seeing an order is not enough to review it: it may be visible through a customer or the right
  // to promoters' orders, without the caller leading the team of its salesman.
  if (!leadsTeam(world, account.salesmanId, salesmanOf(world, order)?.teamId)) refuse('1', '只有队长可以审核订单')
  review(world, order, c.req.query('status') ?? '', account.name)
  return ok()
})
