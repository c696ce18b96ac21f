import type { Ref } from 'vue'
import { computed, ref } from 'vue'

const triggerAt = 60
const furthest = 90

/** Pulling a scrolled-to-top element down with the finger. `busy` holds the indicator open until the refresh has ended. */
export function usePullDown(element: () => HTMLElement | null, busy: Ref<boolean>, options: { enabled: () => boolean, refresh: () => void }) {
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
        // Popups lie within the page; a finger in one moves that alone.
        const inPopup = target instanceof Element && target.closest('.van-popup, .van-overlay')
        const atTop = element()?.scrollTop === 0
        start = touch && atTop && !inPopup && options.enabled() && !busy.value ? { x: touch.clientX, y: touch.clientY } : undefined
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
