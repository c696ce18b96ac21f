import { customerKey } from '../request/for-whom'
import { currentManner } from '../request/manner'
import { $_msg, mention } from '../util/toast'

interface Wishes {
  /** Said when the price has changed. */
  notice?: string
  /** False once the user has left and nothing hangs on it any more: then nothing is said. */
  isWanted?: () => boolean
}

/**
 * Goes before goods are added or ordered at a price that the server sets. `ask` brings up to date what the user sees, and
 * says whether it could. When `price` is another by then, he sees it and has been told.
 */
export async function stillCosts(
  price: () => unknown,
  ask: () => Promise<boolean>,
  { notice = '商品价格发生变化，请确认后再加购', isWanted = () => true }: Wishes = {},
): Promise<boolean> {
  const { isQuiet } = currentManner()
  const customer = customerKey.value
  const shown = price()
  const isKnown = await ask()
  const isSame = isKnown && price() === shown
  // For another customer it costs something else anyway.
  if (isSame || !isWanted() || customer !== customerKey.value)
    return isSame
  if (isKnown)
    void $_msg(notice)
  // What failed may have been a question of the app's own, of which nobody is told.
  else if (!isQuiet)
    void mention('未能核对价格，请重新操作')
  return false
}
