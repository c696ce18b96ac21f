/** What the order is charged for its transport, and whether it is large enough to be sent at all. */
export interface CalcFreightResult {
  free: boolean
  fullStart: boolean
  fullStartAmount: boolean
  fullStartNum: boolean
  startAmount: string
  startNum?: number
  subStartNum: number
  /** Missing to the minimum order or, once that is reached, to free transport. Empty when nothing is. */
  subLadderAmount: string
  freightAmount: string
  /** What the reached step charges; "0" below the first one. */
  freightLadderAmount: string
  /** The total from which transport is free. */
  finalTotalAmount: string
  /** Whether this order counts, or all of the day. */
  billType: 'ORDER_AMOUNT' | 'TODAY_TOTAL_ORDER_AMOUNT'
  /** Whether both minimums must be met or either. */
  startRelation: 'AND' | 'OR'
}
