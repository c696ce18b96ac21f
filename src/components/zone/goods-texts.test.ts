/*
 * Checks the price and day texts of goods, above all when a price of 0 is shown and when it counts
 * as none.
 */
import { expect, test } from 'vitest'
import { groupPrice, outsidePrice, outsidePriceDay } from './goods-texts'

test.each([
  [{ minPrice: 12.5, maxPrice: 20 }, '¥12.5-¥20'],
  [{ minPrice: '9.50', maxPrice: '' }, '¥9.50'],
  [{ maxPrice: 20 }, '¥20'],
  [{ minPrice: 0, maxPrice: '0.00' }, '暂未定价'],
  [{}, '暂未定价'],
])('the group price of %o is %s', (goods, text) => {
  expect(groupPrice(goods)).toBe(text)
})

// With `zeroCounts` only undefined, null and an empty text are no price, so 0 and 3 make a range
// while {} stays without a price.
test('where one product is shown, a price of 0 counts', () => {
  const texts = [{ minPrice: 0, maxPrice: 3 }, { minPrice: 0 }, {}].map(goods => groupPrice(goods, { zeroCounts: true }))
  expect([...texts, outsidePrice({ ysbPrice: 0 }, { zeroCounts: true })]).toEqual(['¥0.00-¥3', '¥0.00', '暂未定价', '¥0.00'])
})

test('an outside price of 0 is none', () => {
  expect([outsidePrice({ ysbPrice: 0 }), outsidePrice({ ysbPrice: '8.80' })]).toEqual(['-', '¥8.80'])
})

test.each([['2024-03-05', '2024年3月5日价格'], ['', ''], [undefined, ''], ['昨天', '']])('the day %s is told as "%s"', (ysbPriceDate, text) => {
  expect(outsidePriceDay({ ysbPriceDate })).toBe(text)
})
