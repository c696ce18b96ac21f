import type { ShoppingCartItemType, ShoppingCartType } from './cart'
import type { YesNo } from '../app/page'

/** A price at which a product can be put into the cart. */
export interface PriceGroup {
  /** "ERP_LAST_PRICE", "FIXE_ACTIVITY_PRICE" or another kind of the server's. */
  priceType: string
  priceTypeName: string
  /** May carry thousands commas. */
  price: string
  isUse: YesNo
  /** "Y": activities hold, and the line is added without a price. */
  isActivity: YesNo
  priceList: string[]
  /** The lot or batch that an activity price is bound to, and its stock. */
  productBatch?: string
  batchNumber?: string
  batchId?: string
  goodsQuantity?: number
}

/** Whether the served customer may join an activity; "Y": he may not, and pays this. */
export interface ActivityProductCheck {
  isPrompt: YesNo
  price: string
  priceStr: string
}

/** A chosen lot or purchase batch. */
export interface LotFields {
  batch?: string | null
  batchId?: string | null
  batchNumber?: string | null
}

/** Goods at the price that holds today. */
export interface BatchAddItem extends LotFields {
  skuId: string
  quantity: number
}

/** Goods at a price that was chosen, or a gift. */
export interface PriceAddItem extends BatchAddItem {
  priceType: 'CUSTOM_PRICE' | 'PRESENT_PRICE'
  customPrice: string | number
  /** Where a chosen price comes from: a price kind, "ERP_LAST_PRICE" or "SALESMAN_UPDATE_PRICE". */
  priceSource?: string
  /** Of a gift: the line it belongs to. */
  parentItemKey?: string
  /** The line that is changed. */
  itemKey?: string
  /** The quantity replaces the line's in place of adding to it. */
  coverQuantity?: boolean
}

export interface BatchAddition {
  itemList: BatchAddItem[]
  isSearchCart: string
  shoppingCartType: ShoppingCartType
}

/** One product, a set meal or a redemption. */
export interface ItemAddition {
  itemType: ShoppingCartItemType | ''
  /** The `skuId`, or the id of the set meal or activity. */
  objId: string
  quantity: number
  skuIdList?: string[]
  additionalActivityRuleId?: string
  groupLevel?: number
}

/** What came of ordering the goods of an order once more. */
export interface BoughtAgain {
  /** Those that were not put into the cart, where the server names them. */
  refusedList?: { drugNm: string, spec: string, reason: string }[]
}

/** A product that can be given with another. */
export interface GiftCandidate {
  productId: string
  skuId: string
  productCode: string
  drugNm: string
  spec: string
  unit: string
  manufacturer: string
  picUrl: string
  isPermission: YesNo
  /** The price at which it is given; may carry thousands commas. */
  maxPrice: string
  minBuyMultiple: number
  /** How many more may be given, beside those that already are. */
  maxBuyNum?: number
  quantity?: number
  stockQuantity: number
}
