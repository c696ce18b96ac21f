/** A sales order that the customer has not paid in full. */
export interface PendingPaymentOrderVo {
  salesId: string
  outsysCodeStr: string
  outsysNo?: string
  creDate: string
  recmoney: number | string
  totalamount: number | string
  /** Lines still to be paid, and all lines. */
  recmoneyProductNum: number
  allProductNum: number
  details: { drugNm: string, spec: string, manufacturer: string, recmoney: number | string, totalamount: number | string }[]
  /** The customer's totals; only the first record of a list carries them. */
  totairecMoney?: number | string
  allTotalamount?: number | string
  allRecmoneyOrderNum?: number
  overdueOrderTotal?: number | string
  creditDays?: number
}
