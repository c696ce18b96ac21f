import type { Deal } from '../../promotions/deals.ts'
import type { Activity, Promotion } from '../../promotions/promotions.ts'
import type { Basket } from '../carts.ts'
import type { Fen } from '../../money.ts'
import type { Entry, Part } from './entries.ts'
import type { GoodsLine } from '../lines.ts'
import type { Price } from './prices.ts'
import { cutToGrid } from '../../../../src/core/util/quantity-grid.ts'
import { dealsOn, isAtOnce } from '../../promotions/deals.ts'
import { mayBuy } from '../../goods/goods.ts'
import { coversGoods, isPriceActivity, isRunning, isSetMeal, mayJoin, promotions } from '../../promotions/promotions.ts'
import { soldIn } from '../../promotions/sold-in-promotions.ts'
import { sameLot } from '../lines.ts'
import { activityPrice, plainPrice } from './prices.ts'
import { availableStock, sellsBeyondStock } from '../../goods/stock.ts'

/** The deals that a line can have, the cheapest first. A sold-out one stays open to customers who were promised its price. */
const dealsFor = ({ world, customer, cart }: Basket, { productId, lot, joined, agreed }: GoodsLine): Deal[] =>
  agreed
    ? []
    : dealsOn(world, productId, customer).filter(deal =>
        isAtOnce(deal) === (cart.kind === 'GROUP_ACTIVITY_CART')
        && (!deal.lot || sameLot(deal.lot, lot))
        && (deal.own > 0 || deal.activity.activityId === joined))

/**
 * What a line costs. If none of its pieces gets the price of the best deal, the next deal counts, and `deal` is the one that
 * it missed.
 */
function priceOf(basket: Basket, line: GoodsLine, ordinary: Fen, taken: Map<string, number>): { deal?: Deal, price: Price } {
  const priced = dealsFor(basket, line).map((deal) => {
    const share = `${deal.activity.activityId} ${line.productId}`
    const had = taken.get(share) ?? 0
    return { deal, share, had, price: activityPrice(line.quantity, ordinary, { ...deal, left: Math.max(0, deal.own - had) }) }
  })
  const found = priced.find(({ price }) => price.special)
  if (found) taken.set(found.share, found.had + found.price.special)
  return found ?? priced.find(({ deal }) => line.quantity >= deal.from) ?? priced[0] ?? { price: plainPrice(line.quantity, ordinary) }
}

const isCondition = (promotion: Promotion): promotion is Exclude<Activity, { offers: unknown }> =>
  !isSetMeal(promotion) && !isPriceActivity(promotion)

/** The full reduction or add-on activity that a product takes part in. */
export const conditionFor = ({ world, customer }: Basket, productId: string) =>
  world.of(promotions).filter(isCondition).find(activity =>
    isRunning(activity) && mayJoin(activity, customer) && coversGoods(activity, productId))

export const gridOf = ({ minBuyMultiple }: { minBuyMultiple: number }, deal?: Deal) =>
  ({ own: minBuyMultiple, from: deal?.from, step: deal?.step })

/** How many pieces the activity still lets the customer buy. */
export function limitLeft({ world, customer }: Basket, productId: string, { limit, activity }: Deal): number | undefined {
  if (!limit) return undefined
  const bought = limit.daily ? soldIn(world, activity.activityId, productId, { buyersId: customer.buyersId, today: true }) : 0
  return Math.max(0, limit.quantity - bought)
}

function entryOf(basket: Basket, line: GoodsLine, taken: Map<string, number>): Entry {
  const { world, customer } = basket
  const product = world.goods.get(line.productId)!
  const ordinary = line.agreed?.price ?? product.price
  const reason = reasonAgainst()
  // What cannot be bought takes no pieces from other lines.
  const found = priceOf(basket, line, ordinary, reason ? new Map() : taken)
  const activity = found.price.special ? found.deal!.activity : line.agreed ? undefined : conditionFor(basket, line.productId)
  // A promotion that is given up opens no other one.
  const { deal, price } = basket.forfeits ? { deal: undefined, price: plainPrice(line.quantity, ordinary) } : found
  const promotion = basket.forfeits && activity?.activityType !== 'ADDITIONAL_ACTIVITY' ? undefined : activity

  const gifts = line.gifts.map(({ itemKey, productId, quantity, price, lot }): Part => {
    const product = world.goods.get(productId)!
    return { key: itemKey, type: 'APPOINT_PRESENT', product, lot, pieces: quantity, ordinary: price, price: plainPrice(quantity, price) }
  })
  return {
    line,
    parts: [
      {
        key: line.itemKey,
        type: deal?.activity.clearance ? 'VALIDITY' : 'NORMAL',
        product,
        lot: line.lot,
        pieces: line.quantity,
        ordinary,
        price,
      },
      ...gifts,
    ],
    promotion,
    deal,
    selected: line.selected,
    quantity: line.quantity,
    most: deal && price.special ? limitLeft(basket, line.productId, deal) : undefined,
    reason,
  }

  function reasonAgainst() {
    if (!product.isExist || !product.isOnSale) return '商品已下架'
    if (!ordinary) return '商品暂未定价'
    if (!mayBuy(customer, product)) return '不在客户的经营范围内'
    if (!sellsBeyondStock(product, customer) && !cutToGrid(availableStock(product, line.lot), gridOf(product))) return '商品已售罄'
  }
}

/** Selected lines come first where pieces at an activity's price run short. */
export function goodsEntries(basket: Basket, lines: GoodsLine[]): Entry[] {
  const taken = new Map<string, number>()
  const entries = new Map([...lines.filter(line => line.selected), ...lines.filter(line => !line.selected)]
    .map(line => [line, entryOf(basket, line, taken)]))
  return lines.map(line => entries.get(line)!)
}
