/*
 * Turns the facts of a product into the labelled rows of a table, in the order they are shown. Two
 * choices shape the list: `expanded` lets the further rows in between the basic ones, and
 * `forSalesman` adds the expiry, folded or not. A missing value either drops its row, gets a
 * placeholder or stays undefined, depending on the row.
 */
import type { ProductDetail } from '@/records/goods/goods-detail'

/** What the table reads of a product. */
export type GoodsFacts = Partial<Pick<
  ProductDetail,
  'brandNm' | 'drugNm' | 'productCode' | 'otcType' | 'zyOrigin' | 'zyGrade' | 'zyWeight'
  | 'approvalNumber' | 'medicareType' | 'medicareNum' | 'manufacturer' | 'spec' | 'unit' | 'expDate' | 'packTotal'
>>

export interface SpecRow {
  label: string
  value?: string | number
  /** The value can be copied. */
  copies?: boolean
}

/** Rows that everybody needs, with the others between them once the table is `expanded`. */
export function specRows(goods: GoodsFacts, { expanded, forSalesman }: { expanded: boolean, forSalesman: boolean }): SpecRow[] {
  const further = (...rows: SpecRow[]) => expanded ? rows : []
  // Gives no row for a missing or empty value. The insurance category relies on it: '甲' becomes
  // '甲类', but undefined stays undefined and leaves no lone '类'.
  const known = (label: string, value?: string) => value ? [{ label, value }] : []
  // `copies` of the insurance code follows the real value, so the placeholder '-' is not offered
  // for copying.
  return [
    { label: '品牌', value: goods.brandNm || '-' },
    ...further(
      { label: '商品名称', value: goods.drugNm },
      { label: '商品编码', value: goods.productCode },
      { label: '处方类型', value: goods.otcType },
      ...known('产地', goods.zyOrigin),
      ...known('等级', goods.zyGrade),
      ...known('重量(装量)', goods.zyWeight),
      { label: '批准文号', value: goods.approvalNumber },
      ...known('医保类别', goods.medicareType && `${goods.medicareType}类`),
      { label: '医保码', value: goods.medicareNum || '-', copies: Boolean(goods.medicareNum) },
    ),
    { label: '厂家(上市许可持有人)/产地', value: goods.manufacturer },
    { label: '规格', value: goods.spec },
    { label: '单位', value: goods.unit },
    ...forSalesman ? [{ label: '最近/远效期', value: goods.expDate || '暂无' }] : [],
    ...further({ label: '件包装', value: goods.packTotal }),
  ]
}
