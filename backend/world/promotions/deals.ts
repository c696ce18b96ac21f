import type { Customer } from '../customers/customers.ts'
import type { Product } from '../goods/goods.ts'
import type { Offer, PriceActivity } from './promotions.ts'
import type { World } from '../world.ts'
import { isPriceActivity, isRunning, mayJoin, promotions } from './promotions.ts'
import { soldIn } from './sold-in-promotions.ts'

/** What a customer can have a product for in an activity, right now. */
export interface Deal extends Offer {
  activity: PriceActivity
  /** Pieces that are left at this price: for everybody, and for him. */
  left: number
  own: number
}

/** The deals on a product that a customer may join, the cheapest first. */
export function dealsOn(world: World, productId: string, customer?: Customer): Deal[] {
  return world.of(promotions).filter(isPriceActivity)
    .filter(activity => isRunning(activity) && mayJoin(activity, customer))
    .flatMap((activity) => {
      const offer = activity.offers.get(productId)
      if (!offer) return []
      const left = Math.max(0, offer.quota - soldIn(world, activity.activityId, productId))
      const bought = customer && offer.perCustomer ? soldIn(world, activity.activityId, productId, customer) : 0
      return [{ ...offer, activity, left, own: Math.min(left, Math.max(0, (offer.perCustomer ?? left) - bought)) }]
    })
    .sort((one, other) => one.price - other.price)
}

/** Tells that the price holds for some pieces only. */
export const shareText = ({ perCustomer }: Offer, { unit }: Product) => perCustomer ? `活动价每客户限${perCustomer}${unit}` : undefined

export const isAtOnce = ({ activity }: Deal) => activity.group?.atOnce === true

/** The one whose price goods get in the ordinary cart, when they are put there without a lot. */
export const dealInCart = (world: World, productId: string, customer?: Customer): Deal | undefined =>
  dealsOn(world, productId, customer).find(deal => deal.own > 0 && !deal.lot && !isAtOnce(deal))

/** The one whose price a customer is offered first. */
export function offeredDeal(world: World, productId: string, customer?: Customer): Deal | undefined {
  const deals = dealsOn(world, productId, customer).filter(deal => deal.own > 0)
  return deals.find(isAtOnce) ?? deals[0]
}
