import type { CartLine } from '../world/cart.ts'
import type { Order } from '../world/orders.ts'

/** Some customers left goods in their carts. */
export function carts(ledger: Order[]): Map<string, CartLine[]> {
  const last = new Map(ledger.slice(-60).map(order => [order.buyersId, order]))
  return new Map([...last.values()].slice(0, 12).map(order => [order.buyersId, order.lines.map((line, index): CartLine => ({
    itemKey: `i${order.orderId.slice(1)}${index}`,
    type: 'NORMAL',
    productId: line.productId,
    quantity: line.quantity,
    price: line.price,
    selected: true,
    batch: '',
    batchId: '',
    batchNumber: '',
  }))]))
}
