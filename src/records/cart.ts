import type { GoodsIdentity } from './goods'
import type { YesNo } from './page'

export type ShoppingCartType = 'NORMAL_CART' | 'GROUP_ACTIVITY_CART'

/** The kind of a cart line. */
export type ShoppingCartItemType = 'NORMAL' | 'ADDITIONAL' | 'VALIDITY' | 'FIX_DISCOUNT_PACKAGE' | 'COLLOCATE_DISCOUNT_PACKAGE' | 'APPOINT_PRESENT'

export interface ShoppingCartItem extends GoodsIdentity {
  itemKey: string
  shoppingCartItemType: ShoppingCartItemType
  selected: YesNo
  quantity: number
  otcTypeNm: string
  /** Addresses of the picture by size. */
  productPicMap: Record<string, string>
  isConcludingSpecialDrugs: YesNo
  isZeroStock: YesNo
  stockQuantity: number
  minBuyMultiple: number
  minOrderQuantity: number
  originalUnitPrice: string
  salePrice: string
  originalTotalPrice: string
  /** The chosen lot and purchase batch; empty when none is chosen. */
  batch: string
  batchId: string
  batchNumber: string
  invalidReason?: string
}

/** The cart of the served customer. */
export interface ShoppingCart {
  itemList: ShoppingCartItem[]
  invalidItemList: ShoppingCartItem[]
  /** Kinds of goods; the badge shows it. */
  allProductTypeTotalQuantity: number
  productTotalQuantity: number
  productTotalAmount: string
  discountAmount: string
}
