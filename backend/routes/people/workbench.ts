/*
 * Sums up the caller's own orders over two spans that differ only in the midnight at which they
 * start.
 */
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { ok } from '../../answer.ts'
import { family, ownOrders } from '../../caller.ts'
import { workbenchTotals } from '../../world/people/figures.ts'
import { midnight } from '../../world/time.ts'

export const workbench = family()

/** The signed-in salesman's figures since a midnight. */
const totalsSince = (c: Context<Env>, start: number) => ok(workbenchTotals(c.get('world'), ownOrders(c), start))

workbench.get('/lht/app/workBench/totalBySalesman', c => totalsSince(c, midnight()))

// 29 days back and today make 30 days, not the calendar month.
workbench.get('/lht/app/workBench/monthTotalBySalesman', c => totalsSince(c, midnight(29)))
