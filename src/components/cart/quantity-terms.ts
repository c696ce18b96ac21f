import type { QuantityGrid } from '@/core/util/quantity-grid'
import { cutToGrid, nextOnGrid, stepAt } from '@/core/util/quantity-grid'

/** How many of a line can be ordered. */
export interface QuantityTerms {
  grid: QuantityGrid
  min: number
  max: number
}

const isBelowActivity = (quantity: number, { grid }: QuantityTerms) => quantity < (grid.from ?? 0)

export const ordinaryPriceNotice = (quantity: number, terms: QuantityTerms) =>
  isBelowActivity(quantity, terms) ? '数量低于活动起购量将以原价购买，请在购物车中确认' : ''

/** One tap on plus or minus, and what there is to say about it. */
export function move(quantity: number, direction: 'up' | 'down', terms: QuantityTerms): { quantity: number, notice: string } {
  if (direction === 'up')
    return quantity >= terms.max ? { quantity, notice: '该商品不能增加了' } : { quantity: nextOnGrid(quantity, 'up', terms.grid), notice: '' }
  const next = nextOnGrid(quantity, 'down', terms.grid)
  if (next < terms.min)
    return { quantity, notice: '该商品不能减少了' }
  return { quantity: next, notice: isBelowActivity(next, terms) ? '购买数量低于活动起购量，将以原价购买，请在购物车中确认' : '' }
}

/**
 * The quantity that can be ordered in place of this one; at least the least that is sold. Where nothing can be ordered, it
 * stays.
 */
export function corrected(quantity: number, terms: QuantityTerms): number {
  if (terms.max < terms.min)
    return quantity
  return Math.max(terms.min, cutToGrid(Math.min(quantity, terms.max), terms.grid))
}

/** What to tell the user who has typed `wanted` and gets `right`; nothing where both are the same and nothing speaks against it. */
export function typingNotice(wanted: number, right: number, terms: QuantityTerms): string {
  if (right === wanted)
    return ordinaryPriceNotice(wanted, terms)
  const isBound = wanted < terms.min || wanted > terms.max
  return isBound ? `商品数量已调整为：${right}` : `购买数量必须是${stepAt(right, terms.grid)}的倍数`
}
