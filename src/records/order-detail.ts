import type { PackageVo } from './logistics'
import type { OrderHead } from './order-list'
import type { YesNo } from './page'

export interface OrderVo extends OrderHead {
  buyersId: string
  buyersNm?: string
  /** Name of the payment way. */
  clearingNm: string
  isGetSellLpzData: YesNo
  /** "LOGISTICS", else the customer fetches the goods. */
  carrierMode: string
  selfPickupType?: string
  selfPickupName?: string
  selfPickupIdentityCard?: string
  receiverName: string
  receiverMobile: string
  province?: string
  city?: string
  district?: string
  receiverAddr: string
  freightAmount: string
  couponPrice?: string
  orderUrgentName?: string
  orderUserType?: string
  orderSource: string
  orderChannel: string
  orderTypeName: string
  remark?: string
  saleRemark?: string
}

export interface OrderBuyerVo {
  buyerNm: string
  buyerNo: string
  userNm: string
  invoiceType: string
  /** Title and tax number of the invoice. */
  rise: string
  tfn: string
  unitAddr: string
  regTel: string
  openBank: string
  bankAccount: string
}

export interface OrderItemVo {
  orderItemId: string
  productId: string
  batch?: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  originalUnitPrice: string
  num: number
  /** Already invoiced. */
  distributionNum: number
  thumbnailUrl: string
  picUrl: string
  pictIdS: string
  /** "INVALID": the line has ended; `exceptionRemark` says why. */
  orderItemStatus: string
  exceptionRemark?: string
  remark?: string
}

export interface OrderDetailVo {
  orderVo?: OrderVo
  orderBuyerVo: OrderBuyerVo
  orderItemVos: OrderItemVo[]
  /** Lines not sent yet. */
  orderItemVoList: (OrderItemVo & { notSendQuantity: number })[]
  packageVos?: PackageVo[]
  isShowService: YesNo
}
