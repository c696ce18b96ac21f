import type { ProductDetail } from '../../../src/records/goods/goods-detail.ts'
import type { Fen } from '../money.ts'
import { subject } from '../subject.ts'

/** What is on file about a product beside trade and stock. An empty text was never entered. */
export interface GoodsFacts {
  shown: Pick<
    ProductDetail,
    'brandNm' | 'medicareType' | 'medicareNum'
    | 'basicVariety' | 'basicVarietyName' | 'quantityPurchase' | 'zyOrigin' | 'zyGrade' | 'zyWeight' | 'productLableList'
  >
  inputTax: string
  outputTax: string
  remark: string
  /** What another platform asks; 0 when unknown. */
  rivalPrice: Fen
}

/** By productId. */
export const goodsFacts = subject<Map<string, GoodsFacts>>()
