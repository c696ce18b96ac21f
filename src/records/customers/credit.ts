/** Amounts and days may come as text. */
interface CreditFigures {
  /** "正常" when in order; "查询失败" and "未开户" among others. */
  creditState: string
  credit: number | string
  oweMoney: number | string
  days: number | string
  oweDays: number | string
}

export interface BuyersCreditInfo extends CreditFigures {
  /** Negative when the customer is over the limit. */
  canUseCredit: number | string
  canUseCreditDays: number | string
}

export interface CreditAccountInfo extends CreditFigures {
  acctypeName: string
  /** The goods of a purchase order that fall on this account. */
  productNms: string
}
