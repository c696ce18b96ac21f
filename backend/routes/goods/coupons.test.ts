/*
 * Checks that a salesman can give his coupons only to customers of his own and only in whole,
 * positive numbers that his stock covers. Stock and holdings are read again through the same
 * requests that the app uses.
 */
import type { CouponVo } from '../../../src/records/goods/coupon.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('a salesman gives coupons away to his own customers, as many as he has', async () => {
  const ask = await phone().session('sales')
  await ask('/app/member/user/selectBranch?ettleAccountId=e1002&buyersUserId=b1002-u1')
  const own = async (): Promise<CouponVo[]> => (await ask('/lht/salesmanCoupon/salesmanCouponList', { pageSize: 100 })).data.records
  // The coupon with the most left is taken, because the test later gives away all but one and
  // needs that to be a valid number.
  const { couponId, couponNm, remainQuantity } = (await own()).toSorted((one, other) => other.remainQuantity - one.remainQuantity)[0]!
  const left = async () => (await own()).find(coupon => coupon.couponId === couponId)?.remainQuantity ?? 0
  const held = async (): Promise<CouponVo[]> =>
    (await ask('/app/couponReceiveSituation/pageCouponList', { pageSize: 100, condition: { couponNm } })).data.records
  const before = (await held()).length

  const give = async (ettleAccountId: string, num: number) =>
    (await ask('/lht/salesmanCoupon/salesmanProvideCoupon', { ettleAccountId, couponId, num })).code
  // One refusal each for a customer who is not his, one coupon too many, none at all, and half a
  // coupon.
  for (const [account, num] of [['e1036', 1], ['e1002', remainQuantity + 1], ['e1002', 0], ['e1002', 0.5]] as const)
    expect(await give(account, num)).toBe('1')
  // A refused gift must not have taken anything from the stock.
  expect(await left()).toBe(remainQuantity)

  expect(await give('e1002', remainQuantity - 1)).toBe('0')
  // With 10 left, 9 are given: 1 remains and the customer holds 9 records more than before.
  expect([await left(), (await held()).length]).toEqual([1, before + remainQuantity - 1])
})
