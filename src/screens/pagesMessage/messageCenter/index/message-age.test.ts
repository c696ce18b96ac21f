/*
 * Checks where the old messages begin when the present moment is fixed.
 */
import { expect, test } from 'vitest'
import { countRecent } from './message-age'

/**
 * Months count from 0, so this is noon on 9 June and the limit is noon on 6 June; a message from
 * exactly then is still recent.
 */
const now = new Date(2025, 5, 9, 12).getTime()

test.each([
  ['the first of several', ['2025-06-09 08:00:00', '2025-06-06 11:59:59', '2025-06-01 08:00:00'], 1],
  ['one without a date', ['2025-06-09 08:00:00', ''], 1],
  ['none', ['2025-06-06 12:00:00'], 1],
])('older than three days: %s', (_, dates, place) => {
  const messages = dates.map((sendDate, index) =>
    ({ msgId: String(index), type: 'ORDER', transactionId: '', isRead: 'Y' as const, sendDate, content: '' }))
  expect(countRecent(messages, now)).toBe(place)
})
