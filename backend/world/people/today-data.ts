/*
 * Works out a salesman's recent business from his orders: the orders of a period, the goods sold
 * in them and the customers who bought. ordersOfPeriod narrows the orders; the other views take a
 * list of orders and don't look at dates themselves. Invoicing and sending are read per line, by
 * the line's place in its order.
 */
import type {
  TodayCondition,
  TodayCustomerDetail,
  TodayOrderDetail,
  TodayOrderProduct,
  TodayOrderState,
  TodayProductDetail,
} from '../../../src/records/sales/today-data.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { salesmanOf } from '../orders/orderers.ts'
import { childState, counts, invoicedOf, sentOf } from '../orders/orders.ts'
import { soldLines } from '../sales/sold-lines.ts'
import { midnight, timeText } from '../time.ts'

/** Where an order stands for the salesman's figures; orders that wait for customers count in none of them. */
export function todayState(order: Order): TodayOrderState | undefined {
  if (order.processStatCode === 'SEND' || order.processStatCode === 'SENDING') return 'SEND'
  // Unsent orders know only the three states of invoicing.
  return order.processStatCode === 'WAIT_SEND' ? childState(order) as TodayOrderState : undefined
}

/**
 * Thirty days with today included, not the calendar month. Any other value, or none, means today.
 */
export const periodStart = (dayType?: string) => dayType === 'month' ? midnight(29) : midnight()

/** The orders of a period that fit, whatever their state. */
export function ordersOfPeriod(
  world: World,
  own: Order[],
  { dayType, orderNum = '', customerKeyword = '', productKeyword = '', buyersIds = [] }: TodayCondition,
): Order[] {
  // Ignores case and outer spaces; an empty keyword fits everything.
  const includes = (texts: string[], keyword: string) => texts.some(text => text.toLowerCase().includes(keyword.trim().toLowerCase()))
  return own.filter((order) => {
    const { buyersNm, buyersNo } = world.customers.get(order.buyersId)!
    // Chosen buyersIds replace the customer keyword instead of adding to it. One fitting line is
    // enough to keep the whole order.
    return order.created >= periodStart(dayType) && counts(order)
      && includes([order.orderNum], orderNum)
      && (buyersIds.length ? buyersIds.includes(order.buyersId) : includes([buyersNm, buyersNo], customerKeyword))
      && order.lines.some(line =>
        includes([world.goods.get(line.productId)!.drugNm, world.goods.get(line.productId)!.productCode], productKeyword))
  })
}

const goodsRecord = ({ goods }: World, productId: string, batch: string, num: number): TodayProductDetail => {
  // The goods must exist, otherwise reading its fields throws.
  const { otcType, drugNm, spec, manufacturer } = goods.get(productId)!
  return { productId, batch, otcType, productNm: drugNm, spec, manufacturer, num }
}

function lineState(order: Order, place: number): TodayOrderProduct['distributionState'] {
  const { quantity, ended } = order.lines[place]!
  // What was ended is no longer due. With 10 ordered and 2 ended, 8 are due: 3 sent gives
  // PART_SEND, while none sent and 8 invoiced gives FINISH_DISTRIBUTION.
  const [due, invoiced, sent] = [quantity - ended, invoicedOf(order, place), sentOf(order, place)]
  if (!due) return 'CANCEL'
  // Sending is tested before invoicing, so a line of which anything was sent no longer shows its
  // invoicing state.
  if (sent) return sent < due ? 'PART_SEND' : 'FINISH_SEND'
  return !invoiced ? 'WAIT_DISTRIBUTION' : invoiced < due ? 'PART_DISTRIBUTION' : 'FINISH_DISTRIBUTION'
}

/**
 * Here num is the full quantity ordered, and shouldDistributionSendNum what remains of it after
 * the ended part.
 */
export const todayOrder = (world: World, order: Order): TodayOrderDetail => ({
  orderId: order.orderId,
  orderNum: order.orderNum,
  buyersNm: world.customers.get(order.buyersId)!.buyersNm,
  createDate: timeText(order.created),
  productVoList: order.lines.map(({ productId, batch, quantity, ended }, place) => ({
    ...goodsRecord(world, productId, batch, quantity),
    distributionState: lineState(order, place),
    distributionNum: invoicedOf(order, place),
    sendNum: sentOf(order, place),
    shouldDistributionSendNum: quantity - ended,
  })),
})

/** What was sold and stays sold, the most first. */
export function todayGoods(world: World, orders: Order[], { productKeyword = '' }: TodayCondition): TodayProductDetail[] {
  const sold = new Map<string, { batch: string, num: number }>()
  for (const { order, productId, quantity } of soldLines(world, orders)) {
    const { batch } = order.lines.find(line => line.productId === productId)!
    // Quantities add up per product across orders, while the batch is replaced each time, so the
    // last sold line decides which one shows.
    sold.set(productId, { batch, num: (sold.get(productId)?.num ?? 0) + quantity })
  }
  return [...sold].map(([productId, { batch, num }]) => goodsRecord(world, productId, batch, num))
    .filter(({ productNm, productId }) =>
      [productNm, world.goods.get(productId)!.productCode].some(text => text.toLowerCase().includes(productKeyword.trim().toLowerCase())))
    .sort((one, other) => other.num - one.num)
}

/** Who bought, the most frequent first. */
export function todayCustomers(world: World, orders: Order[]): TodayCustomerDetail[] {
  return [...new Set(orders.map(order => order.buyersId))].map((buyersId) => {
    // Never empty, since the ids come from these same orders; that is why own[0] below exists.
    const own = orders.filter(order => order.buyersId === buyersId)
    const { buyersNo, buyersNm } = world.customers.get(buyersId)!
    // Orders in other states appear in orderNumber alone: of 5 orders with 2 sent, 1 fully
    // invoiced and 2 waiting, the numbers are 5, 1 and 2.
    const inState = (state: TodayOrderState) => own.filter(order => todayState(order) === state).length
    return {
      buyersId,
      buyersNo,
      buyersNm,
      salesmanName: salesmanOf(world, own[0]!)?.salesmanName ?? '',
      orderNumber: own.length,
      distributionNumber: inState('FINISH_DISTRIBUTION'),
      sendNumber: inState('SEND'),
    }
  }).sort((one, other) => other.orderNumber - one.orderNumber)
}
