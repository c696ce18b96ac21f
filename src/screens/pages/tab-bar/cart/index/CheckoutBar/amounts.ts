import type { ShoppingCart } from '@/records/cart/cart'

/** What makes the cart cheaper than its goods are alone. */
export const reductionsOf = ({ promotionAmount, couponAmount, discountPackageAmount, givePrice }: ShoppingCart) => [
  { label: '活动优惠', amount: promotionAmount },
  { label: '优惠券优惠', amount: couponAmount },
  { label: '套餐金额', amount: discountPackageAmount },
  { label: '平台让利', amount: givePrice },
]
