import type { ChildState, OrderUrgent, OrderUserType, PaymentWayCode, ProcessStatCode, SignState } from './order'
import type { YesNo } from '../app/page'
import type { OnlinePayWay } from '../cart/payment'
import type { SettlementState } from '../promoters/promoter-earnings'

/** The customer's purchaser, whom a message can invite to confirm or pay. */
export interface SmsTipVo {
  /** Empty: no message can be sent. */
  sendPhone: string
  desensitizePhone: string
  desensitizeName: string
  /** "待确认" asks for the confirmation, anything else for the payment. */
  orderStatus: string
}

/** What order lists and order details both tell of an order. */
export interface OrderHead {
  orderId: string
  orderNum: string
  buyersNm: string
  createDate: string
  processStatCode: ProcessStatCode
  /** The state in the server's own words, such as "待发货". */
  orderStatus: string
  childState: ChildState
  signState?: SignState
  paymentWayCode: PaymentWayCode
  /** Of an order that is paid online. */
  merchantPayWay?: OnlinePayWay
  /** Until when the order must be paid or confirmed, in milliseconds. */
  paymentTime?: number
  smsTipVo?: SmsTipVo | null
  /** "Y": no online payment. */
  isSpecial: YesNo
  isPayed: YesNo
  /** What may still be done: a refund, the end of the invoicing. */
  isRefund: YesNo
  isCancelDistribution: YesNo
  /** Pieces not invoiced yet. */
  returnableQuantity: number
  orderType?: 'GROUP_ACTIVITY'
  groupIsWaitSuccess?: YesNo
  /** Kinds of goods, and pieces. */
  generalSpecification: number
  totalNum: number
  productTotalAmount: string
  /** Missing without a discount. */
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
  /** The same picture under both names. */
  picUrl: string
  pictIdS: string
  /** Some servers name that of a promoted order's goods so. */
  pictId?: string
}

export interface OrderPageVo extends OrderHead {
  buyersNo: string
  salesmanName: string
  /** Who placed the order. */
  userNm: string
  isSalesmanOrder: YesNo
  isManufacturerSalesmanOrder: YesNo
  /** "Y": the after-sales menu is offered. */
  isShowService: YesNo
  /** "N": the goods come in several parcels. */
  isSinglePackage: YesNo
  orderUrgent: OrderUrgent
  /** Picture and pieces of an order with a single line. */
  picture?: string
  num?: number
  productVoList: OrderListProduct[]
  /** The promoter's commission; only for promotion orders, and missing until it is known. */
  serviceChargeSubtotal?: string
  /** How far it has been paid. */
  settlementState?: SettlementState
  settlementStateName?: string
}

/** Where a customer's wish came from: the salesman himself, the shop or another system. */
export type OrderSourceChannel = 'ALL' | 'LHT' | 'B2B' | 'EXTERNAL'

/** Which orders a list asks for. An empty text restricts nothing. */
export interface OrderQueryCondition {
  /** "SEND" includes orders of which only a part has been sent. */
  processStatCode?: ProcessStatCode | ''
  childState?: ChildState | ''
  signState?: SignState | ''
  isViewSign?: YesNo | ''
  /** "yyyy-MM-dd HH:mm:ss" */
  startDate?: string
  endDate?: string
  /** Customer; of promotion orders, order number or goods. */
  searchField?: string
  orderNum?: string
  productInfo?: string
  productCode?: string
  isOrderUrgent?: YesNo
  orderUserTypeList?: OrderUserType[]
  /** None: all customers. */
  buyersId?: string | null
  mUserId?: string
  /** A promoter names himself here, too. */
  userId?: string
  /** A team member whose orders his leader looks at. */
  mSalesmanId?: string
  mUserType?: string
  /** The leader who looks at his team. */
  salesmanId?: string
  salesmanType?: string
  memberUserId?: string
  teamId?: string
  /** A team below the user's own. */
  juniorTeamId?: string
  /** "N": only members of the team itself, not of those below it. */
  isAll?: YesNo | ''
  /** Who placed the order. */
  userName?: string
  orderSourceChannel?: OrderSourceChannel
  /** "Y": the orders of the whole team. */
  leaderAudit?: YesNo
  isTeamLeader?: YesNo
  isMyOrder?: YesNo
  isPopularizeOrder?: YesNo
  settlementState?: SettlementState | ''
}

/** Orders by state, whatever state and sub-state the condition names. */
export interface OrderNumberVo {
  unreviewedCount: number
  waitApproveCount: number
  waitPayCount: number
  waitSendCount: number
  sendCount: number
  finishCount: number
}
