/*
 * Turns a product into the label and value rows of its description: a short fixed set for outside
 * promoters, or a list that grows when it is unfolded.
 */
import type { PromotedProduct } from '@/records/promoters/promoted-goods'

export interface DescriptionRow { label: string, value: string, copies?: boolean }

/**
 * Null, undefined and an empty text give way to `missing`, while the number 0 is shown as "0".
 */
const row = (label: string, value?: string | number | null, missing = '-'): DescriptionRow =>
  ({ label, value: String(value ?? '') || missing })

/** What a promoter from outside the house learns of a product. */
export const externalRows = ({ drugNm, manufacturer, spec, unit }: PromotedProduct) =>
  [row('商品名称', drugNm), row('厂家', manufacturer), row('规格/单位', `${spec || '-'}/${unit || '-'}`)]

export function descriptionRows(goods: PromotedProduct, isUnfolded: boolean): DescriptionRow[] {
  const first = [row('品牌', goods.brandNm), row('商品名称', goods.drugNm), row('商品编码', goods.productCode), row('处方类型', goods.otcType)]
  // The first four rows keep their places in both states. 医保码 can be copied when it has a value,
  // so its "-" cannot.
  return !isUnfolded
    ? first
    : [
        ...first,
        row('批准文号', goods.approvalNumber),
        { ...row('医保码', goods.medicareNum), copies: Boolean(goods.medicareNum) },
        row('厂家(上市许可持有人)/产地', goods.manufacturer),
        row('规格', goods.spec),
        row('单位', goods.unit),
        row('最近/远效期', goods.expDate, '暂无'),
        row('件包装', goods.packTotal),
      ]
}
