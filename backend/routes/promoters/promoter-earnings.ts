/*
 * Answers four questions about a promoter's orders: an estimate for the month, a summary, counts
 * by settlement, and a page of settlement details with totals. The handlers take the caller's
 * orders from ownOrders and leave the arithmetic to the world's earnings functions.
 */
import type { OrderQueryCondition } from '../../../src/records/orders/order-list.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { SettlementDetailCondition, SettlementDetails } from '../../../src/records/promoters/promoter-earnings.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, family, ownOrders } from '../../caller.ts'
import { findOrders } from '../../world/orders/order-search.ts'
import { countBySettlement, earningsByTime, earningsSummary, estimateOfMonth } from '../../world/promoters/earnings.ts'

/** What a promoter earns. */
export const promoterEarnings = family()

promoterEarnings.get('/app/productPopularize/monthSalesmanPerformance', c =>
  ok({ estimateServiceAmount: estimateOfMonth(c.get('world'), ownOrders(c)) }))

promoterEarnings.get('/popularize/naturalSalesman/getNaturalPersonInfo', c => ok(earningsSummary(c.get('world'), ownOrders(c))))

promoterEarnings.post('/lht/order/myPopPageOrderNumber', async (c) => {
  const condition = await bodyOf<OrderQueryCondition>(c)
  // The flag stands after the spread, so it replaces whatever the body sends for
  // isPopularizeOrder.
  return ok(countBySettlement(c.get('world'), findOrders(c.get('world'), ownOrders(c), { ...condition, isPopularizeOrder: 'Y' })))
})

promoterEarnings.post('/productPopularizeSettlement/pageSettlementDetail', async (c) => {
  const query = await bodyOf<PageQuery<SettlementDetailCondition>>(c)
  // The totals are split off before paging, so they do not depend on which page is asked for.
  const { records, ...totals } = earningsByTime(c.get('world'), ownOrders(c), query.condition ?? {})
  return ok({ pageResponseDto: pageOf(records, query), ...totals } satisfies SettlementDetails)
})
