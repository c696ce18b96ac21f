/*
 * Selects the orders for a list and counts them by tab. findOrders applies each condition except
 * the states, inState tests those for a single order, and countOrders expects orders not yet
 * narrowed by state, or the other tabs would drop to zero.
 */
import type { OrderNumberVo, OrderQueryCondition } from '../../../src/records/orders/order-list.ts'
import type { ProcessStatCode } from '../../../src/records/orders/order.ts'
import type { Order } from './orders.ts'
import type { World } from '../world.ts'
import { ordererOf, ordererType } from './orderers.ts'
import { childState, signState } from './orders.ts'
import { within } from '../time.ts'

/** A test for each entry of one kind, decided once: most orders are about few products and customers. */
function contains<T>(texts: (entry: T) => string[], search = '') {
  // A search of nothing but spaces becomes empty and lets every entry pass.
  const wanted = search.trim().toLowerCase()
  const known = new Map<T, boolean>()
  return (entry: T) => {
    if (!wanted) return true
    // Asks has rather than looking at the stored value, so that a remembered false is not worked
    // out again.
    if (!known.has(entry)) known.set(entry, texts(entry).some(text => text.toLowerCase().includes(wanted)))
    return known.get(entry)!
  }
}

/** Which orders a list shows, all states together: the tabs' counts come from the same ones. */
export function findOrders(world: World, orders: Order[], condition: OrderQueryCondition): Order[] {
  const {
    searchField,
    orderNum = '',
    productInfo,
    productCode,
    buyersId,
    isOrderUrgent,
    userName,
    orderUserTypeList: types = [],
    isPopularizeOrder,
  } = condition
  const isThen = within(condition.startDate, condition.endDate)
  const goodsTexts = (id: string) => {
    const { drugNm, productNm, productCode } = world.goods.get(id)!
    return [drugNm, productNm, productCode]
  }
  const customerFits = contains<string>((id) => {
    const { buyersNm, buyersNo } = world.customers.get(id)!
    return [buyersNm, buyersNo]
  }, searchField)
  const searchedGoods = contains(goodsTexts, searchField)
  // productInfo wins over productCode when both are given; either is looked for in names and code
  // alike.
  const goodsFits = contains(goodsTexts, productInfo || productCode)
  // The search field reaches order numbers and products only when isPopularizeOrder is 'Y';
  // otherwise it is matched with customers alone.
  const searchFits = (order: Order) => isPopularizeOrder === 'Y'
    ? order.orderNum.includes((searchField ?? '').trim().toUpperCase())
    || customerFits(order.buyersId)
    || order.lines.some(line => searchedGoods(line.productId))
    : customerFits(order.buyersId)
  // All conditions must hold, and an absent one lets the order pass. The last test needs at least
  // one line, so an order without lines is not found even when no product is searched for.
  return orders.filter(order => isThen(order.created)
    && (!buyersId || order.buyersId === buyersId)
    && order.orderNum.includes(orderNum.trim().toUpperCase())
    && (isOrderUrgent !== 'Y' || order.urgency !== '0')
    && (!userName?.trim() || ordererOf(world, order).userNm.includes(userName.trim()))
    && (!types.length || types.includes(ordererType(world, order)))
    && searchFits(order)
    && order.lines.some(line => goodsFits(line.productId)))
}

/** Orders of which a part has been sent stand with those that have been sent. */
const tabOf = ({ processStatCode }: Order): ProcessStatCode => processStatCode === 'SENDING' ? 'SEND' : processStatCode

/**
 * The state is compared by tab, so asking for SEND also finds orders in SENDING.
 */
export const inState = (order: Order, { processStatCode, childState: child, signState: sign }: OrderQueryCondition) =>
  (!processStatCode || tabOf(order) === processStatCode) && (!child || childState(order) === child) && (!sign || signState(order) === sign)

/**
 * Two orders in SENDING and three in SEND give a sendCount of 5. CANCEL and CLOSED have no count.
 */
export function countOrders(orders: Order[]): OrderNumberVo {
  const inTab = (state: ProcessStatCode) => orders.filter(order => tabOf(order) === state).length
  return {
    unreviewedCount: inTab('UNREVIEWED'),
    waitApproveCount: inTab('WAIT_APPROVE'),
    waitPayCount: inTab('WAIT_PAY'),
    waitSendCount: inTab('WAIT_SEND'),
    sendCount: inTab('SEND'),
    finishCount: inTab('FINISH'),
  }
}
