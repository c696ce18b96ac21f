import type { ShoppingCart } from '@/records/cart/cart'
import { addCalc, round } from '@/core/util/decimal'

/** What the ticked lines come to. */
export const totalOf = ({ noFreightOriginalTotalPrice, productTotalAmount }: ShoppingCart) =>
  noFreightOriginalTotalPrice || productTotalAmount

/** What makes the cart cheaper than its goods are alone. */
export const reductionsOf = ({ promotionAmount, couponAmount, discountPackageAmount, givePrice }: ShoppingCart) => [
  { label: '活动优惠', amount: promotionAmount },
  { label: '优惠券优惠', amount: couponAmount },
  { label: '套餐金额', amount: discountPackageAmount },
  { label: '平台让利', amount: givePrice },
]

/** What the goods alone would cost. */
export const goodsAmount = (cart: ShoppingCart): string =>
  round([totalOf(cart), ...reductionsOf(cart).map(({ amount }) => amount)].reduce<number>(addCalc, 0))
