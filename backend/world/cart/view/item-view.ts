/*
 * Shapes the entries of a bill into the rows of the cart. partItem makes a complete row for one
 * product and lot, and itemOf lays over it what belongs to the line as a whole, so the order of
 * the spreads decides which value wins. Goods lines show their first part with gifts beneath;
 * other lines list all their parts and give prices per set. Activity and coupon hints come from
 * the sibling views.
 */
import type { ShoppingCartItem } from '../../../../src/records/cart/cart.ts'
import type { Product } from '../../goods/goods.ts'
import type { Bill } from '../bill/bill.ts'
import type { NearCoupon } from './coupon-view.ts'
import type { Entry, Part } from '../bill/entries.ts'
import { goodsPicture, identityOf, isSpecialDrug, stockOf } from '../../goods/goods.ts'
import { yuan } from '../../money.ts'
import { dateText, DAY } from '../../time.ts'
import { couponFields } from './coupon-view.ts'
import { totalOf } from '../bill/entries.ts'
import { activityFields, tagsOf } from './activity-view.ts'
import { carriesGifts } from '../changes/gifts.ts'
import { availableStock } from '../../goods/stock.ts'

/** The nearest expiry of the chosen lot or of all. */
const expiryOf = ({ product, lot }: Part) => (product.lots.find(entry => entry.batch === lot.batch) ?? product.lots[0])?.expires

const picturesOf = (product: Product) => ({ '48X48': goodsPicture(product), '80X80': goodsPicture(product) })

/**
 * Selection and activity fields are defaults that itemOf overrides for a line's main row; rows for
 * gifts and parts keep them.
 */
export function partItem(part: Part): ShoppingCartItem {
  const { product, lot, pieces, price, ordinary } = part
  // An unknown or empty batch falls back to the first lot, which is the nearest expiry only while
  // lots are kept in that order. Without lots the date is empty and the product does not count as
  // near expiry.
  const expires = expiryOf(part)
  return {
    itemKey: part.key,
    shoppingCartItemType: part.type,
    selected: 'Y',
    quantity: pieces,
    ...identityOf(product),
    otcTypeNm: product.otcType,
    productPicMap: picturesOf(product),
    isConcludingSpecialDrugs: isSpecialDrug(product) ? 'Y' : 'N',
    isValidity: part.type === 'VALIDITY' ? 'Y' : 'N',
    expDate: expires ? dateText(expires) : '',
    isNearEffectivePeriod: expires && expires < Date.now() + 365 * DAY ? 'Y' : 'N',
    isZeroStock: product.isZeroStock ? 'Y' : 'N',
    stockQuantity: availableStock(product, lot),
    stockVo: stockOf(product),
    packTotal: product.packTotal,
    originalUnitPrice: yuan(price.unit),
    salePrice: yuan(ordinary),
    originalTotalPrice: yuan(price.total),
    activityId: '',
    activityType: '',
    activityNm: '',
    tagList: [],
    ...lot,
    minBuyMultiple: product.minBuyMultiple,
    productMinBuyMultiple: product.minBuyMultiple,
  }
}

/** A line with its set's or its gifts' goods under it. */
export function itemOf(bill: Bill, near: NearCoupon[], entry: Entry): ShoppingCartItem {
  const { line, parts: [first, ...gifts], quantity, reason, selected } = entry
  // Spread after partItem, so the line's own key and selection replace those of its first part.
  // Without a promotion, the empty activity fields of partItem remain.
  const common: Partial<ShoppingCartItem> = {
    itemKey: line.itemKey,
    selected: selected ? 'Y' : 'N',
    invalidReason: reason,
    ...activityFields(bill, entry),
  }
  if (line.type === 'GOODS') {
    return {
      ...partItem(first!),
      ...common,
      tagList: tagsOf(entry),
      isAccessoryMainProduct: carriesGifts(first!.product) ? 'Y' : 'N',
      itemDetailList: gifts.length ? gifts.map(gift => ({ ...partItem(gift), maxPrice: yuan(gift.price.unit) })) : undefined,
      ...couponFields(near, entry),
      ...estimate(bill, entry),
    }
  }
  // Prices are per set: a total of 6000 fen for 2 sets shows 3000. A quantity of 0 shows 0 instead
  // of dividing by zero.
  const total = totalOf(entry)
  // The fixed multiples of 1 come last because quantity counts sets here; the product's own
  // multiple counts pieces and must not apply.
  return {
    ...partItem(first!),
    ...common,
    shoppingCartItemType: line.type,
    quantity,
    itemDetailList: entry.parts.map(part => ({ ...partItem(part), isMainProduct: part === first ? 'Y' : 'N' })),
    originalUnitPrice: yuan(quantity ? total / quantity : 0),
    salePrice: yuan(quantity ? entry.parts.reduce((sum, part) => sum + part.ordinary * part.pieces, 0) / quantity : 0),
    originalTotalPrice: yuan(total),
    minBuyMultiple: 1,
    productMinBuyMultiple: 1,
  }
}

/** What a piece costs once full reductions and coupons have been parted among the lines. */
function estimate({ nets }: Bill, entry: Entry): Partial<ShoppingCartItem> {
  const net = nets.get(entry)
  // No estimate is shown when the entry has no net amount or when nothing was taken off.
  if (net === undefined || net >= totalOf(entry)) return {}
  // The gifts' share is taken out first. With a total of 10000 fen, 1000 of it for gifts, a net of
  // 8200 and 10 pieces, the estimate is 7200 / 10 = 720 fen.
  const giftTotal = totalOf(entry) - entry.parts[0]!.price.total
  const price = yuan(Math.max(0, net - giftTotal) / entry.quantity)
  return { estimatedUnitPrice: price, estimatedUnitPriceList: [{ price, num: entry.quantity }] }
}
