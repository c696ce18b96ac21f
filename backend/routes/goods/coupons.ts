/*
 * Serves coupons from both sides: the salesman lists and gives away his own, and the served
 * customer sees what is offered, receives coupons and looks through those he holds. Offered
 * coupons pass through shown, which writes them with regard to what that customer already has,
 * while held ones come from heldRecords. The last handler turns from coupons to goods and lists
 * the products for which a coupon can be used.
 */
import type { Context } from 'hono'
import type { PageQuery, YesNo } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import type { Coupon } from '../../world/promotions/coupons.ts'
import type { PromotionGoodsCondition } from '../../world/promotions/promotion-goods.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, ownCustomer, servedCustomer } from '../../caller.ts'
import { couponGoods } from '../../world/promotions/coupon-goods.ts'
import { couponVo, heldRecords, ownCoupons } from '../../world/promotions/coupon-records.ts'
import { coupons as allCoupons, findCoupon, giveCoupons, heldBy, isGoodFor, receiveCoupon } from '../../world/promotions/coupons.ts'
import { promotionGoods } from '../../world/promotions/promotion-goods.ts'

export const coupons = family()

/** Writes coupons as the served customer sees them. */
function shown(c: Context<Env>) {
  // The customer and his holdings are looked up once, and the returned function reuses them for
  // each coupon of a list. Without a served customer there are no holdings and own stays
  // undefined.
  const world = c.get('world')
  const customer = servedCustomer(c)
  const own = customer && heldBy(world, customer.buyersId)
  return (coupon: Coupon) => couponVo(world, coupon, own)
}

coupons.post('/lht/salesmanCoupon/salesmanCouponList', async c =>
  ok(pageOf(ownCoupons(c.get('world'), caller(c).account.salesmanId), await bodyOf<PageQuery>(c))))

coupons.post('/lht/salesmanCoupon/salesmanProvideCoupon', async (c) => {
  const { salesmanId } = caller(c).account
  // A request without a number gives one coupon. The body also has a buyersUserId, which plays no
  // part here.
  const { ettleAccountId, couponId = '', num = 1 } = await bodyOf<{
    ettleAccountId: string
    couponId: string
    buyersUserId: string
    num: number
  }>(c)
  // The app names the customer by his account, while coupons are booked on his buyersId, so he has
  // to be found first. The search covers the salesman's own customers, and a stranger's account is
  // refused before anything is given.
  const customer = ownCustomer(c, customer => customer.ettleAccountId === ettleAccountId)
  giveCoupons(c.get('world'), salesmanId, customer.buyersId, couponId, num)
  return ok()
})

/** What the served customer can receive. */
coupons.post('/app/front/coupon/pageCouponList', async (c) => {
  const query = await bodyOf<PageQuery<{ notEnd: YesNo, couponStatus: string }>>(c)
  const { notEnd, couponStatus } = query.condition ?? {}
  const world = c.get('world')
  // Only 'Y' drops coupons whose time has run out; any other value, or none, keeps them in the
  // list.
  const offered = world.of(allCoupons).filter(coupon => notEnd !== 'Y' || coupon.usableUntil > Date.now())
  // The status is compared after shown, because it is read from the record written for this
  // customer, and before paging, so that pages are cut from matching coupons alone.
  return ok(pageOf(offered.map(shown(c)).filter(coupon => !couponStatus || coupon.couponStatus === couponStatus), query))
})

/** What he holds. */
coupons.post('/app/couponReceiveSituation/pageCouponList', async (c) => {
  const query = await bodyOf<PageQuery<{ couponNm: string, couponStatus: string, couponType: string }>>(c)
  const { couponNm = '', couponStatus, couponType } = query.condition ?? {}
  const customer = servedCustomer(c)
  // Without a served customer the answer is an empty page and not a refusal, unlike receiving a
  // coupon below.
  const held = customer ? heldRecords(c.get('world'), customer.buyersId) : []
  // Each condition that is left out lets everything pass. The name needs to match only in part,
  // status and type exactly.
  return ok(pageOf(
    held.filter(coupon => coupon.couponNm.includes(couponNm)
      && (!couponStatus || coupon.couponStatus === couponStatus)
      && (!couponType || coupon.couponType === couponType)),
    query,
  ))
})

/** The app sends the salesman's own id; the coupon is for the customer whom he serves. */
coupons.post('/app/couponReceiveSituation/saveCouponReceiveSituation', async (c) => {
  const customer = servedCustomer(c) ?? refuse('1', '请选择您要服务的客户')
  receiveCoupon(c.get('world'), customer.buyersId, (await bodyOf<{ couponId: string }>(c)).couponId ?? '')
  return ok()
})

coupons.get('/app/front/product/getCouponByProductId', (c) => {
  // Read once, so that both time limits are measured against the same moment for all coupons.
  const now = Date.now()
  // A coupon is shown for a product if it has not ended, can already be received and is good for
  // that product.
  const found = c.get('world').of(allCoupons)
    .filter(coupon => coupon.usableUntil > now && coupon.receivable <= now && isGoodFor(coupon, c.req.query('productId') ?? ''))
  return ok(found.map(shown(c)))
})

coupons.get('/pc/front/coupon/queryCouponDetailById', c =>
  ok(shown(c)(findCoupon(c.get('world'), c.req.query('couponId') ?? ''))))

coupons.post('/coupon/getProductByCouponId', async (c) => {
  const query = await bodyOf<PageQuery<PromotionGoodsCondition & { productIds?: string[] }>>(c)
  // productIds names goods to leave out of the answer. It is split off here so that the rest can
  // be passed on as the condition for promotionGoods.
  const { productIds = [], ...condition } = query.condition ?? {}
  const world = c.get('world')
  const { orgId } = caller(c).session
  const found = promotionGoods(world, orgId, condition).filter(product => !productIds.includes(product.productId))
  // The excluded goods are gone before the page is cut, so they leave no gaps in it. The coupon is
  // then looked up once for the whole page.
  const page = pageOf(found, query)
  return ok({
    ...page,
    records: page.records.map(couponGoods(world, orgId, findCoupon(world, condition.couponId ?? ''), servedCustomer(c))),
  })
})
