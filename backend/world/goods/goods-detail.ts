/*
 * Assembles the full record of one product by laying three layers over each other: the general
 * record from goodsRecords, the facts on file, and the fields worked out here. Where names
 * coincide the later layer wins. The customer, if there is one, affects the prices, promotions and
 * set meals, while the sales figures are those of the whole organisation.
 */
import type { ProductDetail } from '../../../src/records/goods/goods-detail.ts'
import type { Customer } from '../customers/customers.ts'
import type { Fen } from '../money.ts'
import type { Product } from './goods.ts'
import type { World } from '../world.ts'
import { coupons, isGoodFor, shareLeft } from '../promotions/coupons.ts'
import { goodsPicture, listedPrice, nextLot, priceNow } from './goods.ts'
import { goodsFacts } from './goods-facts.ts'
import { isDevice, scannedPackages } from './goods-papers.ts'
import { goodsRecords } from './goods-record.ts'
import { description, instructions } from './leaflets.ts'
import { yuan } from '../money.ts'
import { piecesSold } from './sales.ts'
import { setMealsWith } from '../promotions/set-meal-records.ts'
import { shownPromotions } from '../promotions/shown-promotions.ts'
import { DAY } from '../time.ts'

const yesNo = (truth: boolean) => truth ? 'Y' : 'N'

/** Whole months before this one. */
function monthStart(back: number) {
  const today = new Date()
  // Date carries negative months into the year before: in February, 3 months back is month -2,
  // which is 1 November.
  return new Date(today.getFullYear(), today.getMonth() - back, 1).getTime()
}

/** Forms whose contents are worth a picture. */
const pills = ['片剂', '胶囊剂', '丸剂', '滴丸剂']

/** What a piece comes to with the best coupon for just these goods. */
function couponPrice(world: World, product: Product, price: Fen): string | undefined {
  // A coupon counts from usableFrom on and no longer at usableUntil itself.
  const usable = world.of(coupons).filter(coupon => coupon.channel === 'GOODS'
    && coupon.usableFrom <= Date.now()
    && Date.now() < coupon.usableUntil
    && isGoodFor(coupon, product.productId))
  // The smallest share left is the best coupon: 1000 fen with shares of 0.9 and 0.8 comes to 800
  // fen. The length check matters because Math.min of nothing is Infinity.
  return price && usable.length ? `¥${yuan(price * Math.min(...usable.map(shareLeft)))}` : undefined
}

export function productDetail(world: World, orgId: string, product: Product, customer?: Customer): ProductDetail {
  // The range ends where this month starts, so the running month is left out. In May, 1 reaches
  // back to 1 April and 3 to 1 February. A product without sales counts as 0.
  const soldSince = (back: number) => piecesSold(world, orgId, monthStart(back), monthStart(0)).get(product.productId) ?? 0
  // Built before the result because shownPromotions needs the finished record as well.
  const record = goodsRecords(world, customer)(product)
  // The spreads must stay above the fields that refine them, or the general values would win. The
  // three-month average divides by 3 even if a month had no sales, so 10 pieces give 3. isValidity
  // is Y when the next sellable lot expires within 90 days; with no such lot the expiry counts as
  // infinite and the answer is N.
  return {
    ...record,
    activityTagList: shownPromotions(world, record, customer),
    ...world.of(goodsFacts).get(product.productId)!.shown,
    imgArray: [goodsPicture(product), ...pills.includes(product.dosageForm) ? [`/pictures/goods-contents/${product.productId}.png`] : []],
    retailPrice: yuan(product.retailPrice),
    skuPrice: listedPrice(product),
    skuPriceName: product.listedPrices.length ? '挂网价' : '',
    discountPackageList: setMealsWith(world, product.productId, customer),
    discountAmountDesc: couponPrice(world, product, priceNow(world, product, customer)),
    productDescrString: description(product),
    instructionsString: instructions(product),
    packageTagManualScanList: scannedPackages(product),
    lastMonthSales: soldSince(1),
    last3MonthAvgSales: Math.round(soldSince(3) / 3),
    isMedicareVariety: yesNo(product.isMedicare),
    isSpecial: yesNo(Boolean(product.isOffline)),
    isDevice: yesNo(isDevice(product)),
    isValidity: yesNo((nextLot(product)?.expires ?? Number.POSITIVE_INFINITY) < Date.now() + 90 * DAY),
    syncStock: yesNo(!product.isOutOfStep),
    approvalNumber: product.approvalNumber,
  }
}
