import type { ActivityVo, ActivityVoType, AdditionalActivity, GroupBuyProduct } from '@/records/goods/activity'
import type { ProductVo } from '@/records/goods/goods'
import type { GoodsCondition } from '@/records/goods/goods-condition'
import type { PageQuery, PageResult } from '@/records/app/page'
import type { DiscountPackage } from '@/records/goods/set-meal'
import { ask } from '@/core/client'

export const pageActivityList = (query: PageQuery<{ activityType: ActivityVoType | '' }>) =>
  ask.post<PageResult<ActivityVo>>('lht/activity/pageActivityList', query)

export const pageDiscountPackage = (query: PageQuery<{ isApp: 'Y', forwardObjectId: '' }>) =>
  ask.post<PageResult<DiscountPackage>>('lht/activity/pageDiscountPackage', query)

export const findGroupProductRelDetailList = (query: PageQuery<{ groupActivityRuleId?: string }>) =>
  ask.post<PageResult<GroupBuyProduct>>('lht/activity/front/findGroupProductRelDetailList', query)

/** Which goods of an activity, of a coupon or of an information are asked for, and in which order. */
export interface ActivityGoodsCondition extends Pick<
  GoodsCondition,
  'searchFiled' | 'categoryCode' | 'salesVolumeSort' | 'priceSort' | 'alphabetSort' | 'stockSort'
> {
  activityId: string
  activityType: string
  /** In place of the activity. */
  couponId?: string
}

export const pageActivityProduct = (query: PageQuery<ActivityGoodsCondition>) =>
  ask.post<PageResult<ProductVo>>('lht/activity/pageActivityProduct', query)

/** The categories of an activity's goods: names by code, in a list of one. */
export const findCode = (activity: Pick<ActivityGoodsCondition, 'activityId' | 'activityType'>) =>
  ask.get<Record<string, string>[]>('activityProductRel/front/findCode', activity)

export const getAdditionalActivityByProductId = (product: { productId: string }) =>
  ask.get<AdditionalActivity[]>('app/front/product/getAdditionalActivityByProductId', product)
