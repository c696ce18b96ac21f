import { useTimeoutFn } from '@vueuse/core'

const pressTime = 350
/** A finger that rests still trembles. */
const tremble = 8

/** A finger that rests on something for a while. */
export function useLongPress() {
  const { start: wait, stop } = useTimeoutFn((act: () => void) => act(), pressTime, { immediate: false })
  let start = { x: 0, y: 0 }

  return {
    begin({ touches: [touch, second] }: TouchEvent, act: () => void) {
      stop()
      if (!touch || second)
        return
      start = { x: touch.clientX, y: touch.clientY }
      wait(act)
    },
    /** How far the finger has moved, in px. A moving finger is no long press. */
    move({ touches: [touch] }: TouchEvent) {
      const way = { x: touch!.clientX - start.x, y: touch!.clientY - start.y }
      if (Math.hypot(way.x, way.y) > tremble)
        stop()
      return way
    },
    end: stop,
  }
}
