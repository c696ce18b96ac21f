/*
 * Turns a finished choice of price, lot and quantity into a record for the cart, or into a text
 * that says why not. The chosen way picks the branch, and a branch that yields a line spreads the
 * same sku, quantity and lot fields into it. Typed prices are checked here before a line is built;
 * ERP and listed prices pass without a comparison with the assessment price. The caller tells the
 * results apart by their single key.
 */
import type { PriceChoice, PriceKinds } from './price-choice'
import type { BatchAddItem, PriceAddItem } from '@/records/cart/add-to-cart'
import type { GoodsToAdd } from '@/core/cart-pages'
import type { BatchChoice } from '@/records/goods/goods-lots'
import { lotFieldsOf } from '@/components/lots/lots'
import { $parseFloat, withoutCommas } from '@/core/util/amount'
import { priceText } from '@/core/util/money'
import { isInActivity } from './price-choice'

const highestPrice = 99999.99

export interface Order {
  goods: Pick<GoodsToAdd, 'skuId' | 'examPrice'>
  quantity: number
  lot: BatchChoice | null
  choice: PriceChoice
  kinds: PriceKinds
  /** The salesman may sell below the assessment price. */
  mayGoBelow: boolean
}

/** Why a price cannot be given; nothing when it can. */
export function tooLow(price: string, examPrice: string | undefined, mayGoBelow: boolean): string | undefined {
  // Strictly below: at an assessment price of 10, 9.99 is refused and 10 passes.
  if (!mayGoBelow && $parseFloat(price) < $parseFloat(examPrice))
    return `指定价不能低于考核价：${priceText(examPrice)}`
}

function refuseTyped(typed: string, { goods, mayGoBelow }: Order): string | undefined {
  // An empty text and "0" both give 0, and a lone "." gives NaN, so all three count as nothing
  // typed.
  if (!Number(typed))
    return '请输入自定义价格'
  if (Number(typed) > highestPrice)
    return `自定义价格超限，最大值为${highestPrice}`
  return tooLow(typed, goods.examPrice, mayGoBelow)
}

/** The line that goes to the cart: at today's price, so that promotions hold, or at the one that was chosen. */
export function additionOf(order: Order): { refusal: string } | { atTodaysPrice: BatchAddItem } | { atPrice: PriceAddItem } {
  const { goods: { skuId }, quantity, lot, choice, kinds } = order
  const line = { skuId, quantity, ...lotFieldsOf(lot) }
  const atPrice = (priceSource: string, price: string) =>
    ({ atPrice: { ...line, priceType: 'CUSTOM_PRICE' as const, customPrice: withoutCommas(price), priceSource } })

  if (choice.way === 'CUSTOM') {
    const refusal = refuseTyped(choice.custom, order)
    // The round trip through Number tidies the text: "12." goes out as "12" and "12.50" as "12.5".
    return refusal ? { refusal } : atPrice('SALESMAN_UPDATE_PRICE', String(Number(choice.custom)))
  }
  // kindsOf keeps an ERP group only when its priceList has an entry, so the first one exists here.
  if (choice.way === 'ERP' && kinds.erp)
    return atPrice(kinds.erp.priceType, kinds.erp.priceList[0]!)
  if (choice.way === 'LISTED' && choice.listed)
    return isInActivity(choice) ? { atTodaysPrice: line } : atPrice(choice.listed.priceType, choice.listed.price)
  return { refusal: '请选择价格' }
}
