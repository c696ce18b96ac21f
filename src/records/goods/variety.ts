import type { GoodsIdentity, StockVo } from './goods'
import type { YesNo } from '../app/page'

/** What one company of the group offers. */
export interface CompanyOffer {
  orgNm: string
  /** Listed price. */
  skuPrice?: string
  stockQuantity: number
  stockVo?: StockVo
}

/** One product in all companies of the group. */
export interface VarietyDetail extends Pick<GoodsIdentity, 'drugNm' | 'productCode' | 'spec' | 'unit' | 'manufacturer'> {
  /** "RX", "A_OTC", "B_OTC" or "OTHER". */
  otcType: string
  isConcludingSpecialDrugs: YesNo
  productVoList: CompanyOffer[]
}
