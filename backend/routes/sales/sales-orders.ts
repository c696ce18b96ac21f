/*
 * Lists a customer's recent orders page by page, for the customer that customerOf settles on.
 */
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { RecentOrderCondition } from '../../../src/records/orders/sales-order.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, customerOf, family } from '../../caller.ts'
import { recentOrders } from '../../world/orders/sales-orders.ts'

export const salesOrders = family()

salesOrders.post('/lht/customer/last30OrderPage', async (c) => {
  const query = await bodyOf<PageQuery<RecentOrderCondition>>(c)
  const { buyersId } = customerOf(c, query.condition?.buyersId)
  // The settled buyersId is spread last, so it replaces the one in the request.
  const page = pageOf(recentOrders(c.get('world'), { ...query.condition, buyersId }), query)
  // The entries are functions, so records are built just for this page.
  return ok({ ...page, records: page.records.map(record => record()) })
})
