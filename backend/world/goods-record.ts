/*
 * Turns goods into the records that lists show. The work is split in two: goodsRecords fetches
 * what is the same for a whole list, and the function it returns writes one product at a time.
 * Call the outer function once per list and reuse its result. The customer is optional and decides
 * the last prices, the deal offered and the permission to buy.
 */
import type { ProductVo } from '../../src/records/goods.ts'
import type { Customer } from './customers.ts'
import type { Goods } from './goods.ts'
import type { World } from './world.ts'
import { activityTags } from './activities.ts'
import { offeredDeal } from './deals.ts'
import { expiryText, goodsPicture, identityOf, isNearExpiry, isSpecialDrug, lowestPrice, mayBuy, nextLot, priceNow, stockOf } from './goods.ts'
import { goodsFacts } from './goods-facts.ts'
import { yuan } from './money.ts'
import { lastPrices } from './sales.ts'

const yesNo = (truth: boolean) => truth ? 'Y' : 'N'
/**
 * A price of 0 means that none is set, and shows as an empty text instead of a zero amount.
 */
const priceText = (price: number) => price ? yuan(price) : ''

/** Writes goods as an organisation's salesmen see them, with the figures of the customer they serve. */
export function goodsRecords(world: World, customer?: Customer): (goods: Goods) => ProductVo {
  const facts = world.of(goodsFacts)
  // Undefined without a customer; the last prices are then left out of the records.
  const paid = customer && lastPrices(world, customer.buyersId)
  return (goods) => {
    const stockVo = stockOf(goods)
    // This is what the customer pays now. The lower and upper bounds below start from the ordinary
    // price instead: 1000 fen give 950 and 1050, whatever promotion is running.
    const price = priceNow(world, goods, customer)
    const last = paid?.get(goods.productId)
    // From this quantity on the price holds.
    const deal = offeredDeal(world, goods.productId, customer)
    // The margin is a share of the price, so 1000 fen at a cost of 800 gives 0.2; without a price
    // it is left out, which avoids dividing by 0. The deal's quantity and step go before the
    // product's own. Without a customer nothing is marked as forbidden.
    return {
      otcType: goods.otcType,
      picUrl: goodsPicture(goods),
      batch: nextLot(goods)?.batch,
      price: priceText(price),
      priceStr: price ? `¥${yuan(price)}` : '',
      salePrice: priceText(goods.price),
      minPrice: priceText(Math.round(goods.price * 0.95)),
      maxPrice: priceText(Math.round(goods.price * 1.05)),
      minRate: price ? (price - goods.cost) / price : undefined,
      examPrice: yuan(lowestPrice(goods)),
      lastSalePrice: last?.inApp === undefined ? undefined : yuan(last.inApp),
      erpLastPriceList: last?.offline.map(yuan),
      gwjList: goods.listedPrices.map(yuan),
      stockQuantity: stockVo.salesStockQuantity,
      stockVo,
      isZeroStock: yesNo(goods.isZeroStock),
      minOrderQuantity: deal?.from ?? goods.minOrderQuantity,
      minBuyMultiple: deal?.step ?? goods.minBuyMultiple,
      midPackTotal: goods.midPackTotal,
      packTotal: goods.packTotal,
      isConcludingSpecialDrugs: yesNo(isSpecialDrug(goods)),
      expDate: expiryText(goods),
      isSkuInfoRed: yesNo(isNearExpiry(goods)),
      isPermission: yesNo(!customer || mayBuy(customer, goods)),
      isExist: yesNo(goods.isExist),
      isLhtOnSale: yesNo(goods.isOnSale),
      quantityPurchase: facts.get(goods.productId)!.shown.quantityPurchase,
      tagList: activityTags(world, goods.productId),
      // Last: the engine is slow to add this many fields to a copied record.
      ...identityOf(goods),
    }
  }
}
