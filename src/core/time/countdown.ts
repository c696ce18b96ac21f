import type { Moment } from '../request/server-clock'
import { useIntervalFn } from '@vueuse/core'
import { onScopeDispose, ref, watch } from 'vue'
import { usePage } from '../navigation'
import { quietly } from '../request/quietly'
import { hasEnded, timeTo } from '../request/server-clock'

const running = new Set<() => void>()
const seconds = useIntervalFn(() => running.forEach(count => count()), 1000, { immediate: false })

/** All countdowns change at the same moment. If each had its own, a long list would be drawn anew all the time. */
function run(count: () => void) {
  if (!running.size)
    seconds.resume()
  running.add(count)
}

function stop(count: () => void) {
  running.delete(count)
  if (!running.size)
    seconds.pause()
}

/** The milliseconds until `end` by the server's clock, counted every second. */
export function useCountdown(end: () => Moment) {
  const left = ref(0)

  function count() {
    left.value = timeTo(end())
    if (!left.value)
      stop(count)
  }

  watch(end, () => {
    run(count)
    count()
  }, { immediate: true })
  onScopeDispose(() => stop(count))
  return left
}

/**
 * Asks the server what has become of what ends, when the first of `ends` has come. It decides: as long as its answers
 * name an end that has passed, and after a failure, it is asked again, each time a little later and without a word to
 * the user; at once when the page loads anew or comes back. While the page is covered nothing is asked.
 */
export function useRefreshAtEnd(ends: () => Moment[], refresh: () => Promise<unknown>) {
  const { shown } = usePage()
  /** The passed ends that have been asked about. */
  let known = ''
  /** Seconds until the next question, and between the last two. */
  let wait = 0
  let pause = 0
  let isAsking = false

  async function look() {
    const passed = ends().filter(hasEnded).join()
    if (!passed || isAsking || !shown.value)
      return
    if (passed !== known)
      wait = pause = 0
    if (wait-- > 0)
      return
    known = passed
    wait = pause = 2 * pause + 1
    isAsking = true
    await quietly(refresh()).catch(() => {})
    isAsking = false
  }

  run(look)
  onScopeDispose(() => stop(look))
  // Sync: the answer to this function's own question must be seen while `isAsking` still holds.
  watch(() => [ends(), shown.value], () => {
    if (!isAsking)
      known = ''
  }, { flush: 'sync' })
}

/** "74:05:07": all the hours, minutes and seconds. */
export function clockText(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000)
  return [seconds / 3600, seconds / 60 % 60, seconds % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':')
}

const day = 86_400_000

/** "03天02:05:07": the days apart, as long as there are any. */
export const daysText = (milliseconds: number): string =>
  milliseconds < day
    ? clockText(milliseconds)
    : `${String(Math.floor(milliseconds / day)).padStart(2, '0')}天${clockText(milliseconds % day)}`
