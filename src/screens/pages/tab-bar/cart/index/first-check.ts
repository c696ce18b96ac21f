import type { Cart } from './cart'
import type { CartGroup } from './groups'
import type { Quantities } from './quantities'
import type { QuantityTerms } from '@/components/cart/quantity-terms'
import type { ShoppingCart, ShoppingCartItem } from '@/records/cart/cart'
import { ref, watch } from 'vue'
import { corrected, ordinaryPriceNotice } from '@/components/cart/quantity-terms'
import { customerKey } from '@/core/request/for-whom'
import { store } from '@/core/store'
import { written } from '@/core/util/text'
import { $_msg } from '@/core/util/toast'
import { groupLines } from './groups'
import { lineTerms, mealTerms, redemptionTerms } from './quantity-rules'

type Counted = [ShoppingCartItem, QuantityTerms]

/** What has a quantity of its own: of a set meal the sets, not their goods. */
const countedIn = ({ type, meal, lines, redemptions = [] }: CartGroup): Counted[] => type === 'invalid'
  ? []
  : [
      ...meal ? [[meal, mealTerms(meal, false)] as Counted] : lines.map((line): Counted => [line, lineTerms(line, false)]),
      ...redemptions.filter(set => set.isCannotUpdateNumber !== 'Y').map((set): Counted => [set, redemptionTerms(set)]),
    ]

/** What of the cart can no longer be sold in the quantity that it holds, or not at the activity's price. */
export function checkQuantities(cart: Pick<ShoppingCart, 'itemList' | 'invalidItemList'>, sellsBeyondStock: boolean) {
  if (sellsBeyondStock)
    return []
  return groupLines(cart).flatMap(countedIn).filter(([line]) => line.isZeroStock !== 'Y').flatMap(([line, terms]) => {
    const { itemKey, quantity, drugNm, activityNm } = line
    if (!Number.isFinite(quantity))
      return []
    const sold = corrected(quantity, terms)
    const isCorrected = sold !== quantity
    const notice = ordinaryPriceNotice(sold, terms) || (isCorrected ? `加购数量已调整为：${sold}，请在购物车中确认最终数量` : '')
    return notice ? [{ itemKey, sold, isCorrected, notice: written`【${drugNm || activityNm}】${notice}` }] : []
  })
}

/** A toast names three goods at most, for nobody reads more in passing. Changes to his cart come first. */
export function noticeOf(news: ReturnType<typeof checkQuantities>): string {
  const notices = [true, false].flatMap(isCorrected => news.filter(one => one.isCorrected === isCorrected)).map(({ notice }) => notice)
  const rest = notices.length > 3 ? [`共${notices.length}种商品的数量或价格有变化，请在购物车中确认`] : []
  return [...notices.slice(0, 3), ...rest].join('\n')
}

/** Checks the whole cart whenever it is shown anew, whatever of it has been scrolled into sight. */
export function useFirstCheck(cart: Cart, quantities: Quantities) {
  const isDue = ref(false)
  const told = new Set<string>()

  watch(customerKey, () => told.clear())
  watch(() => cart.data, (data) => {
    if (!data || !isDue.value)
      return
    isDue.value = false
    const found = checkQuantities(data, store.isOverstockSales === 'Y')
    const news = found.filter(({ itemKey, isCorrected }) => isCorrected || !told.has(itemKey))
    for (const { itemKey, sold, isCorrected } of news) {
      told.add(itemKey)
      if (isCorrected)
        quantities.choose(itemKey, sold)
    }
    void $_msg(noticeOf(news), news.length > 1 ? 3000 : undefined)
  })

  return () => { isDue.value = true }
}
