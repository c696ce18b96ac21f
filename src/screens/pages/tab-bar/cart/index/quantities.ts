import type { Cart } from './cart'
import { onScopeDispose, reactive, watch } from 'vue'
import { updateQuantityV2 } from '@/api/cart/cart'
import { lineAt } from './cart'

/** So long a quantity waits for the next tap. */
const pause = 800

interface Choice {
  quantity: number
  /** What the server is known to hold, or to have been told, when this was chosen. */
  from?: number
  timer?: ReturnType<typeof setTimeout>
  isSent?: boolean
}

/**
 * Quantities that the salesman has chosen and the server has not confirmed yet. Each remembers the server's number from
 * which it was chosen: when the server has another one by then, that is shown.
 */
export function useQuantities(cart: Cart) {
  const choices = reactive(new Map<string, Choice>())
  const known = (itemKey: string) => cart.data && lineAt(cart.data, itemKey)?.quantity

  function drop(itemKey: string) {
    clearTimeout(choices.get(itemKey)?.timer)
    choices.delete(itemKey)
  }

  function choose(itemKey: string, quantity: number) {
    const before = choices.get(itemKey)
    clearTimeout(before?.timer)
    choices.set(itemKey, {
      quantity,
      from: before?.isSent ? before.quantity : before ? before.from : known(itemKey),
      timer: setTimeout(() => send(itemKey), pause),
    })
  }

  /** Sends what is chosen when its turn has come. */
  async function send(itemKey: string) {
    clearTimeout(choices.get(itemKey)?.timer)
    let sent: Choice | undefined
    const made = await cart.change(() => {
      sent = choices.get(itemKey)
      if (!sent || sent.quantity === known(itemKey))
        return
      clearTimeout(sent.timer)
      sent.isSent = true
      return updateQuantityV2({ itemKey, quantity: sent.quantity })
    })
    if (sent && (!made || choices.get(itemKey) === sent))
      drop(itemKey)
  }

  /** Sends at once what still waits for another tap. */
  function sendAll() {
    for (const [itemKey, { isSent }] of choices) {
      if (!isSent)
        void send(itemKey)
    }
  }

  watch(() => cart.data, () => {
    for (const [itemKey, { isSent, from }] of choices) {
      if (isSent || from !== known(itemKey))
        drop(itemKey)
    }
  }, { flush: 'sync' })
  onScopeDispose(sendAll)

  return {
    /** The number to show for a line, a set meal or a redemption. */
    of: ({ itemKey, quantity }: { itemKey: string, quantity: number }) => choices.get(itemKey)?.quantity ?? quantity,
    choose,
    sendAll,
    /** The cart shows what the server makes of all that has been changed; false when some of it has failed. */
    changesArrived() {
      sendAll()
      return cart.changesArrived()
    },
  }
}

export type Quantities = ReturnType<typeof useQuantities>
