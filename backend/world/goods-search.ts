import type { GoodsCondition } from '../../src/records/goods-condition.ts'
import type { KeywordSuggestions } from '../../src/records/goods-search.ts'
import type { Goods } from './goods.ts'
import type { World } from './world.ts'
import { nextLot, priceNow, stockOf } from './goods.ts'
import { piecesSold } from './sales.ts'
import { DAY } from './time.ts'

/** Codes of the prescription classes; everything else is "OTHER". */
const otcCodes: Record<string, string> = { RX: 'RX', 甲OTC: 'A_OTC', 乙OTC: 'B_OTC' }

const daysLeft = (goods: Goods) => ((nextLot(goods)?.expires ?? Number.NaN) - Date.now()) / DAY

const expiry: Record<string, (days: number) => boolean> = {
  IN_SIX_MONTH: days => days <= 183,
  IN_NINE_MONTH: days => days <= 274,
  ONE_YEARS: days => days <= 365,
  THAN_YEARS: days => days > 365,
}

const available = (goods: Goods) => goods.isZeroStock || stockOf(goods).salesStockQuantity > 0

const offered = (goods: Goods) => goods.isExist && goods.isOnSale && available(goods)

/** Every word must be found somewhere, so that "name specification" finds that one goods. */
function matches(goods: Goods, text: string): boolean {
  const told = [goods.drugNm, goods.productNm, goods.productCode, goods.manufacturer, goods.spec, goods.category].join('\n').toLowerCase()
  return text.toLowerCase().split(/\s+/).every(word => told.includes(word))
}

/**
 * The goods that a list asks for. Off the app's shelf or not on file is not off sale: the house still
 * trades such goods, and the cards mark them. They come last in the usual order.
 */
export function findGoods(world: World, orgId: string, condition: GoodsCondition): Goods[] {
  const { searchFiled = '', manufacturer, otcType, expCondition, dosageForm, productIdList } = condition
  const maker = manufacturer || (condition.isCompany === 'Y' && searchFiled)
  const found = [...world.goods.values()].filter(goods =>
    (maker ? goods.manufacturer === maker : true)
    && matches(goods, searchFiled.trim())
    && (!otcType || otcType.split(',').includes(otcCodes[goods.otcType] ?? 'OTHER'))
    && (!expCondition || (expiry[expCondition]?.(daysLeft(goods)) ?? true))
    && (!dosageForm || goods.dosageForm === dosageForm)
    && (condition.stockCondition !== 'AVAILABLE' || available(goods))
    && (condition.isExist !== 'Y' || goods.isExist)
    && (!productIdList?.length || productIdList.includes(goods.productId)))

  const sold = piecesSold(world, orgId)
  const names = new Intl.Collator('zh-CN')
  const sorts: [direction: string | undefined, compare: (one: Goods, other: Goods) => number][] = [
    [condition.salesVolumeSort, (one, other) => (sold.get(one.productId) ?? 0) - (sold.get(other.productId) ?? 0)],
    [condition.priceSort, (one, other) => priceNow(world, one) - priceNow(world, other)],
    [condition.alphabetSort, (one, other) => names.compare(one.drugNm, other.drugNm)],
    [condition.stockSort, (one, other) => stockOf(one).stockQuantity - stockOf(other).stockQuantity],
  ]
  const [direction, compare] = sorts.find(([direction]) => direction) ?? ['DESC', (one: Goods, other: Goods) => Number(offered(one)) - Number(offered(other))]
  return found.sort((one, other) => direction === 'ASC' ? compare(one, other) : compare(other, one))
}

/** Names that hold the keyword, marked where they do. */
export function suggestions(world: World, keyword: string): KeywordSuggestions {
  const text = keyword.trim()
  if (!text) return {}
  const known = [...world.goods.values()].filter(goods => goods.isExist)
  const holding = (names: string[]) => [...new Set(names)].filter(name => name.includes(text)).slice(0, 10)
  const marked = (name: string) => name.replaceAll(text, '<span style="color:#7554FA">$&</span>')
  const names = holding(known.map(goods => goods.drugNm))
  return {
    companyList: holding(known.map(goods => goods.manufacturer)).map(marked),
    drugNmList: names.map(marked),
    productList: names.map(drugNm => ({ drugNm, specList: [...new Set(known.filter(goods => goods.drugNm === drugNm).map(goods => goods.spec))] })),
  }
}
