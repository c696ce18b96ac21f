import { useIntervalFn } from '@vueuse/core'
import { onScopeDispose, ref, watch } from 'vue'
import { serverNow } from './server-clock'
import { getTime } from './util/dates'

const running = new Set<() => void>()
const seconds = useIntervalFn(() => running.forEach(count => count()), 1000, { immediate: false })

/** All countdowns move in the same moment: each in its own would have a long list drawn anew all the time. */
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

/**
 * The milliseconds until `end` by the server's clock, counted every second. `over` runs once for each end, also for one
 * that has passed already.
 */
export function useCountdown(end: () => string | number | undefined, over = () => {}) {
  const left = ref(0)

  function count() {
    const moment = end()
    left.value = moment ? Math.max(0, getTime('timeStamp-13', moment) - serverNow()) : 0
    if (left.value)
      return
    stop(count)
    if (moment)
      over()
  }

  watch(end, () => {
    run(count)
    count()
  }, { immediate: true })
  onScopeDispose(() => stop(count))
  return left
}

/** "74:05:07": all the hours, minutes and seconds. */
export function clockText(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000)
  return [seconds / 3600, seconds / 60 % 60, seconds % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':')
}

const day = 86_400_000

/** "03天02:05:07": the days apart, as long as there are any. */
export const daysText = (milliseconds: number): string =>
  milliseconds < day ? clockText(milliseconds) : `${String(Math.floor(milliseconds / day)).padStart(2, '0')}天${clockText(milliseconds % day)}`
