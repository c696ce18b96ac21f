import type { LineChoice } from './line-choice'
import type { AddCartParams, GoodsToAdd } from '@/core/cart-pages'
import { $toFilledCart } from '@/core/cart-pages'
import { disLoginMsg } from '@/core/session/login-prompt'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { store } from '@/core/store'
import { useUntilBack } from '@/core/sending/until-back'
import { $_msg } from '@/core/util/toast'
import { hideKeyboard } from '@/platform/phone/keyboard'
import { additionOf } from './addition'
import NearExpiryQuestion from './NearExpiryQuestion.vue'
import { usePutIntoCart } from './put-into-cart'
import { isShort, offerToFollow } from './shortage'

export interface Wish {
  goods: GoodsToAdd
  quantity: number
  line: LineChoice
}

/** From the tap on a button to the goods in the cart, with every question on the way. */
export function useAdditionSteps(
  { isCheckJxq = true }: AddCartParams,
  isPriceCurrent: () => Promise<boolean>,
  onLicenceMissing: (licence: string) => void,
) {
  const page = usePage()
  const putIntoCart = usePutIntoCart(onLicenceMissing)
  const untilBack = useUntilBack('商品未加入购物车')

  const offerNews = oneAtATime(async (productId: string) => {
    hideKeyboard()
    if (await offerToFollow(page, productId))
      void page.open('pagesMessage/messageSetting/index', { settingProduct: true })
  })

  /** Tells when more is wanted than there is. */
  async function tellShortage({ goods, quantity }: Pick<Wish, 'goods' | 'quantity'>): Promise<boolean> {
    if (!isShort(quantity, goods))
      return false
    await offerNews(goods.productId)
    return true
  }

  const acceptsExpiry = async ({ isSkuInfoRed, expDate }: GoodsToAdd) =>
    !isCheckJxq || isSkuInfoRed !== 'Y' || await page.askOverPage<boolean>(NearExpiryQuestion, { expDate })

  /** What is to be sent, once every question has been answered; nothing when one of them has ended it. */
  async function additionFor(wish: Wish) {
    if (await tellShortage(wish) || !await acceptsExpiry(wish.goods) || !await wish.line.fitLot())
      return
    const { goods, quantity, line: { choice, kinds, lot } } = wish
    const addition = additionOf({ goods, quantity, lot, choice, kinds, mayGoBelow: store.lhtCustomizePriceBelow })
    if ('refusal' in addition)
      return void $_msg(addition.refusal)
    if (!await disLoginMsg())
      return
    // The server will take today's price, which must be the one that he sees.
    if ('atPrice' in addition || await untilBack(isPriceCurrent))
      return addition
  }

  const add = oneAtATime(async (wish: Wish, isSettledNext: boolean) => {
    try {
      const addition = await additionFor(wish)
      const added = addition && await putIntoCart(addition, wish.goods)
      if (!added)
        return
      if (added !== 'cart')
        return void page.open('pagesOrder/order/submitShopOrderUp', { shoppingCartType: 'GROUP_ACTIVITY_CART', ...added })
      void $_msg('添加成功，商品在购物车等待您')
      setTimeout(() => page.opener.emit('callback'), 1000) // also when this page has closed
      if (isSettledNext)
        void $toFilledCart(page)
    }
    catch (reason) {
      // Of anything else the user has been told.
      const licence = missingLicenceOf(reason)
      if (licence)
        onLicenceMissing(licence)
    }
  })

  return { add, tellShortage }
}
