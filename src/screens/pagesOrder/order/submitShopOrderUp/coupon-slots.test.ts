/*
 * Checks that taps on coupons change just the slot they belong to, and what choiceOf then hands to
 * the settlement.
 */
import type { CouponReceiveRecord } from '@/records/goods/coupon'
import { expect, test } from 'vitest'
import { choiceOf, slotsOf, tapGiven, tapHeld } from './coupon-slots'

/**
 * Without a receiveRecordId it stands for a coupon still to be given.
 */
const coupon = (couponId: string, receiveRecordId?: string) => ({ couponId, receiveRecordId, channelType: 'GOODS' }) as CouponReceiveRecord

test('a coupon to be given replaces the held one of its kind and leaves the other', () => {
  const slots = slotsOf({ receiveRecordId: 'r1', exchangeReceiveRecordId: 'r2' })
  // The given coupon overwrites held 'r1', so receiveRecordId turns empty while 'r2' in the other
  // slot stays.
  slots.GOODS = tapGiven(slots.GOODS, coupon('c1'))
  expect(choiceOf(slots))
    .toEqual({ receiveRecordId: '', exchangeReceiveRecordId: 'r2', chooseCouponList: [{ couponId: 'c1', channelType: 'GOODS' }] })
})

test('a second tap takes a coupon back', () => {
  const slots = slotsOf({ receiveRecordId: 'r1', exchangeReceiveRecordId: '' })
  slots.GOODS = tapHeld(slots.GOODS, coupon('c1', 'r1'))
  expect(choiceOf(slots)).toEqual({ receiveRecordId: '', exchangeReceiveRecordId: '', chooseCouponList: [] })
})
