import type { GoodsCondition } from '../../src/records/goods-condition.ts'
import type { KeywordSuggestions } from '../../src/records/goods-search.ts'
import type { Customer } from './customers.ts'
import type { Goods } from './goods.ts'
import type { World } from './world.ts'
import { nextLot, priceNow, stockOf } from './goods.ts'
import { holding, placesOf } from './pinyin.ts'
import { piecesSold } from './sales.ts'
import { DAY } from './time.ts'

/** Codes of the prescription classes; everything else is "OTHER". */
const otcCodes: Record<string, string> = { RX: 'RX', 甲OTC: 'A_OTC', 乙OTC: 'B_OTC' }

export const otcCode = ({ otcType }: Goods) => otcCodes[otcType] ?? 'OTHER'

const daysLeft = (goods: Goods) => ((nextLot(goods)?.expires ?? Number.NaN) - Date.now()) / DAY

const expiry: Record<string, (days: number) => boolean> = {
  IN_SIX_MONTH: days => days <= 183,
  IN_NINE_MONTH: days => days <= 274,
  ONE_YEARS: days => days <= 365,
  THAN_YEARS: days => days > 365,
}

const available = (goods: Goods) => goods.isZeroStock || stockOf(goods).salesStockQuantity > 0

const offered = (goods: Goods) => goods.isExist && goods.isOnSale && available(goods)

/** Every word must be found somewhere, so that "name specification" finds that one product. */
function matching(text: string): (goods: Goods) => boolean {
  const words = text.toLowerCase().split(/\s+/).filter(Boolean).map(word => ({ word, isIn: holding(word) }))
  return goods => words.every(({ word, isIn }) =>
    [goods.spec, goods.category, /\d/.test(word) ? goods.productCode : ''].some(told => told.toLowerCase().includes(word))
    || [goods.drugNm, goods.productNm, goods.manufacturer].some(isIn))
}

/**
 * The goods that a list asks for. Off the app's shelf or not on file is not off sale: the house still
 * trades such goods, and the cards mark them. They come last in the usual order.
 */
export function findGoods(world: World, orgId: string, condition: GoodsCondition, customer?: Customer): Goods[] {
  const { searchFiled = '', manufacturer, otcType, expCondition, dosageForm, productIdList } = condition
  const isMaker = holding((manufacturer ?? '').trim())
  const fits = matching(searchFiled)
  const found = [...world.goods.values()].filter(goods =>
    isMaker(goods.manufacturer) && fits(goods)
    && (!otcType || otcType.split(',').includes(otcCode(goods)))
    && (!expCondition || (expiry[expCondition]?.(daysLeft(goods)) ?? true))
    && (!dosageForm || goods.dosageForm === dosageForm)
    && (condition.stockCondition !== 'AVAILABLE' || available(goods))
    && (condition.isExist !== 'Y' || goods.isExist)
    && (!productIdList?.length || productIdList.includes(goods.productId)))

  const [direction, rank] = orderOf(world, orgId, condition, customer)
  const sign = direction === 'ASC' ? 1 : -1
  return found.map(goods => ({ goods, rank: rank(goods) })).sort((one, other) => sign * compare(one.rank, other.rank)).map(({ goods }) => goods)
}

const names = new Intl.Collator('zh-CN')

const compare = (one: number | string, other: number | string) =>
  typeof one === 'number' ? one - Number(other) : names.compare(one, String(other))

/** The direction of a list, and what of each product decides its place. */
function orderOf(world: World, orgId: string, condition: GoodsCondition, customer?: Customer): [direction: string, rank: (goods: Goods) => number | string] {
  const { salesVolumeSort, priceSort, alphabetSort, stockSort } = condition
  if (salesVolumeSort) {
    const sold = piecesSold(world, orgId)
    return [salesVolumeSort, goods => sold.get(goods.productId) ?? 0]
  }
  if (priceSort) return [priceSort, goods => priceNow(world, goods, customer)]
  if (alphabetSort) return [alphabetSort, goods => goods.drugNm]
  if (stockSort) return [stockSort, goods => stockOf(goods).stockQuantity]
  return ['ASC', goods => Number(!offered(goods))]
}

/** A name with the part that holds the text marked; nothing when it doesn't. */
function marked(name: string, text: string): string | undefined {
  const places = placesOf(name, text)
  if (!places?.length) return undefined
  const [first, last] = [Math.min(...places), Math.max(...places) + 1]
  return `${name.slice(0, first)}<span style="color:#7554FA">${name.slice(first, last)}</span>${name.slice(last)}`
}

/** Names and makers that hold the keyword. */
export function suggestions(world: World, keyword: string): KeywordSuggestions {
  const text = keyword.trim()
  if (!text) return {}
  const known = [...world.goods.values()].filter(goods => goods.isExist)
  const holders = (names: string[]) => [...new Set(names)].flatMap(name => ({ name, markup: marked(name, text) })).filter(({ markup }) => markup).slice(0, 10)
  const drugs = holders(known.map(goods => goods.drugNm))
  return {
    companyList: holders(known.map(goods => goods.manufacturer)).map(({ markup }) => markup!),
    drugNmList: drugs.map(({ markup }) => markup!),
    productList: drugs.map(({ name }) => ({ drugNm: name, specList: [...new Set(known.filter(goods => goods.drugNm === name).map(goods => goods.spec))] })),
  }
}
