/*
 * Turns the marks of a product into labels in a fixed order. Every candidate is built first, with
 * an empty text where its mark does not hold, and a single filter at the end drops the empty ones.
 */
import type { ProductDetail } from '@/records/goods/goods-detail'

export interface Label {
  text: string
  kind: 'plain' | 'bulk' | 'medicare' | 'activity'
}

type Labelled = Pick<
  ProductDetail,
  'basicVariety' | 'basicVarietyName' | 'quantityPurchase' | 'isMedicareVariety' | 'productLableList' | 'tagList'
>

/** What the product is known for, then the promotions that it takes part in. */
export function productTagList(goods: Labelled): Label[] {
  // The defaults stand in for undefined only; a null list would fail at `map`.
  const { basicVariety, basicVarietyName, quantityPurchase, isMedicareVariety, productLableList = [], tagList = [] } = goods
  const labels: Label[] = [
    { text: basicVariety && basicVariety !== '0' ? basicVarietyName ?? '' : '', kind: 'plain' },
    { text: quantityPurchase && quantityPurchase !== '00' ? '带量品种' : '', kind: 'bulk' },
    { text: isMedicareVariety === 'Y' ? '医保码' : '', kind: 'medicare' },
    ...productLableList.map(({ lableNm }): Label => ({ text: lableNm, kind: 'plain' })),
    ...tagList.map(({ tag, activityType }): Label => ({ text: tag, kind: activityType ? 'activity' : 'plain' })),
  ]
  // This also drops server labels and tags that come with an empty text.
  return labels.filter(({ text }) => text)
}
