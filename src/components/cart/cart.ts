import type { ResponseBody, YesNo } from '@/records/app/page'
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { events } from '@/core/events'
import { missingLicenceOf } from '@/core/request/answer-rules'
import { askForPage, CallDropped, inTurn } from '@/core/request/in-flight'
import { customerKey } from '@/core/request/for-whom'
import { followToItsEnd } from '@/core/request/on-its-way'
import { sayBelow } from '@/core/util/toast'

export interface CartItem {
  itemKey: string
  quantity: number
  selected: YesNo
}

export interface CartData {
  itemList: CartItem[]
  invalidItemList: CartItem[]
  /** What there is to say about the last change. */
  additionalDesc?: string | null
  tips?: string | null
}

/** Sends a change. Gives nothing when its turn comes and there is nothing left to change. */
export type Change<Data> = () => Promise<ResponseBody<Data>> | undefined

/** Keeps the objects of lines that have not changed, so that only the others are drawn anew. */
function keepLines() {
  let known = new Map<string, CartItem>()
  return (lines: CartItem[]) => {
    known = new Map(lines.map((line) => {
      const text = JSON.stringify(line)
      return [text, known.get(text) ?? line]
    }))
    return [...known.values()]
  }
}

/** Changes that the server has not answered yet, also those of pages that have closed. */
const changes = new Set<Promise<boolean>>()

export const allChangesEnded = () => Promise.all(changes)

/** Makes every cart wait for this change before it asks the server, whichever page has sent it. */
export function followChange(sent: Promise<boolean>): Promise<boolean> {
  const change = followToItsEnd(sent.finally(() => changes.delete(change)))
  changes.add(change)
  return change
}

/**
 * The served customer's cart as the server last told it. `seen` is called with each answer. Loads and changes go to the server one
 * after another, so that each answer is newer than the last. When another customer is served, those that still wait are dropped.
 */
export function useCart<Data extends CartData>({ load, seen, tellMissingLicences }: {
  load: () => Promise<ResponseBody<Data>>
  seen?: (cart: Data) => void
  tellMissingLicences: (names: string) => void
}) {
  const data = shallowRef<Data>()
  const loaded = shallowRef<Data>()
  const failed = ref(false)
  const waiting = ref(0)
  const sameLines = keepLines()
  let last: Promise<unknown> = Promise.resolve()
  let nextLoad: Promise<boolean> | undefined

  function inOrder(step: () => Promise<boolean>): Promise<boolean> {
    const customer = customerKey.value
    waiting.value++
    const mine = last.then(() => customer === customerKey.value && step()).finally(() => waiting.value--)
    last = mine.catch(() => {})
    return mine
  }

  function take(cart: Data) {
    failed.value = false
    data.value = { ...cart, itemList: sameLines(cart.itemList ?? []), invalidItemList: cart.invalidItemList ?? [] }
    seen?.(cart)
    // Below any other toast: that one may say that the change costs more.
    void sayBelow([cart.additionalDesc, cart.tips].filter(Boolean).join('\n'))
  }

  /** What is shown stays until the answer comes, and after a failure. */
  async function ask(): Promise<boolean> {
    const customer = customerKey.value
    failed.value = false
    try {
      const cart = (await askForPage(load)).data
      take(cart)
      loaded.value = data.value
      return true
    }
    catch {
      // That the former customer's cart did not come says nothing of this one's.
      failed.value = customer === customerKey.value
      return false
    }
  }

  async function send<Answer>(change: Change<Answer>, use: (answer: Answer) => unknown): Promise<boolean> {
    try {
      const answer = await inTurn(async () => change())
      if (answer)
        await use(answer.data)
      return true
    }
    catch (reason) {
      if (reason instanceof CallDropped)
        return false
      const missing = missingLicenceOf(reason)
      if (missing)
        tellMissingLicences(missing)
      // The server may have made the change all the same.
      await ask()
      return false
    }
  }

  const changeInOrder = (step: () => Promise<boolean>) => followChange(inOrder(step))

  /** Loads the cart. Who asks while a load still waits for its turn gets the answer of that one. */
  async function refresh() {
    await (nextLoad ??= inOrder(() => {
      nextLoad = undefined
      return ask()
    }))
  }

  // The first load may be older than what a closed page has sent.
  if (changes.size)
    void allChangesEnded().then(refresh)

  function forget() {
    data.value = undefined
    loaded.value = undefined
    failed.value = false
    nextLoad = undefined
  }
  watch(customerKey, forget, { flush: 'sync' })
  events.on('cartOrdered', forget)

  return reactive({
    data,
    /** As it was when it was last asked for, before later changes. */
    loaded,
    /** The cart could not be loaded: the server may hold something else than is shown. */
    failed,
    /** Something is on its way to the server. */
    loading: computed(() => waiting.value > 0),
    state: computed(() => {
      if (!data.value)
        return failed.value ? 'failed' : 'coming'
      return data.value.itemList.length || data.value.invalidItemList.length ? 'there' : 'nothing'
    }),
    refresh,
    /** True when everything has been answered, no change has failed, and the cart is what the server holds. */
    async changesArrived(): Promise<boolean> {
      const made = await allChangesEnded()
      await last
      if (failed.value)
        await refresh()
      return made.every(Boolean) && !failed.value
    },
    /** Makes a change that is answered with the whole cart. False when it has failed. */
    change: (change: Change<Data>) => changeInOrder(() => send(change, take)),
    /** Makes a change that is answered otherwise, and loads the cart after it. */
    changeAndRefresh: (change: Change<unknown>) => changeInOrder(() => send(change, ask)),
  })
}

/** The key by which the server knows the line; goods of a set have the set's before a "|". */
export const ownKey = (itemKey: string) => itemKey.split('|')[0]!
