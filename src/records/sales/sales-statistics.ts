import type { ProductVo } from '../goods/goods'

/** What was sold when, and by whom: without a salesman, what the user himself has sold. */
export interface SoldCondition {
  keyword: string
  /** "OTHER": from `startDate` to `endDate`, such as "2024-05-07". */
  dateType: 'TODAY' | 'MONTH' | 'OTHER'
  startDate: string
  endDate: string
  salesManId?: string
  salesManType?: string
}

export interface SoldProduct extends Pick<
  ProductVo,
  'productId' | 'productCode' | 'drugNm' | 'productNm' | 'spec' | 'manufacturer' | 'otcType'
> {
  totalNum: number
}

export interface ProductBuyer {
  buyersNm: string
  totalNum: number
}
