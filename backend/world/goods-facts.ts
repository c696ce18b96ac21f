import { goodsFactsSeed } from '../seed/goods-facts.ts'
import { subject } from './subject.ts'

/** What is on file about a goods beside trade and stock. An empty text was never entered. */
export interface GoodsFacts {
  brandNm: string
  /** Class and code of the health insurance. */
  medicareType: string
  medicareNum: string
  /** "0": not on the state's list of basic drugs. */
  basicVariety: string
  basicVarietyName: string
  /** "00": the state buys none in volume. */
  quantityPurchase: string
  zyOrigin: string
  zyGrade: string
  zyWeight: string
  inputTax: string
  outputTax: string
  remark: string
  labels: string[]
}

/** By productId. */
export const goodsFacts = subject<Map<string, GoodsFacts>>(world => goodsFactsSeed([...world.goods.values()]))
