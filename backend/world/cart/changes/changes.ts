import type { Bound } from '../bill/bounds.ts'
import type { Basket } from '../carts.ts'
import type { Entry } from '../bill/entries.ts'
import type { CartLine } from '../lines.ts'
import { isOnGrid, stepAt } from '../../../../src/core/util/quantity-grid.ts'
import { refuse } from '../../../answer.ts'
import { boundsOf } from '../bill/bounds.ts'
import { entriesOf } from '../bill/entries.ts'
import { gridOf } from '../bill/goods-entries.ts'
import { giftPieces } from '../lines.ts'

const nameOf = ({ promotion, line, parts }: Entry) => line.type === 'GOODS' ? parts[0]!.product.drugNm : promotion!.activityNm

function assertQuantity(entry: Entry, { most, by }: Bound) {
  const { line, deal, quantity, parts } = entry
  const { product } = parts[0]!
  if (!Number.isInteger(line.quantity) || line.quantity < 1) refuse('1', '商品数量不正确')
  if (line.type === 'GOODS') {
    const grid = gridOf(product, deal)
    if (giftPieces(line) > quantity) refuse('1', '附赠商品不能多于主商品，请先调整附赠商品')
    if (!isOnGrid(quantity, grid)) refuse('1', `${product.drugNm}的购买数量必须按${stepAt(quantity, grid)}${product.unit}递增`)
  }
  const unit = line.type === 'GOODS' ? product.unit : '份'
  if (line.quantity > most) refuse('1', `${nameOf(entry)}${by === 'STOCK' ? '库存不足' : '限购'}，最多可购${most}${unit}`)
}

/** Changes the lines, unless a changed one could then not be bought: then nothing is changed. */
export function change(basket: Basket, apply: (lines: CartLine[]) => CartLine[]) {
  const { cart, customer } = basket
  const lines = structuredClone(cart.lines)
  const touched = new Set(apply(lines))
  const entries = entriesOf({ ...basket, cart: { ...cart, lines } })
  const changed = entries.filter(entry => touched.has(entry.line))
  for (const entry of changed) if (entry.reason) refuse('1', `${nameOf(entry)}：${entry.reason}`)

  const rivals = entries.filter(entry => entry.selected && !entry.reason && !touched.has(entry.line))
  const bounds = boundsOf(customer, [...rivals, ...changed])
  for (const entry of changed) {
    assertQuantity(entry, bounds.get(entry)!)
    if (entry.line.type === 'GOODS') {
      entry.line.joined = entry.parts[0]!.price.special ? entry.deal?.activity.activityId : undefined
      entry.line.knownLeft = undefined
    }
  }
  cart.lines = lines
  keepCuts(basket)
}

/** What was redeemed with goods that are gone by now doesn't come back with others. A tick that is taken off takes nothing away. */
export function keepCuts(basket: Basket) {
  const { cart } = basket
  const ticked = cart.lines.map(line => ({ ...line, selected: true }))
  entriesOf({ ...basket, cart: { ...cart, lines: ticked } }).forEach(({ line, quantity }, place) => {
    if (line.type === 'ADDITIONAL' && quantity) cart.lines[place]!.quantity = quantity
  })
}

/** The line that a key names; that of a set's goods has the set's before a "|". */
export const findLine = (lines: CartLine[], itemKey = ''): CartLine =>
  lines.find(line => line.itemKey === itemKey.split('|')[0]) ?? refuse('1', '购物车已更新，请刷新后重试')
