/*
 * Prepares what all goods of a coupon have in common, then returns a function that writes the
 * record of one product. Cart lines, sales, badges and the coupon's tag are therefore gathered
 * once, while the deal is looked up for each product. The discounted price applies the share that
 * stays at the coupon's threshold: with 1,000 off from 10,000 fen that is 0.9, so a price of 2,000
 * is shown as 1,800.
 */
import type { CouponGoods, CouponGoodsTag } from '../../../src/records/goods/coupon-goods.ts'
import type { Coupon } from './coupons.ts'
import type { Customer } from '../customers/customers.ts'
import type { Product } from '../goods/goods.ts'
import type { World } from '../world.ts'
import { basketOf } from '../cart/carts.ts'
import { conditionText } from './coupon-texts.ts'
import { shareLeft } from './coupons.ts'
import { dealInCart } from './deals.ts'
import { goodsPicture, shownPrice } from '../goods/goods.ts'
import { goodsRecords } from '../goods/goods-record.ts'
import { yuan } from '../money.ts'
import { promotions } from './promotions.ts'
import { piecesSold } from '../goods/sales.ts'
import { timeText } from '../time.ts'

/** Writes the goods that a coupon is good for, with what the customer's cart holds of each. */
export function couponGoods(world: World, orgId: string, coupon: Coupon, customer?: Customer): (product: Product) => CouponGoods {
  const record = goodsRecords(world, customer)
  const sold = piecesSold(world, orgId)
  // Without a customer there are no lines, and the cart fields of each record become null.
  const lines = customer ? basketOf(world, customer).cart.lines : []
  const badges = new Map(world.of(promotions).map(({ activityId, badge }) => [activityId, badge]))
  const couponTag: CouponGoodsTag = {
    activityId: coupon.couponId,
    activityType: 'COUPON',
    activityName: coupon.name,
    tag: coupon.name,
    endTime: timeText(coupon.usableUntil),
    couponDescribe: conditionText(coupon),
  }
  return (product) => {
    // Only an ordinary line counts: one with agreed terms or a lot batch is passed over, in
    // keeping with dealInCart, which skips deals tied to a lot.
    const line = lines.find(line => line.type === 'GOODS' && line.productId === product.productId && !line.agreed && !line.lot.batch)
    const shown = record(product)
    // They go from here straight into the cart.
    const deal = dealInCart(world, product.productId, customer)
    const price = deal?.price ?? product.price
    return {
      ...shown,
      ...shownPrice(product, price),
      minOrderQuantity: deal?.from ?? product.minOrderQuantity,
      minBuyMultiple: deal?.step ?? product.minBuyMultiple,
      thumbnailUrl: goodsPicture(product),
      tagList: [...shown.tagList.map((tag): CouponGoodsTag => {
        const badge = badges.get(tag.activityId)
        // A tag whose promotion has no badge is passed on unchanged.
        return badge
          ? { ...tag, fileUrl: `/pictures/banners/${tag.activityId}.png`, isOpenActivityRule: badge === 'WHOLE' ? 'Y' : 'N' }
          : tag
      }), couponTag],
      salesNum: sold.get(product.productId),
      discountAmountDesc: price ? `¥${yuan(price * shareLeft(coupon))}` : undefined,
      shoppingNum: line?.quantity ?? null,
      shoppingItemKey: line?.itemKey ?? null,
    }
  }
}
