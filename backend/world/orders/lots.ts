import type { World } from '../world.ts'
import type { Lot } from '../goods/goods.ts'
import type { Order, SalesDocument } from './orders.ts'
import type { Parcel } from './parcels.ts'
import { sum } from '../money.ts'

/** The quantities stand in a row: how much of each lies within this stretch of it. */
export function stretch(quantities: number[], from: number, pieces: number): number[] {
  let end = 0
  return quantities.map((quantity) => {
    const start = end
    end += quantity
    return Math.max(0, Math.min(end, from + pieces) - Math.max(start, from))
  })
}

/** Pieces of one lot; goods that never came have none. */
export interface LotPieces { batch: string, lot?: Lot, quantity: number }

/** What a sales document or a parcel holds of an order's line, lot by lot. */
export function lotsIn({ goods }: World, order: Order, place: number, paper: SalesDocument | Parcel): LotPieces[] {
  const { productId, lots } = order.lines[place]!
  const papers: { quantities: number[] }[] = 'number' in paper ? order.salesDocuments : order.parcels
  const before = sum(papers.slice(0, papers.indexOf(paper)), ({ quantities }) => quantities[place]!)
  const pieces = paper.quantities[place]!
  const found = stretch(lots.map(({ quantity }) => quantity), before, pieces)
  const known = lots.map(({ batch }, index) =>
    ({ batch, lot: goods.get(productId)!.lots.find(lot => lot.batch === batch), quantity: found[index]! }))
  return [...known, { batch: '', quantity: pieces - sum(found, quantity => quantity) }].filter(({ quantity }) => quantity)
}
