import type { CalcFreightResult } from '@/records/cart/freight'
import { priceText } from '@/core/util/money'

/** What an order lacks to be sent at all, as a button, a strip and a toast say it. */
export interface Shortfall {
  button: string
  strip: string
  toast: string
}

/** Nothing once the order is large enough, or where nothing is asked for. */
export function shortfall(freight?: CalcFreightResult): Shortfall | undefined {
  if (!freight || freight.fullStart)
    return
  const { fullStartAmount, fullStartNum, subLadderAmount, subStartNum } = freight
  if (!fullStartAmount && subLadderAmount)
    return { button: `差${subLadderAmount}元起送`, strip: `还差${priceText(subLadderAmount)}元起送`, toast: `订单总金额还差${subLadderAmount}元起送` }
  if (!fullStartNum && subStartNum)
    return { button: `差${subStartNum}件商品起送`, strip: `还差${subStartNum}件商品起送`, toast: `订单数量还差${subStartNum}件起送` }
  return { button: '未达起送条件', strip: '未达起送条件', toast: '订单未达起送条件' }
}
