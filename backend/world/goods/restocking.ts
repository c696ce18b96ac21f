/*
 * Adds new stock to a product and notes the event together with the users who follow the product
 * at that moment. The lot is added first, then the note.
 */
import type { Lot, Product } from './goods.ts'
import type { World } from '../world.ts'
import { subject } from '../subject.ts'
import { dateText, DAY, midnight } from '../time.ts'
import { follows } from './follows.ts'

/** Goods that came back, and the users who wanted to hear of it. */
interface Restocking { time: number, productIds: string[], loginIds: string[] }

export const restockings = subject<Restocking[]>()

/**
 * Turns the map from user to followed products round, by going through all users.
 */
const followersOf = (world: World, productId: string) =>
  [...world.of(follows)].filter(([, followed]) => followed.has(productId)).map(([loginId]) => loginId)

/** Pieces come in as a lot of their own. */
export function addLot(product: Product, pieces: number): Lot {
  // Numbers the lots of a product from 1. The third lot, made on 2025-03-09, gets the batch
  // "2503093".
  const number = product.lots.length + 1
  const batch = dateText(Date.now()).slice(2).replaceAll('-', '') + number
  // Made 30 days ago with a life of 730 days, so about 700 remain.
  const lot: Lot = {
    batch,
    made: midnight(30),
    expires: midnight(30) + 730 * DAY,
    batches: [{
      batchId: `${product.productId}-${number}-1`,
      batchNumber: `PC${batch}`,
      supplier: product.manufacturer,
      purchaser: '卢亦安',
      cost: product.cost,
      bought: Date.now(),
      quantity: pieces,
    }],
  }
  product.lots.push(lot)
  return lot
}

export function restock(world: World, product: Product, pieces: number) {
  addLot(product, pieces)
  world.of(restockings).push({ time: Date.now(), productIds: [product.productId], loginIds: followersOf(world, product.productId) })
}
