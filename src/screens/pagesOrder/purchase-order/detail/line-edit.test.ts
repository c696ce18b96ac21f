/*
 * Checks the arithmetic and the limits of editing a purchase line: what the price field accepts,
 * which entries are faulty, how quantities step and what the lines cost.
 */
import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import { expect, test } from 'vitest'
import { editedLine, editFault, editOf, limitedPrice, payable, steppedQuantity } from './line-edit'

// A trailing dot must survive, or nobody could type decimals after it.
test.each([
  ['1000000', '999999'],
  ['-5', '0'],
  ['12.34567', '12.3457'],
  ['12.3', '12.3'],
  ['12.', '12.'],
])('the price %s becomes %s', (typed, price) => {
  expect(limitedPrice(typed)).toBe(price)
})

// Four decimals pass the price field, yet more than two are a fault here.
test.each([
  ['0', 10, '商品价格必须大于0'],
  ['', 10, '商品价格必须大于0'],
  ['12.3457', 10, '商品价格请保持两位小数'],
  ['12.34', '', '商品数量必须大于0'],
  ['12.34', 15, '商品数量必须为商品最小购买倍数的倍数'],
  ['12.34', '20', undefined],
])('a price of "%s" for "%s" pieces in tens: %s', (price, quantity, fault) => {
  expect(editFault({ price, quantity }, 10)).toBe(fault)
})

test('a step leaves at least something', () => {
  // 15 - 10 leaves 5, but 10 - 10 would leave nothing, so 10 stays.
  expect([steppedQuantity(15, 'down', 10), steppedQuantity(10, 'down', 10), steppedQuantity('10', 'up', 10)]).toEqual([5, 10, 20])
})

test('an edited line stays the same line and costs what it says', () => {
  const line = {
    purchaseOrderDetailId: 'q1-1',
    productId: 'p1',
    originalUnitPrice: '1,234.50',
    originalTotalPrice: '2,469.00',
    quantity: 2,
    remark: '急',
  } as PurchaseOrderItemVo
  // 2 × 1234.50 = 2469.00, plus 8.50 freight.
  expect(payable([line], '8.5')).toBe('2477.50')
  const edited = editedLine(line, { ...editOf(line), quantity: '3' })
  expect(edited).toEqual({ ...line, originalUnitPrice: '1234.50', originalTotalPrice: '3703.50', quantity: 3 })
  expect(editedLine(line, { price: '11.5', quantity: 2, remark: '' }).originalUnitPrice).toBe('11.50')
  // Empty freight counts as 0, leaving 3 × 1234.50.
  expect(payable([edited], '')).toBe('3703.50')
})
