/*
 * Checks the price, reference and margin texts of goods.
 */
import type { ProductVo } from '@/records/goods/goods'
import { expect, test } from 'vitest'
import { marginOf, offerText, references } from './valet-goods'

// A price of "0.00" counts as none, just like a missing one. Only isDiscount "Y" then turns it
// into ¥0.00, and without the unit.
test.each<[Partial<ProductVo>, string]>([
  [{ price: '12.50', unit: '盒' }, '¥12.50/盒'],
  [{ price: '0.00', unit: '盒' }, '未报价'],
  [{ unit: '盒', isDiscount: 'N' }, '未报价'],
  [{ unit: '盒', isDiscount: 'Y' }, '¥0.00'],
])('%o is offered at %s', (goods, text) => {
  expect(offerText(goods as ProductVo)).toBe(text)
})

test('only who sees margins sees what sales are measured by', () => {
  const goods = { lastSellPrice: '11.00', assessmentPrice: '9.00' } as ProductVo
  expect(references(goods, true)).toEqual(['上次销价:￥11.00', '考核价:￥9.00'])
  expect(references(goods, false)).toEqual(['上次销价:￥11.00'])
})

// The rate is a fraction, so 0.05 reads 5.00%; a missing one becomes a dash.
test.each([[0.1234, '12.34%'], [0.05, '5.00%'], [undefined, '-']])('a margin of %s reads %s', (agentGrossProfitRate, text) => {
  expect(marginOf({ agentGrossProfitRate } as ProductVo)).toBe(text)
})
