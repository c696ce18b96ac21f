import type { ActivityGoodsCondition } from './activities'
import type { CouponVo } from '@/records/goods/coupon'
import type { CouponGoods } from '@/records/goods/coupon-goods'
import type { PageQuery, PageResult, YesNo } from '@/records/app/page'
import { ask, change } from '@/core/client'

/** The coupons that the salesman himself holds, to give them away. */
export const salesmanCouponList = (query: PageQuery) =>
  ask.post<PageResult<CouponVo>>('lht/salesmanCoupon/salesmanCouponList', query)

export const salesmanProvideCoupon = (gift: { ettleAccountId: string, buyersUserId: string, couponId: string, num: number }) =>
  change.post('lht/salesmanCoupon/salesmanProvideCoupon', gift)

/** The coupons that the served customer can receive. */
export const pageCouponListRequest = (query: PageQuery<{ notEnd?: YesNo, isShow?: YesNo, couponStatus?: CouponVo['couponStatus'] }>) =>
  ask.post<PageResult<CouponVo>>('app/front/coupon/pageCouponList', query)

/** The coupons that he holds. Empty texts restrict nothing. */
export const myPageCouponList = (query: PageQuery<{ couponNm: string, couponStatus: string, couponType: string }>) =>
  ask.post<PageResult<CouponVo>>('app/couponReceiveSituation/pageCouponList', query)

/** Receives one for the served customer, though the id is that of the signed-in user. */
export const saveCouponReceiveSituation = (coupon: { ettleAccountId: string, couponId: string }) =>
  change.post('app/couponReceiveSituation/saveCouponReceiveSituation', coupon)

export const getCouponByProductId = (product: { productId: string, isShow: YesNo }) =>
  ask.get<CouponVo[]>('app/front/product/getCouponByProductId', product)

export const queryCouponDetailById = (coupon: { couponId: string }) =>
  ask.get<CouponVo>('pc/front/coupon/queryCouponDetailById', coupon)

/** The goods that a coupon is good for. `productIds` are those that the cart holds already. */
export const getProductByCouponId = (query: PageQuery<Partial<ActivityGoodsCondition> & { productIds?: string[] }>) =>
  ask.post<PageResult<CouponGoods>>('coupon/getProductByCouponId', query)
