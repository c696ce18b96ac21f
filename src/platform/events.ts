import { tryOnScopeDispose } from '@vueuse/core'

/** Events that any page may send to any other. `Payloads` says what each carries; `void` is nothing. */
export function createEvents<Payloads extends object>() {
  const handlers = new Map<keyof Payloads, Set<(payload: never) => void>>()

  return {
    /** A page or component listens until it is gone, others until they call the function that this gives. */
    on<Name extends keyof Payloads>(name: Name, handler: (payload: Payloads[Name]) => void): () => void {
      const listening = handlers.get(name) ?? new Set()
      handlers.set(name, listening.add(handler))
      const off = () => void listening.delete(handler)
      tryOnScopeDispose(off)
      return off
    },

    emit<Name extends keyof Payloads>(name: Name, ...[payload]: Payloads[Name] extends void ? [] : [payload: Payloads[Name]]) {
      for (const handler of [...handlers.get(name) ?? []])
        handler(payload as never) // both sides go by the name's type
    },
  }
}
