/*
 * Turns a customer's wanted lines into an order and takes the goods out of stock. Each line is
 * first checked against the goods, the customer and the stock, and a refusal ends the call before
 * anything is written. Only then is the order built, the stock lowered and the order stored in
 * world.orders.
 */
import type { PaymentWayCode } from '../../src/records/order.ts'
import type { Customer } from './customers.ts'
import type { Goods } from './goods.ts'
import type { Order } from './orders.ts'
import type { World } from './world.ts'
import { refuse } from '../answer.ts'
import { mayBuy, nextLot, priceNow, sellableBatches, stockOf } from './goods.ts'
import { dateText, midnight } from './time.ts'

/** Takes pieces from the lots that expire first. */
function takeStock({ lots }: Goods, quantity: number) {
  // With batches of 5 and 10 and a quantity of 8, this takes 5, then 3, and leaves 0 and 7. Once
  // the quantity is used up, later batches lose 0. Goods with isZeroStock may be ordered beyond
  // their stock; what the batches cannot cover is simply not deducted.
  for (const batch of lots.flatMap(sellableBatches)) {
    const taken = Math.min(batch.quantity, quantity)
    batch.quantity -= taken
    quantity -= taken
  }
}

function checked(world: World, customer: Customer, productId: string, quantity: number): Goods {
  const goods = world.goods.get(productId)
  if (!goods?.isExist || !goods.isOnSale || !goods.price) refuse('1', '商品已下架')
  if (!mayBuy(customer, goods)) refuse('1', `${goods.drugNm}不在该客户的经营范围内`)
  if (!Number.isInteger(quantity) || quantity < 1) refuse('1', '商品数量不正确')
  if (!goods.isZeroStock && quantity > stockOf(goods).salesStockQuantity) refuse('1', `${goods.drugNm}库存不足`)
  return goods
}

interface Wanted {
  customer: Customer
  salesmanId: string
  lines: { productId: string, quantity: number }[]
  paymentWayCode?: PaymentWayCode
  remark?: string
}

/** Writes an order into the ledger, where it waits for the customer's word. Nothing changes when a line cannot be had. */
export function placeOrder(world: World, { customer, salesmanId, lines, paymentWayCode = 'CREDIT', remark = '' }: Wanted): Order {
  const found = lines.map(({ productId, quantity }) => ({ goods: checked(world, customer, productId, quantity), quantity }))
  // A product may stand in one line only: each line was compared with the full stock on its own,
  // so two lines of 6 would both pass with 10 in stock.
  if (!found.length || new Set(found.map(line => line.goods)).size < found.length) refuse('1', '订单商品有误')
  const created = Date.now()
  const today = [...world.orders.values()].filter(order => order.created >= midnight()).length
  // Built before takeStock runs, so that nextLot still sees the batches as they were before this
  // order.
  const order: Order = {
    orderId: `o${10001 + world.orders.size}`,
    orderNum: `LHT${dateText(created).replaceAll('-', '')}${String(today + 1).padStart(4, '0')}`,
    orgId: customer.orgId,
    buyersId: customer.buyersId,
    salesmanId,
    created,
    processStatCode: 'WAIT_APPROVE',
    paymentWayCode,
    isPayed: false,
    isOffline: false,
    lines: found.map(({ goods, quantity }) => ({
      productId: goods.productId,
      batch: nextLot(goods)?.batch ?? '',
      quantity,
      invoiced: 0,
      price: priceNow(world, goods),
      cost: goods.cost,
    })),
    freight: 0,
    discount: 0,
    remark,
    events: [],
  }
  for (const { goods, quantity } of found) takeStock(goods, quantity)
  world.orders.set(order.orderId, order)
  return order
}
