/** A salesman's figures of one period. */
export interface WorkbenchTotals {
  dayTop: {
    /** Yuan. */
    totalSalesAmount: number
    orderTotal: number
    productKindTotal: number
    buyersTotal: number
  }
  orderTopVo: {
    waitDistributionNum: number
    partDistributionNum: number
    finishDistributionNum: number
    sendNum: number
  }
}
