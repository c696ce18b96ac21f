import type { PaymentWayVo } from '../../../../src/records/cart/settlement.ts'
import type { Fen } from '../../money.ts'
import type { Bill } from '../bill/bill.ts'
import type { Basket } from '../carts.ts'
import type { CartLine } from '../lines.ts'
import { isSpecialDrug } from '../../goods/goods.ts'
import { paymentWays } from '../../orders/payment-ways.ts'
import { billOf } from '../bill/bill.ts'

/** The payment ways that are open for what is selected. */
export function openWays({ world, customer, cart, salesman }: Basket): PaymentWayVo[] {
  const selected = cart.lines.filter(line => line.selected)
  const isSpecial = (line: CartLine) => line.type === 'GOODS' && isSpecialDrug(world.goods.get(line.productId)!)
  return paymentWays(customer, selected.length > 0 && selected.every(isSpecial))
    .filter(way => !salesman || salesman.paymentWays.includes(way.paymentWayCode))
}

/** The way that is in force. One that is no longer open gives way to the first. */
export function chosenWay(basket: Basket): PaymentWayVo | undefined {
  const ways = openWays(basket)
  return ways.find(way => way.paymentWayCode === basket.cart.paymentWayCode) ?? ways[0]
}

/**
 * What was chosen for the order counts in its settlement only; the cart knows nothing of it. Who pays on delivery gets no
 * discounts on goods; a group buy has no other price.
 */
export const withTerms = (basket: Basket): Basket => ({
  ...basket,
  forfeits: basket.cart.kind === 'NORMAL_CART' && chosenWay(basket)?.paymentWayCode === 'PAY_DELIVERY',
  isFetched: Boolean(basket.cart.pickedUpBy),
})

export const settlementBill = (basket: Basket) => billOf(withTerms(basket))

export const freightOf = ({ freight }: Bill): Fen => Math.round(Number(freight?.freightAmount ?? 0) * 100)
