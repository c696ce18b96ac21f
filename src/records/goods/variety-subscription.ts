import type { GoodsIdentity } from './goods'
import type { YesNo } from '../app/page'

/** When a customer last bought some goods. */
export interface LastPurchase {
  /** Nothing or 0: he never has. */
  erpLastNum?: number
  erpLastDate?: string
  /** Days that have passed since. */
  daysBetween?: number
}

/** When the salesman wants to be reminded that a customer has not bought again. */
export interface Reminder {
  /** Days without a purchase until the first reminder. */
  days: number
  /** Days from each reminder to the next; 0: there is only one. */
  frequency: number
}

/** Goods that a customer buys regularly, watched by the salesman. */
export interface SalesmanInterestProduct extends LastPurchase, Reminder, Pick<
  GoodsIdentity,
  'productId' | 'productCode' | 'drugNm' | 'spec' | 'unit' | 'manufacturer'
> {
  salesmanInterestProductId: string
  buyersId: string
  buyersCode: string
  buyersNm: string
  isStop: YesNo
  /** Why it reminds of nothing any more; empty while it is valid. */
  failureReason?: string
}

export type SavedReminder = Reminder & Pick<SalesmanInterestProduct, 'buyersId' | 'productId'> & { salesmanInterestProductId?: string }

/** What can be done to a subscription: a new or changed reminder, a stop, an end. */
export type SubscriptionChange =
  | SavedReminder
  | { salesmanInterestProductId: string, isStop: YesNo }
  | { salesmanInterestProductId: string, isDelete: 'Y' }
