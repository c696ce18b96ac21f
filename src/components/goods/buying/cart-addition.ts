import type { Page } from '@/core/navigation'
import type { ShoppingCartItem } from '@/records/cart/cart'
import { getCartV2 } from '@/api/cart/cart'
import { showCartCount } from '@/core/cart-count'
import { $toFilledCart } from '@/core/cart-pages'
import { usePage } from '@/core/navigation'
import { customerKey, forThisCustomer } from '@/core/request/for-whom'
import { askAfterLostAnswer, tellAlsoElsewhere } from '@/core/sending/lost-answer'
import { useSendOnce } from '@/core/sending/send-once'
import { $_msg } from '@/core/util/toast'

type IsWanted = (line: ShoppingCartItem) => boolean

/** How many of the goods the cart holds once the server has had its time, or `now`; nothing when it cannot be asked. */
async function heldIn(page: Page, isWanted: IsWanted, now: boolean): Promise<number | undefined> {
  try {
    // Some may have been there before: only the last look tells what has come.
    const { data } = await askAfterLostAnswer(page, getCartV2, () => now)
    showCartCount(data)
    return (data.itemList ?? []).filter(isWanted).reduce((sum, { quantity }) => sum + quantity, 0)
  }
  catch {
    return undefined
  }
}

/** Nobody knows whether goods have been added: the salesman learns what the cart holds, and decides. */
async function tellCart(page: Page, held?: number) {
  const known = held === undefined ? '请先在购物车中确认' : `购物车中现有 ${held} 份，请先确认`
  const content = `网络中断，商品可能已加入购物车。${known}，避免重复添加。`
  if (await tellAlsoElsewhere(page, { title: '添加结果未知', content, cancelText: '知道了', confirmText: '查看购物车' }))
    await $toFilledCart(page)
}

interface Wishes<Answer> {
  /**
   * Finds the goods in the cart after a lost answer. Not needed where adding them again replaces the line in place of adding
   * to it.
   */
  isWanted?: IsWanted
  /** Names the goods where one page may add different ones. */
  id?: string
  /** Said in place of what the page would have shown. */
  elsewhere?: (answer: Answer) => string
}

/**
 * Gives the function that puts goods into the served customer's cart once. It returns the server's answer, or tells the user
 * what went wrong.
 */
export function useCartAddition(tellMissingLicence: (names: string) => void) {
  const page = usePage()
  const sendOnce = useSendOnce()
  /** What was not in the customer's cart after a lost answer. It may have come since. */
  const missed = new Set<string>()

  /** Looks whether the goods are missing in the cart. The salesman is told, unless he is about to add them again. */
  async function isMissing(isWanted: IsWanted, isAddedAgain = false): Promise<boolean> {
    const tellHisCart = forThisCustomer(tellCart)
    const held = await heldIn(page, isWanted, isAddedAgain)
    if (held !== 0)
      await tellHisCart(page, held)
    else if (!isAddedAgain || page.isClosed())
      void $_msg('网络中断，商品未加入购物车，请重新添加')
    return held === 0
  }

  return async <Answer>(
    request: () => Promise<Answer>,
    { isWanted, id = '', elsewhere = () => '商品已加入购物车' }: Wishes<Answer> = {},
  ): Promise<Answer | undefined> => {
    const isHisMissing = forThisCustomer(isMissing)
    const name = `${customerKey.value} ${id}`
    if (isWanted && missed.delete(name) && !await isMissing(isWanted, true))
      return undefined
    const sent = await sendOnce(request, { elsewhere })
    if (sent.outcome === 'refused' && sent.missingLicence)
      tellMissingLicence(sent.missingLicence)
    if (sent.outcome === 'unknown' && isWanted && await isHisMissing(isWanted))
      missed.add(name)
    return sent.answer
  }
}
