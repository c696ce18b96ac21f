/*
 * Lists goods for promotion, shows one offer with its district, and files an application to
 * promote. Both lists answer with the same record type but take different conditions, and a
 * `popularizeId` is the key to the details and the district of an offer.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type {
  PopularizeApplication,
  PopularizeDistrict,
  ProductPopularizeDetail,
  ProductPopularizeVo,
  PromotedGoodsCondition,
} from '@/records/promoters/promoted-goods'
import { ask, change } from '@/core/client'

/** Everything that is open for promotion. */
export const pageProductPopularizeApp = (query: PageQuery<PromotedGoodsCondition>) =>
  ask.post<PageResult<ProductPopularizeVo>>('app/productPopularize/pageProductPopularizeApp', query)

/** What the user may promote already. */
export const myProductPopularizePageApp = (query: PageQuery<{ isMyProduct?: 'Y', searchFiled?: string }>) =>
  ask.post<PageResult<ProductPopularizeVo>>('app/productPopularize/myProductPopularizePageApp', query)

/**
 * Passes `needsData` and has no null in its type, while for the district call below null is an
 * ordinary answer.
 */
export const getProductPopularizeDetailsApp = (offer: { popularizeId: string }) =>
  ask.get<ProductPopularizeDetail>('app/productPopularize/getProductPopularizeDetailsApp', offer, { needsData: true })

/** Nothing: the user may not promote it anywhere. */
export const getPopularizeDistrict = (offer: { popularizeId: string }) =>
  ask.get<PopularizeDistrict | null>('app/productPopularize/getPopularizeDistrict', offer)

/**
 * No answer type is named, so callers cannot count on getting an id back.
 */
export const saveProductPopularizeApp = (application: PopularizeApplication) =>
  change.post('app/productPopularize/saveProductPopularizeApp', application)
