import type { ProductDetail } from '@/records/goods/goods-detail'
import { isFixedSaleAll, pricePromotion } from '@/components/goods/promotions'
import { $parseFloat } from '@/core/util/amount'
import { priceText } from '@/core/util/money'

type Priced = Pick<ProductDetail, 'price' | 'priceStr' | 'salePrice' | 'tagList' | 'activityTagList'>

/** What the product costs now. A promotion that has ended leaves its price behind until the product is read again. */
export function presentPrice({ price, priceStr, salePrice, tagList, activityTagList }: Priced, isPromoted: boolean): string {
  if (!$parseFloat(price))
    return '未定价'
  if (isPromoted ? isFixedSaleAll(tagList) : pricePromotion(activityTagList))
    return priceText(salePrice)
  return (isPromoted && priceStr) || priceText(price)
}
