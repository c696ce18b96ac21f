/*
 * Operator calls for orders: listing them, placing one for a customer, moving one through its
 * steps and bringing its deadline nearer. Requests are checked here, then `placeOrder` and
 * `advance` do the work on the world's ledger. Amounts are whole fen inside and are turned into
 * yuan only for the answer.
 */
import type { PaymentWayCode } from '../../src/records/orders/order.ts'
import type { Context } from 'hono'
import type { Env } from '../caller.ts'
import type { Customer } from '../world/customers/customers.ts'
import type { WantedLine } from '../world/orders/place-order.ts'
import type { StepName } from '../world/orders/order-steps.ts'
import type { World } from '../world/world.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { obstacle } from '../world/customers/customers.ts'
import { mayBuy } from '../world/goods/goods.ts'
import { findGoods } from '../world/goods/goods-search.ts'
import { groupOf } from '../world/promotions/group-buys.ts'
import { yuan } from '../world/money.ts'
import { advance, stepNames } from '../world/orders/order-steps.ts'
import { orderAmount } from '../world/orders/orders.ts'
import { placeOrder } from '../world/orders/place-order.ts'
import { timeText } from '../world/time.ts'

export const orders = family()

/** What a customer is to order. */
interface Wish {
  buyersId: string
  /**
   * Without lines the order falls back to `usualLines`, which takes twice the smallest multiple of
   * each product: a multiple of 5 gives 10.
   */
  lines: WantedLine[]
  paymentWayCode: PaymentWayCode
  waits: 'ALL' | 'PART'
  /**
   * In whole fen, like the discount and the price of a line.
   */
  freight: number
  discount: number
  remark: string
}

/** Without a wish of its own an order takes three products that sell well. */
const usualLines = (world: World, customer: Customer): Wish['lines'] =>
  findGoods(world, customer.orgId, { stockCondition: 'AVAILABLE', isExist: 'Y', salesVolumeSort: 'DESC' })
    .filter(product => product.isOnSale && product.price && mayBuy(customer, product)).slice(0, 3)
    .map(({ productId, minBuyMultiple }) => ({ productId, quantity: minBuyMultiple * 2 }))

orders.get('/orders', (c) => {
  const { buyersId, salesmanId, state } = c.req.query()
  const world = c.get('world')
  // The ledger is a Map and keeps the order of insertion, so reversing the copy puts the latest
  // orders first.
  const found = [...world.orders.values()].reverse().filter(order =>
    (!buyersId || order.buyersId === buyersId)
    && (!salesmanId || order.salesmanId === salesmanId)
    && (!state || order.processStatCode === state))
  return ok(found.slice(0, 50).map((order) => {
    const { orderId, orderNum, processStatCode, buyersId } = order
    return { orderId, orderNum, processStatCode, buyersNm: world.customers.get(buyersId)?.buyersNm, amount: yuan(orderAmount(order)) }
  }))
})

orders.post('/orders', async (c) => {
  const world = c.get('world')
  const { buyersId = '', lines, paymentWayCode = 'CORPORATE_PAYMENT', waits, remark, freight = 0, discount = 0 } = await bodyOf<Wish>(c)
  const customer = world.customers.get(buyersId) ?? refuse('1', '没有这个客户')
  // The same obstacle that makes a session give up its customer also bars an order for him.
  const reason = obstacle(customer)
  if (reason) refuse('1', reason)
  // A line without a price counts as 0 for this check only; the lines themselves go on unchanged.
  const amounts = [freight, discount, ...(lines ?? []).map(line => line.price ?? 0)]
  // Text, fractions and negative numbers are refused; 0 may pass.
  if (!amounts.every(amount => Number.isSafeInteger(amount) && amount >= 0)) refuse('1', '价格、运费和优惠须为整数分')
  // The order is credited to the first of the customer's salesmen. An empty list of lines is
  // passed on as it is, since only a missing one is replaced by the usual lines.
  const order = placeOrder(world, {
    customer,
    salesmanId: customer.salesmanIds[0]!,
    lines: lines ?? usualLines(world, customer),
    paymentWayCode,
    waits,
    remark,
    freight,
    discount,
  })
  return ok({ orderId: order.orderId, orderNum: order.orderNum, processStatCode: order.processStatCode, amount: yuan(orderAmount(order)) })
})

const named = (c: Context<Env>) => {
  const name = c.req.param('order') ?? ''
  const ledger = c.get('world').orders
  // The id is a direct lookup; an order number needs a search through the ledger.
  return ledger.get(name) ?? [...ledger.values()].find(order => order.orderNum === name) ?? refuse('1', '没有这张订单')
}

orders.post(`/orders/:order/:step{${stepNames.join('|')}}`, async (c) => {
  const order = named(c)
  const step = c.req.param('step') as StepName // the pattern lets no other name pass
  // While a group purchase still waits to succeed, its orders can be neither invoiced nor shipped;
  // other steps stay open.
  if (['invoice', 'ship'].includes(step) && groupOf(c.get('world'), order).groupIsWaitSuccess === 'Y') refuse('1', '拼团尚未成功')
  advance(order, step, await bodyOf(c))
  return ok({ orderId: order.orderId, processStatCode: order.processStatCode })
})

orders.post('/orders/:order/hurry', async (c) => {
  const order = named(c)
  const { seconds = 0 } = await bodyOf<{ seconds: number }>(c)
  // An order without a running deadline has nothing to hurry.
  if (!order.deadline) refuse('1', '订单没有支付或确认时间')
  // Counts from now, not from the old deadline: 60 leaves one minute, and without a number the
  // time is up at once.
  order.deadline = Date.now() + seconds * 1000
  return ok({ orderId: order.orderId, deadline: timeText(order.deadline) })
})
