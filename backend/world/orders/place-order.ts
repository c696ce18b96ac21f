import type { ShoppingCartItemType } from '../../../src/records/cart/cart.ts'
import type { PaymentWayCode } from '../../../src/records/orders/order.ts'
import type { Customer } from '../customers/customers.ts'
import type { Fen } from '../money.ts'
import type { Order, OrderLine } from './orders.ts'
import type { StockChoice } from '../goods/stock.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { mayBuy } from '../goods/goods.ts'
import { sum } from '../money.ts'
import { newLine, newOrder, orderNumber } from './new-order.ts'
import { enter, firstState } from './order-steps.ts'
import { noteShortages } from './out-of-stock.ts'
import { reviewReasons } from './review-reasons.ts'
import { availableStock, lotsOf, sellsBeyondStock, takeStock } from '../goods/stock.ts'
import { midnight } from '../time.ts'

/** A line to order. Without a price it costs what the product costs outside promotions; a gift has the price 0. */
export interface WantedLine extends StockChoice {
  productId: string
  quantity: number
  price?: Fen
  paid?: Fen
  kind?: ShoppingCartItemType
  activityId?: string
  promoted?: OrderLine['promoted']
  remark?: string
}

/** What an order may say besides its goods. Whatever isn't wished for is as usual. */
type Wishes = Pick<
  Order,
  'freight' | 'discount' | 'couponDiscount' | 'receiver' | 'carrier' | 'urgency' | 'orderTypeName' | 'remark' | 'saleRemark' | 'proxy'
>

export interface Wanted extends Partial<Wishes> {
  customer: Customer
  salesmanId: string
  lines: WantedLine[]
  paymentWayCode?: PaymentWayCode
  /** Goods may be missing: the lines that are short wait for them, or all lines do. */
  waits?: 'PART' | 'ALL'
}

function checked(world: World, customer: Customer, { productId, quantity, price }: WantedLine) {
  const product = world.goods.get(productId)
  if (!product?.isExist || !product.isOnSale || (price === undefined && !product.price)) refuse('1', '商品已下架')
  if (!mayBuy(customer, product)) refuse('1', `${product.drugNm}不在该客户的经营范围内`)
  if (!Number.isInteger(quantity) || quantity < 1) refuse('1', '商品数量不正确')
  return product
}

/** Several lines may want the same stock, so they are looked at together. */
function checkStock(world: World, customer: Customer, lines: WantedLine[]) {
  for (const line of lines) {
    const product = world.goods.get(line.productId)!
    const rivals = lines.filter(other => other.productId === line.productId)
    const isShort = line.quantity > availableStock(product, line)
      || rivals.reduce((total, { quantity }) => total + quantity, 0) > availableStock(product)
    if (isShort && !sellsBeyondStock(product, customer)) refuse('1', `${product.drugNm}库存不足`)
  }
}

/** Refuses an order that could not be placed, and gives its goods. */
export function checkOrder(world: World, { customer, lines, waits }: Pick<Wanted, 'customer' | 'lines' | 'waits'>) {
  if (!lines.length) refuse('1', '订单没有商品')
  const found = lines.map(line => ({ line, product: checked(world, customer, line) }))
  if (!waits) checkStock(world, customer, lines)
  return found
}

/** Writes an order into the ledger and takes its goods from stock. Nothing changes when a line cannot be had. */
export function placeOrder(world: World, wanted: Wanted, created = Date.now()): Order {
  const { customer, salesmanId, lines, paymentWayCode = 'CREDIT', waits, ...wishes } = wanted
  const found = checkOrder(world, wanted)
  const today = [...world.orders.values()].filter(order => order.created >= midnight()).length
  const orderLines = found.map(({ line, product }): OrderLine => {
    const taken = waits === 'ALL' ? [] : takeStock(product, line.quantity, line)
    const lots = lotsOf(product, taken)
    return {
      ...newLine(product, line.quantity, line.price ?? product.price),
      batch: lots[0]?.batch ?? '',
      lots,
      paid: line.paid,
      kind: line.kind ?? 'NORMAL',
      activityId: line.activityId,
      promoted: line.promoted,
      remark: line.remark,
      taken,
      missing: line.quantity - sum(taken, entry => entry.quantity),
    }
  })
  const order: Order = {
    ...newOrder(customer, {
      orderId: `o${10001 + world.orders.size}`,
      orderNum: orderNumber(created, today + 1),
      salesmanId,
      created,
      paymentWayCode,
      lines: orderLines,
    }),
    ...Object.fromEntries(Object.entries(wishes).filter(([, wish]) => wish !== undefined)),
  }
  order.reviewReasons = reviewReasons(world, order)
  if (!order.reviewReasons.length) enter(order, firstState(paymentWayCode), created)
  world.orders.set(order.orderId, order)
  noteShortages(world, order)
  return order
}
