/*
 * Works out price histories on demand instead of storing them: the two seeds register functions
 * that take a product. Each function feeds a source seeded from the product's number into `steps`,
 * so the same product gets the same curve on every call.
 */
import type { Product } from '../../world/goods/goods.ts'
import type { DayOfPrices } from '../../world/goods/price-history.ts'
import type { PastPromotion } from '../../world/promotions/past-promotions.ts'
import { askedPrices, listedPriceChanges } from '../../world/goods/price-history.ts'
import { starts } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'
import { Random } from '../random.ts'

const days = 365

/** Where a price stood on each of the last days, as a share of today's: it moves in steps, some weeks apart. */
function steps(random: Random, count: number): number[] {
  const shares: number[] = []
  let share = 1
  // Walks back from today, while `unshift` puts the oldest day first. If `changes` starts at 30,
  // today and the 29 days before keep share 1, so the curve ends at today's price.
  for (let back = 0, changes = random.between(5, 50); back < count; back++) {
    if (back === changes) {
      share = 0.92 + random.next() * 0.14
      changes += random.between(15, 60)
    }
    shares.unshift(share)
  }
  return shares
}

/** While a price is high, regions differ. */
function priceCurve(product: Product, promotions: PastPromotion[]): DayOfPrices[] {
  if (!product.price) return []
  return steps(new Random(Number(product.productId.slice(1))), days).map((share, index) => {
    const day = midnight(days - 1 - index)
    const running = promotions.filter(({ starts, ends }) => starts <= day && day <= ends)
    // At price 1,000 and share 1.04 this is 1,040, and the highest price becomes 1,071. Running
    // promotions can only pull the lowest one down.
    const ordinary = product.price * share
    return {
      day,
      highest: Math.round(ordinary * (share > 1 ? 1.03 : 1)),
      lowest: Math.round(Math.min(ordinary, ...running.map(promotion => promotion.price))),
      promotion: running.map(promotion => promotion.name).join('、'),
    }
  })
}

function listedChanges(product: Product): { day: number, price: number }[] {
  // Without listed prices this is `Infinity`, but then there are no shares and it goes unused.
  const today = Math.min(...product.listedPrices)
  const shares = product.listedPrices.length ? steps(new Random(Number(product.productId.slice(1)) * 3), 2 * days) : []
  // Keeps only the days on which the price moved. The oldest day has none before it and is kept as
  // the starting point.
  return shares.flatMap((share, index) => share === shares[index - 1]
    ? []
    : [{ day: midnight(shares.length - 1 - index), price: Math.round(today * share) }])
}

starts(askedPrices, () => priceCurve)
starts(listedPriceChanges, () => listedChanges)
