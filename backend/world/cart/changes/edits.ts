import type { Basket } from '../carts.ts'
import type { GoodsLine, Lot } from '../lines.ts'
import { refuse } from '../../../answer.ts'
import { isValid } from '../../customers/proxies.ts'
import { billOf } from '../bill/bill.ts'
import { change, findLine, keepCuts } from './changes.ts'
import { entriesOf } from '../bill/entries.ts'
import { isSame } from '../lines.ts'

/** Sets the quantities of lines, by their keys. */
export const setQuantities = (basket: Basket, items: { itemKey?: string, quantity?: number }[]) =>
  change(basket, lines => items.map(({ itemKey, quantity = 0 }) => Object.assign(findLine(lines, itemKey), { quantity })))

/** Ticks a line, or takes the tick off. */
export function flipSelected({ cart }: Basket, itemKey?: string) {
  const line = findLine(cart.lines, itemKey)
  line.selected = !line.selected
}

export function selectAll({ cart }: Basket, selected: boolean) {
  for (const line of cart.lines) line.selected = selected
}

/** Removes lines and gifts. */
export function remove(basket: Basket, keys: string[]) {
  const { cart } = basket
  const named = new Set(keys.map(key => key.split('|')[0]))
  cart.lines = cart.lines.filter(line => !named.has(line.itemKey))
  for (const line of cart.lines) if (line.type === 'GOODS') line.gifts = line.gifts.filter(gift => !named.has(gift.itemKey))
  keepCuts(basket)
}

export const removeInvalid = (basket: Basket) => remove(basket, billOf(basket).invalid.map(entry => entry.line.itemKey))

/** Gives a line, or one product of a set, another lot or purchase batch. A line that then equals another joins it. */
export function setLot(basket: Basket, itemKey: string | undefined, lot: Lot) {
  const [, part] = (itemKey ?? '').split('|')
  const held = findLine(basket.cart.lines, itemKey)
  const entry = entriesOf(basket).find(({ line }) => line === held)!
  if (entry.promotion?.activityType === 'FIXED') refuse('1', '活动商品的批号不可修改')
  change(basket, (lines) => {
    const line = findLine(lines, itemKey)
    if (line.type !== 'GOODS') {
      line.lots[entry.parts.find(({ key }) => key === part)?.product.productId ?? refuse('1', '请选择商品')] = lot
      return [line]
    }
    line.lot = lot
    const twin = lines.find((other): other is GoodsLine => other !== line && isSame(other, line))
    if (!twin) return [line]
    line.quantity += twin.quantity
    line.gifts.push(...twin.gifts)
    lines.splice(lines.indexOf(twin), 1)
    return [line]
  })
}

/** The power of attorney that the customer buys under; an empty text for none. */
export function chooseProxy({ customer, cart }: Basket, ipNum = '') {
  const proxy = customer.proxies.find(proxy => proxy.ipNum === ipNum)
  if (ipNum && !proxy) refuse('1', '委托书不存在')
  if (proxy && !isValid(proxy)) refuse('1', '该委托书已过期，不可选择')
  cart.ipNum = ipNum
}
