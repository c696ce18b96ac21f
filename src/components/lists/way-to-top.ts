import { ref } from 'vue'

/** When to offer the way back to the top: further down than `from`, and while the user scrolls up. Else the button covers what he reads. */
export function useWayToTop(from = 0) {
  const isOffered = ref(false)
  let last = 0
  function scrolledTo(top: number) {
    if (top === last)
      return
    isOffered.value = top > from && top < last
    last = top
  }
  return { isOffered, scrolledTo }
}
