import type { ShoppingCartType } from '@/records/cart/cart'
import type { ChosenCoupon, CouponReceiveRecord } from '@/records/goods/coupon'
import type {
  CarrierModeListVo,
  CarrierModeVo,
  OrderRemarkRelVo,
  OrderSaveVo,
  OrgOrderTypeVo,
  PaymentWayVo,
  SavedOrder,
  Settlement,
  StockOccupyType,
} from '@/records/cart/settlement'
import { ask, change } from '@/core/client'
import { apiVersion2 } from '@/core/request/headers'

interface OneCart { shoppingCartType: ShoppingCartType }

export const getSettlement = (cart: OneCart) =>
  ask.get<Settlement>('app/member/normalShoppingFlow/getSettlement', cart, { ...apiVersion2, needsData: true })

export const updatePaymentWay = (way: PaymentWayVo & OneCart) =>
  change.post<Settlement>('app/member/normalShoppingFlow/updatePaymentWay', way, apiVersion2)

export const updateReceiverAddr = (address: OneCart & { buyersReceiverAddrId: string }) =>
  change.get<Settlement>('app/member/normalShoppingFlow/updateReceiverAddr', address, apiVersion2)

export const updateCarrierMode = (mode: CarrierModeVo) =>
  change.post('app/member/normalShoppingFlow/updateCarrierMode', mode)

/**
 * Empty texts take coupons off. A missing `receiveRecordId` leaves the goods coupon,
 * a missing `exchangeReceiveRecordId` takes that of the platform off.
 */
export const updateCoupons = (coupons: { receiveRecordId?: string, exchangeReceiveRecordId?: string } & Partial<OneCart>) =>
  change.get('app/member/normalShoppingFlow/updateCoupons', coupons)

/** The salesman's own coupons that he may give away with this order. */
export const findSalesmanCouponList = () =>
  ask.get<Record<'couponList' | 'exchangeCouponList', CouponReceiveRecord[]>>('app/member/normalShoppingFlow/lht/findSalesmanCouponList')

/** Gives coupons to the customer and uses them at once. */
export const provideAndUpdateCoupons = (gift: OneCart & { cancelCouponList: never[], chooseCouponList: ChosenCoupon[] }) =>
  change.post('app/member/normalShoppingFlow/lht/provideAndUpdateCoupons', gift)

export const getStockOccupyType = () =>
  ask.get<StockOccupyType>('lht/pc/product/getStockOccupyType')

export const getAutoOrderRemark = (customer: { buyersId: string }) =>
  ask.post<string[]>('lht/order/getAutoOrderRemark', customer)

export const getOrgOrderTypeList = () =>
  ask.get<OrgOrderTypeVo[]>('lht/orgOrderType/getOrgOrderTypeList')

export const getCarrierModeList = (customer: { buyersId: string }) =>
  ask.get<CarrierModeListVo>('erpUserDocking/getCarrierModeList', customer)

/** With the whole answer: its status tells a refusal from a broken connection, after which the order may exist. */
export const saveOrder = (order: OrderSaveVo) =>
  change.Api<SavedOrder>('lht/order/saveOrder', order, 'POST')

/** Tells the server that a refused order will not be sent again. */
export const deleteRequestRedis = () =>
  change.get('order/deleteRequestRedis')

export const findOrderRemarkRelList = () =>
  ask.post<OrderRemarkRelVo[]>('orderRemark/app/findOrderRemarkRelList')

export const saveOrderRemarkRel = (remark: { remark: string }) =>
  change.post('orderRemark/saveOrderRemarkRel', remark)

export const removeOrderRemarkRel = (remark: { orderRemarkRelId: string }) =>
  change.get('orderRemark/removeOrderRemarkRel', remark)
