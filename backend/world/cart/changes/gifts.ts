/*
 * Lists the small devices that can be given with a device in the cart, and puts a chosen one under
 * its line. Gifts live inside the goods line and not beside it, so setGift hands that line to
 * change, which checks it again as a whole and refuses more gifts than main goods.
 */
import type { GiftCandidate, PriceAddItem } from '../../../../src/records/cart/add-to-cart.ts'
import type { Product } from '../../goods/goods.ts'
import type { Fen } from '../../money.ts'
import type { Basket } from '../carts.ts'
import type { GoodsLine } from '../lines.ts'
import { refuse } from '../../../answer.ts'
import { goodsPicture, identityOf, mayBuy } from '../../goods/goods.ts'
import { sum, yuan } from '../../money.ts'
import { goodsOfSku } from './additions.ts'
import { newKey } from '../carts.ts'
import { change, findLine } from './changes.ts'
import { giftPieces, lotOf, sameLot } from '../lines.ts'
import { availableStock, sellsBeyondStock } from '../../goods/stock.ts'

const isDevice = ({ category }: Product) => category === '医疗器械'

/** Devices may be given small things that go with them. */
export const carriesGifts = isDevice

/**
 * The price must lie above 0 and below 100 yuan. The main product is told apart by identity, so
 * both have to be the objects held in world.goods.
 */
const isGift = (product: Product, main: Product) =>
  isDevice(product) && product !== main && product.price > 0 && product.price < 10_000 && product.isExist && product.isOnSale

/**
 * One percent of the price, but at least 1 fen: 1234 gives 12, while 40 would round to 0 and gives
 * 1.
 */
export const giftPrice = (product: Product): Fen => Math.max(1, Math.round(product.price * 0.01))

/** What can be given with a product of the cart: one piece for each that is bought. */
export function giftCandidates({ world, customer, cart }: Basket, mainProductId = '', search = ''): GiftCandidate[] {
  const main = world.goods.get(mainProductId) ?? refuse('1', '商品不存在')
  const line = cart.lines.find((line): line is GoodsLine => line.type === 'GOODS' && line.productId === mainProductId)
  // An unknown product is refused above, but one that carries no gifts or isn't in the cart just
  // has an empty list.
  if (!carriesGifts(main) || !line) return []
  // An empty search matches everything. With 10 main pieces and 4 gifts under the line, maxBuyNum
  // is 6, what can still be added; quantity adds up the lots of the same gift.
  return [...world.goods.values()]
    .filter(product =>
      isGift(product, main) && [product.drugNm, product.productCode, product.manufacturer].some(text => text.includes(search.trim())))
    .map(product => ({
      ...identityOf(product),
      picUrl: goodsPicture(product),
      isPermission: mayBuy(customer, product) ? 'Y' : 'N',
      maxPrice: yuan(giftPrice(product)),
      minBuyMultiple: 1,
      maxBuyNum: line.quantity - giftPieces(line),
      quantity: sum(line.gifts.filter(gift => gift.productId === product.productId), gift => gift.quantity),
      stockQuantity: availableStock(product),
    }))
}

/** Puts a gift under a line, or changes the one that is named. */
export function setGift(basket: Basket, { skuId, quantity = 0, parentItemKey, itemKey, ...lotFields }: Partial<PriceAddItem>) {
  const { world, customer } = basket
  const product = goodsOfSku(world, skuId)
  const lot = lotOf(lotFields)
  if (!Number.isInteger(quantity) || quantity < 1) refuse('1', '商品数量不正确')
  // The quantity is the gift's new total, not an increase, so it is compared with the stock as it
  // stands.
  if (!sellsBeyondStock(product, customer) && quantity > availableStock(product, lot)) refuse('1', `${product.drugNm}库存不足`)
  change(basket, (lines) => {
    const line = findLine(lines, parentItemKey)
    if (line.type !== 'GOODS' || !isGift(product, world.goods.get(line.productId)!) || !mayBuy(customer, product))
      refuse('1', `${product.drugNm}不能作为附赠商品`)
    // A key finds the gift even when its lot is being changed; without one, product and lot
    // together decide whether it is the same gift.
    const held = line.gifts.find(gift => itemKey
      ? gift.itemKey === itemKey
      : gift.productId === product.productId && sameLot(gift.lot, lot))
    // A gift that is already there keeps its key and the price it was first given at.
    if (held) Object.assign(held, { quantity, lot })
    else line.gifts.push({ itemKey: newKey(basket), productId: product.productId, quantity, lot, price: giftPrice(product) })
    return [line]
  })
}
