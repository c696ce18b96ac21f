import type { ShoppingCartItem, ShoppingCartItemType, ShoppingCartType } from './cart'
import type { CouponReceiveRecord } from '../goods/coupon'
import type { BuyersReceiverAddr } from '../customers/customer'
import type { Receiver } from '../customers/receiver'
import type { CalcFreightResult } from './freight'
import type { OrderUrgent, PaymentWayCode, ProcessStatCode } from '../orders/order'
import type { YesNo } from '../app/page'

export interface PaymentWayVo {
  paymentWayId: string
  paymentWayCode: PaymentWayCode
  paymentWayName: string
}

/** What the selected lines of a cart come to. */
export interface Settlement extends Receiver {
  /** Redeemed goods and gifts stand for themselves; only set meals have goods in `itemDetailList`. */
  itemList: ShoppingCartItem[]
  paymentWayList: PaymentWayVo[]
  paymentWayCode: PaymentWayCode | ''
  paymentWayName: string
  availableCredit: string
  couponList: CouponReceiveRecord[]
  receiveRecordId: string
  exchangeCouponList: CouponReceiveRecord[]
  exchangeReceiveRecordId: string
  calcFreightResult?: CalcFreightResult
  /** Of the address in force; its texts are empty when none is approved. */
  buyersReceiverAddrId: string
  receiverAddrList: BuyersReceiverAddr[]
  /** What is to be paid. */
  originalTotalPrice: string
  productTotalAmount: string
  freightAmount: string
  promotionAmount: string
  couponAmount: string
  discountPackageAmount: string
  givePrice: string
  invoiceTypeNm: string
  invoiceTitle: string
  invoiceTfn: string
  unitAddr: string
  regTel: string
  openBank: string
  bankAccount: string
  /** Holds goods that may not be sold online. */
  isOfflineProduct: YesNo
  /** These two are told when the payment way changes: goods are short, and the way forfeits discounts. */
  isOutOfStock?: YesNo
  isNoDiscount?: YesNo
}

/** How the goods reach the customer. Empty texts mean none. */
export interface CarrierModeVo {
  carrierMode: 'LOGISTICS' | 'SELF_PICKUP'
  selfPickupType: 'PROXY' | ''
  selfPickupId: string
  selfPickupName: string
  selfPickupIdentityCard: string
  selfPickupMobile: string
  selfPickupDate: string
  selfPickupDepartment: string
  /** Empty, and only there once the user has chosen the mode. */
  selfPickupNameCustom?: ''
  selfPickupIdentityCardCustom?: ''
}

/** Someone who may fetch goods. */
export type PickupPersonVo = Pick<CarrierModeVo, 'selfPickupName' | 'selfPickupIdentityCard'>

export interface CarrierModeListVo {
  staffCarrierModeList: PickupPersonVo[]
  proxyCarrierModeList: PickupPersonVo[]
}

export interface OrgOrderTypeVo {
  orgOrderTypeRelId: string
  orderTypeName: string
  orderTypeCode: string
  isDefault: YesNo
}

/** A remark that the signed-in user often makes. */
export interface OrderRemarkRelVo {
  orderRemarkRelId: string
  remark: string
}

/** A remark on one product; that of a set meal is named by both keys. */
export interface OrderProductRemarkVo {
  itemKey: string
  detailItemKey: string
  sort: number
  productRemark: string
  shoppingCartItemType: ShoppingCartItemType
}

export interface OrderSaveVo {
  remark: string
  saleRemark: string
  shoppingCartType: ShoppingCartType
  orderProductList: OrderProductRemarkVo[]
  carrierModeVo: CarrierModeVo
  orderUrgent?: OrderUrgent
  orgOrderTypeRelId?: string
  /** Everything, or what is short, goes into an order that waits for goods. */
  outOfStockSubmitType?: 'ALL' | 'PART'
}

export interface SavedOrder {
  orderId: string
  processStatCode: ProcessStatCode
}

/** Whether an order takes its goods out of the ERP's stock at once. */
export type StockOccupyType = 'STOCK_LHT_ERP' | 'STOCK_LHT'
