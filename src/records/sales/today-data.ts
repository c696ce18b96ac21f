import type { ChildState } from '../orders/order'

/** Where an order of today's or the month's lists stands. */
export type TodayOrderState = 'WAIT_DISTRIBUTION' | 'PART_DISTRIBUTION' | 'FINISH_DISTRIBUTION' | 'SEND'

export interface TodayProductDetail {
  productId: string
  batch: string
  otcType: string
  productNm: string
  spec: string
  manufacturer: string
  num: number
}

export interface TodayOrderProduct extends TodayProductDetail {
  distributionState: ChildState | 'CANCEL'
  /** Invoiced, sent, and due for both. */
  distributionNum: number
  sendNum: number
  shouldDistributionSendNum: number
}

export interface TodayOrderDetail {
  orderId: string
  orderNum: string
  buyersNm: string
  createDate: string
  productVoList: TodayOrderProduct[]
}

export interface TodayCustomerDetail {
  buyersId: string
  buyersNo: string
  buyersNm: string
  salesmanName: string
  /** All orders, those invoiced in full and those sent. */
  orderNumber: number
  distributionNumber: number
  sendNumber: number
}

export interface TodayOrderStateNumber {
  waitDistributionNum: number
  partDistributionNum: number
  finishDistributionNum: number
  senNum: number
}

export interface TodayCondition {
  dayType?: 'today' | 'month' | ''
  orderState?: TodayOrderState | ''
  orderNum?: string
  customerKeyword?: string
  productKeyword?: string
  buyersIds?: string[]
}
