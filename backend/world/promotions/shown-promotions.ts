import type { ActivityTag, ProductVo } from '../../../src/records/goods/goods.ts'
import type { Customer } from '../customers/customers.ts'
import type { Deal } from './deals.ts'
import type { World } from '../world.ts'
import { discountOf } from './activities.ts'
import { dealsOn } from './deals.ts'
import { mayJoin, promotions } from './promotions.ts'

/**
 * The promotion whose price the page of a product shows. That is the one which holds in the ordinary cart, else one that has
 * to be chosen, as a group buy or a lot.
 */
export const shownDeal = (world: World, productId: string, customer?: Customer): Deal | undefined =>
  discountOf(world, productId, customer) ?? dealsOn(world, productId, customer).find(deal => deal.own > 0)

/** What the customer can take part in, the promotion that sets the price last. */
export function shownPromotions(world: World, { productId, tagList }: ProductVo, customer?: Customer): ActivityTag[] {
  const shown = shownDeal(world, productId, customer)?.activity
  const closed = world.of(promotions).filter(promotion => !mayJoin(promotion, customer)).map(({ activityId }) => activityId)
  const open = tagList.filter(({ activityId }) => !closed.includes(activityId))
  const isLast = ({ activityId }: ActivityTag) => activityId === shown?.activityId
  return [...open.filter(tag => !isLast(tag)), ...open.filter(isLast)]
}
