/*
 * Answers the order pages: searching, counting, one order's detail, its logs and the tracking of
 * its parcels. A search condition passes through an optional adapter, then ordersInView narrows
 * the orders for the caller and findOrders matches them; the list is paged at the end, while the
 * count goes to countOrders. Routes about a single order get it through visibleOrder, directly or
 * by way of partOf, before anything is read from it.
 */
import type { Context } from 'hono'
import type { OrderQueryCondition } from '../../../src/records/orders/order-list.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { orderDetail } from '../../world/orders/order-details.ts'
import { orderRecord } from '../../world/orders/order-heads.ts'
import { distributionInformation, lineLog, orderLog } from '../../world/orders/order-logs.ts'
import { countOrders, findOrders, inState } from '../../world/orders/order-search.ts'
import { trace } from '../../world/orders/parcels.ts'
import { settlementState } from '../../world/promoters/commission.ts'
import { ordersInView, visibleOrder } from './order-views.ts'

/** Lists of orders, and what is to be seen of one. */
export const orders = family()

/**
 * The flag is spread in last, so it overrides whatever isPopularizeOrder the client sent. The
 * default covers a page query without a condition.
 */
const withPromoted = (condition: OrderQueryCondition = {}): OrderQueryCondition => ({ ...condition, isPopularizeOrder: 'Y' })

async function list(c: Context<Env>, adapt = (condition: OrderQueryCondition = {}) => condition) {
  const query = await bodyOf<PageQuery<OrderQueryCondition>>(c)
  const condition = adapt(query.condition)
  const world = c.get('world')
  // State and settlement filters run before pageOf, so pages are cut from matching orders only.
  // settlementState is worked out only when the condition asks for one.
  const page = pageOf(
    findOrders(world, ordersInView(c, condition), condition).filter(order =>
      inState(order, condition) && (!condition.settlementState || settlementState(world, order) === condition.settlementState)),
    query,
  )
  // Records are built after paging, just for the orders on the page.
  return ok({ ...page, records: page.records.map(order => orderRecord(world, order)) })
}

/**
 * Here the body is the condition itself, not wrapped in a page query. inState is not applied; the
 * found orders go to countOrders whole.
 */
async function count(c: Context<Env>, adapt = (condition: OrderQueryCondition) => condition) {
  const condition = adapt(await bodyOf<OrderQueryCondition>(c))
  return ok(countOrders(findOrders(c.get('world'), ordersInView(c, condition), condition)))
}

orders.post('/lht/order/queryOrder', c => list(c))
orders.post('/lht/order/myPageOrder', c => list(c))
orders.post('/lht/order/myPageOrderNumber', c => count(c))
orders.post('/lht/order/myPagePopularizeOrder', c => list(c, withPromoted))
orders.post('/lht/order/myPagePopularizeOrderNumber', c => count(c, withPromoted))

orders.get('/order/findDetail', c => ok(orderDetail(c.get('world'), visibleOrder(c, c.req.query('orderId')))))

orders.get('/order/getOrderLogList', c => ok(orderLog(c.get('world'), visibleOrder(c, c.req.query('orderId')))))

orders.get('/order/distributionInformation', c =>
  ok({ distributionInformationVos: distributionInformation(c.get('world'), visibleOrder(c, c.req.query('orderId'))) }))

/** The order and the number behind the last "-" of a line's or a parcel's id. */
function partOf(c: Context<Env>, id = '') {
  // Splitting at the last "-" lets the order id contain dashes itself: "A-7-L2" gives order "A-7"
  // and number 2, as non-digits are dropped from the tail.
  const end = id.lastIndexOf('-')
  return { order: visibleOrder(c, id.slice(0, end)), number: Number(id.slice(end + 1).replace(/\D/g, '')) }
}

orders.get('/order/getOrderItemLogList', (c) => {
  const { order, number } = partOf(c, c.req.query('orderItemId'))
  // Numbers in ids start at 1 and indexes at 0. A number without a line, such as 0 from a tail
  // without digits, gives an empty object.
  return ok(order.lines[number - 1] ? lineLog(c.get('world'), order, number - 1) : {})
})

orders.get('/order/findWmsLogisticsByApp', (c) => {
  const { packageId, logisticsOrderNum } = c.req.query()
  const { order } = partOf(c, packageId)
  // The parcel is matched by its full id; partOf serves only to reach the order. An unknown parcel
  // gives an empty list, and without logisticsOrderNum the whole trace is returned.
  const parcel = order.parcels.find(parcel => parcel.packageId === packageId)
  return ok(parcel ? trace(parcel).filter(way => !logisticsOrderNum || way.logisticsOrderNum === logisticsOrderNum) : [])
})
