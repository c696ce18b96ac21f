/*
 * Lets the customer being served find orders to return goods from, apply for a return, follow it
 * and withdraw it. ordersOf and returnsOf fix whose data a request can touch, and the handlers
 * only narrow down what these two yield. Lists and counts go by memberState, whereas withdrawing
 * looks at the state stored in the case.
 */
import type { Context } from 'hono'
import type { MemberReturnCondition, SaveReturnedOrder } from '../../../src/records/after-sales/member-return.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import type { Order } from '../../world/orders/orders.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, servedCustomer } from '../../caller.ts'
import { enterState } from '../../world/after-sales/after-sales.ts'
import { afterSales } from '../../world/after-sales/after-sales-cases.ts'
import { orderOf } from '../../world/after-sales/after-sales-review.ts'
import {
  applyForReturn,
  memberReturnDetail,
  memberReturnRecord,
  memberState,
  returnableOrder,
} from '../../world/after-sales/member-returns.ts'
import { returnableOf } from '../../world/after-sales/returnable.ts'
import { DAY } from '../../world/time.ts'

/** What the served customer sends back, as his own pages ask for it. */
export const memberReturns = family()

/**
 * Measured back from the moment of the request; an older order is no longer offered in the list.
 */
const returnTime = 180 * DAY

const ordersOf = (c: Context<Env>) => {
  caller(c)
  const customer = servedCustomer(c)
  // Without a served customer the comparison is with undefined, so orders that name a buyer drop
  // out and no error arises. Spreading makes a new array, which can be reversed freely.
  return [...c.get('world').orders.values()].filter(order => !order.isOffline && order.buyersId === customer?.buyersId).reverse()
}

function returnsOf(c: Context<Env>) {
  caller(c)
  const world = c.get('world')
  const customer = servedCustomer(c)
  // The test of the kind makes the id of any other case end as not found in the handlers below.
  return world.of(afterSales).filter(found => found.kind === 'RETURNED' && orderOf(world, found).buyersId === customer?.buyersId)
}

const returnOf = (c: Context<Env>, id = '') => returnsOf(c).find(found => found.caseId === id) ?? refuse('1', '没有这张退货单')

/** Goods, lot or order number. */
function fits(c: Context<Env>, order: Order, { searchField = '' }: Partial<MemberReturnCondition>) {
  const goods = c.get('world').goods
  // One matching text is enough, and an empty search fits each order. Capitals matter, unlike in
  // the search for case numbers. Each line's product must exist in goods, as its name is read
  // without a check.
  return [order.orderNum, ...order.lines.flatMap(line => [goods.get(line.productId)!.drugNm, line.batch])]
    .some(text => text.includes(searchField.trim()))
}

memberReturns.get('/returnedOrder/returnedOrderStatus', (c) => {
  const states = returnsOf(c).map(memberState)
  return ok({
    waitApprove: states.filter(state => state === 'WAIT_APPROVE').length,
    waitStockIn: states.filter(state => state === 'WAIT_STOCK_IN').length,
  })
})

memberReturns.post('/returnedOrder/pageApplyReturnOrderList', async (c) => {
  const query = await bodyOf<PageQuery<MemberReturnCondition>>(c)
  const world = c.get('world')
  // One line with pieces left keeps the whole order. returnableOf is given the line's place, not
  // the line, so the places must be those of order.lines itself.
  const found = ordersOf(c).filter(order => order.created > Date.now() - returnTime && fits(c, order, query.condition ?? {})
    && order.lines.some((_, place) => returnableOf(world, order, place) > 0))
  const page = pageOf(found, query)
  return ok({ ...page, records: page.records.map(order => returnableOrder(world, order)) })
})

memberReturns.post('/returnedOrder/pageReturnedOrderRecordsList', async (c) => {
  const query = await bodyOf<PageQuery<MemberReturnCondition>>(c)
  const world = c.get('world')
  // Any value but 'processing', a missing one included, asks for the closed returns. Open are
  // those whose member state begins with WAIT, such as WAIT_APPROVE and WAIT_STOCK_IN.
  const wantsOpen = query.condition?.returnedOrderStat === 'processing'
  const found = returnsOf(c).reverse().filter(found =>
    memberState(found).startsWith('WAIT') === wantsOpen && fits(c, orderOf(world, found), query.condition ?? {}))
  const page = pageOf(found, query)
  return ok({ ...page, records: page.records.map(found => memberReturnRecord(world, found)) })
})

memberReturns.post('/returnedOrder/saveReturnedOrder', async (c) => {
  const application = await bodyOf<SaveReturnedOrder>(c)
  // Searching the customer's own orders refuses any other order id before applyForReturn is
  // reached.
  const order = ordersOf(c).find(order => order.orderId === application.orderId) ?? refuse('1', '没有这张订单')
  applyForReturn(c.get('world'), order, application)
  return ok()
})

memberReturns.post('/returnedOrder/getByReturnedOrderId', async (c) => {
  const { returnedOrderId } = await bodyOf<{ returnedOrderId: string }>(c)
  return ok(memberReturnDetail(c.get('world'), returnOf(c, returnedOrderId)))
})

memberReturns.get('/app/returnOrder/cancelReturnedOrder', (c) => {
  const found = returnOf(c, c.req.query('returnedOrderId'))
  // refuse ends the request, so a case enters CANCEL here only from WAIT_APPROVE.
  if (found.state !== 'WAIT_APPROVE') refuse('1', '业务员已处理，不能撤销')
  enterState(found, 'CANCEL', '客户已撤销申请')
  return ok()
})
