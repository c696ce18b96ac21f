/*
 * Reads the coupons a salesman holds page by page and hands them on to a customer. Both calls
 * build their address with `path` and post through the shared client.
 */
import type { CouponVo } from '@/records/coupon'
import type { PageQuery, PageResult } from '@/records/page'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/salesmanCoupon/${operation}`)

/** The coupons that the salesman himself holds, to give them away. */
export const salesmanCouponList = (query: PageQuery) =>
  $_http.post<PageResult<CouponVo>>(path('salesmanCouponList'), query)

/**
 * `num` is how many of the one coupon `couponId` go out in this call.
 */
export const salesmanProvideCoupon = (gift: { ettleAccountId: string, buyersUserId: string, couponId: string, num: number }) =>
  $_http.post(path('salesmanProvideCoupon'), gift)
