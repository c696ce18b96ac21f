import type { Wanted } from '../../world/orders/place-order.ts'
import type { World } from '../../world/world.ts'
import { lowestPrice, mayBuy, stockOf } from '../../world/goods/goods.ts'
import { advance } from '../../world/orders/order-steps.ts'
import { placeOrder } from '../../world/orders/place-order.ts'
import { isPriceActivity, promotions } from '../../world/promotions/promotions.ts'
import { sellable } from '../goods/goods.ts'

const minute = 60_000

/** Today's last orders are there to show something; the README tells what. */
export function placeNotableOrders(world: World) {
  const range = sellable([...world.goods.values()])
    .filter(product => stockOf(product).salesStockQuantity > 60 && product.minBuyMultiple === 1)
  const order = (buyersId: string, kinds: number, wish: Omit<Partial<Wanted>, 'customer'> = {}) => {
    const customer = world.customers.get(buyersId)!
    const lines = range
      .filter(product => mayBuy(customer, product))
      .slice(0, kinds)
      .map(({ productId }, index) => ({ productId, quantity: 10 + index % 4 }))
    return placeOrder(world, { customer, salesmanId: customer.salesmanIds[0]!, lines, ...wish })
  }

  order('b1001', 30, { remark: '品种较多，请分箱并附装箱单' })

  order('b1002', 3, { paymentWayCode: 'CASH' }).deadline = Date.now() + 20 * minute

  const inParts = order('b1003', 4, { remark: '可以分批发货' })
  advance(inParts, 'ship', { share: 0.3, waybills: 2 })
  advance(inParts, 'deliver')
  advance(inParts, 'ship', { share: 0.3 })
  advance(inParts, 'ship', { share: 0.3, waybills: 0 })

  const { name, ipNum } = world.customers.get('b1002')!.proxies[1]!
  order('b1002', 2, {
    paymentWayCode: 'PAY_DELIVERY',
    urgency: '3',
    carrier: { carrierMode: 'SELF_PICKUP', selfPickupType: 'PROXY', selfPickupName: name, selfPickupIdentityCard: ipNum },
  })

  const groupBuy = world.of(promotions).filter(isPriceActivity)
    .filter(activity => activity.group)
    .sort((one, other) => one.group!.joined.length - other.group!.joined.length)[0]!
  const [productId, { price }] = [...groupBuy.offers].find(([productId]) => range.some(product => product.productId === productId))!
  const joined = order('b1004', 0, { paymentWayCode: 'CASH', lines: [{ productId, quantity: 10, price, activityId: groupBuy.activityId }] })
  advance(joined, 'pay')

  // Members of the team sell below the lowest price.
  for (const customer of [...world.customers.values()].filter(({ salesmanIds }) => ['s2', 's11'].includes(salesmanIds[0]!)).slice(0, 3)) {
    const product = range.find(product => mayBuy(customer, product))!
    order(customer.buyersId, 0, { lines: [{ productId: product.productId, quantity: 20, price: lowestPrice(product) - 100 }] })
  }
}
