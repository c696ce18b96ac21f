/*
 * Feeds a series of scroll positions to `useWayToTop`. The repeated 1900 keeps the offer, and 500
 * ends it because the position must be greater than the limit.
 */
import { expect, test } from 'vitest'
import { useWayToTop } from './way-to-top'

test('the way back to the top is offered on the way up, until the top is near', () => {
  const { isOffered, scrolledTo } = useWayToTop(500)
  const offers = [300, 900, 2000, 1900, 1900, 1950, 800, 500].map((top) => {
    scrolledTo(top)
    return isOffered.value
  })
  expect(offers).toEqual([false, false, false, true, true, false, true, false])
})
