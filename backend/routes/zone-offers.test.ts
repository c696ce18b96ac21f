/*
 * Checks the order and the counts of the companies offering one product. `offersOf` signs in on a
 * new phone at each call and asks for up to 100 offers, enough for the 45 expected here to fit on
 * one page.
 */
import type { LcOrgProduct } from '../../src/records/zone-offer.ts'
import { expect, test } from 'vitest'
import { phone } from '../phone.ts'

const offersOf = async (condition: object): Promise<LcOrgProduct[]> =>
  (await (await phone().session('cloud'))('/lc/app/product/appOrgProductPage', { pageNum: 1, pageSize: 100, condition: { productCode: 'SP100001', ...condition } })).data.records

test('companies with stock come first, whatever they are sorted by', async () => {
  const offers = await offersOf({ allOrgSort: 'Y', lcPriceSort: 'N' })
  expect(offers).toHaveLength(45)
  // Places 0 to 24 must have stock and 25 to 44 none, which agrees with the 25 and 20 counted in
  // the first offer.
  expect(offers.map(({ stockQuantity }) => stockQuantity > 0)).toEqual(offers.map((_, place) => place < 25))
  expect(offers[0]).toMatchObject({ stockOrgNum: 25, noStockOrgNum: 20 })
  // Stock ranks before price, so prices fall steadily only within the first 25.
  const prices = offers.slice(0, 25).map(({ lcPrice }) => Number(lcPrice))
  expect(prices).toEqual([...prices].sort((one, other) => other - one))
})

test('counts are those of the companies that are listed', async () => {
  const offers = await offersOf({ salesSort: 'Y' })
  expect(offers.every(({ orderNum }) => orderNum > 0)).toBe(true)
  // This sorting leaves out companies without orders, and the two counts must shrink with the
  // list.
  expect(offers[0]!.stockOrgNum + offers[0]!.noStockOrgNum).toBe(offers.length)
})
