import type { CartItem } from './cart'
import { $parseFloat } from '@/core/util/amount'

/**
 * Whether the cart has come to cost more than the user has made of it since `before`: another phone has added something,
 * or a price has gone up. His own last change may have brought it along without his noticing.
 */
export const hasNews = (before: CartItem[], now: CartItem[]): boolean => now.some((line) => {
  const known = before.find(({ itemKey }) => itemKey === line.itemKey)
  const isDearer = $parseFloat(line.originalUnitPrice) > $parseFloat(known?.originalUnitPrice)
  return line.selected === 'Y' && (!known || (isDearer && line.quantity >= known.quantity))
})
