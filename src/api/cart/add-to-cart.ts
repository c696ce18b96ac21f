import type { ActivityProductCheck, BatchAddition, GiftCandidate, ItemAddition, PriceAddItem, PriceGroup } from '@/records/cart/add-to-cart'
import type { SetMealItemType, ShoppingCart } from '@/records/cart/cart'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask, change } from '@/core/client'

export const getProductPriceList = (product: { productId: string }) =>
  ask.get<PriceGroup[]>('lht/product/getProductPriceList', product)

/** Whether the served customer may buy the goods at the activity's price. */
export const checkActivityProduct = (product: { activityId: string, activityType: string, productId: string }) =>
  ask.post<ActivityProductCheck>('lht/activity/checkActivityProduct', product)

/** Goods at the price that holds today. */
export const batchAddItem = (order: BatchAddition) =>
  change.post('app/member/normalShoppingFlow/batchAddItem', order)

/** Goods at a chosen price, and gifts. */
export const priceAddItem = (order: { itemList: PriceAddItem[] }) =>
  change.post('app/member/normalShoppingFlow/lht/priceAddItem', order)

export interface AddedItem {
  /** The line that holds the goods now. */
  currentItemKey: string
  itemList: ShoppingCart['itemList']
}

/** A product at the price that holds today, straight from a list. */
export const addItem = (item: ItemAddition) =>
  change.post<AddedItem>('pc/member/normalShoppingFlow/addItem', item)

/** The same list changes what it has added. */
export const updateItemQuantity = (item: { itemKey: string, quantity: number }) =>
  change.post<Pick<ShoppingCart, 'itemList'>>('pc/member/normalShoppingFlow/updateQuantity', item)

export const removeItem = (items: { itemKeyList: string[] }) =>
  change.post('pc/member/normalShoppingFlow/removeItem', items)

/** `objId` names the set meal, `quantity` counts sets. */
export const addPackageItem = (order: { skuIdList: string[], itemType: SetMealItemType, objId: string, quantity: number }) =>
  change.post('app/member/normalShoppingFlow/addItem', order satisfies ItemAddition)

/** One set of a combination; it replaces the one that the cart holds of the activity. */
export const addRedemption = (order: {
  skuIdList: string[]
  objId: string
  quantity: number
  additionalActivityRuleId: string
  groupLevel: number
}) =>
  change.post('app/member/normalShoppingFlow/addItem', { ...order, itemType: 'ADDITIONAL' } satisfies ItemAddition)

export const searchActivityProduct = (query: PageQuery<{ searchName: string, mainProductId: string }>) =>
  ask.post<PageResult<GiftCandidate>>('accessory/searchActivityProduct', query)
