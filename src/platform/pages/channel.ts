type Listener = (payload: unknown) => void

/** One end of the line between a page and the one that opened it. */
export interface ChannelEnd {
  /** Reaches the listeners of the other end at once; without one it is kept there for the first that comes. */
  emit: (event: string, payload?: unknown) => void
  on: <Payload>(event: string, listener: (payload: Payload) => void) => void
}

interface OwnEnd extends ChannelEnd {
  receive: (event: string, payload: unknown) => void
}

/** What is sent to a page that has closed is dropped. */
export function createChannel(isOpen: { opener: () => boolean, opened: () => boolean }): { opener: OwnEnd, opened: OwnEnd } {
  const opener = createEnd(isOpen.opener, (event, payload) => opened.receive(event, payload))
  const opened = createEnd(isOpen.opened, (event, payload) => opener.receive(event, payload))
  return { opener, opened }
}

function createEnd(isOpen: () => boolean, send: (event: string, payload: unknown) => void): OwnEnd {
  const listeners = new Map<string, Listener[]>()
  let waiting: { event: string, payload: unknown }[] = []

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
      if (!isOpen())
        return
      const heard = listeners.get(event)
      if (heard)
        heard.forEach(listener => listener(payload))
      else
        waiting.push({ event, payload })
    },
  }
}
