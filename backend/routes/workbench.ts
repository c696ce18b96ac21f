/*
 * Gives the signed-in salesman his order totals, unread count and purchase counts. Each answer is
 * narrowed to his salesman id and the company of his session, so figures from another company of
 * his do not mix in. The two order totals share one function and differ only in where the period
 * starts.
 */
import type { Context } from 'hono'
import type { Env } from '../caller.ts'
import { ok } from '../answer.ts'
import { caller, family } from '../caller.ts'
import { workbenchTotals } from '../world/figures.ts'
import { unreadOrders } from '../world/messages.ts'
import { purchaseCounts } from '../world/purchases.ts'
import { midnight } from '../world/time.ts'

export const workbench = family()

/** The signed-in salesman's figures since a midnight. */
function totalsSince(c: Context<Env>, start: number) {
  const { account, session } = caller(c)
  const orders = [...c.get('world').orders.values()]
  // An order created exactly at `start` counts. The narrowing comes before the totals, since
  // `workbenchTotals` is given nothing but the orders.
  return ok(workbenchTotals(orders.filter(order => order.created >= start && order.salesmanId === account.salesmanId && order.orgId === session.orgId)))
}

workbench.get('/lht/app/workBench/totalBySalesman', c => totalsSince(c, midnight()))

workbench.get('/lht/app/workBench/monthTotalBySalesman', c => totalsSince(c, midnight(29)))

/** Unread messages. */
workbench.get('/lht/websiteMsg/statistics', (c) => {
  const { account, session } = caller(c)
  return ok(unreadOrders(c.get('world'), session.orgId, account.salesmanId).length)
})

workbench.post('/lht/purchase/pageListCount', (c) => {
  const { account, session } = caller(c)
  return ok(purchaseCounts(c.get('world').purchases.filter(order => order.salesmanId === account.salesmanId && order.orgId === session.orgId)))
})
