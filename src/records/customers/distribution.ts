/** What has become of orders that were placed for several shops at once. */
export interface DistributionResult {
  orderSaveSuccessList: { orderId: string, orderTotalAmount: number | string }[]
  /** Goods that are short, by shop. */
  shortageList: { storeCode: string, erpCode: string }[]
}
