import type { ShoppingCartItem } from './cart'
import type { YesNo } from '../app/page'

/** Why goods of the cart cannot be ordered: outside the power of attorney, too little stock, too little activity stock, special goods. */
export type SettlementBlock = 'NOT_PROXY_SCOPE' | 'SKU_LIMIT' | 'ACTIVE_STOCK' | 'SPECIAL_PRODUCT'

export interface BlockedItem extends Pick<
  ShoppingCartItem,
  'itemKey' | 'drugNm' | 'productCode' | 'spec' | 'unit' | 'manufacturer' | 'quantity'
> {
  picUrl: string
  /** Only for SKU_LIMIT. */
  skuMaxBuyQuantity?: number
  /** Only for ACTIVE_STOCK. */
  residueActivityNum?: number
  activityPrice?: string
  salePrice?: string
}

export interface OrderPart {
  itemList: Pick<BlockedItem, 'picUrl' | 'drugNm' | 'spec' | 'unit' | 'manufacturer'>[]
  originalTotalPrice: string
}

export interface CheckSettlementResult {
  /** The order may go on. */
  isCheckSettlement: YesNo
  normalShoppingCartSkuMap?: Partial<Record<SettlementBlock, BlockedItem[]>>
  isExistSpecialProduct: YesNo
  /** "N": with special goods, the customer has yet to register a bank card. */
  isCheckBankcard: YesNo
  isSplitOrder: YesNo
  normalAndSpecialMap?: Partial<Record<'NORMAL_ORDER' | 'SPECIAL_ORDER', OrderPart>>
}
