import { expect, test } from 'vitest'
import { ordersOf, totalsOf } from './receivable-totals'

const known = { allTotalamount: '80.00' }

// It is no row of the list, but its sums count.
test('a record without an order tells the totals all the same', () => {
  expect(ordersOf([known])).toEqual([])
  expect(totalsOf([known], 0)).toBe(known)
})

// Filter 2 keeps the known totals; filter 0 takes the empty answer as zero.
test('no overdue order does not mean that nothing is owed', () => {
  expect(totalsOf([], 2, known)).toBe(known)
  expect(totalsOf([], 0, known)).toMatchObject({ allTotalamount: '0.00', allRecmoneyOrderNum: 0, creditDays: 0 })
})
