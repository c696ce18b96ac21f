import type { CartData, CartItem } from './cart'
import { $parseFloat } from '@/core/util/amount'

const goodsOf = ({ productId, itemKey }: CartItem) => productId ?? itemKey

/** Ticked pieces of the line's goods. Their lines share what can be had at an activity's price. */
const piecesOf = (line: CartItem, { itemList }: CartData) => itemList
  .filter(other => other.selected === 'Y' && goodsOf(other) === goodsOf(line))
  .reduce((sum, { quantity }) => sum + quantity, 0)

/**
 * Whether the cart has come to cost more than the user has made of it since `before`: another phone has added something,
 * or a price has gone up. His own last change may have brought it along without his noticing. A price that goes up where he
 * has changed how much he takes of the goods is his own doing, and so is a line that can be bought again, such as a
 * redemption whose condition he has met.
 */
export const hasNews = (before: CartData, now: CartData): boolean => now.itemList.some((line) => {
  const known = [...before.itemList, ...before.invalidItemList].find(({ itemKey }) => itemKey === line.itemKey)
  const isDearer = $parseFloat(line.originalUnitPrice) > $parseFloat(known?.originalUnitPrice)
  return line.selected === 'Y' && (!known || (isDearer && piecesOf(line, before) === piecesOf(line, now)))
})
