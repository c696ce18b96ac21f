/*
 * Turns products into the record that lists, details and comparisons build on. goodsRecords first
 * looks up what holds for the whole run, the facts and the customer's last prices, and returns a
 * function that writes one product at a time. Callers with many products should therefore make the
 * writer once and reuse it. The writer joins stock, price, deal and purchase history, and without
 * a customer the history fields stay undefined or empty.
 */
import type { ProductVo } from '../../../src/records/goods/goods.ts'
import type { Customer } from '../customers/customers.ts'
import type { Product } from './goods.ts'
import type { World } from '../world.ts'
import { activityTags } from '../promotions/activities.ts'
import { offeredDeal } from '../promotions/deals.ts'
import {
  expiryText,
  goodsPicture,
  identityOf,
  isNearExpiry,
  isSpecialDrug,
  lowestPrice,
  mayBuy,
  nextLot,
  priceNow,
  priceText,
  shownPrice,
  stockOf,
} from './goods.ts'
import { goodsFacts } from './goods-facts.ts'
import { yuan } from '../money.ts'
import { lastPrices } from './sales.ts'

const yesNo = (truth: boolean) => truth ? 'Y' : 'N'

/** Writes goods as an organisation's salesmen see them, with the figures of the customer they serve. */
export function goodsRecords(world: World, customer?: Customer): (product: Product) => ProductVo {
  const facts = world.of(goodsFacts)
  const paid = customer && lastPrices(world, customer.buyersId)
  return (product) => {
    // Used twice below: stockQuantity gets only what can be sold, while stockVo carries all the
    // figures. With 10 free and 5 reserved pieces in an unexpired lot they say 10 and 15.
    const stockVo = stockOf(product)
    const last = paid?.get(product.productId)
    // From this quantity on the price holds.
    const deal = offeredDeal(world, product.productId, customer)
    // lastSalePrice knows only sales in the app, but lastSellPrice falls back to the first offline
    // price and then to an empty text. An offered deal replaces both the minimum quantity and the
    // multiple. With no customer isPermission is Y. The product must have an entry in goodsFacts,
    // or reading quantityPurchase throws.
    return {
      otcType: product.otcType,
      picUrl: goodsPicture(product),
      batch: nextLot(product)?.batch,
      ...shownPrice(product, priceNow(world, product, customer)),
      salePrice: priceText(product.price),
      examPrice: yuan(lowestPrice(product)),
      lastSalePrice: last?.inApp === undefined ? undefined : yuan(last.inApp),
      lastSellPrice: priceText(last?.inApp ?? last?.offline[0] ?? 0),
      assessmentPrice: yuan(lowestPrice(product)),
      erpLastPriceList: last?.offline.map(yuan),
      gwjList: product.listedPrices.map(yuan),
      stockQuantity: stockVo.salesStockQuantity,
      stockVo,
      isZeroStock: yesNo(product.isZeroStock),
      minOrderQuantity: deal?.from ?? product.minOrderQuantity,
      minBuyMultiple: deal?.step ?? product.minBuyMultiple,
      midPackTotal: product.midPackTotal,
      packTotal: product.packTotal,
      isConcludingSpecialDrugs: yesNo(isSpecialDrug(product)),
      expDate: expiryText(product),
      isSkuInfoRed: yesNo(isNearExpiry(product)),
      isPermission: yesNo(!customer || mayBuy(customer, product)),
      isExist: yesNo(product.isExist),
      isLhtOnSale: yesNo(product.isOnSale),
      quantityPurchase: facts.get(product.productId)!.shown.quantityPurchase,
      tagList: activityTags(world, product.productId),
      // Last: the engine is slow to add this many fields to a copied record.
      ...identityOf(product),
    }
  }
}
