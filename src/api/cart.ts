/*
 * Calls for the shopping cart, from reading and changing it to coupons and the checks before
 * ordering. Paths come ready from $_api or are built with servicePath, and the second-version
 * headers go with the calls that give back a ShoppingCart. addPackageItem and priceAddItem promise
 * no cart in their types, so after them it has to be read with getCartV2.
 */
import type { ShoppingCart, ShoppingCartType } from '@/records/cart'
import type { CouponVo } from '@/records/coupon'
import type { PageQuery, PageResult, YesNo } from '@/records/page'
import type { CarrierMode, CheckSettlementResult } from '@/records/settlement-check'
import { $_api, servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'
import { secondVersion } from '@/core/request/headers'

/**
 * path('updateQuantity') stands for servicePath('app/member/normalShoppingFlow/updateQuantity').
 */
const path = (operation: string) => servicePath(`app/member/normalShoppingFlow/${operation}`)

/**
 * undefined holds the place of the parameters, so that the headers come third.
 */
export const getCartV2 = () =>
  $_http.get<ShoppingCart>($_api.getCart, undefined, secondVersion)

/** These four give the cart after the change. */
export const removeItemV2 = (items: { itemKeyList: string[] }) =>
  $_http.post<ShoppingCart>($_api.removeCartItem, items, secondVersion)

export const updateQuantityV2 = (item: { itemKey: string, quantity: number }) =>
  $_http.post<ShoppingCart>(path('updateQuantity'), item, secondVersion)

export const updateAllSelectedV2 = (choice: { isSelected: YesNo }) =>
  $_http.get<ShoppingCart>($_api.updateAllSelected, choice, secondVersion)

/**
 * Names only the line and no new state, unlike updateAllSelectedV2; the answer tells what is
 * selected now.
 */
export const updateSelectedV2 = (item: { itemKey: string }) =>
  $_http.post<ShoppingCart>($_api.updateSelected, item, secondVersion)

export interface PackageOrder {
  skuIdList: string[]
  itemType: 'FIX_DISCOUNT_PACKAGE' | 'COLLOCATE_DISCOUNT_PACKAGE'
  /** Id of the set meal. */
  objId: string
  /**
   * Counts set meals, not the goods in them.
   */
  quantity: number
}

export const addPackageItem = (order: PackageOrder) =>
  $_http.post($_api.addCardItem, order)

/** Each line names its price kind, price, lot or batch and quantity. */
export const priceAddItem = (order: { itemList: object[], [further: string]: unknown }) =>
  $_http.post(path('lht/priceAddItem'), order)

export interface CouponCondition { notEnd?: YesNo, isShow?: YesNo, couponStatus?: CouponVo['couponStatus'] }

export const pageCouponListRequest = (query: PageQuery<CouponCondition>) =>
  $_http.post<PageResult<CouponVo>>($_api.pageCouponList, query)

/**
 * The address lacks the app/ that path puts in front, so it is spelled out.
 */
export const checkSettlement = (cart?: { shoppingCartType: ShoppingCartType }) =>
  $_http.get<CheckSettlementResult>(servicePath('member/normalShoppingFlow/checkSettlement'), cart)

/** "Y": the customer has yet to agree to the convention on electronic qualifications and cannot order. */
export const findConventionFastOrder = (customer: { buyersId: string }) =>
  $_http.get<{ isNotification: YesNo }>(servicePath('infArticle/findConventionFastOrder'), customer)

export const updateCarrierMode = (mode: CarrierMode) =>
  $_http.post(path('updateCarrierMode'), mode)
