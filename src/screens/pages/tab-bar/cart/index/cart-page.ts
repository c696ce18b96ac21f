import type { InjectionKey, Ref } from 'vue'
import type { Cart } from './cart'
import type { useCoupons } from './offers/coupons'
import type { useLineActions } from './line-actions'
import type { Proxies } from './proxies'
import type { Quantities } from './quantities'
import type { QuantityTerms } from '@/components/cart/quantity-terms'
import type { Ticks } from '@/components/cart/ticks'
import type { ShoppingCartItem } from '@/records/cart/cart'
import type { CartDiscount } from '@/records/cart/cart-discount'
import { inject, provide } from 'vue'

/** What the cart page offers to all its parts. */
export interface CartPage {
  cart: Cart
  /** The ticks of the lines as they are shown. */
  ticks: Ticks
  /** The quantities as they are shown. `sendAll` sends those that still wait for the salesman's next tap. */
  quantities: Quantities
  lines: ReturnType<typeof useLineActions>
  coupons: ReturnType<typeof useCoupons>
  /** The customer's powers of attorney. */
  proxies: Proxies
  /** The salesman has pressed 编辑: the bar deletes instead of ordering. */
  editing: Readonly<Ref<boolean>>
  openCustomers: () => void
  openCoupons: () => void
  /** The coupon that a line's strip offers. */
  openGoodsCoupon: (line: ShoppingCartItem) => void
  openRedemption: (activity: CartDiscount) => void
  openGifts: (activity: CartDiscount) => void
  /** Lets the salesman type the quantity of a line, a set meal or a redemption. */
  openQuantity: (line: ShoppingCartItem, terms: QuantityTerms) => void
  checkOut: () => void
  /** Names the licences without which the server refuses the cart. */
  tellMissingLicences: (names: string) => void
}

const key: InjectionKey<CartPage> = Symbol('cart page')

export const provideCartPage = (page: CartPage) => provide(key, page)
export const useCartPage = () => inject(key)!
