export interface Point { x: number, y: number }

/** Where a finger has gone; "none" when it was not far enough, or as far across as down. */
export function swipeDirection(start: Point, end: Point, threshold: number): 'left' | 'right' | 'up' | 'down' | 'none' {
  const [across, down] = [end.x - start.x, end.y - start.y]
  if (Math.abs(across) > Math.abs(down) && Math.abs(across) > threshold)
    return across > 0 ? 'right' : 'left'
  if (Math.abs(down) > Math.abs(across) && Math.abs(down) > threshold)
    return down > 0 ? 'down' : 'up'
  return 'none'
}

const pointOf = ({ changedTouches: [touch] }: TouchEvent): Point => ({ x: touch!.clientX, y: touch!.clientY })

/** Listeners for `v-on`. They tell from where to where a single finger has moved on the element. */
export function followFinger(hear: (start: Point, end: Point) => void) {
  let start: Point | undefined
  return {
    touchstart: (event: TouchEvent) => { start = event.touches.length === 1 ? pointOf(event) : undefined },
    touchend: (event: TouchEvent) => {
      if (start)
        hear(start, pointOf(event))
    },
  }
}
