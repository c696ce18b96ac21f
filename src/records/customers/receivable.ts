/** A sales document of a customer, with what is still to be paid of it. */
export interface PendingPaymentOrderVo {
  salesId: string
  /** Name of the system that the order came from, and its number there. */
  outsysCodeStr: string
  outsysNo?: string
  creDate: string
  recmoney: number | string
  totalamount: number | string
  /** Lines still to be paid, and all lines. */
  recmoneyProductNum: number
  allProductNum: number
  details: ReceivableLine[]
}

export interface ReceivableLine {
  drugNm: string
  spec: string
  manufacturer: string
  recmoney: number | string
  totalamount: number | string
}

/** What a customer owes altogether. */
export interface ReceivableTotals {
  /** Paid, but not yet delivered. */
  totairecMoney: number | string
  allTotalamount: number | string
  allRecmoneyOrderNum: number
  overdueOrderTotal: number | string
  creditDays?: number
}

/** The first record of a list carries the customer's totals; when no order fits, it carries nothing else. */
export type ReceivableRecord = (PendingPaymentOrderVo | { salesId?: '' }) & Partial<ReceivableTotals>

/** A sales order as the list of receivables hands it to the page of its lines. */
export type HandedOrder = PendingPaymentOrderVo & { buyersNm: string }
