import type { PkGoods, PkSalesSummary } from '@/records/goods/goods-comparison'
import type { StockVo } from '@/records/goods/goods'
import { $parseFloat, toFixed } from '@/core/util/amount'
import { priceText } from '@/core/util/money'

/** What a table compares, by the names of the fields. */
export interface Compared {
  productId: string
  priceStr?: string
  isProductControl?: string
}

/** Stock and sales control of a product. */
export const stockOf = (goods?: PkGoods, control: PkGoods['productCheckInfo'] = goods): Compared | undefined => goods && {
  ...goods.stockVo,
  productId: goods.productId,
  isProductControl: control?.isProductControl === 'Y' ? '是' : '否',
}

export interface Row {
  label: string
  key: string
  /** Stands for an empty value. */
  empty?: string
  /** A price or amount: the lower one is marked. */
  isMoney?: boolean
}

/** Checks the names of the fields. */
const rows = <Fields>(rows: (Row & { key: keyof Fields })[]): Row[] => rows

export const baseRows = rows<PkGoods>([
  { label: '商品名称', key: 'drugNm' },
  { label: '规格', key: 'spec' },
  { label: '单位', key: 'unit' },
  { label: '剂型', key: 'dosageForm' },
  { label: '厂家', key: 'manufacturer' },
  { label: '处方类型', key: 'otcType' },
  { label: '近/远效期', key: 'expDate', empty: '-' },
  { label: '件包装', key: 'packTotal' },
  { label: '品牌', key: 'brandNm' },
  { label: '医保码', key: 'medicareNum', empty: '-' },
])

export const priceRows = rows<PkGoods>([
  { label: '当前客户采购', key: 'price', empty: '-', isMoney: true },
  { label: '建议零售价', key: 'retailPrice', empty: '-', isMoney: true },
  { label: '挂网价', key: 'skuPrice', empty: '-', isMoney: true },
  { label: '上次销价', key: 'lastSellPrice', empty: '-', isMoney: true },
  { label: '外部B2B价格', key: 'ysbPrice', empty: '-', isMoney: true },
])

export const stockRows = rows<StockVo & PkGoods>([
  { label: '总库存', key: 'stockQuantity', empty: '-' },
  { label: '可销库存', key: 'salesStockQuantity', empty: '-' },
  { label: '是否控销', key: 'isProductControl', empty: '-' },
])

export const salesRows = rows<PkSalesSummary>([
  { label: '有效销量', key: 'salesNumber', empty: '-' },
  { label: '有效金额', key: 'salesAmount', empty: '-', isMoney: true },
  { label: '成交客户数', key: 'buyersNumber', empty: '-' },
  { label: '成交订单数', key: 'orderNumber', empty: '-' },
])

const valueOf = (goods: Compared | undefined, key: string) => (goods as Record<string, unknown> | undefined)?.[key]

/** Zero as a number says that there is no price; "0.00" is one. */
const isFilled = (value: unknown) => value !== undefined && value !== null && value !== '' && value !== 0

/** What stands in a product's column; nothing before its record is here. */
export function cellText({ key, empty = '', isMoney }: Row, goods?: Compared): string {
  const value = valueOf(goods, key)
  if (!goods || value === undefined)
    return ''
  const text = value === null || value === '' ? empty : String(value)
  if (!isMoney || !isFilled(value))
    return text
  return priceText(typeof value === 'number' ? toFixed(value, Infinity) : text, { sign: '￥' })
}

/** The compared product's cell also says how its price differs from the reference product's own. */
export function comparedCell(row: Row, goods?: Compared, compareGoods?: Compared): { text: string, difference?: 'lower' | 'higher' } {
  const { key, isMoney } = row
  if (key === 'price' && compareGoods?.priceStr === '未定价')
    return { text: '未定价' }
  const text = cellText(row, compareGoods)
  if (!isMoney || !isFilled(valueOf(compareGoods, key)))
    return { text }
  const [ours, theirs] = [valueOf(goods, key), valueOf(compareGoods, key)].map(value => isFilled(value) ? $parseFloat(String(value)) : 0)
  return { text, difference: theirs! < ours! ? 'lower' : theirs! > ours! ? 'higher' : undefined }
}
