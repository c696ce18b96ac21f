import type { ProductVo } from '@/records/goods/goods'
import { marginText } from '@/components/goods/goods-card'
import { $parseFloat } from '@/core/util/amount'
import { priceText } from '@/core/util/money'

/** The price of a piece, or what stands in its place. A gift of a promotion costs nothing; other goods without a price have none yet. */
export function offerText({ price, unit, isDiscount }: ProductVo): string {
  if ($parseFloat(price))
    return [priceText(price), unit].filter(Boolean).join('/')
  return isDiscount === 'Y' ? priceText('0.00') : '未报价'
}

/** What the product went for before, and to those who see margins what sales are measured by. */
export const references = ({ lastSellPrice, assessmentPrice }: ProductVo, seesMargin: boolean) => [
  { label: '上次销价:', price: lastSellPrice },
  { label: '考核价:', price: seesMargin && assessmentPrice },
].flatMap(({ label, price }) => price ? label + priceText(price, { sign: '￥' }) : [])

export const marginOf = ({ agentGrossProfitRate }: ProductVo) => marginText({ minRate: agentGrossProfitRate })
