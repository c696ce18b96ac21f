import type { Context } from 'hono'
import type { OrderQueryCondition } from '../../../src/records/orders/order-list.ts'
import type { Env } from '../../caller.ts'
import type { Order } from '../../world/orders/orders.ts'
import type { World } from '../../world/world.ts'
import { refuse } from '../../answer.ts'
import { caller, callingSalesman, ownCustomers } from '../../caller.ts'
import { salesmanOf } from '../../world/orders/orderers.ts'
import { isPromoter } from '../../world/people/people.ts'
import { membersOf, salesmenUnder, teamsUnder } from '../../world/people/teams.ts'
import { fromChannel } from '../../world/purchases/order-channel.ts'

/** Refuses whoever has not been granted it. */
export function needRight(c: Context<Env>, right: string) {
  if (!caller(c).account.rights.includes(right)) refuse('1', '您暂未获得此操作的权限')
}

/** Whose orders a list is about. Ids in the condition only narrow what the caller may see anyway. */
function staffAsked(
  world: World,
  salesmanId: string,
  { mSalesmanId, leaderAudit, isTeamLeader, juniorTeamId, isAll }: OrderQueryCondition,
): string[] {
  if (mSalesmanId) return salesmenUnder(world, salesmanId).filter(member => member === mSalesmanId)
  if (leaderAudit !== 'Y' && isTeamLeader !== 'Y') return [salesmanId]
  if (!juniorTeamId && isAll !== 'N') return salesmenUnder(world, salesmanId)
  return teamsUnder(world, salesmanId).filter(team => juniorTeamId ? team.teamId === juniorTeamId : team.leaderId === salesmanId)
    .flatMap(team => membersOf(world, team.teamId)).map(member => member.salesmanId)
}

/**
 * The orders that a list is about: the caller's, his team's or one member's, or those that promoters brought in.
 * A promoter sees what he brought in himself.
 */
export function ordersInView(c: Context<Env>, condition: OrderQueryCondition): Order[] {
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  const world = c.get('world')
  const isPromoted = condition.isPopularizeOrder === 'Y'
  const isOwn = isPromoter(callingSalesman(c))
  if (isPromoted && !isOwn) needRight(c, 'PopularizeOrder')
  const wanted = isPromoted && !isOwn
    ? world.salesmen.filter(isPromoter).map(promoter => promoter.salesmanId)
    : staffAsked(world, salesmanId, condition)
  const comesFrom = fromChannel(world, condition.orderSourceChannel)
  return [...world.orders.values()]
    .filter(order => !order.isOffline && order.orgId === orgId && wanted.includes(order.salesmanId) && comesFrom(order))
    .reverse()
}

/** Which orders the caller may see: his own, those of his teams, his customers', and with the right to them the promoters'. */
export function visibility(c: Context<Env>): (order: Order) => boolean {
  const { account, session } = caller(c)
  const world = c.get('world')
  const staff = salesmenUnder(world, account.salesmanId)
  const customers = new Set(ownCustomers(c).map(customer => customer.buyersId))
  return order => order.orgId === session.orgId
    && (staff.includes(order.salesmanId)
      || customers.has(order.buyersId)
      || (account.rights.includes('PopularizeOrder') && isPromoter(salesmanOf(world, order))))
}

export function visibleOrder(c: Context<Env>, orderId = ''): Order {
  const order = c.get('world').orders.get(orderId)
  return order && visibility(c)(order) ? order : refuse('1', '没有这张订单，或您无权查看')
}
