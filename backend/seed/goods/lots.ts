/*
 * Makes the lots of a product and the purchased batches within each lot. `lotsOf` draws the ages
 * and hands each one to `lot`, which dates the lot and lets `batchesOf` fill it. `lot` can also be
 * called alone by whoever wants to set the ages himself.
 */
import type { Batch, Lot } from '../../world/goods/goods.ts'
import type { Random } from '../random.ts'
import { dateText, DAY, midnight } from '../../world/time.ts'
import { suppliers } from './drugs.ts'
import { personName } from '../names.ts'

function batchesOf(random: Random, productId: string, lot: number, made: number, cost: number, purchaser: string): Batch[] {
  // A lot may be as young as 15 days, so the purchase date is capped at yesterday's midnight;
  // otherwise goods could be bought in the future.
  return Array.from({ length: random.between(1, 2) }, (_, index) => ({
    batchId: `${productId}-${lot}-${index + 1}`,
    batchNumber: `PC${productId.slice(1)}${lot}${index + 1}`,
    supplier: random.pick(suppliers),
    purchaser,
    cost: Math.round(cost * (0.97 + random.next() * 0.06)),
    bought: Math.min(made + random.between(10, 60) * DAY, midnight(1)),
    quantity: random.between(1, 60) * 10,
  }))
}

export interface Delivery {
  productId: string
  /** Its place among the lots of the goods. */
  index: number
  /** Days since it was made, and years that it keeps. */
  age: number
  years: number
  cost: number
  purchaser: string
}

export function lot(random: Random, { productId, index, age, years, cost, purchaser }: Delivery): Lot {
  // The lot's name is its date of making without the century, plus its place: 2031-04-05 at index
  // 0 gives `3104051`. The place tells apart lots made on one day.
  const made = midnight(age)
  return {
    batch: `${dateText(made).slice(2).replaceAll('-', '')}${index + 1}`,
    made,
    expires: made + years * 365 * DAY,
    batches: batchesOf(random, productId, index + 1, made, cost, purchaser),
  }
}

/** The lots in the order in which they expire. Most goods are sold long before. */
export function lotsOf(random: Random, productId: string, cost: number): Lot[] {
  const purchaser = personName(random)
  // Shared by all lots of the product: only with equal years does the oldest lot also expire
  // first.
  const years = random.pick([2, 2, 3])
  // With two years the greatest age is 670 * 0.75, about 503 days, which leaves at least 227 until
  // expiry.
  const ages = Array.from({ length: random.between(1, 3) }, () => Math.round(random.between(20, years * 365 - 60) * 0.75))
    .sort((one, other) => other - one)
  return ages.map((age, index) => lot(random, { productId, index, age, years, cost, purchaser }))
}
