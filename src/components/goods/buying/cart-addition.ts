import type { Page } from '@/core/navigation'
import type { ShoppingCartItem } from '@/records/cart/cart'
import { getCartV2 } from '@/api/cart/cart'
import { showCartCount } from '@/core/cart-count'
import { $toFilledCart } from '@/core/cart-pages'
import { usePage } from '@/core/navigation'
import { forThisCustomer } from '@/core/request/for-whom'
import { askAfterLostAnswer, tellAlsoElsewhere } from '@/core/lost-answer'
import { useSendOnce } from '@/core/send-once'
import { $_msg } from '@/core/util/toast'

type IsWanted = (line: ShoppingCartItem) => boolean

/** How many of the goods the cart holds now; nothing when it cannot be asked. */
async function heldNow(page: Page, isWanted: IsWanted): Promise<number | undefined> {
  // The server may still be at it: that nothing is there is believed after the third look.
  let looks = 0
  try {
    return await askAfterLostAnswer(page, async () => {
      const { data } = await getCartV2()
      showCartCount(data)
      const held = data.itemList.filter(isWanted).reduce((sum, { quantity }) => sum + quantity, 0)
      if (!held && ++looks < 3)
        throw new Error('not yet')
      return held
    })
  }
  catch {
    return undefined
  }
}

/** Nobody knows whether goods have been added: the salesman learns what the cart holds, and decides. */
async function tellCart(page: Page, isWanted: IsWanted) {
  const held = await heldNow(page, isWanted)
  if (held === 0)
    return $_msg('网络中断，商品未加入购物车，请重新添加')
  const known = held === undefined ? '请先在购物车中确认' : `购物车中现有 ${held} 份，请先确认`
  const content = `网络中断，商品可能已加入购物车。${known}，避免重复添加。`
  if (await tellAlsoElsewhere(page, { title: '添加结果未知', content, cancelText: '知道了', confirmText: '查看购物车' }))
    await $toFilledCart(page)
}

/**
 * Puts something into the served customer's cart, once, and tells what has become of it unless it worked. `isWanted`
 * finds it there; what replaces its like when it is added again needs none.
 */
export function useCartAddition(tellMissingLicence: (names: string) => void) {
  const page = usePage()
  const sendOnce = useSendOnce()

  return async (request: () => Promise<unknown>, isWanted?: IsWanted): Promise<boolean> => {
    const tellHisCart = forThisCustomer(tellCart)
    const sent = await sendOnce(request, { elsewhere: () => '商品已加入购物车' })
    if (sent.outcome === 'refused' && sent.missingLicence)
      tellMissingLicence(sent.missingLicence)
    if (sent.outcome === 'unknown' && isWanted)
      await tellHisCart(page, isWanted)
    return sent.outcome === 'accepted'
  }
}
