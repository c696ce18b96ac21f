import { DAY, midnight } from '../world/time.ts'

export const hour = DAY / 24
export const minute = hour / 60

/** When the making of this world began. The clock runs on meanwhile, but what is made first must not be older for that. */
export let now = Date.now()

export const beginNow = () => { now = Date.now() }

/**
 * The moment that lies `delay` after `from`, moved into the past if need be. What would fall on today is placed at a fixed
 * share of the day so far: so a world starts with the same things, in the same order, at every hour.
 */
export function byNow(from: number, delay: number) {
  const start = Math.max(from, midnight())
  const later = from + delay - start
  return later < 0 ? from + delay : start + (now - start) * (1 - 0.5 ** (later / (6 * hour)))
}
