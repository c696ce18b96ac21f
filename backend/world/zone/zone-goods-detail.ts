/*
 * Gathers everything shown about one product in the zone: prices, stock and sales come from the
 * same record that the lists use, and the product's own facts, papers and texts are added to it.
 */
import type { LcProductDetail } from '../../../src/records/zone/zone-goods.ts'
import type { World } from '../world.ts'
import { expiryRange, goodsPicture, isSpecialDrug } from '../goods/goods.ts'
import { goodsFacts } from '../goods/goods-facts.ts'
import { isDevice } from '../goods/goods-papers.ts'
import { description, instructions } from '../goods/leaflets.ts'
import { expiriesOf, offeredTo, soldByGroup, zoneRecord } from './zone-goods.ts'

/** All about a product of the zone; nothing when no other company than this one offers it. */
export function zoneGoodsDetail(world: World, orgId: string, productCode: string): LcProductDetail | undefined {
  // Offers of the asking company are already taken out here, so its own price and stock do not
  // enter the record.
  const found = offeredTo(world, orgId).find(({ product }) => product.productCode === productCode)
  if (!found) return undefined
  const { product } = found
  // Every product in the zone needs an entry among the goods facts, or this throws.
  const { brandNm, medicareType, medicareNum, zyOrigin, zyGrade, zyWeight } = world.of(goodsFacts).get(product.productId)!.shown
  // A product without sales passes undefined, for which zoneRecord puts zeros. The expiry range
  // covers only offers that have stock.
  return {
    ...zoneRecord(world, found, soldByGroup(world).get(product.productId)),
    ...{ brandNm, medicareType, medicareNum, zyOrigin, zyGrade, zyWeight },
    approvalNumber: product.approvalNumber,
    expDate: expiryRange(expiriesOf(found.offers)),
    packTotal: product.packTotal,
    midPackTotal: product.midPackTotal,
    picUrl: goodsPicture(product),
    productDescrStr: description(product),
    instructionsStr: instructions(product),
    isDevice: isDevice(product) ? 'Y' : 'N',
    isConcludingSpecialDrugs: isSpecialDrug(product) ? 'Y' : 'N',
  }
}
