import type { ActivityGoodsCondition } from '@/api/goods/activities'
import type { Sort } from '@/components/goods-search/sorts'
import { sortKeys } from '@/components/goods-search/sorts'

/** What a zone is about: a coupon, a piece of news, or an activity of any kind. */
export interface Zone { activityId?: string, activityType?: string }

export interface Choice {
  sort: Sort
  categoryCode: string
  searchFiled: string
}

export const isCouponZone = ({ activityType }: Zone) => activityType === 'COUPON'
/** Only activities tell the categories of their goods. */
export const hasCategories = (zone: Zone) => !isCouponZone(zone) && zone.activityType !== 'INFORMATION_PRODUCT'

/** Asks for the zone's goods as the salesman wants to see them. */
export function conditionOf(zone: Zone, { sort, ...wanted }: Choice): ActivityGoodsCondition {
  const { activityId = '', activityType = 'ACTIVE_PAGE' } = zone
  const { comprehensiveSort, ...order } = sortKeys(sort)
  return {
    activityType,
    ...isCouponZone(zone) ? { activityId: '', couponId: activityId } : { activityId },
    ...wanted,
    ...order,
  }
}
