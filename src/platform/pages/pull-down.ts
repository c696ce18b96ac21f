import type { Ref } from 'vue'
import { computed, ref } from 'vue'

const triggerAt = 60
const furthest = 90

/** Whether a finger on `target` moves the list itself: popups, and lists within it that are not at their own top, come first. */
function isFree(target: EventTarget | null, list: HTMLElement): boolean {
  for (let place = target as Element | null; place && place !== list; place = place.parentElement) {
    if (place.scrollTop > 0 || getComputedStyle(place).position === 'fixed')
      return false
  }
  return list.scrollTop === 0
}

/** Pulling a scrolled-to-top element down with the finger. `busy` holds the indicator open until the refresh has ended. */
export function usePullDown(
  element: () => HTMLElement | null,
  busy: Ref<boolean>,
  options: { enabled: () => boolean, refresh: () => void },
) {
  const pulled = ref(0)
  let start: { x: number, y: number } | undefined

  const end = () => {
    start = undefined
    if (pulled.value >= triggerAt) {
      busy.value = true
      options.refresh()
    }
    pulled.value = 0
  }

  return {
    /** Height in px that the indicator has now. */
    height: computed(() => busy.value ? triggerAt - 10 : pulled.value),
    ready: computed(() => pulled.value >= triggerAt),
    dragging: computed(() => pulled.value > 0),
    handlers: {
      touchstart({ target, touches: [touch] }: TouchEvent) {
        const list = element()
        const free = list && options.enabled() && !busy.value && isFree(target, list)
        start = touch && free ? { x: touch.clientX, y: touch.clientY } : undefined
      },
      touchmove(event: TouchEvent) {
        const touch = event.touches[0]
        if (!start || !touch)
          return
        const down = touch.clientY - start.y
        if (!pulled.value && (down <= 0 || Math.abs(touch.clientX - start.x) > down)) {
          start = undefined
          return
        }
        event.stopPropagation() // the list around this one stays where it is
        if (event.cancelable)
          event.preventDefault()
        // The further it is pulled the harder it goes.
        pulled.value = Math.max(0, Math.min(furthest, down * 0.5))
      },
      touchend: end,
      touchcancel: end,
    },
  }
}
