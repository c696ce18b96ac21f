import type { BuyersReceiverAddr, LicenseStatus, SelectCustomer } from '../customers/customer'
import type { InvoiceHead } from '../orders/order-detail'
import type { PaymentWayCode, ProcessStatCode } from '../orders/order'
import type { YesNo } from '../app/page'
import type { OrderProductRemarkVo, PaymentWayVo } from '../cart/settlement'

/** What is known of the customer whom a promoter serves, wherever he was chosen. */
export type PromoterCustomer = Pick<SelectCustomer, 'buyersId' | 'buyersNo' | 'buyersNm' | 'ettleAccountId'>

/** A customer for whom the promoter has put something into a cart. */
export interface PromoterCartCustomer extends PromoterCustomer {
  province: string
  city: string
  district: string
  addr: string
  /** Kinds of goods in the cart. */
  kindNum: number
}

export interface PromoterCartItem {
  itemKey: string
  /** The offer that it was added from. */
  objId: string
  selected: YesNo
  picUrl: string
  drugNm: string
  productNm: string
  productCode: string
  spec: string
  unit: string
  manufacturer: string
  otcType: string
  isConcludingSpecialDrugs: YesNo
  /** "Y": near its expiry. */
  isValidity: YesNo
  expDate: string
  originalUnitPrice: string
  quantity: number
  minBuyMultiple: number
  /** What may still be bought; missing: as much as is wanted. */
  residueQuantity?: number
  minOrderQuantity?: number
  packTotal?: number
  /** How much one customer may buy. */
  limitData?: string
  /** Why it cannot be bought any more. */
  invalidMsg?: string
}

/** One promoter's cart for one customer. */
export interface PromoterCart {
  buyersNm: string
  buyerNo: string
  licenseStatus: LicenseStatus
  buyersReceiverAddrId: string
  /** Some servers name the receiver's phone `receiverTel`. */
  receiverAddrList: (BuyersReceiverAddr & { receiverTel?: string })[]
  cartItemList: PromoterCartItem[]
  invalidCartItemList: PromoterCartItem[]
  productTotalAmount: string
  /** What a change of quantity has brought about besides. */
  additionalDesc?: string
}

export interface PromoterSettlementItem extends PromoterCartItem {
  sort: number
  shoppingCartItemType: OrderProductRemarkVo['shoppingCartItemType']
  parentKey?: string
  /** "Y": expires within a year. */
  isNearEffectivePeriod: YesNo
}

/** What the selected lines come to. */
export interface PromoterSettlement {
  cartItemList?: PromoterSettlementItem[]
  /** They may stand here once the payment way has been changed. */
  itemList?: PromoterSettlementItem[]
  paymentWayList: PaymentWayVo[]
  /** The way in force. */
  paymentWayCode: PaymentWayCode | ''
  availableCredit: string
  receiverAddrList: BuyersReceiverAddr[]
  buyersReceiverAddrId: string
  invoice: Pick<
    InvoiceHead,
    'invoiceType' | 'unitAddr' | 'regTel' | 'openBank' | 'bankAccount'
  > & { invoiceTitle: string, invoiceTfn: string }
  invoiceTitle: string
  productTotalAmount: string
  freightAmount: string
  /** What is to be paid. */
  settleAmount: string
  /** Told when the payment way changes: it forfeits discounts. */
  isNoDiscount?: YesNo
}

export interface PopularizeOrderSaveVo {
  buyersId: string
  itemKeyList: string[]
  /** Without thousands commas; an order that comes to something else is refused. */
  settleAmount: string
  remark: string
  orderProductList: OrderProductRemarkVo[]
  orgOrderTypeRelId?: string
  isSettle: 'Y'
}

export interface SavedPromoterOrder {
  orderId: string
  orderStatus: ProcessStatCode
}
