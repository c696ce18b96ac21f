/*
 * Checks the arithmetic of the bill: parting an amount to the fen, the value of a coupon, freight,
 * and the order in which activities and coupons take money off. The first three are tables over
 * pure calculations; the last test runs a whole cart.
 */
import type { FreightRule } from '../../orders/freight-rules.ts'
import { expect, test } from 'vitest'
import { coupons, couponValue, heldCoupons } from '../../promotions/coupons.ts'
import { shop } from '../fixture.ts'
import { freightResult } from './freight.ts'
import { shares } from './prices.ts'
import { chooseCoupons } from '../settlement/choices.ts'

// Each share is rounded from what is still left, so the parts always add up: 100 gives 33, then 67
// / 2 rounds to 34, and 33 remain. A weight of zero gets nothing.
test.each([
  [100, [1, 1, 1], [33, 34, 33]],
  [5, [10, 0], [5, 0]],
  [0, [3, 4], [0, 0]],
  [7, [], []],
])('%i fen are parted by %j into %j', (amount, weights, parts) => {
  expect(shares(amount, weights)).toEqual(parts)
})

// A rate is what remains to be paid out of ten: 9.5 takes 5.00 off 100.00. No coupon takes off
// more than the goods cost.
test.each([
  ['amount off', { off: 500, threshold: 10_000 }, 10_000, 500],
  ['below its threshold', { off: 500, threshold: 10_000 }, 9999, 0],
  ['more than the goods cost', { off: 500, threshold: 0 }, 300, 300],
  ['a rate', { off: 0, rate: 9.5, threshold: 0 }, 10_000, 500],
  ['nothing to use it for', { off: 500, threshold: 0 }, 0, 0],
])('coupon: %s', (_, coupon, amount, value) => {
  expect(couponValue(coupon, amount)).toBe(value)
})

const perOrder: FreightRule = {
  startAmount: 20_000,
  relation: 'AND',
  perDay: false,
  freight: 1200,
  steps: [{ from: 50_000, freight: 600 }, { from: 80_000, freight: 0 }],
}
/**
 * Either minimum is enough here, and earlier orders of the day count towards the steps.
 */
const perDay: FreightRule = { ...perOrder, startNum: 5, relation: 'OR', perDay: true }

// Before the minimum is met, the missing amount leads to it: 200.00 − 150.00 = 50.00. Afterwards
// it leads to free transport: 800.00 − 300.00 = 500.00.
test.each([
  ['below the minimum', perOrder, { amount: 15_000 }, { fullStart: false, fullStartAmount: false, subLadderAmount: '50.00' }],
  [
    'missing to free transport',
    perOrder,
    { amount: 30_000 },
    { fullStart: true, free: false, freightAmount: '12.00', freightLadderAmount: '0.00', subLadderAmount: '500.00' },
  ],
  ['a cheaper step', perOrder, { amount: 50_000 }, { freightAmount: '6.00', freightLadderAmount: '6.00' }],
  ['free', perOrder, { amount: 80_000 }, { free: true, subLadderAmount: '' }],
  ['fetched', perOrder, { amount: 30_000, isFetched: true }, { free: true, freightAmount: '0.00' }],
  ['with what was ordered today', perDay, { amount: 30_000, today: 50_000 }, { free: true, billType: 'TODAY_TOTAL_ORDER_AMOUNT' }],
  ['enough pieces in place of the amount', perDay, { amount: 5000, pieces: 5 }, { fullStart: true, fullStartAmount: true }],
  ['neither enough pieces nor money', perDay, { amount: 5000, pieces: 4 }, { fullStart: false, fullStartNum: false, subStartNum: 1 }],
])('freight: %s', (_, rule, load, result) => {
  // The defaults stand before the spread so that a row can override them.
  expect(freightResult(rule, { pieces: 1, today: 0, ...load })).toMatchObject(result)
})

test('an order takes one goods coupon and one of the platform, after what activities take off', () => {
  const { world, customer, basket, add, view } = shop({
    activityId: 'full',
    activityType: 'FULL_REDUCE_SEND',
    productIds: ['p1001'],
    steps: [{ full: 10_000, off: 1000, gifts: [] }],
  })
  const trial = { receivable: 0, usableFrom: 0, usableUntil: Date.now() + 1e9, left: 9 }
  // The goods coupon is for p1001 alone; the empty product list of the other one lets it apply to
  // the whole cart.
  world.of(coupons).push(
    { ...trial, couponId: 'goods', name: '', channel: 'GOODS', off: 500, threshold: 9000, productIds: ['p1001'] },
    { ...trial, couponId: 'platform', name: '', channel: 'EXCHANGE', off: 0, rate: 9, threshold: 0, productIds: [] },
  )
  world.of(heldCoupons)
    .push(...['goods', 'platform'].map(id => ({ receiveRecordId: id, couponId: id, holderId: customer.buyersId, received: 0 })))
  add(0, 10)
  add(1, 2)
  chooseCoupons(basket, { goods: 'goods', platform: 'platform' })
  // 120 yuan, 10 off by the activity, 5 by the coupon for the first goods, then a tenth of 105.
  expect(view()).toMatchObject({
    promotionAmount: '10.00',
    couponAmount: '15.50',
    productTotalAmount: '94.50',
    receiveRecordId: 'goods',
    exchangeReceiveRecordId: 'platform',
  })
  // Nine pieces no longer reach the activity's 100.00, so their full 90.00 counts, exactly the
  // threshold.
  basket.cart.lines[0]!.quantity = 9
  expect(view(), 'its threshold is just met').toMatchObject({ receiveRecordId: 'goods', itemList: [{ collectCouponAmount: '已达成' }, {}] })
  // At 80.00 the chosen coupon is 10.00 short. It stays listed, but no other coupon takes its
  // place.
  basket.cart.lines[0]!.quantity = 8
  expect(view().couponList.find(coupon => coupon.couponId === 'goods')).toMatchObject({ isUse: 'N', differenceAmount: '10.00' })
  expect(view().receiveRecordId).toBe('')
})
