import type { BuyersProxy } from '../../../src/records/customers/customer.ts'
import type { PurchaseProxy } from '../../../src/records/purchases/purchase-order.ts'
import type { World } from '../world.ts'
import type { Purchase } from './purchases.ts'
import { isValid } from '../customers/proxies.ts'
import { ordersBy } from '../orders/orders.ts'

/** The power of attorney that a purchase order was last submitted under; before that, the first one that holds. */
export function proxyOf({ orders, customers }: World, { buyersId, steps }: Purchase): BuyersProxy | undefined {
  const submitted = orders.get(steps.findLast(step => step.orderId)?.orderId ?? '')
  const { proxies } = customers.get(buyersId)!
  return submitted ? submitted.proxy : proxies.find(isValid) ?? proxies[0]
}

/** Those that the customer's salesman can choose from. */
export function proxyChoices(world: World, purchase: Purchase): PurchaseProxy[] {
  const last = ordersBy(world, purchase).findLast(order => order.proxy)?.proxy
  return world.customers.get(purchase.buyersId)!.proxies.map(proxy =>
    ({ ...proxy, isLast: proxy.ipNum === last?.ipNum ? 'Y' : 'N', isCheck: isValid(proxy) ? 'Y' : 'N' }))
}
