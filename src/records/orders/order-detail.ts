import type { PackageVo } from './logistics'
import type { OrderHead, OrderListProduct } from './order-list'
import type { YesNo } from '../app/page'
import type { Receiver } from '../customers/receiver'

export interface OrderVo extends OrderHead, Partial<Receiver> {
  buyersId: string
  /** Name of the payment way. */
  clearingNm: string
  /** "Y": there are delivery notes. */
  isGetSellLpzData: YesNo
  /** "LOGISTICS", else the customer fetches the goods. */
  carrierMode: string
  selfPickupType?: string
  selfPickupName?: string
  selfPickupIdentityCard?: string
  freightAmount: string
  /** Missing without a coupon. */
  couponPrice?: string
  orderUrgentName: string
  /** What the person is who placed the order. */
  orderUserType: string
  orderSource: string
  orderChannel: string
  orderTypeName: string
  remark: string
  saleRemark: string
}

export type InvoiceType =
  | 'COMMERCIAL_INVOICE' | 'VAT_INVOICE' | 'SERVICE_INVOICE' | 'TITLE_INVOICE' | 'OTHERS' | 'BAIWANG_ELECTRONIC' | 'E_INVOICE'

/** What the customer's invoices say about him. */
export interface InvoiceHead {
  invoiceType: InvoiceType
  /** Title and tax number. */
  rise: string
  tfn: string
  unitAddr: string
  regTel: string
  openBank: string
  bankAccount: string
}

export interface OrderBuyerVo extends InvoiceHead {
  buyerNm: string
  buyerNo: string
  /** Who placed the order. */
  userNm: string
  userMobile: string
}

export interface OrderItemVo extends OrderListProduct {
  orderItemId: string
  productId: string
  /** The offer from which a promoter sold it. */
  popularizeId?: string
  batch: string
  originalUnitPrice: string
  /** Already invoiced. */
  distributionNum: number
  thumbnailUrl: string
  /** "INVALID": the line has ended; `exceptionRemark` says why. */
  orderItemStatus: 'NORMAL' | 'INVALID'
  exceptionRemark?: string
  remark: string
}

/** A line, or what is left of it, that has not been sent. */
export type UnsentItemVo = Pick<
  OrderItemVo,
  'orderItemId' | 'productId' | 'drugNm' | 'productNm' | 'spec' | 'unit' | 'manufacturer' | 'originalUnitPrice' | 'thumbnailUrl'
> & { notSendQuantity: number }

export interface OrderDetailVo {
  /** Without it the order cannot be shown. */
  orderVo?: OrderVo
  orderBuyerVo?: OrderBuyerVo
  orderItemVos: OrderItemVo[]
  orderItemVoList: UnsentItemVo[]
  packageVos: PackageVo[]
  /** "Y": the after-sales menu is offered. */
  isShowService: YesNo
}
