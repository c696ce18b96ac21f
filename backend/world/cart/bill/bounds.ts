import type { Customer } from '../../customers/customers.ts'
import type { Entry } from './entries.ts'
import { cutToGrid } from '../../../../src/core/util/quantity-grid.ts'
import { gridOf } from './goods-entries.ts'
import { availableStock, sellsBeyondStock } from '../../goods/stock.ts'

export interface Bound {
  /** The most that can be ordered of the line. */
  most: number
  /** Whether the stock sets it or a promotion. */
  by: 'STOCK' | 'LIMIT'
}

/** Pieces that lines have taken already, by what they are taken from. */
class Taken {
  private pieces = new Map<string, number>()
  of = (source: string) => this.pieces.get(source) ?? 0
  add = (source: string, pieces: number) => this.pieces.set(source, this.of(source) + pieces)
}

/** How much of each line can be had. Lines that share a stock or a limit are served in their order. */
export function boundsOf(customer: Customer, entries: Entry[]): Map<Entry, Bound> {
  const taken = new Taken()
  return new Map(entries.map((entry) => {
    const { line, quantity, promotion, deal, most = Infinity } = entry
    const goodsParts = line.type === 'GOODS' ? entry.parts.slice(0, 1) : entry.parts
    const limit = `${promotion?.activityId} ${goodsParts[0]!.product.productId}`
    const byPromotion = most - taken.of(limit)
    const byStock = Math.min(...goodsParts.map(({ product, lot, pieces }) => {
      if (sellsBeyondStock(product, customer)) return Infinity
      const { productId } = product
      const left = Math.min(
        availableStock(product, lot) - taken.of(`${productId} ${lot.batch} ${lot.batchNumber}`),
        availableStock(product) - taken.of(productId),
      )
      return Math.floor(left / (pieces / quantity))
    }))
    const bound = Math.max(0, Math.min(byPromotion, byStock))
    const cut = line.type === 'GOODS' && Number.isFinite(bound) ? cutToGrid(bound, gridOf(goodsParts[0]!.product, deal)) : bound

    const served = Math.min(quantity, cut)
    for (const { product, lot, pieces } of goodsParts) {
      const had = pieces / quantity * served
      taken.add(product.productId, had)
      taken.add(`${product.productId} ${lot.batch} ${lot.batchNumber}`, had)
    }
    if (served >= (deal?.from ?? 0)) taken.add(limit, served)
    return [entry, { most: cut, by: byStock < byPromotion ? 'STOCK' : 'LIMIT' }]
  }))
}
