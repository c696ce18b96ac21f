import type { Context } from 'hono'
import type { OrderQueryCondition } from '../../src/records/order-list.ts'
import type { Env } from '../caller.ts'
import type { Order } from '../world/orders.ts'
import { refuse } from '../answer.ts'
import { caller, ownCustomers } from '../caller.ts'
import { staffOf } from '../world/customers.ts'

/** Refuses whoever has not been granted it. */
export function needRight(c: Context<Env>, right: string) {
  if (!caller(c).account.rights.includes(right)) refuse('1', '您暂未获得此操作的权限')
}

const promoterTypes = ['NATURAL_PERSON_SALESMAN', 'EXTERNAL_NATURAL_PERSON_SALESMAN']

/** The orders that a list is about: the caller's, his team's or one member's, or those that promoters brought in. */
export function ordersInView(c: Context<Env>, { mSalesmanId, leaderAudit, isTeamLeader, isPopularizeOrder }: OrderQueryCondition): Order[] {
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  const world = c.get('world')
  const staff = staffOf(world, salesmanId)
  const promoters = world.salesmen.filter(({ memberType }) => promoterTypes.includes(memberType)).map(promoter => promoter.salesmanId)
  if (isPopularizeOrder === 'Y') needRight(c, 'PopularizeOrder')
  const wanted = isPopularizeOrder === 'Y'
    ? promoters
    : mSalesmanId ? staff.filter(member => member === mSalesmanId) : leaderAudit === 'Y' || isTeamLeader === 'Y' ? staff : [salesmanId]
  return [...world.orders.values()].filter(order => !order.isOffline && order.orgId === orgId && wanted.includes(order.salesmanId)).reverse()
}

/** An order that the caller may see: his own, his customers', and with the right to them the promoters'. */
export function visibleOrder(c: Context<Env>, orderId = ''): Order {
  const { account, session } = caller(c)
  const world = c.get('world')
  const order = world.orders.get(orderId)
  const isPromoted = () => account.rights.includes('PopularizeOrder')
    && world.salesmen.some(salesman => salesman.salesmanId === order?.salesmanId && promoterTypes.includes(salesman.memberType))
  const isOurs = order?.orgId === session.orgId
    && (order.salesmanId === account.salesmanId || ownCustomers(c).some(customer => customer.buyersId === order.buyersId) || isPromoted())
  return order && isOurs ? order : refuse('1', '没有这张订单，或您无权查看')
}
