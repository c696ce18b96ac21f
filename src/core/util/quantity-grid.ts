import Big from 'big.js'

/**
 * The quantities in which a product is sold: multiples of its own below `from`, where an activity begins, and from there on
 * the activity's steps.
 */
export interface QuantityGrid {
  own: number
  from?: number
  step?: number
}

const wholeSteps = (quantity: number, step: number) => new Big(quantity).div(step).round(0, Big.roundDown).times(step)

export const stepAt = (quantity: number, { own, from = Infinity, step = own }: QuantityGrid) => quantity < from ? own : step

export const isOnGrid = (quantity: number, grid: QuantityGrid) => quantity > 0 && quantity === cutToGrid(quantity, grid)

/** The most that is sold without going above the quantity; 0 when not even the least is. */
export function cutToGrid(quantity: number, { own, from = Infinity, step = own }: QuantityGrid): number {
  return quantity < from
    ? wholeSteps(quantity, own).toNumber()
    : wholeSteps(new Big(quantity).minus(from).toNumber(), step).plus(from).toNumber()
}

/** The next quantity that is sold above or below this one. */
export function nextOnGrid(quantity: number, direction: 'up' | 'down', grid: QuantityGrid): number {
  const { own, from = Infinity } = grid
  const here = cutToGrid(quantity, grid)
  if (direction === 'up') {
    const next = new Big(here).plus(stepAt(here, grid)).toNumber()
    return here < from ? Math.min(next, from) : next
  }
  if (here < quantity)
    return here
  if (here > from)
    return new Big(here).minus(stepAt(here, grid)).toNumber()
  const below = wholeSteps(here, own)
  return (below.lt(here) ? below : below.minus(own)).toNumber()
}
