import { platform } from '@/platform/device'

interface Point { x: number, y: number }

/** Where a finger has gone; "none" when it was not far enough, or as far across as down. */
export function swipeDirection(start: Point, end: Point, threshold: number): 'left' | 'right' | 'up' | 'down' | 'none' {
  const [across, down] = [end.x - start.x, end.y - start.y]
  if (Math.abs(across) > Math.abs(down) && Math.abs(across) > threshold)
    return across > 0 ? 'right' : 'left'
  if (Math.abs(down) > Math.abs(across) && Math.abs(down) > threshold)
    return down > 0 ? 'down' : 'up'
  return 'none'
}

/** How far from the left edge a swipe may begin, and how far it must go, in px. */
const edge = 12
const distance = 120

export const isLeaving = (start: Point, end: Point) => start.x < edge && swipeDirection(start, end, distance) === 'right'

const pointOf = ({ changedTouches: [touch] }: TouchEvent): Point => ({ x: touch!.clientX, y: touch!.clientY })

/** What an element listens to so that a swipe from the left edge leads back, as everywhere on iOS. */
export function leavingSwipe(leave: () => void) {
  if (platform !== 'ios')
    return {}
  let start: Point | undefined
  return {
    touchstart: (event: TouchEvent) => { start = event.touches.length === 1 ? pointOf(event) : undefined },
    touchend: (event: TouchEvent) => {
      if (start && isLeaving(start, pointOf(event)))
        leave()
    },
  }
}
