import { customerKey } from '../request/for-whom'
import { failureTeller } from '../request/failure-teller'
import { $_msg } from '../util/toast'

interface Wishes {
  /** Said when the price has changed. */
  notice?: string
  /** False once the user has left the page: then nothing is said. */
  isWanted?: () => boolean
}

/**
 * Before goods are added or ordered at a price that the server sets: true when that is still the price that the user sees.
 * `ask` loads it anew, so that he sees the new one, and says whether that worked. He is told when the price has changed.
 */
export async function stillCosts(
  price: () => unknown,
  ask: () => Promise<boolean>,
  { notice = '商品价格发生变化，请确认后再加购', isWanted = () => true }: Wishes = {},
): Promise<boolean> {
  const tell = failureTeller(true)
  const customer = customerKey.value
  const shown = price()
  const isKnown = await ask()
  const isSame = isKnown && price() === shown
  // Another customer has other prices: that is no news.
  if (isSame || !isWanted() || customer !== customerKey.value)
    return isSame
  if (isKnown)
    void $_msg(notice)
  // The client has said why it could not be loaded. When the app has asked by itself, nobody is told.
  else
    tell('未能核对价格，请重新操作')
  return false
}
