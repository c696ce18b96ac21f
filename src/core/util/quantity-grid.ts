/**
 * The quantities in which a product is sold: multiples of its own below `from`, where an activity begins, and from there on
 * the activity's steps.
 */
export interface QuantityGrid {
  own: number
  from?: number
  step?: number
}

export const stepAt = (quantity: number, { own, from = Infinity, step = own }: QuantityGrid) => quantity < from ? own : step

export const isOnGrid = (quantity: number, grid: QuantityGrid) => quantity > 0 && quantity === cutToGrid(quantity, grid)

/** The most that is sold without going above the quantity; 0 when not even the least is. */
export function cutToGrid(quantity: number, { own, from = Infinity, step = own }: QuantityGrid): number {
  return quantity < from
    ? Math.floor(quantity / own) * own
    : from + Math.floor((quantity - from) / step) * step
}
