/*
 * Runs the goods search under several conditions and checks that every record on the page fits.
 * Each row pairs a condition with a predicate that sees a record and the one after it, which is
 * enough to test an order as well as a property.
 */
import type { ProductVo } from '../../src/records/goods.ts'
import type { GoodsCondition } from '../../src/records/goods-condition.ts'
import { expect, test } from 'vitest'
import { phone } from '../phone.ts'

// The last record has no next one, so the price row must accept undefined. Goods marked
// isZeroStock pass the stock row whatever their quantity.
test.each<[string, GoodsCondition, (goods: ProductVo, next?: ProductVo) => boolean]>([
  ['name and specification', { searchFiled: '阿奇霉素片 0.25g*6片' }, goods => goods.drugNm === '阿奇霉素片' && goods.spec === '0.25g*6片'],
  ['maker', { searchFiled: '云栖渡制药', isCompany: 'Y' }, goods => goods.manufacturer === '云栖渡制药'],
  ['several classes', { otcType: 'A_OTC,B_OTC' }, goods => goods.otcType.endsWith('OTC')],
  ['goods in stock', { stockCondition: 'AVAILABLE' }, goods => goods.isZeroStock === 'Y' || goods.stockVo.salesStockQuantity! > 0],
  ['rising price', { priceSort: 'ASC' }, (goods, next) => !next || Number(goods.price) <= Number(next.price)],
])('goods are found by %s', async (_, condition, fits) => {
  const ask = await phone().session('sales')
  const { data } = await ask('/lht/product/pageIndexProduct', { pageSize: 300, condition })
  // Without this an empty result would pass the check below, and a single record would prove
  // nothing about order.
  expect(data.total).toBeGreaterThan(1)
  // The misfits are collected and compared with an empty list, so a failure shows the records at
  // fault.
  expect(data.records.filter((goods: ProductVo, index: number) => !fits(goods, data.records[index + 1]))).toEqual([])
})
