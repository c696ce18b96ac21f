/*
 * Checks the heading for a message's age and the grouping by it, with noon as a fixed "now" so
 * that the clock has no say.
 */
import type { LcMsg } from '@/records/zone/zone-message'
import { expect, test } from 'vitest'
import { ageHeading, groupByAge } from './message-age'

// 22:00 the evening before is only 14 hours old, but gets its full date because the day is
// another. 12:30 lies ahead, so its age is negative and counts as under an hour.
test.each([
  ['2024-03-05 11:59:00', '刚刚'],
  ['2024-03-05 12:30:00', '刚刚'],
  ['2024-03-05 10:30:00', '1小时前'],
  ['2024-03-05 09:00:00', '09:00:00'],
  ['2024-03-04 22:00:00', '2024-03-04 22:00:00'],
  ['2024-03-03 12:00:00', '2024-03-03 12:00:00'],
  ['昨天', '昨天'],
])('at noon a message of %s stands under %s', (createTime, heading) => {
  expect(ageHeading(createTime, new Date(2024, 2, 5, 12))).toBe(heading)
})

test('what comes later joins the group that has its heading', () => {
  const messages = ['2024-03-05 11:50:00', '2024-03-01 08:00:00', '2024-03-05 11:40:00']
    .map((createTime, place) => ({ msgId: String(place), createTime }) as LcMsg)
  const { rows, headings } = groupByAge(messages, new Date(2024, 2, 5, 12))
  // Message 2 moves up to message 0 and has no heading of its own.
  expect(rows.map(row => [row.msgId, headings.get(row.msgId)])).toEqual([['0', '刚刚'], ['2', undefined], ['1', '2024-03-01 08:00:00']])
})
