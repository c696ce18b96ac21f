/*
 * Builds the range of goods from the list of drugs. Each drug yields four products in a row whose
 * running index decides ids and special cases, while prices, costs and lots come from the shared
 * random source. At the end `noteworthy` replaces single products by id, after all draws, so that
 * it doesn't disturb the others.
 */
import type { Product } from '../../world/goods/goods.ts'
import type { Drug } from './drugs.ts'
import type { Random } from '../random.ts'
import { drugs, makers } from './drugs.ts'
import { lotsOf } from './lots.ts'
import { noteworthy } from './noteworthy-goods.ts'
import { cycle } from '../random.ts'

const brands = ['禾舒宁', '青岚', '澄安', '望舒康', '霁宁', '松和', '云渡', '半夏里']

/** Each product comes from this many makers or in this many sizes. */
const variants = 4

function goods(random: Random, drug: Drug, index: number, variant: number): Product {
  const productId = `p${1001 + index}`
  // In cents, from 85 to just under 125 percent of the drug's price: 20 yuan becomes 1,700 to
  // 2,500. Cost and retail price are derived from this value even where the product itself is
  // given price 0.
  const price = Math.round(drug.yuan * 100 * (0.85 + random.next() * 0.4))
  const cost = Math.round(price * (0.72 + random.next() * 0.18))
  const isDrug = drug.otcType !== '-'
  // Remainders of the index spread the special cases evenly and keep them on the same ids,
  // whatever chance does. Index 20, `p1021`, is a zero-stock product; index 11, `p1012`, is merely
  // sold out. Neither gets lots.
  const isZeroStock = index % 37 === 20
  const soldOut = isZeroStock || index % 23 === 11
  const midPackTotal = random.pick([5, 10, 10, 20])
  return {
    productId,
    skuId: `k${1001 + index}`,
    productCode: `SP${100001 + index}`,
    drugNm: drug.name,
    productNm: isDrug && variant === 0 ? cycle(brands, index) : '',
    spec: cycle(drug.specs, variant),
    unit: drug.unit,
    manufacturer: cycle(makers, index * 5 + variant),
    dosageForm: drug.dosageForm,
    otcType: isDrug ? drug.otcType : '',
    category: drug.category,
    approvalNumber: isDrug ? `国药准字Z9${String(9900000 + index).slice(0, 7)}` : '',
    price: index % 41 === 17 ? 0 : price,
    cost,
    retailPrice: Math.round(price * 1.45),
    listedPrices: Array.from({ length: index % 4 }, () => Math.round(price * (0.9 + random.next() * 0.3))),
    lots: soldOut ? [] : lotsOf(random, productId, cost),
    packTotal: midPackTotal * random.pick([10, 20, 30]),
    midPackTotal,
    minOrderQuantity: index % 9 === 4 ? 5 : 1,
    minBuyMultiple: index % 9 === 4 ? 5 : 1,
    isZeroStock,
    isExist: index % 53 !== 30,
    isOnSale: index % 31 !== 12,
    isMedicare: isDrug && random.chance(0.5),
    isControlled: index % 29 === 7,
  }
}

export function goodsList(random: Random): Product[] {
  // The third drug's last variant has index 2 * 4 + 3 = 11 and so the id `p1012`. Add new drugs at
  // the end: one put in between shifts all later ids, including those that other seeds name
  // outright.
  const list = drugs.flatMap((drug, place) =>
    Array.from({ length: variants }, (_, variant) => goods(random, drug, place * variants + variant, variant)))
  return list.map(entry => noteworthy[entry.productId]?.(entry) ?? entry)
}

/** What can be ordered on the first day. */
export const sellable = (goods: Product[]) => goods.filter(entry => entry.price && entry.lots.length && entry.isExist && entry.isOnSale)
