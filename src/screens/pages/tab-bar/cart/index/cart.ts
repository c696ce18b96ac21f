import type { ShoppingCart } from '@/records/cart'
import type { ResponseBody } from '@/records/page'
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { getCartV2, updateAllSelectedV2 } from '@/api/cart'
import { showCartCount } from '@/core/cart-count'
import { CallDropped, inTurn } from '@/core/request/in-flight'
import { served } from '@/core/request/standing'
import { $_msg } from '@/core/util/toast'

/**
 * The served customer's cart as the server last told it. Loads and changes go to the server one after another, so that
 * each answer is newer than the last; what waits for a customer who is no longer served is dropped.
 */
export function useCart() {
  const data = shallowRef<ShoppingCart>()
  /** Kinds of goods at the last load. */
  const kinds = ref(0)
  const failed = ref(false)
  const waiting = ref(0)
  let last: Promise<unknown> = Promise.resolve()
  let nextLoad: Promise<boolean> | undefined

  function inOrder(step: () => Promise<boolean>): Promise<boolean> {
    const customer = served.value
    waiting.value++
    const mine = last.then(() => customer === served.value && step()).finally(() => waiting.value--)
    last = mine.catch(() => {})
    return mine
  }

  function take(cart: ShoppingCart) {
    failed.value = false
    data.value = cart
    showCartCount(cart)
    void $_msg([cart.additionalDesc, cart.tips].filter(Boolean).join('\n'))
  }

  /** What is shown stays until the answer comes, and after a failure. */
  async function ask(): Promise<boolean> {
    try {
      const cart = (await inTurn(getCartV2)).data
      take(cart)
      kinds.value = cart.allProductTypeTotalQuantity
      return true
    }
    catch (reason) {
      failed.value = !(reason instanceof CallDropped)
      return false
    }
  }

  /** A load that waits for its turn serves all who ask meanwhile. */
  const load = (): Promise<boolean> => nextLoad ??= inOrder(() => {
    nextLoad = undefined
    return ask()
  })

  /** After a failure, too, the server may have made the change: only a load tells. */
  async function send<Data>(request: () => Promise<ResponseBody<Data>>, use: (answer: Data) => unknown): Promise<boolean> {
    try {
      await use((await inTurn(request)).data)
      return true
    }
    catch (reason) {
      if (!(reason instanceof CallDropped))
        await ask()
      return false
    }
  }

  watch(served, () => {
    data.value = undefined
    kinds.value = 0
    failed.value = false
    nextLoad = undefined
  }, { flush: 'sync' })

  return reactive({
    data,
    kinds,
    /** The last answer did not come, so the server may hold something else than is shown. */
    failed,
    /** Something is on its way to the server. */
    busy: computed(() => waiting.value > 0),
    load,
    /** Sends a change that is answered with the whole cart. True when it has been made. */
    change: (request: () => Promise<ResponseBody<ShoppingCart>>) => inOrder(() => send(request, take)),
    /** Sends a change that is answered otherwise, and loads the cart after it. */
    changeAndLoad: (request: () => Promise<ResponseBody<unknown>>) => inOrder(() => send(request, ask)),
  })
}

export type Cart = ReturnType<typeof useCart>

export const isAllSelected = ({ itemList }: ShoppingCart) => itemList.length > 0 && itemList.every(line => line.selected === 'Y')

/** Ticks every line, or takes all ticks off when every line has one. */
export async function selectAll({ data, change }: Cart) {
  if (data?.itemList.length)
    await change(() => updateAllSelectedV2({ isSelected: isAllSelected(data) ? 'N' : 'Y' }))
}
