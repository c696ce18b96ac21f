import { ref } from 'vue'
import { findProductTax, getBuyersJyPHXQ, getLicensePicUrlList, getProductDetail, queryControlledSales } from '@/api/goods/goods'
import { getProductPriceRange } from '@/api/goods/goods-prices'
import { priceEnds } from '@/components/goods/promotions'
import { $toAddProductPage } from '@/core/cart-pages'
import { useRefreshAtEnd } from '@/core/time/countdown'
import { retryWith, useRecord, whenAnswered } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { isRefusal } from '@/core/request/answer-rules'
import { forThisCustomer } from '@/core/request/for-whom'
import { deepCopy } from '@/core/util/copy'

/** The product that the page was opened for, with all that is asked about it. */
export function useGoods() {
  const page = usePage()
  const { productId = '', batch = '' } = page.query
  const productCode = ref('')

  const detail = useRecord(async () => {
    try {
      const { data } = (await getProductDetail({ productId, batch })).data
      if (data)
        productCode.value = data.productCode
      return { data }
    }
    catch (reason) {
      // There is nothing to see here, and the user has been told why.
      if (isRefusal(reason))
        page.after(1400, () => detail.data || (page.shown.value && page.back()))
      throw reason
    }
  })
  const check = useRecord(() => queryControlledSales({ productId }))
  const nearExpiry = useRecord(() => getBuyersJyPHXQ({ productId }))
  const papers = useRecord(() => getLicensePicUrlList({ productId }))
  const priceRange = useRecord(() => getProductPriceRange({ productId }))
  const tax = useRecord(findProductTax, () => ({ productCode: productCode.value }))

  retryWith(detail, check, nearExpiry, papers, priceRange)

  /** What changes when the product is bought or a promotion ends. */
  const reload = () => Promise.all([detail, check, nearExpiry].map(record => record.refresh()))
  void reload()
  useRefreshAtEnd(() => priceEnds(detail.data?.activityTagList), reload)
  void papers.refresh()
  void priceRange.refresh()

  async function add() {
    // The next page tells when they expire.
    await page.behindMask(whenAnswered(nearExpiry))
    await page.onceInFront(forThisCustomer(() => detail.data && $toAddProductPage({
      data: { ...deepCopy(detail.data), isSkuInfoRed: nearExpiry.data?.isRed ?? 'N' },
      params: { isCheckJxq: false, priceStr: 'priceStr' },
    }, reload)))
  }

  return { productId, batch, detail, check, papers, priceRange, tax, add }
}
