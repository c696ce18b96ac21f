import type { CartData, CartItem, Change } from './cart'
import type { ResponseBody, YesNo } from '@/records/app/page'
import { shallowReactive } from 'vue'
import { ownKey } from './cart'

type Tickable = Pick<CartItem, 'itemKey' | 'selected'>

interface TickRequests<Data> {
  /** Turns the tick over, whatever it was. */
  toggle: (itemKey: string) => Promise<ResponseBody<Data>>
  setAll: (isSelected: YesNo) => Promise<ResponseBody<Data>>
}

/** Ticks of lines, shown as the salesman set them until the server has answered; then they are the server's. */
export function useTicks<Data extends CartData>(
  cart: { data?: Data, change: (change: Change<Data>) => Promise<boolean> },
  requests: TickRequests<Data>,
) {
  const wishes = shallowReactive(new Map<string, { selected: YesNo }>())
  const isTicked = ({ itemKey, selected }: Tickable) => (wishes.get(ownKey(itemKey))?.selected ?? selected) === 'Y'
  const isAllTicked = () => Boolean(cart.data?.itemList.length) && cart.data!.itemList.every(isTicked)

  /** Whether a cart holds the line otherwise than it was last wanted. */
  function differs(itemKey: string, data = cart.data): boolean {
    const held = data?.itemList.find(line => line.itemKey === itemKey)
    return Boolean(held) && held?.selected !== wishes.get(itemKey)?.selected
  }

  /** Shows a tick as the salesman has set it while its change is on its way. A later tap on the same line takes its place. */
  async function wish(itemKeys: string[], selected: YesNo, change: Change<Data>) {
    const mine = { selected }
    itemKeys.forEach(itemKey => wishes.set(itemKey, mine))
    await cart.change(change)
    itemKeys.filter(itemKey => wishes.get(itemKey) === mine).forEach(itemKey => wishes.delete(itemKey))
  }

  /** Where the server held another tick than was shown, the first request has set the wrong one. */
  async function turnOver(itemKey: string) {
    const answer = await requests.toggle(itemKey)
    return differs(itemKey, answer.data) ? requests.toggle(itemKey) : answer
  }

  /** Two taps may have left the tick as it is: then nothing is sent. */
  function toggle(line: Tickable) {
    const itemKey = ownKey(line.itemKey)
    return wish([itemKey], isTicked(line) ? 'N' : 'Y', () => differs(itemKey) ? turnOver(itemKey) : undefined)
  }

  /** Ticks every line, or takes all ticks off when every line has one. */
  async function toggleAll() {
    const isSelected = isAllTicked() ? 'N' : 'Y'
    const itemKeys = cart.data?.itemList.map(({ itemKey }) => itemKey) ?? []
    if (itemKeys.length)
      await wish(itemKeys, isSelected, () => requests.setAll(isSelected))
  }

  return { isTicked, isAllTicked, toggle, toggleAll }
}

export type Ticks = ReturnType<typeof useTicks>
