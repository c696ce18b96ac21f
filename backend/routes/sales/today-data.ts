/*
 * Serves the lists behind the counts of the home page. Each route narrows the caller's orders to a
 * period through ordersFor, then turns them into orders, goods, customers or counts by state. The
 * lists are paged; the state counts are not.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { TodayCondition, TodayOrderState, TodayOrderStateNumber } from '../../../src/records/sales/today-data.ts'
import type { Env } from '../../caller.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, family, ownOrders } from '../../caller.ts'
import { ordersOfPeriod, todayCustomers, todayGoods, todayOrder, todayState } from '../../world/people/today-data.ts'

/** What stands behind the figures of the home: orders, goods and customers of today or of the last 30 days. */
export const todayData = family()

/**
 * reverse works in place, so ownOrders has to return an array that may be changed. The reversed
 * order carries through to the pages.
 */
const ordersFor = (c: Context<Env>, condition: TodayCondition) => ordersOfPeriod(c.get('world'), ownOrders(c).reverse(), condition)

async function asked(c: Context<Env>) {
  const query = await bodyOf<PageQuery<TodayCondition>>(c)
  return { query, condition: query.condition ?? {} }
}

todayData.post('/lht/app/workBench/todayOrderDetails', async (c) => {
  const { query, condition } = await asked(c)
  // Filtering comes before paging so that the total counts only orders in the wanted state. The
  // records are built afterwards, for this page alone.
  const page = pageOf(ordersFor(c, condition).filter(order => !condition.orderState || todayState(order) === condition.orderState), query)
  return ok({ ...page, records: page.records.map(order => todayOrder(c.get('world'), order)) })
})

todayData.post('/lht/app/workBench/todayOrderDetailsStateNumber', async (c) => {
  // The body is the condition itself here, without a page query around it.
  const states = ordersFor(c, await bodyOf<TodayCondition>(c)).map(todayState)
  const inState = (state: TodayOrderState) => states.filter(found => found === state).length
  // The last key is senNum, as TodayOrderStateNumber has it, while the home page says sendNum.
  return ok({
    waitDistributionNum: inState('WAIT_DISTRIBUTION'),
    partDistributionNum: inState('PART_DISTRIBUTION'),
    finishDistributionNum: inState('FINISH_DISTRIBUTION'),
    senNum: inState('SEND'),
  } satisfies TodayOrderStateNumber)
})

todayData.post('/lht/app/workBench/todayProductDetails', async (c) => {
  const { query, condition } = await asked(c)
  return ok(pageOf(todayGoods(c.get('world'), ordersFor(c, condition), condition), query))
})

todayData.post('/lht/app/workBench/todayCustomerDetails', async (c) => {
  const { query, condition } = await asked(c)
  return ok(pageOf(todayCustomers(c.get('world'), ordersFor(c, condition)), query))
})
