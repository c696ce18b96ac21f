import type { YesNo } from '../app/page'
import type { TimeFrame, Trend } from './sales-figures'

/** What a whole organisation has sold in a time frame, against the one before. Units are "万" or nothing. */
export interface OrderTotals {
  todayOrderCount: number
  todayCountUnit: string
  orderCountDifference: number
  countDifferenceUnit: string
  countIsUp: Trend
  todayOrderAmount: string
  todayUnit: string
  orderAmountDifference: string
  amountDifferenceUnit: string
  amountIsUp: Trend
  /** Paid for when it was ordered. */
  todayOrderCashAmount: string
  todayCashUnit: string
  orderCashAmountDifference: string
  amountCashDifferenceUnit: string
  cashAmountIsUp: Trend
}

/** How many products it has sold, or to how many customers. */
export interface CountFigures {
  todayCount: number
  todayCountUnit: string
  countDifference: number
  countDifferenceUnit: string
  isUp: Trend
}

export interface FrameQuestion {
  timeFrameCode: TimeFrame
  /** "Y" for the panel, "N" for its detail page. */
  isYesterday: YesNo
}

export type RankingQuestion = FrameQuestion & { orderByType: string }
export type BuyersRankingQuestion = Pick<FrameQuestion, 'timeFrameCode'> & { rankingType: string }

export interface SalesmanRank {
  salesmanName: string
  buyersNum: number
  buyersUnit: string
  orderAmount: string
  unit: string
  orderCashAmount: string
  cashUnit: string
}

export interface ProductRank {
  drugNm: string
  spec: string
  totalNum: number
  countUnit: string
  totalAmount: string
  unit: string
}

export interface BuyersRank {
  buyersNm: string
  productAmount: string
  unit: string
  productCashAmount: string
  cashUnit: string
  /** In so many periods, one after the other, he has been on the ranking. */
  number?: number
}
