/** The browser's history kept in step with the page stack: one entry a page, each knowing its position. */
export interface PageHistory {
  /** The address that the browser was started with; empty without one. */
  startAddress: () => string
  /** Whether somebody typed or sent that address; otherwise the app stood there before and was loaded anew. */
  isTyped: boolean
  push: (address: string) => void
  /**
   * `beneath` is the address of an entry that is put before it where the app has none: else the browser's back key would
   * leave the app.
   */
  replace: (address: string, beneath?: string) => void
  /** Moves by whole entries without telling `onMove`; `stillDue` is asked when the move's turn has come. */
  go: (steps: number, stillDue?: () => boolean) => void
  /** Leaves the app: back past its first entry. */
  leave: () => void
  /** Called when the user moves with the browser's own keys. */
  onMove: (listener: (steps: number) => void) => void
}

const longestMove = 500
/**
 * Links that are followed in a framed page add entries to the same history. At most this many of them are skipped on the way
 * back.
 */
const mostFrames = 20

/** What the browser keeps with each of our entries. */
interface EntryState { position: number, isTyped?: boolean }

const firstTap = () => new Promise<void>((resolve) => {
  for (const event of ['click', 'keydown'])
    window.addEventListener(event, () => resolve(), { capture: true, once: true })
})

export function createBrowserHistory(): PageHistory {
  const start: EntryState = window.history.state ?? { position: 0, isTyped: true }
  let { position } = start
  // Safari's back key skips entries that were made before the user's first tap, and would leave the app. So there the steps
  // wait for that tap.
  let lastStep = !window.history.state && navigator.vendor.startsWith('Apple') ? firstTap() : Promise.resolve()
  let arrived: (() => void) | undefined
  let tell: (steps: number) => void = () => {}

  // The browser moves some time after it is asked, so one step waits for the one before.
  const inTurn = (step: () => void | Promise<void>) => { lastStep = lastStep.then(step) }
  const write = (method: 'pushState' | 'replaceState', address: string) =>
    window.history[method]({ position } satisfies EntryState, '', `#${address}`)

  function push(address: string) {
    position += 1
    write('pushState', address)
  }

  /** Resolves when the browser has arrived. It reports nothing when the step only took a framed page back. */
  const move = (steps: number) => new Promise<void>((resolve) => {
    const done = () => {
      arrived = undefined
      clearTimeout(timer)
      resolve()
    }
    const timer = setTimeout(done, longestMove)
    arrived = done
    window.history.go(steps)
  })

  window.addEventListener('popstate', () => {
    if (!window.history.state) {
      // A new address was typed over ours: it opens like any other typed address, after what lies before it.
      window.history.replaceState({ position: position + 1, isTyped: true } satisfies EntryState, '')
      window.location.reload()
      return
    }
    const moved = window.history.state.position - position
    position += moved
    if (arrived)
      arrived()
    else if (moved)
      tell(moved)
  })

  return {
    startAddress: () => window.location.hash.slice(1),
    isTyped: Boolean(start.isTyped),
    push: address => inTurn(() => push(address)),
    replace: (address, beneath) => inTurn(() => {
      const isFirst = position === 0 && beneath
      write('replaceState', isFirst || address)
      if (isFirst)
        push(address)
    }),
    go: (steps, stillDue = () => true) => inTurn(async () => {
      if (!stillDue())
        return
      const wanted = position + steps
      for (let tries = 0; position !== wanted && tries < mostFrames; tries += 1)
        await move(wanted - position)
    }),
    leave: () => inTurn(() => window.history.go(-(position + 1))),
    onMove: (listener) => { tell = listener },
  }
}
