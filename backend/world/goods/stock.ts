import type { Customer } from '../customers/customers.ts'
import type { Order, OrderLine } from '../orders/orders.ts'
import type { Product } from './goods.ts'
import type { World } from '../world.ts'
import { sum } from '../money.ts'
import { costOfOpen } from '../orders/costs.ts'
import { sellOffered } from '../promoters/offers.ts'
import { sellableBatches } from './goods.ts'
import { organisationOf } from '../people/organisations.ts'

/** Which stock a line is to come from: a purchase batch, a lot, or any. */
export interface StockChoice { batchId?: string, batch?: string }

const usable = ({ lots }: Product, { batchId, batch }: StockChoice) =>
  lots.filter(lot => !batch || lot.batch === batch).flatMap(sellableBatches).filter(entry => !batchId || entry.batchId === batchId)

/** Takes pieces from the lots that expire first, as far as there are any. */
export function takeStock(product: Product, quantity: number, choice: StockChoice = {}): OrderLine['taken'] {
  return usable(product, choice).flatMap((batch) => {
    const taken = Math.min(batch.quantity, quantity)
    batch.quantity -= taken
    quantity -= taken
    return taken ? [{ batchId: batch.batchId, quantity: taken }] : []
  })
}

/** How many of the pieces that a line has taken come from each lot. */
export const lotsOf = ({ lots }: Product, taken: OrderLine['taken']): OrderLine['lots'] => lots.map(({ batch, batches }) => ({
  batch,
  quantity: sum(taken, ({ batchId, quantity }) => batches.some(entry => entry.batchId === batchId) ? quantity : 0),
})).filter(({ quantity }) => quantity)

export const availableStock = (product: Product, choice: StockChoice = {}) =>
  usable(product, choice).reduce((total, batch) => total + batch.quantity, 0)

/** Whether the stock sets no limit. Those of promotions hold all the same. */
export const sellsBeyondStock = (product: Product, { orgId }: Customer) =>
  product.isZeroStock || organisationOf(orgId).isOverstockSales === 'Y'

/** Puts pieces of a line back to where they came from. */
export function putBack({ goods }: World, line: OrderLine, pieces: number) {
  const batches = goods.get(line.productId)!.lots.flatMap(lot => lot.batches)
  for (const taken of [...line.taken].reverse()) {
    const back = Math.min(taken.quantity, pieces)
    const batch = batches.find(batch => batch.batchId === taken.batchId)
    if (batch) batch.quantity += back
    taken.quantity -= back
    pieces -= back
  }
}

/** Takes pieces of a line that were put back once more, from the same lots. Those that are gone by now are missing. */
export function takeAgain(world: World, line: OrderLine, pieces: number) {
  sellOffered(world, line.promoted?.popularizeId, pieces)
  const product = world.goods.get(line.productId)!
  const held = lotsOf(product, line.taken)
  for (const { batch, quantity } of line.lots) {
    const free = quantity - (held.find(lot => lot.batch === batch)?.quantity ?? 0)
    const taken = takeStock(product, Math.min(pieces, free), { batch })
    line.taken.push(...taken)
    pieces -= sum(taken, ({ quantity }) => quantity)
  }
  line.missing += pieces
}

/** Ends open pieces of a line, those that are missing first. */
export function endPieces(
  world: World,
  order: Order,
  place: number,
  pieces: number,
  reason: string,
  cost = costOfOpen(order, place, pieces),
) {
  const line = order.lines[place]!
  const missing = Math.min(line.missing, pieces)
  line.ended += pieces
  line.endedCost += cost
  line.endReason = reason
  line.missing -= missing
  putBack(world, line, pieces - missing)
  sellOffered(world, line.promoted?.popularizeId, -pieces)
}
