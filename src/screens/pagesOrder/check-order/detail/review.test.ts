/*
 * Checks how a salesman's changes to an after-sales case become quantities, a refund and the
 * review to be sent. The cases share a head with freight of 5.00 and a server total of 1,142.50;
 * their lines and the amount applied for differ.
 */
import type { ReviewedCase } from './reviewed-case'
import type { ReturnProductVo } from '@/records/after-sales/after-sales'
import { expect, test } from 'vitest'
import { moved, refundTotal, reviewOf, typedFreight, typedQuantity } from './review'

const line = (id: string, unitPrice: string, returnOrderQuntity: number, packCoefficient = 0) =>
  ({ returnedOrderItemId: id, orderItemId: `o${id}`, unitPrice, returnOrderQuntity, packCoefficient }) as ReturnProductVo

const found = (returnedOrderAmount: string, lines: ReturnProductVo[]) => ({
  type: 'RETURNED',
  head: { returnedOrderId: 'r1', returnedOrderAmount, returnFreightAmount: '5.00', refundTotalAmount: '1,142.50' },
  lines,
}) as ReviewedCase

test.each([
  ['untouched: the server\'s total', '137.50', {}, undefined, '1,142.50'],
  ['a piece less', '137.50', { a: 2 }, undefined, 130],
  ['restored: the amount applied for, whatever the prices add up to', '1,136.00', { a: 3 }, undefined, 1141],
  ['never more than applied for', '120.00', { a: 2 }, undefined, 125],
  ['more pieces than applied for count as those', '137.50', { a: 9 }, 2.5, 140],
])('the refund: %s', (_, amount, quantities, freight, total) => {
  expect(refundTotal(found(amount, [line('a', '12.50', 3), line('b', '100.00', 1)]), {
    quantities: quantities as Record<string, number>,
    freight,
  })).toBe(total)
})

test('freight is rounded and limited', () => {
  // 12.346 is rounded to 12.35, 25 is cut to 20, and text without a number means 0.
  expect(['12a.346', '25', '', '.'].map(text => typedFreight(text, '20.00').freight)).toEqual([12.35, 20, 0, 0])
  expect(typedFreight('1001', '1,000.00')).toEqual({ freight: 1000, max: 1000, isAbove: true })
})

test('quantities move in packs within what was applied for', () => {
  const packs = line('a', '1', 10, 3)
  // With packs of 3 and 10 applied for, 7 is cut to 6 and 2 raised to one pack, but 11 becomes 10,
  // which is no whole number of packs.
  expect([7, 2, 10, 11, ''].map(typed => typedQuantity(typed, packs))).toEqual([6, 3, 9, 10, 3])
  expect(typedQuantity(1, line('a', '1', 2, 10)), 'less than a pack was applied for').toBe(2)
  // From 9 the next step would be 12, above the 10 applied for, so the quantity stays and a notice
  // says why.
  expect([moved(3, 'down', packs), moved(9, 'up', packs), moved(6, 'up', packs)]).toEqual([
    { quantity: 3, notice: '已是最小值！' },
    { quantity: 9, notice: '已是最大值！' },
    { quantity: 9 },
  ])
})

test('a refusal carries its reason and no amounts', () => {
  expect(reviewOf(found('12.50', [line('a', '12.50', 1)]), { quantities: {} }, '已发货')).toEqual({
    returnedOrderId: 'r1',
    type: 'RETURNED',
    returnedOrderStat: 'REFUSE',
    returnReason: '已发货',
    refundCheckApprovedQuantityList: [{ approvedQuantity: 1, refundOrderItemId: 'a', orderItemId: 'oa' }],
  })
})
