/*
 * Lists the calling salesman's own coupons page by page and gives them to customers. Both routes
 * take the salesman from the session.
 */
import type { PageQuery } from '../../src/records/page.ts'
import { ok, pageOf } from '../answer.ts'
import { bodyOf, caller, family, ownCustomer } from '../caller.ts'
import { ownCoupons } from '../world/coupon-records.ts'
import { giveCoupons } from '../world/coupons.ts'

export const coupons = family()

coupons.post('/lht/salesmanCoupon/salesmanCouponList', async c =>
  ok(pageOf(ownCoupons(c.get('world'), caller(c).account.salesmanId), await bodyOf<PageQuery>(c))))

coupons.post('/lht/salesmanCoupon/salesmanProvideCoupon', async (c) => {
  const { salesmanId } = caller(c).account
  const { ettleAccountId, couponId = '', num = 1 } = await bodyOf<{ ettleAccountId: string, couponId: string, buyersUserId: string, num: number }>(c)
  // The receiver is resolved through ownCustomer, and its buyersId is used; the body's
  // buyersUserId is not read.
  const customer = ownCustomer(c, customer => customer.ettleAccountId === ettleAccountId)
  giveCoupons(c.get('world'), salesmanId, customer.buyersId, couponId, num)
  return ok()
})
