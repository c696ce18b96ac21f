import { round } from '@/core/util/decimal'

/** A figure of the server's; null when it has none, absent before it has come. */
type Figure = number | null | undefined

/** Sales from 10,000 yuan on are counted in 万. */
export function salesAmount(amount: Figure) {
  return amount && amount > 10000
    ? { label: '销售金额(万)', value: round(amount / 10000) }
    : { label: '销售金额', value: amount === null ? '-' : amount }
}

export function countText(count: Figure) {
  if (count === null)
    return '-'
  return count && count > 9999 ? '9999+' : count
}
