import type { InjectionKey, Ref } from 'vue'
import type { Cart } from './cart'
import type { ShoppingCartItem } from '@/records/cart'
import type { CartDiscount } from '@/records/cart-discount'
import { inject, provide } from 'vue'

/** What the cart page offers to all its parts. */
export interface CartPage {
  cart: Cart
  /** The salesman has pressed 编辑: the bar deletes instead of ordering. */
  editing: Readonly<Ref<boolean>>
  /** Sends the quantities that still wait for the salesman's next tap. False when one of them is refused. */
  settle: () => Promise<boolean>
  /** Asks, and then deletes the ticked lines. */
  deleteSelected: () => Promise<void>
  openCustomers: () => void
  openCoupons: () => void
  /** The coupon that a line's strip offers. */
  openGoodsCoupon: (line: ShoppingCartItem) => void
  openRedemption: (activity: CartDiscount) => void
  openGifts: (activity: CartDiscount) => void
  /** Names the licences without which the server refuses the cart. */
  tellMissingLicences: (names: string) => void
}

const key: InjectionKey<CartPage> = Symbol('cart page')

export const provideCartPage = (page: CartPage) => provide(key, page)
export const useCartPage = () => inject(key)!
