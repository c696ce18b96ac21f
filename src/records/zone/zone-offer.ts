import type { YesNo } from '../app/page'

/** What one company of the group asks for goods. Prices may hold thousands commas; one that is missing, empty or 0 is none. */
export interface LcOrgProduct {
  orgId: string
  orgName: string
  productCode: string
  productId: string
  /** The company's item; orders and powers of attorney go by it. */
  skuId: string
  /** The zone's price: at it the offer can be ordered. */
  lcPrice: string
  /** What the company asks outside the zone. */
  erpTradePrice: string
  /** What it has agreed to pay itself. */
  minProtocolPrice: string
  maxProtocolPrice: string
  /** What its salesmen are charged. */
  examPrice: string
  stockQuantity: number
  /** The last day of the goods that keep longest. */
  expDate: string
  /** Where the company may sell the goods; empty: only in its own province. */
  area: string
  policy: string
  /** Orders and pieces of the last six months. */
  orderNum: number
  saleNum: number
  /** "Y": the user's company is on file there. */
  isDocumentation: YesNo
  /** What the company thinks of its licences. Other values mean that they are in order. */
  licenseStatus: 'LACK' | 'EXPIRE' | 'WAIT_APPROVE' | 'NORMAL'
  /** The licences that are missing or have ended. */
  licenseNms: string[]
  /** How many companies have the goods, and how many don't: the same in each record. */
  stockOrgNum: number
  noStockOrgNum: number
}

/** Which companies come first: all by price, those of the own province, or those that have sold lately. */
export type LcOfferScope = 'allOrgSort' | 'provinceSort' | 'salesSort'
/** The price that they are sorted by, from the lowest on ("Y") or from the highest ("N"). */
export type LcPriceSort = 'lcPriceSort' | 'erpPriceSort' | 'purchasePriceSort' | 'examPriceSort'

export interface LcOfferCondition extends Partial<Record<LcOfferScope | LcPriceSort, YesNo>> {
  productCode: string
  /** Only this company's offer. */
  mOrgId?: string
}

/** An offer as it is ordered by way of an answer to an inquiry. */
export interface AnsweredOffer extends LcOrgProduct {
  /** The answer, and the price that it names. */
  replyId: string
  executablePrice: string
}
