/*
 * Checks how months that are spread over pages are joined, and how dates and amounts are written.
 */
import type { ConsumptionDetailsVo } from '@/records/customers/transaction'
import { expect, test } from 'vitest'
import { dayName, endOfMonth, groupThousands, joinMonths } from './months'

test('a month that goes on with the next page stays one, with its first totals and each transaction once', () => {
  // Each letter of `ids` becomes one transaction, so "bcd" makes three.
  const month = (time: string, refundAmount: string, ids: string) =>
    ({
      time,
      refundAmount,
      paymentAmount: '0',
      consumptionDetailsVoList: [...ids].map(consumptionId => ({ consumptionId }) as ConsumptionDetailsVo),
    })
  // May comes in two parts that share the transaction d. The second part adds only e and f, and
  // its refund of 3 gives way to the 2 of the first.
  const joined = joinMonths([
    month('2024-06', '1', 'a'),
    month('2024-05', '2', 'bcd'),
    month('2024-05', '3', 'def'),
    month('2024-04', '4', ''),
  ])
  expect(joined).toEqual([month('2024-06', '1', 'a'), month('2024-05', '2', 'bcdef'), month('2024-04', '4', '')])
})

// February in a leap year and in a common one, then a month of 30 days.
test.each([
  ['2024-02', '2024-02-29 23:59:59'],
  ['2023-02', '2023-02-28 23:59:59'],
  ['2024-04', '2024-04-30 23:59:59'],
])('%s ends at %s', (month, end) => expect(endOfMonth(month)).toBe(end))

// Leading zeros go, while those within 10 and 30 stay.
test.each([
  ['2024-05-07 09:30:00', '2024-5-7'],
  ['2024-10-30 09:30:00', '2024-10-30'],
])('%s was on %s', (time, day) => expect(dayName(time)).toBe(day))

// Blanks around the number and a plus sign go, a minus stays. "1,234.50" has its comma already and
// doesn't match the number pattern, so it comes back unchanged, as "--" does.
test.each([
  [' 1234567.891 ', '1,234,567.891'],
  ['-123456', '-123,456'],
  ['+999.5', '999.5'],
  [1000, '1,000'],
  ['1,234.50', '1,234.50'],
  ['--', '--'],
])('the amount %j is written %s', (amount, written) => expect(groupThousands(amount)).toBe(written))
