import type { PageQuery } from '../../src/records/page.ts'
import { ok, pageOf, refuse } from '../answer.ts'
import { bodyOf, caller, family } from '../caller.ts'
import { giveCoupons, ownCoupons } from '../world/coupons.ts'
import { customersOf } from '../world/customers.ts'

export const coupons = family()

coupons.post('/lht/salesmanCoupon/salesmanCouponList', async c =>
  ok(pageOf(ownCoupons(c.get('world'), caller(c).account.salesmanId), await bodyOf<PageQuery>(c))))

coupons.post('/lht/salesmanCoupon/salesmanProvideCoupon', async (c) => {
  const { account: { salesmanId }, session } = caller(c)
  const { ettleAccountId, couponId = '', num = 1 } = await bodyOf<{ ettleAccountId: string, couponId: string, buyersUserId: string, num: number }>(c)
  const world = c.get('world')
  const customer = customersOf(world, session.orgId, salesmanId).find(customer => customer.ettleAccountId === ettleAccountId)
  if (!customer) refuse('1', '您没有服务该客户的权限')
  giveCoupons(world, salesmanId, customer.buyersId, couponId, num)
  return ok()
})
