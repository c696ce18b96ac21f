/** An order of the last 30 days, made in the app or outside. */
export interface SalesOrderVo {
  orderNo: string
  /** Id of an order made in the app. */
  orderKey?: string
  createTime: string
  orderStatus: string
  productTypeNumber: number
  productNumber: number
  orderAmount: string
  orderSource?: string
  creator?: string
}
