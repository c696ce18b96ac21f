/*
 * Checks the button text of a group buy against stock, remaining places and an earlier purchase,
 * and how the row of participants is filled.
 */
import { afterEach, expect, test } from 'vitest'
import { store } from '@/core/store'
import { offerOf, participants } from './group-buy'

// The store outlives a case, so a "Y" would change the stock check in those that follow.
afterEach(() => store.setisOverstockSales('N'))

/**
 * Each case overrides only what it is about; unchanged, these goods can be joined for the first
 * time.
 */
const goods = { stockQuantity: 30, isZeroStock: 'N', residueActivityNum: 5, isGroup: 'N' } as const

test.each([
  ['is there', {}, 'N', '立即参团'],
  ['has been bought so before', { isGroup: 'Y' }, 'N', '再次参团'],
  ['is no longer cheaper', { residueActivityNum: 0 }, 'N', '原价购买'],
  ['is out of stock', { stockQuantity: 0 }, 'N', '缺货登记'],
  ['is out of stock where that does not matter', { stockQuantity: 0, isGroup: 'Y' }, 'Y', '立即参团'],
  ['is neither in stock nor cheaper', { stockQuantity: 0, residueActivityNum: 0 }, 'N', '缺货登记'],
] as const)('a product that %s', (_, more, overstock, offer) => {
  store.setisOverstockSales(overstock)
  expect(offerOf({ ...goods, ...more })).toBe(offer)
})

// Of 7 participants four places remain: the first carries the mark for the earlier ones, the last
// is the customer.
test.each([
  [0, 'N', ''],
  [2, 'Y', '匿名 自己'],
  [4, 'N', '匿名 匿名 匿名 匿名'],
  [7, 'Y', '…匿名 匿名 匿名 自己'],
] as const)('of %i participants (one of them the customer: %s) the row shows %s', (joinGroupSize, isGroup, row) => {
  expect(participants({ joinGroupSize, isGroup }).map(({ name, isMore }) => `${isMore ? '…' : ''}${name}`).join(' ')).toBe(row)
})
