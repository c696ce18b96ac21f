type Listener = (payload: unknown) => void

/** One end of the line between a page and the one that opened it. */
export interface ChannelEnd {
  /** Tells the other end at once; waits there until somebody listens. */
  emit: (event: string, payload?: unknown) => void
  on: <Payload>(event: string, listener: (payload: Payload) => void) => void
}

interface OwnEnd extends ChannelEnd {
  receive: (event: string, payload: unknown) => void
  /** After this nothing more arrives here; the other end may still speak, to nobody. */
  hangUp: () => void
}

export function createChannel(): { opener: OwnEnd, opened: OwnEnd } {
  const opener = createEnd((event, payload) => opened.receive(event, payload))
  const opened = createEnd((event, payload) => opener.receive(event, payload))
  return { opener, opened }
}

function createEnd(send: (event: string, payload: unknown) => void): OwnEnd {
  const listeners = new Map<string, Listener[]>()
  let waiting: { event: string, payload: unknown }[] = []
  let open = true

  return {
    emit: send,
    on<Payload>(event: string, listener: (payload: Payload) => void) {
      const early = waiting.filter(message => message.event === event)
      waiting = waiting.filter(message => message.event !== event)
      // The sender and the listener agree on the payload by the event's name.
      listeners.set(event, [...listeners.get(event) ?? [], listener as Listener])
      early.forEach(message => listener(message.payload as Payload))
    },
    receive(event, payload) {
      if (!open)
        return
      const heard = listeners.get(event)
      if (heard)
        heard.forEach(listener => listener(payload))
      else
        waiting.push({ event, payload })
    },
    hangUp() {
      open = false
      listeners.clear()
      waiting = []
    },
  }
}
