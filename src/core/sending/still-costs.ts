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
 * For goods whose price the server sets when they are added or ordered. True when that is still the price that the user sees. `ask`
 * loads the price anew, so that he sees the new one, and says whether that worked. He is told when the price has changed.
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
  // The client has usually said already why it could not be loaded. This shows only when it has said nothing.
  else
    tell('未能核对价格，请重新操作')
  return false
}
