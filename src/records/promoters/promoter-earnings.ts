import type { PageResult } from '../app/page'

/** How far the commission of an order has been paid. "INVALID": nothing of the order is left. */
export type SettlementState = 'NO_SETTLEMENT' | 'PART_SETTLEMENT' | 'FINISH_SETTLEMENT' | 'INVALID'

/** A promoter's orders by state, whatever state the condition names. */
export interface PromoterOrderNumberVo {
  wailPayCounts: number
  waitSettleCount: number
  partSettleCount: number
  finishSettleCount: number
  invalidCount: number
}

/** Amounts may hold thousands commas. */
export interface NaturalPersonInfo {
  /** Settled and not withdrawn. */
  NotSettlementServiceAmount: string
  totalSettlementAmount: string
  todayEstimateServiceAmount: string
  currentMonthEstimateServiceAmount: string
  lastMonthEstimateServiceAmount: string
}

export interface SettlementDetailCondition {
  /** What orders promise, or what has been settled. */
  earningsType: 'estimate' | 'settlement'
  /** A record for each day or each month. */
  timeType: 'day' | 'month'
  startTime: string
  endTime: string
}

/** One day or month. The first two fields tell of estimates, the others of what was settled. */
export interface SettlementDetailVo {
  orderCreateDate?: string
  estimateAmount?: string
  settlementTime?: string
  settlementAmount?: string
}

export interface SettlementDetails {
  /** The newest first. */
  pageResponseDto: PageResult<SettlementDetailVo>
  totalEstimateAmount: string
  totalSettlementAmount: string
}
