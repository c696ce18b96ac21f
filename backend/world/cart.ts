/*
 * Turns the stored lines of a customer's cart into the record that the client shows. Every line is
 * joined with its goods, then the items are split into valid and invalid ones, and totals are
 * drawn from the lines that are both valid and selected. Nothing is written back, so a goods taken
 * off sale moves to the invalid list at the next call and returns once it is sold again.
 */
import type { ShoppingCart, ShoppingCartItem, ShoppingCartItemType } from '../../src/records/cart.ts'
import type { Customer } from './customers.ts'
import type { Goods } from './goods.ts'
import type { Fen } from './money.ts'
import type { World } from './world.ts'
import { goodsPicture, identityOf, isSpecialDrug, stockOf } from './goods.ts'
import { sum, yuan } from './money.ts'

/**
 * The price is kept on the line in fen and is what the customer is charged for; the current price
 * of the goods is only shown beside it as salePrice.
 */
export interface CartLine {
  itemKey: string
  type: ShoppingCartItemType
  productId: string
  quantity: number
  price: Fen
  selected: boolean
  batch: string
  batchId: string
  batchNumber: string
}

/** A goods leaves the cart's valid lines when it is no longer sold. */
const invalidReason = (goods: Goods) => goods.isExist && goods.isOnSale ? undefined : '商品已下架'

function item(line: CartLine, goods: Goods): ShoppingCartItem {
  const { itemKey, quantity, batch, batchId, batchNumber } = line
  return {
    itemKey,
    quantity,
    batch,
    batchId,
    batchNumber,
    ...identityOf(goods),
    minBuyMultiple: goods.minBuyMultiple,
    minOrderQuantity: goods.minOrderQuantity,
    shoppingCartItemType: line.type,
    selected: line.selected ? 'Y' : 'N',
    otcTypeNm: goods.otcType,
    productPicMap: { '48X48': goodsPicture(goods), '80X80': goodsPicture(goods) },
    isConcludingSpecialDrugs: isSpecialDrug(goods) ? 'Y' : 'N',
    isZeroStock: goods.isZeroStock ? 'Y' : 'N',
    stockQuantity: stockOf(goods).salesStockQuantity ?? 0,
    originalUnitPrice: yuan(line.price),
    salePrice: yuan(goods.price),
    originalTotalPrice: yuan(line.price * quantity),
    invalidReason: invalidReason(goods),
  }
}

/**
 * Without a customer, or before he has a cart, the result is an empty cart with zero totals.
 */
export function cartOf(world: World, customer?: Customer): ShoppingCart {
  const lines = customer ? world.carts.get(customer.buyersId) ?? [] : []
  // Relies on every line's product still being in world.goods: goods no longer sold must be
  // marked, not deleted, or building the item fails.
  const items = lines.map(line => item(line, world.goods.get(line.productId)!))
  const valid = items.filter(entry => !entry.invalidReason)
  // Lines and items are matched by itemKey, which must therefore be unique within a cart. The sums
  // use lines because items carry their amounts already formatted.
  const chosen = lines.filter(line => line.selected && valid.some(entry => entry.itemKey === line.itemKey))
  // The number of products covers valid lines that are not selected too, and two batches of one
  // product count once. Quantity and amount cover chosen lines only.
  return {
    itemList: valid,
    invalidItemList: items.filter(entry => entry.invalidReason),
    allProductTypeTotalQuantity: new Set(valid.map(entry => entry.productId)).size,
    productTotalQuantity: sum(chosen, line => line.quantity),
    productTotalAmount: yuan(sum(chosen, line => line.price * line.quantity)),
    discountAmount: '0.00',
  }
}
