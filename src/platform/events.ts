type Handler = (payload: never) => void

const handlers = new Map<string, Set<Handler>>()

/** Events that any page may send to any other. */
export const events = {
  /** Gives the function that ends the listening. */
  on<Payload = void>(name: string, handler: (payload: Payload) => void): () => void {
    const listening = handlers.get(name) ?? new Set()
    handlers.set(name, listening.add(handler))
    return () => void listening.delete(handler)
  },

  once<Payload = void>(name: string, handler: (payload: Payload) => void): () => void {
    const off = events.on<Payload>(name, (payload) => {
      off()
      handler(payload)
    })
    return off
  },

  emit(name: string, payload?: unknown) {
    for (const handler of [...handlers.get(name) ?? []])
      handler(payload as never)
  },
}
