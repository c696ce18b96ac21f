/*
 * Calls that read and change the cart, choose the power of attorney to buy under, and check
 * whether the customer can go on to order. Reads go through ask and changes through change, also
 * where a change is a GET. Most changes answer with the new ShoppingCart, which can replace the
 * old one; updateBuyersIpNum, batchUpdateItemNum and buyAgain do not, so after them the cart has
 * to be read with getCartV2.
 */
import type { BoughtAgain, LotFields } from '@/records/cart/add-to-cart'
import type { ShoppingCart, ShoppingCartType } from '@/records/cart/cart'
import type { UnreachedRedemptions } from '@/records/cart/cart-discount'
import type { BuyersProxy } from '@/records/customers/customer'
import type { YesNo } from '@/records/app/page'
import type { CheckSettlementResult } from '@/records/cart/settlement-check'
import { ask, change } from '@/core/client'
import { apiVersion2 } from '@/core/request/headers'

/**
 * Options for calls whose answer is taken as the new cart: the second API version together with
 * needsData. removeItemV2 passes the version alone.
 */
const wholeCart = { ...apiVersion2, needsData: true }

export { getCartV2 } from '@/core/cart-count'

/** These give the cart after the change. */
export const removeItemV2 = (items: { itemKeyList: string[] }) =>
  change.post<ShoppingCart>('app/member/normalShoppingFlow/removeItem', items, apiVersion2)

export const updateQuantityV2 = (item: { itemKey: string, quantity: number, children?: string[] }) =>
  change.post<ShoppingCart>('app/member/normalShoppingFlow/updateQuantity', item, wholeCart)

export const updateAllSelectedV2 = (choice: { isSelected: YesNo }) =>
  change.get<ShoppingCart>('app/member/normalShoppingFlow/updateAllSelected', choice, wholeCart)

export const updateSelectedV2 = (item: { itemKey: string }) =>
  change.post<ShoppingCart>('app/member/normalShoppingFlow/updateSelected', item, wholeCart)

/**
 * Takes no parameters; undefined keeps the options in third place.
 */
export const clearInvalidItem = () =>
  change.get<ShoppingCart>('app/member/normalShoppingFlow/clearInvalidItem', undefined, wholeCart)

/**
 * Goes without apiVersion2, unlike the other changes that give the cart, so wholeCart does not fit
 * here.
 */
export const updateItemBatch = (item: { itemKey: string } & LotFields) =>
  change.post<ShoppingCart>('app/member/normalShoppingFlow/lht/updateItemBatch', item, { needsData: true })

/** Sets the quantities to what the stock allows. */
export const batchUpdateItemNum = (items: { batchItemNumList: { itemKey: string, quantity: number }[] }) =>
  change.post('member/normalShoppingFlow/batchUpdateItemNum', items)

export const findBuyersProxyList = (customer: { buyersId: string }) =>
  ask.get<BuyersProxy[]>('userEttleAccountRel/findBuyersProxyList', customer)

/** The power of attorney that the cart is bought under; an empty number for none. */
export const updateBuyersIpNum = (proxy: { ipNum: string }) =>
  change.get('app/member/normalShoppingFlow/updateBuyersIpNum', proxy)

export const getAddRedemptionProduct = (activity: { additionalActivityId: string }) =>
  ask.get<UnreachedRedemptions>('member/normalShoppingFlow/getAddRedemptionProduct', activity)

/**
 * The cart type may be left out; then the request carries no parameters.
 */
export const checkSettlement = (cart?: { shoppingCartType: ShoppingCartType }) =>
  ask.get<CheckSettlementResult>('member/normalShoppingFlow/checkSettlement', cart, { needsData: true })

/** "Y": the customer has yet to agree to the convention on electronic qualifications and cannot order. */
export const findConventionFastOrder = (customer: { buyersId: string }) =>
  ask.get<{ isNotification: YesNo } | null>('infArticle/findConventionFastOrder', customer)

/**
 * The answer may be null, so callers have to allow for that before they read BoughtAgain.
 */
export const buyAgain = (order: { orderId: string }) =>
  change.get<BoughtAgain | null>('app/member/normalShoppingFlow/buyAgain', order)
