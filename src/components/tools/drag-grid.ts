export interface Cell { width: number, height: number }
interface Place { x: number, y: number }

/** The place in the list over whose cell an item's middle lies; `place` is the item's upper left corner. */
export function indexAt({ x, y }: Place, { width, height }: Cell, column: number, count: number): number {
  const nearest = (offset: number, size: number, last: number) => Math.max(0, Math.min(last, Math.floor((offset + size / 2) / size)))
  return Math.min(count - 1, nearest(y, height, Infinity) * column + nearest(x, width, column - 1))
}

export function moved<Item>(list: readonly Item[], from: number, to: number): Item[] {
  const order = [...list]
  order.splice(to, 0, ...order.splice(from, 1))
  return order
}
