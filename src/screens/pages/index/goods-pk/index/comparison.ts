import type { PkGoods, PkQuestion, TimeFrame } from '@/records/goods/goods-comparison'
import { reactive, ref, shallowRef } from 'vue'
import {
  getProductPkDetail,
  productDetailStatisticsAll,
  productDetailStatisticsBySalesFormat,
  productDetailStatisticsByTime,
} from '@/api/goods/goods-comparison'
import { useRecord } from '@/core/lists/record'

/** Starts loading one of the compared goods. What has been loaded stays with it, whichever column it stands in. */
function begin(productId: string) {
  const detail = useRecord<PkGoods>(() => getProductPkDetail({ productId }))
  return { productId, detail, loaded: detail.refresh() }
}

export type ComparedGoods = ReturnType<typeof begin>

/** A reference product, at most one other beside it, and their sales in a time frame. */
export function useComparison(referenceProductId: string) {
  const goods = shallowRef(begin(referenceProductId))
  const compareGoods = shallowRef<ComparedGoods>()
  const timeFrame = ref<TimeFrame>('MONTH')

  /** Goods that change places or leave are no new question: each finds its own in the answers. */
  const question = shallowRef<PkQuestion>()
  const sales = useRecord(productDetailStatisticsAll, () => question.value!)
  const trends = useRecord(productDetailStatisticsByTime, () => question.value!)
  const channels = useRecord(productDetailStatisticsBySalesFormat, () => question.value!)

  const askForSales = () => {
    question.value = {
      referenceProductId: goods.value.productId,
      compareProductId: compareGoods.value?.productId ?? '',
      timeFrameCode: timeFrame.value,
    }
  }
  askForSales()

  return reactive({
    goods,
    compareGoods,
    timeFrame,
    sales,
    trends,
    channels,

    compareWith(productId: string) {
      compareGoods.value = begin(productId)
      askForSales()
    },
    showSalesOf(frame: TimeFrame) {
      timeFrame.value = frame
      askForSales()
    },
    swap() {
      if (compareGoods.value)
        [goods.value, compareGoods.value] = [compareGoods.value, goods.value]
    },
    /** The other product takes the place of a reference product that leaves. */
    remove(side: 'goods' | 'compareGoods') {
      if (side === 'goods' && compareGoods.value)
        goods.value = compareGoods.value
      compareGoods.value = undefined
    },
  })
}
