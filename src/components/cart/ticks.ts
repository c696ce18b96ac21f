import type { CartData, CartItem, Change } from './cart'
import type { ResponseBody, YesNo } from '@/records/app/page'
import { reactive, watch } from 'vue'
import { ownKey } from './cart'

type Tickable = Pick<CartItem, 'itemKey' | 'selected'>

interface TickRequests<Data> {
  /** Turns the tick over, whatever it was. */
  toggle: (itemKey: string) => Promise<ResponseBody<Data>>
  setAll: (isSelected: YesNo) => Promise<ResponseBody<Data>>
}

/** Ticks of lines, shown as the salesman set them until the server has answered. */
export function useTicks<Data extends CartData>(
  cart: { data?: Data, change: (change: Change<Data>) => Promise<boolean> },
  requests: TickRequests<Data>,
) {
  const wanted = reactive(new Map<string, YesNo>())
  const known = (itemKey: string) => cart.data?.itemList.find(line => line.itemKey === itemKey)?.selected
  const isTicked = ({ itemKey, selected }: Tickable) => (wanted.get(ownKey(itemKey)) ?? selected) === 'Y'
  const isAllTicked = () => Boolean(cart.data?.itemList.length) && cart.data!.itemList.every(isTicked)

  /** Forgets what has come true, and after a failure everything. */
  function forget(made: boolean) {
    for (const [itemKey, selected] of wanted) {
      if (!made || selected === known(itemKey))
        wanted.delete(itemKey)
    }
  }

  /** Two taps may have left the tick as it is: then nothing is sent. */
  async function toggle(line: Tickable) {
    const itemKey = ownKey(line.itemKey)
    wanted.set(itemKey, isTicked(line) ? 'N' : 'Y')
    forget(await cart.change(() => {
      if (wanted.has(itemKey) && wanted.get(itemKey) !== known(itemKey))
        return requests.toggle(itemKey)
    }))
  }

  /** Ticks every line, or takes all ticks off when every line has one. */
  async function toggleAll() {
    if (!cart.data?.itemList.length)
      return
    const isSelected = isAllTicked() ? 'N' : 'Y'
    for (const { itemKey } of cart.data.itemList)
      wanted.set(itemKey, isSelected)
    forget(await cart.change(() => requests.setAll(isSelected)))
  }

  watch(() => cart.data, data => data || wanted.clear(), { flush: 'sync' })

  return { isTicked, isAllTicked, toggle, toggleAll }
}

export type Ticks = ReturnType<typeof useTicks>
