/*
 * Places a handful of orders for today and moves some of them on, each to show a special case such
 * as delivery in parts, pickup by a proxy or a group purchase. They go through `placeOrder` and
 * `advance`, so customers, goods and promotions must already be in the world. A shared counter
 * dates each order after the one before, so the sequence of calls is the sequence of the orders.
 */
import type { Wanted } from '../../world/orders/place-order.ts'
import type { World } from '../../world/world.ts'
import { lowestPrice, mayBuy, stockOf } from '../../world/goods/goods.ts'
import { advance } from '../../world/orders/order-steps.ts'
import { placeOrder } from '../../world/orders/place-order.ts'
import { isPriceActivity, promotions } from '../../world/promotions/promotions.ts'
import { midnight } from '../../world/time.ts'
import { sellable } from '../goods/goods.ts'
import { byNow, hour, minute, now } from '../moments.ts'

/** Today's last orders are there to show something; the README tells what. */
export function placeNotableOrders(world: World) {
  // Goods sold singly, so that any quantity below fits.
  const range = sellable([...world.goods.values()])
    .filter(product => stockOf(product).salesStockQuantity > 60 && product.minBuyMultiple === 1)
  let place = 0
  // `wish` is spread last, so its lines replace those built from `kinds`; calls that bring their
  // own lines pass 0.
  const order = (buyersId: string, kinds: number, wish: Omit<Partial<Wanted>, 'customer'> = {}) => {
    const customer = world.customers.get(buyersId)!
    const lines = range
      .filter(product => mayBuy(customer, product))
      .slice(0, kinds)
      .map(({ productId }, index) => ({ productId, quantity: 10 + index % 4 }))
    // Seeded at noon, the wished 20:00 becomes about 10:49, and later orders still come after
    // earlier ones.
    const created = byNow(midnight(), 20 * hour + place++ * minute)
    return placeOrder(world, { customer, salesmanId: customer.salesmanIds[0]!, lines, ...wish }, created)
  }

  order('b1001', 30, { remark: '品种较多，请分箱并附装箱单' })

  // Counted from `now` and not from the order's own moment, which can lie hours back.
  order('b1002', 3, { paymentWayCode: 'CASH' }).deadline = now + 20 * minute

  const inParts = order('b1003', 4, { remark: '可以分批发货' })
  const later = (hours: number) => byNow(inParts.created, hours * hour)
  advance(inParts, 'ship', { share: 0.3, waybills: 2, time: later(1) })
  advance(inParts, 'deliver', { time: later(2) })
  advance(inParts, 'ship', { share: 0.3, time: later(3) })
  advance(inParts, 'ship', { share: 0.3, waybills: 0, time: later(4) })

  // Needs a customer with at least two proxies.
  const { name, ipNum } = world.customers.get('b1002')!.proxies[1]!
  order('b1002', 2, {
    paymentWayCode: 'PAY_DELIVERY',
    urgency: '3',
    carrier: { carrierMode: 'SELF_PICKUP', selfPickupType: 'PROXY', selfPickupName: name, selfPickupIdentityCard: ipNum },
  })

  // The group with the fewest members comes first. `filter` has made a new array, so sorting
  // leaves the world's own list as it was.
  const groupBuy = world.of(promotions).filter(isPriceActivity)
    .filter(activity => activity.group)
    .sort((one, other) => one.group!.joined.length - other.group!.joined.length)[0]!
  const [productId, { price }] = [...groupBuy.offers].find(([productId]) => range.some(product => product.productId === productId))!
  const joined = order('b1004', 0, { paymentWayCode: 'CASH', lines: [{ productId, quantity: 10, price, activityId: groupBuy.activityId }] })
  advance(joined, 'pay', { time: byNow(joined.created, minute) })

  // Members of the team sell below the lowest price.
  for (const customer of [...world.customers.values()].filter(({ salesmanIds }) => ['s2', 's11'].includes(salesmanIds[0]!)).slice(0, 3)) {
    const product = range.find(product => mayBuy(customer, product))!
    order(customer.buyersId, 0, { lines: [{ productId: product.productId, quantity: 20, price: lowestPrice(product) - 100 }] })
  }
}
