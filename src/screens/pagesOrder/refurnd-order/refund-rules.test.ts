/*
 * Checks the rules for a refund: the quantity typed, its worth, the line that stands in the way,
 * and the answers still missing.
 */
import type { OrderItemIsSendVo } from '@/records/after-sales/refund'
import { describe, expect, it, test } from 'vitest'
import { missingIn, objectionOf, refundQuantity, refundTotal } from './refund-rules'

// With 25 left and packs of 10, both 25 and 99 come down to 20. A pack size of 0 counts as 1, so 7
// stays 7.
test.each([
  ['25', 10, 20],
  ['99', 10, 20],
  ['2.5', 1, 2],
  ['', 1, 0],
  ['-3', 1, 0],
  ['7', 0, 7],
])('"%s" in packs of %i refunds %i', (text, packCoefficient, quantity) => {
  expect(refundQuantity(text, { notSendQuantity: 25, packCoefficient })).toBe(quantity)
})

test('a refund of everything is worth what the server says, a part the sum of its lines', () => {
  const order = { totalReturnableQuantity: 4, totalReturnableAmount: '4,000.01' }
  // The half cent shows where rounding happens: two lines of one piece give 2000.02, as each is
  // rounded to 1000.01 before adding; the bare sum would be 2000.01.
  const line = (returnedQuantity: number) => ({ returnedQuantity, settlePrice: '1,000.005' })
  expect(refundTotal(order, [line(1), line(3)])).toBe('4000.01')
  expect(refundTotal(order, [line(1), line(1)])).toBe('2000.02')
  expect(refundTotal(order, [line(0)])).toBe('0.00')
})

describe('the line that is named when a refund is not possible', () => {
  const line = (productNm: string, flags: Partial<OrderItemIsSendVo>): OrderItemIsSendVo =>
    ({ productNm, isSend: 'N', isApplyRefund: 'N', isReturnable: 'Y', ...flags })
  const invoiced = line('开票', { isSend: 'Y' })
  // Not returnable either, yet the pending refund has to be named before that.
  const applied = line('申请', { isApplyRefund: 'Y', isReturnable: 'N' })
  const changed = line('变化', { isReturnable: 'N' })

  // Between an invoiced line and one applied for, the one that stands first is named. A changed
  // quantity is told only when neither is there, and only then is the choice outdated.
  it.each([
    [[changed, applied, invoiced], '【申请】有一笔退款', false],
    [[changed, invoiced, applied], '【开票】商品正在开票中', false],
    [[changed], '【变化】商品已开票数量发生变化', true],
  ])('case %#', (lines, text, isOutdated) => {
    expect(objectionOf(lines)).toEqual({ text: expect.stringContaining(text), isOutdated })
  })
})

// Empty freight counts as 0, which passes unless freight is all that is refunded. "." is not a
// number and fails, and the maximum itself is still allowed.
test.each([
  ['', false, undefined],
  ['', true, '请输入正确的退运费金额'],
  ['0', true, '请输入正确的退运费金额'],
  ['.', false, '请输入正确的退运费金额'],
  ['1200', true, undefined],
  ['1200.01', false, '输入金额大于可退最大额度'],
])('freight "%s", alone: %s', (freight, isOnlyFreight, missing) => {
  // The reason is given and is not OTHER, so the checks before the freight pass.
  const answers = { reason: { dictLabel: '商品缺货', dictValue: 'REASON_4' }, written: '', description: '', freight }
  expect(missingIn(answers, { refundFreightAmount: '1,200.00', isOnlyFreight })).toBe(missing)
})
