/*
 * Finds what the companies of the zone ask for a product and shapes it into records for display.
 * `findOffers` filters the stored offers, turns each into a record, then sorts by stock, nearness
 * and price, in that order of weight. Prices beside the offer's own, trade figures, areas and
 * policies are computed from the ids and the product's cost, so the same offer gets the same
 * values on every call. An offer is addressed by a key that joins company and product, which
 * `skuOf` makes and `skuParts` takes apart.
 */
import type { LcOfferCondition, LcOrgProduct } from '../../../src/records/zone/zone-offer.ts'
import type { Product } from '../goods/goods.ts'
import type { World } from '../world.ts'
import type { Offer } from './zone-goods.ts'
import { yuan } from '../money.ts'
import { dateText } from '../time.ts'
import { provinceOfCompany } from './companies.ts'
import { tradeNameOf } from './contacts.ts'
import { tradeFileAt } from './trade-files.ts'
import { zoneGoods } from './zone-goods.ts'

/** An offer's key: whose, and of what. */
export const skuOf = (orgId: string, productId: string) => `${orgId}-${productId}`

export function skuParts(skuId: string) {
  // Missing parts become empty texts, and anything after a second hyphen is dropped, so neither id
  // may contain one.
  const [orgId = '', productId = ''] = skuId.split('-')
  return { orgId, productId }
}

/** What a company of the group asks for a product; nothing when it offers none. */
export function offerOf(world: World, skuId: string): { product: Product, offer: Offer } | undefined {
  const { orgId, productId } = skuParts(skuId)
  const offer = world.of(zoneGoods).get(productId)?.offers.find(offer => offer.orgId === orgId)
  // The assertion relies on each product in `zoneGoods` also being in `world.goods`.
  return offer && { offer, product: world.goods.get(productId)! }
}

const cycle = (list: string[], place: number) => list[place % list.length]!

/** Where companies may sell, and what they promise where the goods have a promotion at all. */
const areas = ['', '浙江省、江西省、江苏省', '全国', '', '华东地区']
const policies = ['', '', '满50件返利1%，账期30天，近效期商品不退不换', '', '现款现货']

/** Orders and pieces of the last six months. */
function tradeOf({ orgId }: Offer, { productId }: Product) {
  // The id's first character is skipped. For company 2004 and a product whose digits are 12, 14028
  // + 36 ends in 4, which gives 4 orders and 240 pieces; a last digit of 3 or less means no trade
  // at all.
  const orderNum = (Number(orgId) * 7 + Number(productId.slice(1)) * 3) % 10
  return { orderNum: orderNum > 3 ? orderNum : 0, saleNum: orderNum > 3 ? orderNum * 60 : 0 }
}

function recordOf(offer: Offer, product: Product, hasPolicy: boolean): Omit<LcOrgProduct, 'stockOrgNum' | 'noStockOrgNum'> {
  const { orgId, price, stock, lot } = offer
  const { productId, productCode, cost } = product
  // The company shifts each share by up to 8/300. Company 2001 leaves 3, so 0.01 is added: at a
  // cost of 10000, `known(1.05)` stands for 10600. The shift is the same for all shares, which
  // keeps the protocol prices below the trade price.
  const known = (share: number) => yuan(Math.round(cost * (share + Number(orgId) % 9 / 300)))
  return {
    orgId,
    orgName: tradeNameOf(orgId),
    productId,
    productCode,
    skuId: skuOf(orgId, productId),
    lcPrice: price ? yuan(price) : '',
    erpTradePrice: known(1.05),
    minProtocolPrice: known(0.94),
    maxProtocolPrice: known(0.98),
    examPrice: Number(orgId) % 4 ? known(1) : '',
    stockQuantity: stock,
    expDate: stock ? dateText(lot.expires) : '',
    area: cycle(areas, Number(orgId)),
    policy: hasPolicy ? cycle(policies, Number(orgId)) : '',
    ...tradeOf(offer, product),
    ...tradeFileAt(orgId),
  }
}

type Sorted = ReturnType<typeof recordOf>
const sorts: Partial<Record<keyof LcOfferCondition, (offer: Sorted) => string>> = {
  lcPriceSort: offer => offer.lcPrice,
  erpPriceSort: offer => offer.erpTradePrice,
  purchasePriceSort: offer => offer.minProtocolPrice,
  examPriceSort: offer => offer.examPrice,
}

/** Offers without the price come last, whichever way it goes. */
function byPrice(condition: LcOfferCondition) {
  // Only one price decides: the first key in the order of `sorts` that the condition sets. 'N'
  // puts the highest first, any other value the lowest.
  const key = (Object.keys(sorts) as (keyof typeof sorts)[]).find(key => condition[key])
  const price = key && sorts[key]!
  return (one: Sorted, other: Sorted) => {
    if (!price) return 0
    const [left, right] = [price(one), price(other)].map(Number) as [number, number]
    // An empty price becomes 0 and is handled before the direction is looked at; two empty ones
    // count as equal.
    return !left || !right ? Number(!left) - Number(!right) : condition[key] === 'N' ? right - left : left - right
  }
}

/** What other companies than this one ask for a product; those that have it come first. */
export function findOffers(world: World, orgId: string, condition: LcOfferCondition): LcOrgProduct[] {
  const product = [...world.goods.values()].find(({ productCode }) => productCode === condition.productCode)
  const entry = product && world.of(zoneGoods).get(product.productId)
  if (!entry) return []
  const offers = entry.offers
    .filter(offer => offer.orgId !== orgId && (!condition.mOrgId || offer.orgId === condition.mOrgId))
    .map(offer => recordOf(offer, product, entry.hasPolicy))
    .filter(({ orderNum }) => condition.salesSort !== 'Y' || orderNum > 0)
  // Counted after the filters, so both totals describe the offers returned and not all that exist.
  const stockOrgNum = offers.filter(({ stockQuantity }) => stockQuantity > 0).length
  const isNear = (offer: Sorted) => Number(condition.provinceSort === 'Y' && provinceOfCompany(offer.orgId) === provinceOfCompany(orgId))
  return offers
    .sort((one, other) =>
      Number(other.stockQuantity > 0) - Number(one.stockQuantity > 0) || isNear(other) - isNear(one) || byPrice(condition)(one, other))
    .map(offer => ({ ...offer, stockOrgNum, noStockOrgNum: offers.length - stockOrgNum }))
}
