/*
 * Handles a cart that is kept per customer, from the list of such customers to the saved order.
 * The usual path reads a cart, changes its lines, checks the chosen ones, opens the settlement and
 * saves the order. No cart is held here: line changes answer with the new cart, and changes of
 * address or payment way with the new settlement, so a page replaces its copy with the answer.
 */
import type { PageQuery, PageResult, YesNo } from '@/records/app/page'
import type {
  PopularizeOrderSaveVo,
  PromoterCart,
  PromoterCartCustomer,
  PromoterSettlement,
  SavedPromoterOrder,
} from '@/records/promoters/promoter-cart'
import type { PaymentWayVo } from '@/records/cart/settlement'
import { ask, change } from '@/core/client'

/**
 * Says whose cart is meant; without it a request could not tell one customer's cart from
 * another's.
 */
interface OfCustomer { buyersId: string }

/**
 * One object shared by many calls, so it must not be modified. `addPromoterCartItem` and
 * `checkPromoterCart` do without it.
 */
const whole = { needsData: true }

export const pageBuyersCartList = (query: PageQuery) =>
  ask.post<PageResult<PromoterCartCustomer>>('app/productPopularize/cart/pageBuyersCartList', query, whole)

export const getPromoterCart = (customer: OfCustomer) =>
  ask.post<PromoterCart>('app/productPopularize/cart/getCart', customer, whole)

/** These give the cart after the change. */
export const addPromoterCartItem = (item: OfCustomer & { objId: string, quantity: number }) =>
  change.post<PromoterCart>('app/productPopularize/cart/addItem', item)

/**
 * A line already in the cart is named by its `itemKey`, not by the `objId` it was added with.
 */
export const updatePromoterCartQuantity = (item: OfCustomer & { itemKey: string, quantity: number }) =>
  change.post<PromoterCart>('app/productPopularize/cart/updateQuantity', item, whole)

/** Ticks the line, or takes its tick away. */
export const updatePromoterCartSelected = (item: OfCustomer & { itemKey: string }) =>
  change.post<PromoterCart>('app/productPopularize/cart/updateSelected', item, whole)

/**
 * Sends the wanted state, so repeating the call is harmless, whereas a repeated
 * `updatePromoterCartSelected` flips the line back.
 */
export const updatePromoterCartAllSelected = (choice: OfCustomer & { isAllSelected: YesNo }) =>
  change.post<PromoterCart>('app/productPopularize/cart/updateAllSelected', choice, whole)

/**
 * Takes a list of keys, so several lines can go in one request.
 */
export const removePromoterCartItems = (items: OfCustomer & { itemKeyList: string[] }) =>
  change.post<PromoterCart>('app/productPopularize/cart/removeItem', items, whole)

/** What stands against an order of these lines; nothing when it may go on. */
export const checkPromoterCart = (items: OfCustomer & { itemKeyList: string[] }) =>
  ask.post<string[]>('app/productPopularize/cart/settleCheck', items)

/**
 * Uses the same path as `getPromoterCart`; the added `isSettle` marks the request as one for a
 * settlement. For customer "7" the body is `isSettle: 'Y', buyersId: '7'`.
 */
export const getPromoterSettlement = (customer: OfCustomer) =>
  ask.post<PromoterSettlement>('app/productPopularize/cart/getCart', { isSettle: 'Y', ...customer }, whole)

/** These give the settlement after the change. */
export const updatePromoterAddress = (address: OfCustomer & { receiverAddressId: string }) =>
  change.post<PromoterSettlement>('app/productPopularize/cart/updateAddress', { ...address, isSettle: 'Y' }, whole)

export const updatePromoterPaymentWay = (way: OfCustomer & PaymentWayVo) =>
  change.post<PromoterSettlement>('app/productPopularize/cart/updatePaymentWay', way, whole)

export const savePromoterOrder = (order: PopularizeOrderSaveVo) =>
  change.post<SavedPromoterOrder>('app/productPopularize/cart/saveOrder', order, whole)
