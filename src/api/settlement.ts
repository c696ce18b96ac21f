/*
 * Carries an order from the settlement of a cart to its saving. The settlement is read first, then
 * changed by payment way, address, carrier and coupons, and at last the order is sent. Reading it
 * and changing the payment way or address pass `secondVersion` and answer with a `Settlement`,
 * which can replace the one held; the changes of carrier and coupons declare no answer. Around
 * this stand the lists to choose from and the kept remarks.
 */
import type { ShoppingCartType } from '@/records/cart'
import type { ChosenCoupon, CouponReceiveRecord } from '@/records/coupon'
import type { CarrierModeListVo, CarrierModeVo, OrderRemarkRelVo, OrderSaveVo, OrgOrderTypeVo, PaymentWayVo, SavedOrder, Settlement, StockOccupyType } from '@/records/settlement'
import { $_api, servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'
import { secondVersion } from '@/core/request/headers'

/**
 * Puts the operation behind the common prefix: `updatePaymentWay` becomes
 * `app/member/normalShoppingFlow/updatePaymentWay`. An operation may itself hold a slash, as
 * `lht/findSalesmanCouponList` does.
 */
const path = (operation: string) => servicePath(`app/member/normalShoppingFlow/${operation}`)

/**
 * Says which cart is meant. Joined to a request's type it makes the cart compulsory, except in
 * `updateCoupons`, where it is partial.
 */
interface OneCart { shoppingCartType: ShoppingCartType }

export const getSettlement = (cart: OneCart) =>
  $_http.get<Settlement>($_api.getSettlement, cart, secondVersion)

export const updatePaymentWay = (way: PaymentWayVo & OneCart) =>
  $_http.post<Settlement>(path('updatePaymentWay'), way, secondVersion)

export const updateReceiverAddr = (address: OneCart & { buyersReceiverAddrId: string }) =>
  $_http.get<Settlement>($_api.updateReceiverAddr, address, secondVersion)

/**
 * No answer is typed here, so amounts after the change have to come from another `getSettlement`.
 */
export const updateCarrierMode = (mode: CarrierModeVo) =>
  $_http.post(path('updateCarrierMode'), mode)

/** Empty texts take coupons off. A missing `receiveRecordId` leaves the goods coupon, a missing `exchangeReceiveRecordId` takes that of the platform off. */
export const updateCoupons = (coupons: { receiveRecordId?: string, exchangeReceiveRecordId?: string } & Partial<OneCart>) =>
  $_http.get($_api.updateCoupons, coupons)

/** The salesman's own coupons that he may give away with this order. */
export const findSalesmanCouponList = () =>
  $_http.get<Record<'couponList' | 'exchangeCouponList', CouponReceiveRecord[]>>(path('lht/findSalesmanCouponList'))

/** Gives coupons to the customer and uses them at once. */
export const provideAndUpdateCoupons = (gift: OneCart & { cancelCouponList: never[], chooseCouponList: ChosenCoupon[] }) =>
  $_http.post(path('lht/provideAndUpdateCoupons'), gift)

export const getStockOccupyType = () =>
  $_http.get<StockOccupyType>(servicePath('lht/pc/product/getStockOccupyType'))

export const getAutoOrderRemark = (customer: { buyersId: string }) =>
  $_http.post<string[]>(servicePath('lht/order/getAutoOrderRemark'), customer)

export const getOrgOrderTypeList = () =>
  $_http.get<OrgOrderTypeVo[]>(servicePath('lht/orgOrderType/getOrgOrderTypeList'))

export const getCarrierModeList = (customer: { buyersId: string }) =>
  $_http.get<CarrierModeListVo>(servicePath('erpUserDocking/getCarrierModeList'), customer)

/**
 * Answers with a `SavedOrder` and not a `Settlement`, and is sent without `secondVersion`.
 */
export const saveOrder = (order: OrderSaveVo) =>
  $_http.post<SavedOrder>($_api.saveOrder, order)

/** Tells the server that a refused order will not be sent again. */
export const deleteRequestRedis = () =>
  $_http.get($_api.deleteRequestRedis)

export const findOrderRemarkRelList = () =>
  $_http.post<OrderRemarkRelVo[]>(servicePath('orderRemark/app/findOrderRemarkRelList'))

/**
 * Takes the text alone; the id by which `removeOrderRemarkRel` finds a remark is not the caller's
 * to choose.
 */
export const saveOrderRemarkRel = (remark: { remark: string }) =>
  $_http.post(servicePath('orderRemark/saveOrderRemarkRel'), remark)

export const removeOrderRemarkRel = (remark: { orderRemarkRelId: string }) =>
  $_http.get(servicePath('orderRemark/removeOrderRemarkRel'), remark)
