/*
 * Turns the promotions recorded for a goods into the app's records, with dates in Chinese and
 * price bounds derived from the goods' current price. The lower bound is 98% of the upper one.
 * Since the list is only reversed, pastPromotionsOf must give the oldest first.
 */
import type { PastPromotion as PastPromotionRecord } from '../../src/records/goods-prices.ts'
import type { Goods } from './goods.ts'
import { pastPromotionsOf } from '../seed/past-promotions.ts'
import { yuan } from './money.ts'
import { dateText } from './time.ts'

/** A promotion that a goods took part in. */
export interface PastPromotion {
  type: string
  typeName: string
  name: string
  /** What it left of the price. */
  share: number
  /**
   * In milliseconds, like Date.now().
   */
  starts: number
  ends: number
}

/** "2025年03月09日" */
function chineseDate(time: number) {
  const [year, month, day] = dateText(time).split('-')
  return `${year}年${month}月${day}日`
}

/** Newest first. */
export const promotionRecords = (goods: Goods): PastPromotionRecord[] => pastPromotionsOf(goods).reverse().map(({ type, typeName, name, share, starts }) => ({
  activityStartDate: chineseDate(starts),
  activityType: type,
  activityTypeName: typeName,
  activityName: name,
  minActivityPrice: yuan(goods.price * share * 0.98),
  maxActivityPrice: yuan(goods.price * share),
}))
