import type { Context } from 'hono'
import type { Env } from '../caller'
import { ok } from '../answer'
import { caller, family } from '../caller'
import { workbenchTotals } from '../world/figures'
import { midnight } from '../world/time'

export const workbench = family()

/** The signed-in salesman's figures since a midnight. */
function totalsSince(c: Context<Env>, start: number) {
  const { account, session } = caller(c)
  const orders = [...c.get('world').orders.values()]
  return ok(workbenchTotals(orders.filter(order => order.created >= start && order.salesmanId === account.salesmanId && order.orgId === session.orgId)))
}

workbench.get('/lht/app/workBench/totalBySalesman', c => totalsSince(c, midnight()))

workbench.get('/lht/app/workBench/monthTotalBySalesman', c => totalsSince(c, midnight(29)))
