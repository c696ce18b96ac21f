import type { PaymentWayCode } from '../../src/records/order.ts'
import type { Customer } from '../world/customers.ts'
import type { World } from '../world/world.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { obstacle } from '../world/customers.ts'
import { mayBuy } from '../world/goods.ts'
import { findGoods } from '../world/goods-search.ts'
import { yuan } from '../world/money.ts'
import { advance, orderAmount, stepNames } from '../world/orders.ts'
import { placeOrder } from '../world/place-order.ts'

export const orders = family()

/** What a customer is to order. */
interface Wish {
  buyersId: string
  lines: { productId: string, quantity: number }[]
  paymentWayCode: PaymentWayCode
  remark: string
}

/** Without a wish of its own an order takes three goods that sell well. */
const usualLines = (world: World, customer: Customer): Wish['lines'] =>
  findGoods(world, customer.orgId, { stockCondition: 'AVAILABLE', isExist: 'Y', salesVolumeSort: 'DESC' })
    .filter(goods => goods.isOnSale && goods.price && mayBuy(customer, goods)).slice(0, 3)
    .map(({ productId, minBuyMultiple }) => ({ productId, quantity: minBuyMultiple * 2 }))

orders.get('/orders', (c) => {
  const { buyersId, salesmanId, state } = c.req.query()
  const world = c.get('world')
  const found = [...world.orders.values()].reverse().filter(order =>
    (!buyersId || order.buyersId === buyersId) && (!salesmanId || order.salesmanId === salesmanId) && (!state || order.processStatCode === state))
  return ok(found.slice(0, 50).map((order) => {
    const { orderId, orderNum, processStatCode, buyersId } = order
    return { orderId, orderNum, processStatCode, buyersNm: world.customers.get(buyersId)?.buyersNm, amount: yuan(orderAmount(order)) }
  }))
})

orders.post('/orders', async (c) => {
  const world = c.get('world')
  const { buyersId = '', lines, paymentWayCode, remark } = await bodyOf<Wish>(c)
  const customer = world.customers.get(buyersId) ?? refuse('1', '没有这个客户')
  const reason = obstacle(customer)
  if (reason) refuse('1', reason)
  const order = placeOrder(world, { customer, salesmanId: customer.salesmanIds[0]!, lines: lines ?? usualLines(world, customer), paymentWayCode, remark })
  return ok({ orderId: order.orderId, orderNum: order.orderNum, processStatCode: order.processStatCode, amount: yuan(orderAmount(order)) })
})

orders.post(`/orders/:order/:step{${stepNames.join('|')}}`, (c) => {
  const { order: name, step } = c.req.param()
  const ledger = c.get('world').orders
  const order = ledger.get(name) ?? [...ledger.values()].find(order => order.orderNum === name) ?? refuse('1', '没有这张订单')
  advance(order, step)
  return ok({ orderId: order.orderId, processStatCode: order.processStatCode })
})
