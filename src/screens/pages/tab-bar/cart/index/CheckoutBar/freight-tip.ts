import type { CalcFreightResult } from '@/records/cart/freight'
import { shortfall } from '@/components/settlement/shortfall'
import { $parseFloat } from '@/core/util/amount'
import { priceText } from '@/core/util/money'

/** What the salesman can have explained to him: that transport depends on the address, from when it is free, or the minimum order. */
export type Explained = 'free' | 'freeShipping' | 'cumulativeShipping' | CalcFreightResult['startRelation']

export interface FreightTip {
  text: string
  explained: Explained
}

/** What is missing to the minimum order or, after that, what transport costs and when it is free. */
export function freightTip(freight?: CalcFreightResult): FreightTip | undefined {
  if (!freight)
    return
  const { free, startRelation, subLadderAmount, freightAmount, freightLadderAmount, billType } = freight
  if (free)
    return { text: '已免运费', explained: 'free' }
  const tooSmall = shortfall(freight)
  if (tooSmall)
    return { text: tooSmall.strip, explained: startRelation || 'AND' }
  const perOrder = billType === 'ORDER_AMOUNT'
  if (!subLadderAmount || (perOrder && $parseFloat(freightLadderAmount) > 0))
    return { text: `预估运费：${priceText(freightAmount)}`, explained: 'free' }
  const text = `预估运费${priceText(freightAmount)} 还差${priceText(subLadderAmount)}元`
  return perOrder
    ? { text: `${text}免运费`, explained: 'freeShipping' }
    : { text: `${text}本单及今日内后续订单免运费`, explained: 'cumulativeShipping' }
}

/** Whether more goods would make the order large enough, or its transport free. */
export function isWorthMore(freight?: CalcFreightResult): boolean {
  if (!freight?.fullStart)
    return true
  return !freight.free && Boolean(freight.subLadderAmount) && !($parseFloat(freight.freightLadderAmount) > 0)
}

export function explain(what: Explained, { finalTotalAmount, subLadderAmount, startAmount, startNum }: CalcFreightResult): string[] {
  const general = '运费与配送方式及配送地址有关，最终运费以结算页为准'
  switch (what) {
    case 'free': return [general]
    case 'freeShipping': return [`订单满${finalTotalAmount}元免运费，还差${subLadderAmount}元`, general]
    case 'cumulativeShipping': return [`当日累计消费满${finalTotalAmount}元，之后所有订单均免运费`, general]
    default: return [`订单金额满${startAmount}元${what === 'OR' ? '或' : '且'}商品数量满${startNum || 1}件起送。`]
  }
}
