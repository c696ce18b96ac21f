import type { Fen } from '../../money.ts'
import type { Part } from './entries.ts'

export interface Price {
  /** For most pieces; `total` counts every one. */
  unit: Fen
  total: Fen
  /** Pieces at the activity's price. */
  special: number
}

export const plainPrice = (quantity: number, unit: Fen): Price => ({ unit, total: quantity * unit, special: 0 })

/** Below `from` the ordinary price holds; from there on the activity's, as long as there are pieces left at it. */
export function activityPrice(quantity: number, ordinary: Fen, { price, from, left }: { price: Fen, from: number, left: number }): Price {
  const special = quantity < from ? 0 : Math.min(quantity, left)
  if (!special) return plainPrice(quantity, ordinary)
  return { unit: price, total: special * price + (quantity - special) * ordinary, special }
}

/** A part whose pieces have two prices as two: those at the activity's, and those beyond it. */
export function byPrice(part: Part): Part[] {
  const { key, pieces, ordinary, price: { unit, special } } = part
  if (!special || special === pieces) return [part]
  return [
    { ...part, pieces: special, price: { unit, total: special * unit, special } },
    { ...part, key: `${key}|beyond`, pieces: pieces - special, price: plainPrice(pieces - special, ordinary) },
  ]
}

/** Parts an amount by weights, to the fen. */
export function shares(amount: Fen, weights: number[]): Fen[] {
  let rest = amount
  let weight = weights.reduce((total, entry) => total + entry, 0)
  return weights.map((own) => {
    const share = weight ? Math.round(rest * own / weight) : 0
    rest -= share
    weight -= own
    return share
  })
}
