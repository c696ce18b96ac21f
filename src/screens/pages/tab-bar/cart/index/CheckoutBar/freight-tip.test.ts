/*
 * Checks the tip on transport costs together with the question whether adding goods still pays.
 * Each case changes a few fields of one answer from the server, and both functions are asked about
 * the same answer, so that they cannot drift apart.
 */
import type { CalcFreightResult } from '@/records/cart/freight'
import { expect, test } from 'vitest'
import { explain, freightTip, isWorthMore } from './freight-tip'

/**
 * Large enough to be delivered, not yet free: 300.00 more is missing.
 */
const large: CalcFreightResult = {
  free: false,
  fullStart: true,
  fullStartAmount: true,
  fullStartNum: true,
  startAmount: '200.00',
  subStartNum: 0,
  subLadderAmount: '300.00',
  freightAmount: '12.00',
  freightLadderAmount: '0',
  finalTotalAmount: '800.00',
  billType: 'ORDER_AMOUNT',
  startRelation: 'AND',
}
/**
 * Below the minimum by amount only; with `OR`, amount or number would do.
 */
const small = { ...large, fullStart: false, fullStartAmount: false, subLadderAmount: '80.00', startRelation: 'OR' as const }

// Columns: the case, the answer, the text, what can be explained, and whether more goods are worth
// it. With no answer there is no tip, yet more goods still count as worth it. A step reached
// silences the tip only when billing goes by the single order.
test.each<[string, CalcFreightResult | undefined, string | undefined, string | undefined, boolean]>([
  ['nothing is known', undefined, undefined, undefined, true],
  ['transport is free', { ...large, free: true, subLadderAmount: '' }, '已免运费', 'free', false],
  ['the amount is too small', small, '还差¥80.00元起送', 'OR', true],
  ['pieces are missing', { ...large, fullStart: false, fullStartNum: false, subStartNum: 2 }, '还差2件商品起送', 'AND', true],
  ['nothing makes it free', { ...large, subLadderAmount: '' }, '预估运费：¥12.00', 'free', false],
  ['a step is reached', { ...large, freightLadderAmount: '12.00' }, '预估运费：¥12.00', 'free', false],
  ['this order counts', large, '预估运费¥12.00 还差¥300.00元免运费', 'freeShipping', true],
  ['the day counts', { ...large, billType: 'TODAY_TOTAL_ORDER_AMOUNT' }, '预估运费¥12.00 还差¥300.00元本单及今日内后续订单免运费', 'cumulativeShipping', true],
])('when %s', (_, freight, text, explained, worthMore) => {
  expect(freightTip(freight)).toEqual(text && { text, explained })
  expect(isWorthMore(freight)).toBe(worthMore)
})

// `startNum` is missing from the sample, so the text falls back to 1.
test('a minimum order without a number of goods asks for one', () => {
  expect(explain('OR', small)).toEqual(['订单金额满200.00元或商品数量满1件起送。'])
})
