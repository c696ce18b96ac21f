/*
 * Puts together the detail page of one product. It starts from the record that lists use, lays
 * promotions and filed facts over it, and then adds the page's own fields: pictures, texts, past
 * sales and the price after a coupon. Later entries replace earlier ones of the same name, so the
 * order of the spreads matters.
 */
import type { ProductDetail } from '../../src/records/goods-detail.ts'
import type { Customer } from './customers.ts'
import type { Goods } from './goods.ts'
import type { World } from './world.ts'
import { description, instructions } from '../seed/leaflets.ts'
import { coupons, isGoodFor, shareLeft } from './coupons.ts'
import { goodsPicture, nextLot, priceNow } from './goods.ts'
import { goodsFacts } from './goods-facts.ts'
import { isDevice, scannedPackages } from './goods-papers.ts'
import { goodsRecords } from './goods-record.ts'
import { yuan } from './money.ts'
import { piecesSold } from './sales.ts'
import { setMealsWith } from './set-meal-records.ts'
import { shownPromotions } from './shown-promotions.ts'
import { DAY } from './time.ts'

const yesNo = (truth: boolean) => truth ? 'Y' : 'N'

/** Whole months before this one. */
function monthStart(back: number) {
  const today = new Date()
  // Date carries a negative month into the year before: in February, 3 back gives 1 November. The
  // time is local midnight.
  return new Date(today.getFullYear(), today.getMonth() - back, 1).getTime()
}

/** Forms whose contents are worth a picture. */
const pills = ['片剂', '胶囊剂', '丸剂', '滴丸剂']

/** What a piece comes to with the best coupon for just these goods. */
function couponPrice(world: World, goods: Goods, customer?: Customer): string | undefined {
  // The start of a coupon's period counts as inside it, the end doesn't.
  const usable = world.of(coupons).filter(coupon => coupon.channel === 'GOODS' && coupon.usableFrom <= Date.now() && Date.now() < coupon.usableUntil && isGoodFor(coupon, goods.productId))
  // Coupons aren't added up; the one that leaves the smallest share counts. At 1000 fen, shares of
  // 0.9 and 0.8 give 800. With no coupon Math.min yields Infinity, so the result may be used only
  // after the check on usable.length below.
  const price = priceNow(world, goods, customer) * Math.min(...usable.map(shareLeft))
  return goods.price && usable.length ? `¥${yuan(price)}` : undefined
}

export function productDetail(world: World, orgId: string, goods: Goods, customer?: Customer): ProductDetail {
  // The span ends where this month starts, so the running month isn't counted. 100 pieces in the
  // last three months make an average of 33.
  const soldSince = (back: number) => piecesSold(world, orgId, monthStart(back), monthStart(0)).get(goods.productId) ?? 0
  // Infinity when nothing is listed, which is why skuPrice tests the length first.
  const lowestListed = Math.min(...goods.listedPrices)
  const record = goodsRecords(world, customer)(goods)
  return {
    ...record,
    ...shownPromotions(world, record, customer),
    ...world.of(goodsFacts).get(goods.productId)!.shown,
    imgArray: [goodsPicture(goods), ...pills.includes(goods.dosageForm) ? [`/pictures/goods-contents/${goods.productId}.png`] : []],
    retailPrice: yuan(goods.retailPrice),
    skuPrice: goods.listedPrices.length ? yuan(lowestListed) : '',
    skuPriceName: goods.listedPrices.length ? '挂网价' : '',
    discountPackageList: setMealsWith(world, goods.productId, customer),
    discountAmountDesc: couponPrice(world, goods, customer),
    productDescrString: description(goods),
    instructionsString: instructions(goods),
    packageTagManualScanList: scannedPackages(goods),
    lastMonthSales: soldSince(1),
    last3MonthAvgSales: Math.round(soldSince(3) / 3),
    isMedicareVariety: yesNo(goods.isMedicare),
    isSpecial: yesNo(Boolean(goods.isOffline)),
    isDevice: yesNo(isDevice(goods)),
    isValidity: yesNo((nextLot(goods)?.expires ?? Number.POSITIVE_INFINITY) < Date.now() + 90 * DAY),
    syncStock: yesNo(!goods.isOutOfStep),
    approvalNumber: goods.approvalNumber,
  }
}
