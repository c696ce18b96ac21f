/*
 * Tells which activities apply to a product at this moment. Both functions filter the world's
 * activities by time and look the product up in their items; one makes tags for all kinds, the
 * other returns the item of a flash sale itself, so changes to it reach the activity.
 */
import type { ActivityTag } from '../../src/records/goods.ts'
import type { Fen } from './money.ts'
import type { World } from './world.ts'
import { timeText } from './time.ts'

export interface ActivityItem {
  price: Fen
  /** What is left at the activity's price. */
  left: number
  limit: number
}

export interface Activity {
  activityId: string
  activityType: 'DISCOUNT' | 'FIXED' | 'GROUP_ACTIVITY' | 'FULL_REDUCE_SEND' | 'ADDITIONAL_ACTIVITY'
  activityName: string
  activityDescribe: string
  /** Short text on the goods' cards. */
  tag: string
  starts: number
  ends: number
  /** By productId. */
  items: Map<string, ActivityItem>
}

/**
 * The start belongs to the activity, the end does not, so one may follow another without
 * overlapping.
 */
const isRunning = (activity: Activity) => activity.starts <= Date.now() && Date.now() < activity.ends

/**
 * Sold-out items keep their tag, with zero left, whereas the flash sale price needs pieces left.
 */
export function activityTags(world: World, productId: string): ActivityTag[] {
  return world.activities.filter(activity => isRunning(activity) && activity.items.has(productId)).map((activity) => {
    const { activityId, activityType, activityName, activityDescribe, tag, ends } = activity
    // Surely there, as the filter has just asked for it.
    const item = activity.items.get(productId)!
    return {
      activityId,
      activityType,
      activityName,
      activityDescribe,
      tag,
      endTime: timeText(ends),
      limitQuantity: item.limit,
      residueActivityNum: item.left,
      groupActivityDes: activityType === 'GROUP_ACTIVITY' ? activityDescribe : undefined,
    }
  })
}

/** The goods' place in a running flash sale, while pieces are left. */
export const discountOf = (world: World, productId: string): ActivityItem | undefined =>
  world.activities.filter(activity => activity.activityType === 'DISCOUNT' && isRunning(activity))
    .map(activity => activity.items.get(productId)).find(item => item && item.left > 0)
