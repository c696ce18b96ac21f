/*
 * Checks that a group buy counts as ordered at once while it runs and is settled by `SETTLEMENT`.
 */
import { expect, test } from 'vitest'
import { getTime } from '@/core/util/dates'
import { isOrderedAtOnce } from './promotions'

const minute = 60_000

test.each([
  ['GROUP_ACTIVITY', 'SETTLEMENT', minute, true],
  ['GROUP_ACTIVITY', 'SETTLEMENT', -minute, false],
  ['GROUP_ACTIVITY', undefined, minute, false],
])('a %s settled by %s that ends in %i ms has a cart of its own: %s', (activityType, settlementMethod, rest, expected) => {
  // Reckoned from the present, since a fixed date would change sides as time passes.
  const endTime = getTime('yyyy-MM-dd HH:mm:ss', Date.now() + rest)
  expect(isOrderedAtOnce([{ activityType, settlementMethod, endTime }])).toBe(expected)
})
