/*
 * Assembles the complete cart answer from a basket and its bill. The order of steps counts:
 * coupons are ranked first, the rows are built with that ranking, and the coupon cues are then
 * read from the finished rows. Showing a cart also writes to it, since each line is marked with
 * whether it was shown as valid. emptyCart offers the same shape with nothing in it.
 */
import type { ShoppingCart } from '../../../../src/records/cart/cart.ts'
import type { Basket } from '../carts.ts'
import type { Bill } from '../bill/bill.ts'
import type { Entry } from '../bill/entries.ts'
import { sum, yuan } from '../../money.ts'
import { billOf } from '../bill/bill.ts'
import { couponCues, couponRecord, nearCoupons } from './coupon-view.ts'
import { discountList } from './discount-view.ts'
import { itemOf } from './item-view.ts'

/** The amounts that carts and settlements share. */
export const amountsOf = ({ promotion, coupon, setMeals }: Bill) =>
  ({ promotionAmount: yuan(promotion), couponAmount: yuan(coupon), discountPackageAmount: yuan(setMeals), givePrice: yuan(0) })

/** The cart as the app shows it. */
export function cartView(basket: Basket, bill = billOf(basket)): ShoppingCart {
  // A bill passed in must belong to this basket; without one it is worked out here.
  const { entries, invalid, goodsCoupon, platformCoupon, payable, freight } = bill
  const { cart, customer } = basket
  const near = nearCoupons(basket, bill)
  const show = (entry: Entry) => {
    // Stored on the cart's line itself, so this view is not a pure read. An entry with a reason is
    // marked as not valid.
    entry.line.shownValid = !entry.reason
    return itemOf(bill, near, entry)
  }
  const itemList = entries.map(show)
  const best = platformCoupon.applied
  // Kinds of goods are counted over all parts, gifts and set contents included, and a product on
  // two lines counts once. Points are whole yuan: 12345 fen payable gives 123. The balance is 0
  // when there is no freight result or its fullStartAmount is set.
  return {
    itemList,
    invalidItemList: invalid.map(show),
    allProductTypeTotalQuantity: new Set(entries.flatMap(({ parts }) => parts.map(part => part.product.productId))).size,
    productTotalQuantity: bill.pieces,
    discountList: discountList(basket, bill),
    couponList: goodsCoupon.offers.map(couponRecord),
    exchangeCouponList: platformCoupon.offers.map(couponRecord),
    receiveRecordId: goodsCoupon.applied?.held.receiveRecordId ?? '',
    exchangeReceiveRecordId: best?.held.receiveRecordId ?? '',
    couponProductCueList: couponCues(near, bill, itemList),
    shoppingCouponDescVo: platformCoupon.offers.length
      ? { desc: best ? `已选【${best.coupon.name}】，减${yuan(best.value)}元` : `有${platformCoupon.offers.length}张平台券` }
      : undefined,
    ipNum: cart.ipNum,
    ipName: customer.proxies.find(proxy => proxy.ipNum === cart.ipNum)?.name ?? '',
    calcFreightResult: freight,
    obtainTotalIntegral: Math.floor(payable / 100),
    productTotalAmount: yuan(payable),
    noFreightOriginalTotalPrice: yuan(payable),
    discountAmount: yuan(sum([bill.promotion, bill.coupon, bill.setMeals], amount => amount)),
    ...amountsOf(bill),
    balance: freight && !freight.fullStartAmount ? freight.subLadderAmount : '0',
  }
}

/** What is shown while nobody is served. */
export const emptyCart = {
  itemList: [],
  invalidItemList: [],
  allProductTypeTotalQuantity: 0,
  productTotalQuantity: 0,
  discountList: [],
  couponList: [],
  exchangeCouponList: [],
  receiveRecordId: '',
  exchangeReceiveRecordId: '',
  couponProductCueList: [],
  ipNum: '',
  ipName: '',
  obtainTotalIntegral: 0,
  productTotalAmount: yuan(0),
  noFreightOriginalTotalPrice: yuan(0),
  discountAmount: yuan(0),
  promotionAmount: yuan(0),
  couponAmount: yuan(0),
  discountPackageAmount: yuan(0),
  givePrice: yuan(0),
  balance: '0',
} satisfies ShoppingCart
