/** Money that a customer paid for an order or got back. */
export interface ConsumptionDetailsVo {
  consumptionId: string
  /** "2024-05-07 09:30:00" */
  time?: string
  weekDay: string
  /** "购买", "退款" or another kind's name. */
  type: string
  orderNum: string
  amount: string
  /** The number of the refund, if it is one. */
  paymentWayNm: string
  /** "5" and "6" were paid outside the app and have no page. */
  payType: string
}

export type ConsumptionDetail = ConsumptionDetailsVo & { orderId: string }

/** A customer's transactions of a month; a page may end within one, which the next continues. */
export interface ConsumptionMonthVo {
  /** "2024-05" */
  time?: string
  paymentAmount?: string
  refundAmount?: string
  consumptionDetailsVoList?: ConsumptionDetailsVo[]
}

/** Which transactions are asked for. An empty text restricts nothing. */
export interface ConsumptionCondition {
  buyersId?: string
  /** "2024-05-31 23:59:59" */
  endTime: string
  type: string
  paymentWayId: string
  startAmount: number | string | null
  endAmount: number | string | null
  /** Always empty. */
  startTime: ''
  orderNum: ''
  orgId: ''
  sortType: ''
  sortField: ''
}

export interface ConsumptionSum {
  paymentAmount: string
  refundAmount: string
}

export interface PaymentWay {
  paymentWayId: string
  name: string
}
