/*
 * Lists, counts, shows and places orders between companies. `find` holds the conditions that list
 * and counts have in common and starts from the orders of the session's company on the side asked
 * for, purchase or sale. The state is worked out by `stateOf` and is left to the callers of
 * `find`, because the list filters by it and the counts need all states. Records for the answer
 * are built last, from the orders that remain.
 */
import type { PageQuery } from '../../../src/records/app/page.ts'
import type {
  OrderNumberVo,
  TradingCompany,
  TransferOrderCondition,
  TransferOrderSaveVo,
  TransferOrderType,
} from '../../../src/records/zone/transfer-order.ts'
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import type { TransferOrder } from '../../world/zone/transfer-orders.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { within } from '../../world/time.ts'
import { zoneCompanies } from '../../world/zone/companies.ts'
import { placeTransferOrder } from '../../world/zone/place-transfer-order.ts'
import { ordersOf, stateOf } from '../../world/zone/transfer-orders.ts'
import { detailRecord, listRecord } from '../../world/zone/transfer-records.ts'

/** Orders between the companies of the group, as the caller's company sees them. */
export const transferOrders = family()

const path = '/lcWeb/userTransferOrder'

/**
 * Any other text, or none, is refused. `refuse` stands where a value is expected, so it must leave
 * by throwing.
 */
const typeOf = (type?: string): TransferOrderType => type === 'SALES' || type === 'PURCHASE' ? type : refuse('1', '订单类型不正确')

/** Those that fit, whatever their state. */
function find(
  c: Context<Env>,
  {
    orderType,
    orderNum = '',
    productSearch = '',
    startTime,
    endTime,
    purchaseOrgIdList = [],
    salesOrgIdList = [],
  }: Partial<TransferOrderCondition>,
): TransferOrder[] {
  const world = c.get('world')
  // An empty list of companies sets no limit.
  const isIn = (ids: string[], orgId: string) => !ids.length || ids.includes(orgId)
  const isTimely = within(startTime, endTime)
  // One line is enough for the order to fit, and in it one of three texts, upper and lower case
  // counting as different. The `!` relies on each ordered product still being in `goods`.
  const isSearched = ({ lines }: TransferOrder) => !productSearch || lines.map(({ productId }) => world.goods.get(productId)!)
    .some(({ drugNm, productNm, productCode }) => [drugNm, productNm, productCode].some(text => text.includes(productSearch)))
  // Side and company are settled before the filters, so these can narrow the caller's own orders
  // but never add to them.
  return ordersOf(world, caller(c).session.orgId, typeOf(orderType)).filter(order =>
    order.orderNum.includes(orderNum) && isTimely(order.created) && isSearched(order)
    && isIn(purchaseOrgIdList, order.buyerOrgId) && isIn(salesOrgIdList, order.sellerOrgId))
}

transferOrders.post(`${path}/findTransferOrderList`, async (c) => {
  const query = await bodyOf<PageQuery<TransferOrderCondition>>(c)
  // The side is part of the condition, so unlike in searches with optional conditions a missing
  // one is refused.
  const condition = query.condition ?? refuse('1', '缺少查询条件')
  // The state is filtered before paging, otherwise pages would come out short and the total too
  // high.
  const found = find(c, condition).filter(order => !condition.processStatCode || stateOf(order) === condition.processStatCode)
  const page = pageOf(found, query)
  // Only the orders of the page asked for are turned into records.
  return ok({ ...page, records: page.records.map(order => listRecord(c.get('world'), order)) })
})

/** How many wait for their invoice and are on their way. */
transferOrders.post('/lht/order/getOrderPageCount', async (c) => {
  // The body is the condition itself, without paging. A `processStatCode` in it is not looked at,
  // so the counts stay the same whichever state is chosen.
  const states = find(c, await bodyOf<TransferOrderCondition>(c)).map(stateOf)
  const count = (wanted: string) => states.filter(state => state === wanted).length
  return ok({ waitSendCount: count('WAIT_SEND'), sendCount: count('SEND') } satisfies OrderNumberVo)
})

transferOrders.get(`${path}/findAllCompany`, c =>
  ok(zoneCompanies
    .filter(({ orgId }) => orgId !== caller(c).session.orgId)
    .map(({ orgId, name }): TradingCompany => ({ orgId, merchantNm: name }))))

transferOrders.get(`${path}/getTransferOrderByOrderId`, (c) => {
  const type = typeOf(c.req.query('orderType'))
  const world = c.get('world')
  // The search covers the company's orders on the given side only. An order of others, or one
  // asked for from the wrong side, is answered just like one that does not exist.
  const order = ordersOf(world, caller(c).session.orgId, type).find(({ orderId }) => orderId === c.req.query('orderId'))
    ?? refuse('1', '订单不存在')
  return ok(detailRecord(world, order, type))
})

transferOrders.post(`${path}/saveUserTransferOrder`, async (c) => {
  const { account, session: { orgId } } = caller(c)
  // Buyer and account come from the session, not from the body, so nobody can order in another
  // company's name.
  placeTransferOrder(c.get('world'), { account, orgId }, await bodyOf<TransferOrderSaveVo>(c))
  return ok()
})
