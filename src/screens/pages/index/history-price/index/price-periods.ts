/*
 * Holds the chosen period and the prices for it. The question is a function, so a request takes
 * the period that is current when the question is read.
 */
import type { PricePoint } from '@/records/goods/goods-prices'
import type { ResponseBody } from '@/records/app/page'
import { reactive, ref } from 'vue'
import { useRecord } from '@/core/lists/record'
import { $_msg } from '@/core/util/toast'

interface Period { key: string, label: string }

/** Prices over one of some periods; they are first asked for by `points.refresh`. */
export function usePricePeriods(
  request: (question: { productId: string, type: string }) => Promise<ResponseBody<PricePoint[]>>,
  productId: string,
  periods: Period[],
  start = periods[0]!,
) {
  // Without a `start`, `periods` must have at least one entry.
  const period = ref(start.key)
  const points = useRecord(request, () => ({ productId, type: period.value }))

  // While prices are loading, a choice is turned down with a message and the period stays as it
  // is.
  function choose(key: string) {
    if (points.loading)
      void $_msg('等待数据加载...')
    else
      period.value = key
  }

  // `reactive` unwraps the ref, so users of the result read `period` as a plain string.
  return reactive({ periods, period, points, choose })
}

export type PricePeriods = ReturnType<typeof usePricePeriods>
