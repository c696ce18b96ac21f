/*
 * Checks the pure rules for choosing a price: the first choice, what a choice costs, whether it
 * outlives new prices, which lot it is bound to, and how typed text is cleaned. The groups come
 * from one helper, whose defaults cost 1 and are neither preferred nor part of an activity, so a
 * row names just what matters to it.
 */
import type { PriceGroup } from '@/records/cart/add-to-cart'
import { expect, test } from 'vitest'
import { boundLot, choiceAmong, chosenPrice, cleanPrice, firstChoice, isSameLot, kindsOf } from './price-choice'

const group = (priceType: string, more: Partial<PriceGroup> = {}): PriceGroup =>
  ({ priceType, priceTypeName: priceType, price: '1', isUse: 'N', isActivity: 'N', priceList: ['1'], ...more })

const use = { isUse: 'Y' } as const
const all = { erp: true, custom: true }
const none = { erp: false, custom: false }

// The listed price is filled in even when the way is ERP or undefined: with no listed group
// marked, the first one is taken. In the last row nothing is listed, and the empty priceList rules
// the ERP group out as well.
test.each([
  ['the server\'s choice', [group('SALE_PRICE'), group('LISTED', use)], all, 'LISTED', 'LISTED'],
  ['no choice of the server\'s', [group('SALE_PRICE'), group('LISTED')], all, undefined, 'SALE_PRICE'],
  ['the last price outside the app', [group('SALE_PRICE'), group('ERP_LAST_PRICE', use)], all, 'ERP', 'SALE_PRICE'],
  ['one that the salesman cannot see', [group('SALE_PRICE'), group('ERP_LAST_PRICE', use)], none, undefined, 'SALE_PRICE'],
  ['one that has no price', [group('ERP_LAST_PRICE', { ...use, priceList: [] })], all, undefined, undefined],
])('at first: %s', (_, groups, rights, way, listed) => {
  const choice = firstChoice(groups, rights)
  expect([choice.way, choice.listed?.priceType]).toEqual([way, listed])
})

test.each([
  ['LISTED', '', '48.09'],
  ['ERP', '', '51.00'],
  ['CUSTOM', '12.3', '12.3'],
  ['CUSTOM', '', '-'],
  [undefined, '', undefined],
] as const)('by the way %s with "%s" typed the product costs %s', (way, custom, price) => {
  // The ERP group holds two prices, and the first of them, 51.00, is the one that counts.
  const kinds = kindsOf([group('FIXE_ACTIVITY_PRICE', { price: '48.09' }), group('ERP_LAST_PRICE', { priceList: ['51.00', '50.00'] })])
  expect(chosenPrice({ way, custom, listed: kinds.listed[0] }, kinds)).toBe(price)
})

test.each([
  ['a listed price that costs the same', { way: 'LISTED' }, '1', 'LISTED'],
  ['a listed price that has gone up', { way: 'LISTED' }, '2', undefined],
  ['a typed price, whatever the others are', { way: 'CUSTOM', custom: '5' }, '2', 'CUSTOM'],
  ['no choice', {}, '1', undefined],
] as const)('with new prices: %s', (_, choice, price, way) => {
  // SALE_PRICE costs 1 like the earlier choice, so a match on price alone would find the wrong
  // group; the type must agree, too. Once LISTED costs 2 nothing matches, and only a way other
  // than LISTED survives.
  const today = [group('SALE_PRICE'), group('LISTED', { price })]
  expect(choiceAmong(today, { custom: '', listed: group('LISTED'), ...choice })?.way).toBe(way)
})

test('a price is bound to a purchase batch, to a lot, or to none', () => {
  const activity = (more: Partial<PriceGroup>) => boundLot(group('FIXE_ACTIVITY_PRICE', { goodsQuantity: 5, ...more }))
  // Where both are given the batch number wins: the first result carries batch B with a stock of 5
  // and no skuInfo, the second lot L alone.
  const [batch, lot] = [activity({ productBatch: 'L', batchNumber: 'B', batchId: '7' })!, activity({ productBatch: 'L' })!]
  expect(activity({})).toBeUndefined()
  expect(boundLot(group('SALE_PRICE', { productBatch: 'L' }))).toBeUndefined()

  const skuInfo = { batch: 'L', goodsQuantity: 8 }
  // Each pair tells whether the shown lot fits the batch, then the lot. Batch B of lot L fits the
  // batch but not the plain lot, because a lot without a batch number matches only another without
  // one.
  expect([null, { skuInfo }, { skuInfo, batchNumber: 'B' }, { skuInfo, batchNumber: 'C' }]
    .map(shown => [isSameLot(shown, batch), isSameLot(shown, lot)]))
    .toEqual([[false, false], [false, true], [true, false], [false, false]])
})

// Decimals are cut, not rounded, and reading stops at the first character that does not fit: "-5"
// leaves nothing, "1.2.3" leaves "1.2". A zero goes only when a digit follows it.
test.each([
  ['12.345', '12.34'],
  ['-5', ''],
  ['0012', '12'],
  ['0', '0'],
  ['0.5', '0.5'],
  ['1,234', '1234'],
  ['1.2.3', '1.2'],
])('a typed %s becomes "%s"', (typed, price) => {
  expect(cleanPrice(typed)).toBe(price)
})
