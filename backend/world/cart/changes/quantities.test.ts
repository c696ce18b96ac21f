/*
 * Checks which quantities the cart accepts, for a single line and for several lines that share a
 * stock or a limit, and what happens when two lines become one.
 */
import { expect, test } from 'vitest'
import { setLot, setQuantities } from './edits.ts'
import { shop } from '../fixture.ts'
import { noLot } from '../lines.ts'

// Each row gives the traits of the goods, the lot, the quantity and a part of the refusal;
// undefined means that the goods go in.
test.each<[string, Partial<{ minBuyMultiple: number, isZeroStock: boolean }>, string, number, string | undefined]>([
  ['all of the stock', {}, '', 100, undefined],
  ['more than the stock', {}, '', 101, '库存不足，最多可购100'],
  ['more than the chosen lot holds', {}, 'B', 41, '库存不足，最多可购40'],
  ['zero-stock goods beyond the stock', { isZeroStock: true }, '', 500, undefined],
  ['broken packs', { minBuyMultiple: 5 }, '', 12, '必须按5'],
  ['none', {}, '', 0, '数量不正确'],
  ['part of a piece', {}, '', 1.5, '数量不正确'],
])('%s', (_, traits, batch, quantity, refusal) => {
  const { add, goods, view } = shop()
  Object.assign(goods[0]!, traits)
  if (refusal) expect(() => add(0, quantity, batch)).toThrow(refusal)
  else add(0, quantity, batch)
  // A refused addition must leave the cart empty: change works on a copy and keeps it only when
  // all checks pass.
  expect(view().itemList.map(item => item.quantity)).toEqual(refusal ? [] : [quantity])
})

test('the limit of an activity holds for all lines together, whatever the stock', () => {
  const { add, goods, basket } = shop({
    activityId: 'sale',
    activityType: 'DISCOUNT',
    offers: new Map([['p1001', { price: 800, quota: 50, from: 1, step: 1, limit: { quantity: 5, daily: false } }]]),
  })
  // Takes the stock out of play, so that only the limit can refuse.
  goods[0]!.isZeroStock = true
  add(0, 3)
  // The other lot makes a line of its own, yet 3 of the 5 are taken, which leaves 2.
  expect(() => add(0, 3, 'A')).toThrow('限购，最多可购2')
  const key = add(0, 2, 'A')
  expect(() => setQuantities(basket, [{ itemKey: key, quantity: 3 }])).toThrow('限购')
})

test('lots share the stock of the goods', () => {
  const { add } = shop()
  add(0, 70)
  // Lot B holds 40, but 70 of the 100 pieces are already in the cart.
  expect(() => add(0, 40, 'B')).toThrow('最多可购30')
})

test('a line that gets the lot of another joins it', () => {
  const { add, basket, view } = shop()
  const key = add(0, 10)
  add(0, 20, 'B')
  setLot(basket, key, { ...noLot, batch: 'B' })
  // The line that was changed keeps its key and takes over the quantity of the other: 10 + 20 =
  // 30.
  expect(view().itemList.map(item => [item.itemKey, item.batch, item.quantity])).toEqual([[key, 'B', 30]])
  expect(() => setLot(basket, key, { ...noLot, batch: 'C' })).toThrow('已售罄')
  basket.cart.lines = []
  expect(() => setLot(basket, key, noLot), 'another phone has emptied the cart').toThrow('购物车已更新')
})
