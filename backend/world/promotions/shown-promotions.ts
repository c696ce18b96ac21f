/*
 * Leaves out the promotion tags that the customer may not join and moves the tag of his offered
 * deal to the end.
 */
import type { ActivityTag, ProductVo } from '../../../src/records/goods/goods.ts'
import type { Customer } from '../customers/customers.ts'
import type { World } from '../world.ts'
import { offeredDeal } from './deals.ts'
import { mayJoin, promotions } from './promotions.ts'

/** What the customer can take part in, the promotion that sets the price last. */
export function shownPromotions(world: World, { productId, tagList }: ProductVo, customer?: Customer): ActivityTag[] {
  const shown = offeredDeal(world, productId, customer)?.activity
  // Collects what is closed, not what is open, so a tag whose promotion isn't in this ledger
  // stays.
  const closed = world.of(promotions).filter(promotion => !mayJoin(promotion, customer)).map(({ activityId }) => activityId)
  const open = tagList.filter(({ activityId }) => !closed.includes(activityId))
  const isLast = ({ activityId }: ActivityTag) => activityId === shown?.activityId
  return [...open.filter(tag => !isLast(tag)), ...open.filter(isLast)]
}
