import type { ProductVo } from '../../../src/records/goods/goods.ts'
import type { ProductDetail } from '../../../src/records/goods/goods-detail.ts'
import type { Customer } from '../customers/customers.ts'
import type { World } from '../world.ts'
import { discountOf } from './activities.ts'
import { dealsOn } from './deals.ts'
import { shownPrice } from '../goods/goods.ts'
import { mayJoin, promotions } from './promotions.ts'

/**
 * What the customer can take part in, as the page of a product shows it: with the price of the last promotion that sets
 * one. That is the one which holds in the ordinary cart, else one that has to be chosen, as a group buy or a lot.
 */
export function shownPromotions(world: World, { productId, tagList }: ProductVo, customer?: Customer): Pick<ProductDetail, 'activityTagList'> & Partial<Pick<ProductDetail, 'priceStr' | 'minRate'>> {
  const shown = discountOf(world, productId, customer) ?? dealsOn(world, productId, customer).find(deal => deal.left > 0)
  const closed = world.of(promotions).filter(promotion => !mayJoin(promotion, customer)).map(({ activityId }) => activityId)
  const open = tagList.filter(({ activityId }) => !closed.includes(activityId))
  const isLast = ({ activityId }: { activityId: string }) => activityId === shown?.activity.activityId
  return {
    activityTagList: [...open.filter(tag => !isLast(tag)), ...open.filter(isLast)],
    ...shown && shownPrice(world.goods.get(productId)!, shown.price),
  }
}
