/*
 * Checks the totals and the delivery texts of a sales order, with numbers given as text and with
 * fields left out.
 */
import { expect, test } from 'vitest'
import { deliveryOf, totalsOf } from './sales-order'

test('only whole pieces are counted and charged', () => {
  // 2.5 counts as 2, so the pieces are 2 + 3 = 5 and the amount is 2 × 10 + 3 × 1000.1 = 3020.30.
  expect(totalsOf([{ quantity: 2.5, originalUnitPrice: 10 }, { quantity: '3', originalUnitPrice: '1,000.1' }]))
    .toEqual({ pieces: 5, amount: '3020.30' })
  expect(totalsOf([])).toEqual({ pieces: 0, amount: '0.00' })
})

test('an order without a receiver is fetched', () => {
  expect(deliveryOf({ receiverName: '', selfPickupName: '沈', selfPickupIdentityCard: '33' }))
    .toMatchObject({ way: '自提', person: '自提人：沈 -', delegate: '沈(33)' })
  expect(deliveryOf({ receiverName: '沈', receiverTel: '139' })).toMatchObject({ way: '物流', delegate: '沈(139)' })
})
