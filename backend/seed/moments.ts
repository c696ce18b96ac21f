import { DAY, midnight } from '../world/time.ts'

export const hour = DAY / 24
export const minute = hour / 60

/** When the world that is being made begins. The clock runs on meanwhile, and what is made first must not be older for it. */
export let now = Date.now()

export const beginNow = () => { now = Date.now() }

/**
 * The moment so long after another one, as something that has happened by now. What would fall on today lies at a fixed share
 * of the time that has gone by since, so that a world starts with the same at every hour, in the same order.
 */
export function byNow(from: number, delay: number) {
  const start = Math.max(from, midnight())
  const later = from + delay - start
  return later < 0 ? from + delay : start + (now - start) * (1 - 0.5 ** (later / (6 * hour)))
}
