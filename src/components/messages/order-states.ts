/*
 * Keeps, for each message, whether its order's states are unfolded and the entries fetched for
 * them. One component provides the store and those below it inject it, so they share one map keyed
 * by `msgId`.
 */
import type { InjectionKey } from 'vue'
import type { WebsiteMsg } from '@/records/messages/message'
import { inject, provide, reactive } from 'vue'
import { getTransactionMsgs } from '@/api/messages/messages'
import { inTurn } from '@/core/request/in-flight'

const names: Record<string, string> = {
  ORDER_WAIT_PAY: '待支付',
  ORDER_WAIT_SEND: '待发货',
  ORDER_SEND: '已发货',
  ORDER_CANCEL: '已取消',
  ORDER_FINISH: '已完成',
  ORDER_CLOSE: '已关闭',
}

/**
 * An unknown or missing state leaves only the word "订单".
 */
export const orderStateName = (state = '') => `订单${names[state] ?? ''}`

interface OrderStates { isUnfolded: boolean, entries?: WebsiteMsg[] }

function makeStates() {
  const states = reactive(new Map<string, OrderStates>())
  return {
    of: ({ msgId }: WebsiteMsg): OrderStates => states.get(msgId) ?? { isUnfolded: false },

    async unfold({ msgId, transactionId }: WebsiteMsg) {
      // A failure has been told, and the next tap asks again.
      const entries = states.get(msgId)?.entries
        ?? await inTurn(() => getTransactionMsgs(transactionId)).then(({ data }) => data, () => undefined)
      // An empty list is kept too and not fetched again; without entries the message stays folded.
      if (entries)
        states.set(msgId, { isUnfolded: true, entries })
    },

    // The entries stay, so unfolding again needs no request.
    fold: ({ msgId }: WebsiteMsg) => states.set(msgId, { ...states.get(msgId), isUnfolded: false }),
  }
}

const key: InjectionKey<ReturnType<typeof makeStates>> = Symbol('order states')

/** Keeps which messages show all states of their order, also while their rows are not drawn. */
export const provideOrderStates = () => provide(key, makeStates())

/**
 * `true` marks `makeStates` as a factory: it runs only where nothing has been provided, and that
 * store is then the caller's own.
 */
export const useOrderStates = () => inject(key, makeStates, true)
