import type { ChildState, PaymentWayCode, ProcessStatCode } from './order'
import type { YesNo } from './page'

export type SignState = 'PART_SIGN' | 'FINISH_SIGN' | ''

/** The customer's purchaser, whom a message can invite to confirm or pay. */
export interface SmsTipVo {
  sendPhone: string
  desensitizePhone: string
  desensitizeName: string
  orderStatus: string
}

/** What order lists and order details both tell of an order. */
export interface OrderHead {
  orderId: string
  orderNum: string
  createDate: string
  processStatCode: ProcessStatCode | ''
  orderStatus: string
  childState?: ChildState
  signState?: SignState
  paymentWayCode: PaymentWayCode
  /** Until when the order must be paid or confirmed, in milliseconds. */
  paymentTime?: number
  smsTipVo?: SmsTipVo | null
  /** "Y": no online payment. */
  isSpecial: YesNo
  isRefund: YesNo
  isCancelDistribution: YesNo
  isPayed: YesNo
  /** Pieces not invoiced yet. */
  returnableQuantity?: number
  orderType?: string
  groupIsWaitSuccess?: YesNo
  merchantPayWay?: string
  generalSpecification?: number
  totalNum?: number
  num?: number
  productTotalAmount: string
  discountPrice?: string
  orderTotalAmount: string
}

export interface OrderListProduct {
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  price: string
  num: number
  picUrl: string
  pictIdS: string
}

export interface OrderPageVo extends OrderHead {
  buyersNm: string
  buyersNo: string
  salesmanName?: string
  /** Who placed the order. */
  userNm?: string
  isShowService: YesNo
  isSinglePackage: YesNo
  singlePackageId?: string
  orderUrgent?: string
  /** Of an order with a single line. */
  picture?: string
  productVoList: OrderListProduct[]
}

export interface OrderQueryCondition {
  processStatCode?: ProcessStatCode | ''
  startDate?: string
  endDate?: string
  searchField?: string
  isOrderUrgent?: YesNo
  orderUserTypeList?: string[]
  productCode?: string
  orderNum?: string
  productInfo?: string
  mUserId?: string
  mUserType?: string
  mSalesmanId?: string
  teamId?: string
  leaderAudit?: YesNo
  isTeamLeader?: YesNo
  buyersId?: string | null
  childState?: ChildState
  isViewSign?: YesNo
  signState?: SignState
  isMyOrder?: YesNo
  isPopularizeOrder?: YesNo
}

/** Orders by state. */
export interface OrderNumberVo {
  unreviewedCount: number
  waitApproveCount: number
  waitPayCount: number
  waitSendCount: number
  sendCount: number
  finishCount: number
}
