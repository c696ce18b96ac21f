import type { DayPrice } from '@/records/goods/goods-prices'
import { ref, watch } from 'vue'
import { getProductMonthPrice } from '@/api/goods/goods-prices'

/** The month itself, the one before and the one after, as "2024-05". */
export function monthsAround({ year, month }: { year: number, month: number }): string[] {
  return [0, -1, 1].map((step) => {
    const months = year * 12 + month - 1 + step
    return `${Math.floor(months / 12)}-${String(months % 12 + 1).padStart(2, '0')}`
  })
}

/** The prices of a day: one when all customers paid the same, none when nobody bought. */
export function dayMarks(value: DayPrice['value']): { text: string, tone?: 'highest' | 'lowest' }[] {
  if (!value)
    return [{ text: '-' }]
  const [highest, lowest] = value
  return highest === lowest
    ? [{ text: String(lowest) }]
    : [{ text: String(highest), tone: 'highest' }, { text: String(lowest), tone: 'lowest' }]
}

/** What the customer, or all customers, paid by day. A month is loaded with its neighbours, so that turning shows it at once. */
export function useMonthPrices(productId: string, buyersId: () => string) {
  const prices = ref(new Map<string, DayPrice['value']>())
  /** A month on show did not come; `retry` asks for it again. */
  const failed = ref(false)
  let asked = new Set<string>()
  let shown: string[] = []

  async function load(month: string) {
    const mine = asked
    if (mine.has(month))
      return
    mine.add(month)
    try {
      const { data } = await getProductMonthPrice({ productId, buyersId: buyersId(), month })
      // Late prices of another customer are dropped.
      if (mine === asked)
        data?.forEach(({ key, value }) => prices.value.set(key, value))
    }
    catch {
      mine.delete(month)
      failed.value ||= mine === asked
    }
  }

  function show(month: { year: number, month: number }) {
    shown = monthsAround(month)
    retry()
  }

  function retry() {
    failed.value = false
    shown.forEach(load)
  }

  watch(buyersId, () => {
    asked = new Set()
    prices.value = new Map()
    retry()
  })

  return { prices, failed, show, retry }
}
