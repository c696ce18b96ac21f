import { toPx } from '@/platform/screen'

/**
 * Moves rows marked `data-swipe` aside under the finger. Only one row is open at a time, and a touch elsewhere closes it.
 * All rows share one set of listeners, since a cart may have hundreds.
 */
export function useSwipeRows() {
  let open: HTMLElement | undefined
  let start: { row: HTMLElement, x: number, y: number, from: number, moves: boolean } | undefined

  function show(row: HTMLElement, aside: number) {
    row.style.setProperty('--aside', String(aside))
    row.toggleAttribute('data-open', aside > 0)
  }

  function close() {
    if (open)
      show(open, 0)
    open = undefined
  }

  return {
    close,
    handlers: {
      touchstart({ target, touches: [touch] }: TouchEvent) {
        const row = (target as Element).closest<HTMLElement>('[data-swipe]')
        if (open && open !== row)
          close()
        start = row && touch ? { row, x: touch.clientX, y: touch.clientY, from: open === row ? 1 : 0, moves: false } : undefined
      },
      touchmove(event: TouchEvent) {
        const touch = event.touches[0]
        if (!start || !touch)
          return
        const [across, down] = [touch.clientX - start.x, touch.clientY - start.y]
        if (!start.moves && Math.abs(across) <= Math.abs(down)) {
          start = undefined
          return
        }
        start.moves = true
        if (event.cancelable)
          event.preventDefault()
        show(start.row, Math.min(1, Math.max(0, start.from - across / toPx(120))))
      },
      touchend({ target }: TouchEvent) {
        if (start?.moves) {
          const isOpen = Number(start.row.style.getPropertyValue('--aside')) > 0.4
          show(start.row, isOpen ? 1 : 0)
          open = isOpen ? start.row : undefined
        }
        else if (!(target as Element).closest('[data-swipe] > button')) {
          close()
        }
        start = undefined
      },
    },
  }
}
