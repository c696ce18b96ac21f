import type { CouponGoods } from '@/records/goods/coupon-goods'
import { until } from '@vueuse/core'
import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { addItem, removeItem, updateItemQuantity } from '@/api/cart/add-to-cart'
import { followChange } from '@/components/cart/cart'
import { $getCartNum } from '@/core/cart-count'
import { quietly } from '@/core/request/quietly'
import { events } from '@/core/events'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { CallDropped, inTurn } from '@/core/request/in-flight'
import { customerKey } from '@/core/request/for-whom'
import { stillCosts } from '@/core/sending/still-costs'
import { noteAppearance } from '@/platform/pages'

/** So long a quantity waits for the next tap. */
const pause = 500

type Held = Pick<CouponGoods, 'shoppingNum' | 'shoppingItemKey'>
const nothing: Held = { shoppingNum: null, shoppingItemKey: null }

/** Brings the cart to a quantity of a product, and gives what it holds then. */
async function put({ skuId, shoppingItemKey: itemKey }: CouponGoods, quantity: number): Promise<Held> {
  if (!itemKey) {
    const { data } = await addItem({ itemType: 'NORMAL', objId: skuId, quantity })
    return heldIn(data.itemList, data.currentItemKey, quantity)
  }
  if (quantity) {
    const { data } = await updateItemQuantity({ itemKey, quantity })
    return heldIn(data?.itemList, itemKey, quantity)
  }
  await removeItem({ itemKeyList: [itemKey] })
  return nothing
}

/** The server may have put another quantity than the one it was asked for. */
const heldIn = (lines: { itemKey: string, quantity: number }[] = [], itemKey: string, asked: number): Held =>
  ({ shoppingItemKey: itemKey, shoppingNum: lines.find(line => line.itemKey === itemKey)?.quantity ?? asked })

interface Choice {
  quantity: number
  /** The product was not in the cart. */
  isNew: boolean
}

/**
 * Puts goods into the cart from a list. The rows have the quantities that the cart is known to hold; a quantity that was
 * chosen since stands here until the server has answered. Changes are sent one after another, each once the salesman has
 * stopped changing that product.
 */
export function useQuickCart(list: { rows: CouponGoods[], loading: boolean }, { askAnew, tellMissingLicence }: {
  /** The same rows as the server knows them now. */
  askAnew: (count: number) => Promise<CouponGoods[]>
  tellMissingLicence: (names: string) => void
}) {
  const chosen = reactive(new Map<string, Choice>())
  const timers = new Map<string, ReturnType<typeof setTimeout>>()
  const changing = ref(0)
  let last: Promise<unknown> = Promise.resolve()

  function inOrder(step: () => Promise<unknown>) {
    const customer = customerKey.value
    last = last.then(async () => {
      // An answer to the list that is older than a change would undo it on the screen.
      await until(() => list.loading).toBe(false)
      if (customer === customerKey.value)
        await step()
    })
    return last
  }

  const rowOf = (skuId: string) => list.rows.find(row => row.skuId === skuId)

  /** Loads the quantities anew. False when that fails; then the known ones stay. */
  async function renew(): Promise<boolean> {
    try {
      const rows = list.rows.length ? await inTurn(() => askAnew(list.rows.length)) : []
      list.rows = list.rows.map(row => rows.find(({ skuId }) => skuId === row.skuId) ?? row)
      return true
    }
    catch {
      return false
    }
  }

  async function change(skuId: string) {
    const choice = chosen.get(skuId)
    if (!choice)
      return
    const { quantity, isNew } = choice
    // A customer who has just been chosen may have the product in his cart already: the card then shows how much.
    const isDue = (row: CouponGoods) => isNew ? !row.shoppingNum : row.shoppingNum !== quantity
    changing.value++
    try {
      const isLess = quantity <= (rowOf(skuId)?.shoppingNum ?? 0)
      const isAgreed = isLess || await stillCosts(() => rowOf(skuId)?.priceStr, renew)
      const row = rowOf(skuId)
      if (isAgreed && row && isDue(row)) {
        const held = await inTurn(() => put(row, quantity))
        list.rows = list.rows.map(row => row.skuId === skuId ? { ...row, ...held } : row)
        if (isNew)
          noteAppearance() // the plus lies there now
        // A failure would be taken for that of the change.
        void quietly($getCartNum())
      }
      if (!isAgreed || chosen.get(skuId) === choice)
        chosen.delete(skuId)
    }
    catch (reason) {
      chosen.delete(skuId)
      if (reason instanceof CallDropped)
        return
      const missing = missingLicenceOf(reason)
      if (missing)
        tellMissingLicence(missing)
      // The server may have made the change all the same.
      await renew()
    }
    finally {
      changing.value--
      events.emit('cartUpdate')
    }
  }

  function send(skuId: string) {
    clearTimeout(timers.get(skuId))
    timers.delete(skuId)
    // The user has been told of a failure.
    return followChange(inOrder(() => change(skuId)).then(() => true))
  }

  /** Sends at once what still waits for another tap. */
  const sendPending = () => Promise.all([...timers.keys()].map(send))

  watch(customerKey, () => {
    timers.forEach(clearTimeout)
    timers.clear()
    chosen.clear()
  }, { flush: 'sync' })
  onScopeDispose(sendPending)

  return reactive({
    isChanging: computed(() => changing.value > 0),
    /** The number to show; null for a product that is not in the cart. */
    quantityOf: ({ skuId, shoppingNum }: CouponGoods) => shoppingNum ? chosen.get(skuId)?.quantity ?? shoppingNum : null,
    choose({ skuId, shoppingNum }: CouponGoods, quantity: number) {
      chosen.set(skuId, { quantity, isNew: !shoppingNum })
      clearTimeout(timers.get(skuId))
      if (quantity && shoppingNum)
        timers.set(skuId, setTimeout(send, pause, skuId))
      else
        void send(skuId)
    },
    sendPending,
    /** Asks what the goods cost and the cart holds now: another page may have changed it. */
    renew: () => inOrder(renew),
  })
}
