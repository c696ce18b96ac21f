/*
 * Finds goods in the world's map and suggests names while a keyword is typed. findGoods keeps the
 * products that pass all conditions, asks orderOf for one direction and one ranking function, and
 * sorts by that single key. suggestions works apart from it, on names alone, and marks the part
 * that fits. Both leave the matching of names to the pinyin helpers.
 */
import type { GoodsCondition } from '../../../src/records/goods/goods-condition.ts'
import type { KeywordSuggestions } from '../../../src/records/goods/goods-search.ts'
import type { Customer } from '../customers/customers.ts'
import type { Product } from './goods.ts'
import type { World } from '../world.ts'
import { nextLot, priceNow, stockOf } from './goods.ts'
import { holding, placesOf } from '../pinyin.ts'
import { piecesSold } from './sales.ts'
import { DAY } from '../time.ts'

/** Codes of the prescription classes; everything else is "OTHER". */
const otcCodes: Record<string, string> = { RX: 'RX', 甲OTC: 'A_OTC', 乙OTC: 'B_OTC' }

/**
 * The otcType condition is compared with these codes, not with the product's own text.
 */
export const otcCode = ({ otcType }: Product) => otcCodes[otcType] ?? 'OTHER'

/**
 * With no sellable lot this is NaN, which fails every comparison below, so such a product drops
 * out of each expiry filter.
 */
const daysLeft = (product: Product) => ((nextLot(product)?.expires ?? Number.NaN) - Date.now()) / DAY

/**
 * The first three overlap: 100 days left fits them all. Days are fractions, so 365.5 already
 * counts as more than a year.
 */
const expiry: Record<string, (days: number) => boolean> = {
  IN_SIX_MONTH: days => days <= 183,
  IN_NINE_MONTH: days => days <= 274,
  ONE_YEARS: days => days <= 365,
  THAN_YEARS: days => days > 365,
}

/**
 * Goods marked isZeroStock count as available even with nothing in stock.
 */
const available = (product: Product) => product.isZeroStock || stockOf(product).salesStockQuantity > 0

const offered = (product: Product) => product.isExist && product.isOnSale && available(product)

/** Every word must be found somewhere, so that "name specification" finds that one product. */
function matching(text: string): (product: Product) => boolean {
  // A blank text leaves no words, and then every product matches. Each word's name matcher is made
  // once here, not once per product.
  const words = text.toLowerCase().split(/\s+/).filter(Boolean).map(word => ({ word, isIn: holding(word) }))
  // Different words may be found in different fields. The product code is tried only for words
  // that hold a digit.
  return product => words.every(({ word, isIn }) =>
    [product.spec, product.category, /\d/.test(word) ? product.productCode : ''].some(told => told.toLowerCase().includes(word))
    || [product.drugNm, product.productNm, product.manufacturer].some(isIn))
}

/**
 * The goods that a list asks for. Off the app's shelf or not on file is not off sale: the house still
 * trades such goods, and the cards mark them. They come last in the usual order.
 */
export function findGoods(world: World, orgId: string, condition: GoodsCondition, customer?: Customer): Product[] {
  const { searchFiled = '', manufacturer, otcType, expCondition, dosageForm, productIdList } = condition
  const isMaker = holding((manufacturer ?? '').trim())
  const fits = matching(searchFiled)
  // A condition that isn't set lets everything pass, and so do an unknown expCondition and an
  // empty productIdList. otcType may list several codes separated by commas, of which one must
  // fit. Of interestBuyersId only its presence counts: it limits the list to goods on file and on
  // sale.
  const found = [...world.goods.values()].filter(product =>
    isMaker(product.manufacturer) && fits(product)
    && (!otcType || otcType.split(',').includes(otcCode(product)))
    && (!expCondition || (expiry[expCondition]?.(daysLeft(product)) ?? true))
    && (!dosageForm || product.dosageForm === dosageForm)
    && (condition.stockCondition !== 'AVAILABLE' || available(product))
    && (condition.isExist !== 'Y' || product.isExist)
    && (!condition.interestBuyersId || (product.isExist && product.isOnSale))
    && (!productIdList?.length || productIdList.includes(product.productId)))

  const [direction, rank] = orderOf(world, orgId, condition, customer)
  // Whatever isn't ASC sorts downwards.
  const sign = direction === 'ASC' ? 1 : -1
  // Ranks are worked out once per product, as a price or stock lookup in each comparison would
  // repeat the work. The sort is stable, so equal ranks keep the order of world.goods in both
  // directions.
  return found
    .map(product => ({ product, rank: rank(product) }))
    .sort((one, other) => sign * compare(one.rank, other.rank))
    .map(({ product }) => product)
}

const names = new Intl.Collator('zh-CN')

/**
 * Checking one side is enough, because both ranks come from the same function.
 */
const compare = (one: number | string, other: number | string) =>
  typeof one === 'number' ? one - Number(other) : names.compare(one, String(other))

/** The direction of a list, and what of each product decides its place. */
function orderOf(
  world: World,
  orgId: string,
  condition: GoodsCondition,
  customer?: Customer,
): [direction: string, rank: (product: Product) => number | string] {
  // If several sorts are set, the first in this order wins and the others are ignored.
  const { salesVolumeSort, priceSort, alphabetSort, stockSort } = condition
  if (salesVolumeSort) {
    const sold = piecesSold(world, orgId)
    return [salesVolumeSort, product => sold.get(product.productId) ?? 0]
  }
  if (priceSort) return [priceSort, product => priceNow(world, product, customer)]
  if (alphabetSort) return [alphabetSort, product => product.drugNm]
  // This is all stock, including held batches and expired lots, not only what can be sold.
  if (stockSort) return [stockSort, product => stockOf(product).stockQuantity]
  // Goods on offer rank 0 and the rest 1, so ascending order puts the rest last.
  return ['ASC', product => Number(!offered(product))]
}

/** A name with the part that holds the text marked; nothing when it doesn't. */
function marked(name: string, text: string): string | undefined {
  const places = placesOf(name, text)
  if (!places?.length) return undefined
  // The mark runs from the first to the last place found, including what lies between: places 0
  // and 2 mark the first three characters.
  const [first, last] = [Math.min(...places), Math.max(...places) + 1]
  return `${name.slice(0, first)}<span style="color:#7554FA">${name.slice(first, last)}</span>${name.slice(last)}`
}

/** Names and makers that hold the keyword. */
export function suggestions(world: World, keyword: string): KeywordSuggestions {
  const text = keyword.trim()
  // A blank keyword gives an object without lists, not one with empty lists.
  if (!text) return {}
  const known = [...world.goods.values()].filter(product => product.isExist)
  // Repeated names are merged before the limit, so the ten entries are ten different names.
  const holders = (names: string[]) =>
    [...new Set(names)].flatMap(name => ({ name, markup: marked(name, text) })).filter(({ markup }) => markup).slice(0, 10)
  const drugs = holders(known.map(product => product.drugNm))
  // The first two lists carry markup, while productList has plain names. It comes from the same
  // drugs, so its entries line up with drugNmList.
  return {
    companyList: holders(known.map(product => product.manufacturer)).map(({ markup }) => markup!),
    drugNmList: drugs.map(({ markup }) => markup!),
    productList: drugs.map(({ name }) =>
      ({ drugNm: name, specList: [...new Set(known.filter(product => product.drugNm === name).map(product => product.spec))] })),
  }
}
