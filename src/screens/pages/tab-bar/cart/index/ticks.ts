import type { Cart } from './cart'
import type { ShoppingCartItem } from '@/records/cart'
import type { YesNo } from '@/records/page'
import { reactive, watch } from 'vue'
import { updateAllSelectedV2, updateSelectedV2 } from '@/api/cart'
import { lineAt, ownKey } from './cart'

type Tickable = Pick<ShoppingCartItem, 'itemKey' | 'selected'>

/** Ticks of lines, shown as the salesman set them until the server has answered. */
export function useTicks(cart: Cart) {
  const wanted = reactive(new Map<string, YesNo>())
  const known = (itemKey: string) => cart.data && lineAt(cart.data, itemKey)?.selected
  const isTicked = ({ itemKey, selected }: Tickable) => (wanted.get(ownKey(itemKey)) ?? selected) === 'Y'
  const isAllTicked = () => Boolean(cart.data?.itemList.length) && cart.data!.itemList.every(isTicked)

  /** Forgets what has come true, and after a failure everything. */
  function forget(made: boolean) {
    for (const [itemKey, selected] of wanted) {
      if (!made || selected === known(itemKey))
        wanted.delete(itemKey)
    }
  }

  /** The server turns the tick over, whatever it was. Two taps may have left it as it is. */
  async function toggle(line: Tickable) {
    const itemKey = ownKey(line.itemKey)
    wanted.set(itemKey, isTicked(line) ? 'N' : 'Y')
    forget(await cart.change(() => {
      if (wanted.has(itemKey) && wanted.get(itemKey) !== known(itemKey))
        return updateSelectedV2({ itemKey })
    }))
  }

  /** Ticks every line, or takes all ticks off when every line has one. */
  async function toggleAll() {
    if (!cart.data?.itemList.length)
      return
    const isSelected = isAllTicked() ? 'N' : 'Y'
    for (const { itemKey } of cart.data.itemList)
      wanted.set(itemKey, isSelected)
    forget(await cart.change(() => updateAllSelectedV2({ isSelected })))
  }

  watch(() => cart.data, data => data || wanted.clear(), { flush: 'sync' })

  return { isTicked, isAllTicked, toggle, toggleAll }
}

export type Ticks = ReturnType<typeof useTicks>
