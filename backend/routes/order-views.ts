import type { Context } from 'hono'
import type { OrderQueryCondition } from '../../src/records/order-list.ts'
import type { Env } from '../caller.ts'
import type { Order } from '../world/orders/orders.ts'
import { refuse } from '../answer.ts'
import { caller, ownCustomers } from '../caller.ts'
import { staffOf } from '../world/customers/customers.ts'
import { salesmanOf } from '../world/orders/orderers.ts'
import { isPromoter } from '../world/people/people.ts'

/** Refuses whoever has not been granted it. */
export function needRight(c: Context<Env>, right: string) {
  if (!caller(c).account.rights.includes(right)) refuse('1', '您暂未获得此操作的权限')
}

/** The orders that a list is about: the caller's, his team's or one member's, or those that promoters brought in. */
export function ordersInView(c: Context<Env>, { mSalesmanId, leaderAudit, isTeamLeader, isPopularizeOrder }: OrderQueryCondition): Order[] {
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  const world = c.get('world')
  const staff = staffOf(world, salesmanId)
  const promoters = world.salesmen.filter(isPromoter).map(promoter => promoter.salesmanId)
  if (isPopularizeOrder === 'Y') needRight(c, 'PopularizeOrder')
  const wanted = isPopularizeOrder === 'Y'
    ? promoters
    : mSalesmanId ? staff.filter(member => member === mSalesmanId) : leaderAudit === 'Y' || isTeamLeader === 'Y' ? staff : [salesmanId]
  return [...world.orders.values()].filter(order => !order.isOffline && order.orgId === orgId && wanted.includes(order.salesmanId)).reverse()
}

/** Which orders the caller may see: his own, his customers', and with the right to them the promoters'. */
export function visibility(c: Context<Env>): (order: Order) => boolean {
  const { account, session } = caller(c)
  const world = c.get('world')
  const customers = new Set(ownCustomers(c).map(customer => customer.buyersId))
  return order => order.orgId === session.orgId
    && (order.salesmanId === account.salesmanId || customers.has(order.buyersId) || (account.rights.includes('PopularizeOrder') && isPromoter(salesmanOf(world, order))))
}

export function visibleOrder(c: Context<Env>, orderId = ''): Order {
  const order = c.get('world').orders.get(orderId)
  return order && visibility(c)(order) ? order : refuse('1', '没有这张订单，或您无权查看')
}
