/*
 * Checks that the different views of a product's price history agree with each other and with its
 * detail page, and that prices of a single customer come from his orders and are closed to other
 * salesmen.
 */
import type { DayPrice, PricePoint } from '../../../src/records/goods/goods-prices.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'
import { dateText } from '../../world/time.ts'

const today = dateText(Date.now())
const goods = 'productId=p1029'

test('a flash sale shows in the prices of today', async () => {
  const ask = await phone().session('sales')
  // The answers are unpacked in the order of the paths, so a new path needs its name at the same
  // position.
  const [month, line, day, range, sale] = await Promise.all([
    `getProductMonthPrice?${goods}&buyersId=&month=${today.slice(0, 7)}`,
    `getProductMinPriceLine?${goods}&type=30`,
    `findProductPriceHistoryInfo?${goods}&buyersId=&date=${today}`,
    `getProductPriceRange?${goods}`,
    `getProductDetail?${goods}`,
  ].map(async path => (await ask(`/lht/product/${path}`)).data))
  // The prices of the current month must end with today.
  const last = (month as DayPrice[]).at(-1)!
  expect(last.key).toBe(today)
  expect(last.value![1]).toBeLessThanOrEqual(Number(sale.price))
  expect(line as PricePoint[]).toHaveLength(30)
  // The line of lowest prices writes the day without hyphens and must carry the second value of
  // the month's entry for the same day.
  expect(line.at(-1)).toEqual({ key: today.replaceAll('-', ''), value: last.value![1] })
  expect(day.activityName).not.toBe('')
  expect(Number(range.minPrice)).toBeLessThanOrEqual(last.value![1])
})

test('a customer has prices only where he bought, and only his salesman sees them', async () => {
  const { send, session } = phone()
  const path = `/lht/product/findProductPriceHistoryInfo?${goods}&buyersId=b1002&date=${today}`
  const sales = await session('sales')
  const before = await sales(path)
  await send('/operator/orders', { buyersId: 'b1002', lines: [{ productId: 'p1029', quantity: 1, price: 100 }] })
  // Before the order the customer has no average price, which is an empty text. One piece at 100
  // hundredths then makes it '1.00'.
  expect([before.data.averagePrice, (await sales(path)).data.averagePrice]).toEqual(['', '1.00'])
  // The same question from another salesman's session is refused.
  expect((await (await session('fresh'))(path)).code).toBe('1')
})
