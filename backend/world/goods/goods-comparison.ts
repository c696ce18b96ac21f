/*
 * Prepares products for being set side by side. The full column of one product and the shorter
 * entries of the picking list both start from goodsRecords, but only the column passes the
 * customer on, so the price range in the list is worked out without one. The ids that a user
 * picked are kept per login in a map that neither function reads or changes.
 */
import type { PkCandidate, PkCandidateCondition, PkGoods } from '../../../src/records/goods/goods-comparison.ts'
import type { Customer } from '../customers/customers.ts'
import type { Product } from './goods.ts'
import type { World } from '../world.ts'
import { listedPrice } from './goods.ts'
import { goodsFacts } from './goods-facts.ts'
import { goodsRecords } from './goods-record.ts'
import { findGoods } from './goods-search.ts'
import { yuan } from '../money.ts'
import { lastPrices } from './sales.ts'
import { subject } from '../subject.ts'

/** What each user compared, newest first: productIds by loginId. */
export const comparisons = subject(() => new Map<string, string[]>())

export function comparedGoods(world: World, product: Product, customer?: Customer): PkGoods {
  // The product must have an entry in goodsFacts; a missing one throws here.
  const { shown: { brandNm, medicareNum }, rivalPrice } = world.of(goodsFacts).get(product.productId)!
  // The price text is empty at a price of 0, so it is taken out and written again below as 未定价,
  // while price itself stays empty.
  const { price, priceStr, ...record } = goodsRecords(world, customer)(product)
  const control = { isProductControl: product.isControlled ? 'Y' as const : 'N' as const }
  return {
    ...record,
    dosageForm: product.dosageForm,
    brandNm,
    medicareNum,
    price,
    priceStr: priceStr || '未定价',
    retailPrice: product.price ? yuan(product.retailPrice) : '',
    skuPrice: listedPrice(product),
    ysbPrice: rivalPrice ? yuan(rivalPrice) : '',
    ...control,
    productCheckInfo: control,
  }
}

interface Asked { world: World, orgId: string, customer?: Customer, condition: Partial<PkCandidateCondition> }

/** Goods that can be compared with another: its category, what the served customer bought, or what a text finds. */
export function candidates({ world, orgId, customer, condition }: Asked): PkCandidate[] {
  const { pkSearchType, referenceProductId = '', pkSearchField = '', otcType, expCondition, dosageForm } = condition
  // Neither a sort nor a customer goes in, so goods on offer come first, and the steps below keep
  // that order.
  const found = findGoods(world, orgId, { searchFiled: pkSearchField, otcType, expCondition: expCondition as '', dosageForm })
  // Undefined for an unknown reference product, and then SAME_CATEGORY finds nothing.
  const category = world.goods.get(referenceProductId)?.category
  // Without a customer this stays undefined, so HISTORY_BUY gives an empty list rather than all
  // goods.
  const bought = pkSearchType === 'HISTORY_BUY' && customer ? lastPrices(world, customer.buyersId) : undefined
  const record = goodsRecords(world)
  return found.filter(product => product.productId !== referenceProductId
    && (pkSearchType !== 'SAME_CATEGORY' || product.category === category)
    && (pkSearchType !== 'HISTORY_BUY' || bought?.has(product.productId))).map((product) => {
    const { productId, drugNm, otcType, spec, unit, manufacturer, minPrice, maxPrice } = record(product)
    return { productId, drugNm, otcType, spec, unit, manufacturer, minPrice, maxPrice }
  })
}
