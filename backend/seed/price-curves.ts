import type { Goods } from '../world/goods.ts'
import { DAY, midnight } from '../world/time.ts'
import { pastPromotionsOf } from './past-promotions.ts'
import { Random } from './random.ts'

const days = 365

/** Where a price stood on each of the last days, as a share of today's: it moves in steps, some weeks apart. */
function steps(random: Random, count: number): number[] {
  const shares: number[] = []
  let share = 1
  for (let back = 0, changes = random.between(5, 50); back < count; back++) {
    if (back === changes) {
      share = 0.92 + random.next() * 0.14
      changes += random.between(15, 60)
    }
    shares.unshift(share)
  }
  return shares
}

export interface DayOfPrices {
  day: number
  highest: number
  lowest: number
  promotion: string
}

/** What the house's customers were asked on every day of a year, today last. Regions and groups pay a little differently. */
export function priceCurve(goods: Goods): DayOfPrices[] {
  if (!goods.price) return []
  const random = new Random(Number(goods.productId.slice(1)))
  const past = pastPromotionsOf(goods)
  return steps(random, days).map((share, index) => {
    const day = midnight(days - 1 - index)
    const promotion = past.find(({ starts, ends }) => starts <= day && day <= ends)
    const ordinary = goods.price * share
    const spread = random.chance(0.3) ? 0 : random.next() * 0.04
    return { day, highest: Math.round(ordinary * (1 + spread)), lowest: Math.round(ordinary * (promotion?.share ?? 1) * (1 - spread)), promotion: promotion?.name ?? '' }
  })
}

/** The dates on which the listed price changed, over two years. */
export function listedPriceChanges(goods: Goods): { day: number, price: number }[] {
  const today = Math.min(...goods.listedPrices)
  if (!goods.listedPrices.length) return []
  const shares = steps(new Random(Number(goods.productId.slice(1)) * 3), 2 * days)
  return shares.flatMap((share, index) => share === shares[index - 1] ? [] : [{ day: midnight() - (shares.length - 1 - index) * DAY, price: Math.round(today * share) }])
}
