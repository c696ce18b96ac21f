import type { YesNo } from '../app/page'

export interface CustomerService {
  type: 'url' | 'tel' | 'other'
  value: string
  corpid?: string
}

/** The organisation a session works in. */
export interface DefaultOrg {
  orgId: string
  merchantCode: string
  orgNm: string
  abbreviation: string
  merchantId: string
  merchantNm: string
  /** Goods without stock may be sold. */
  isOverstockSales: YesNo
  returnGoodsStatus?: string
  isUseMiddleground?: YesNo
  isOpenHG?: YesNo
  customerService?: CustomerService
}

/** An organisation as the list of the user's organisations names it. */
export interface OrgNameItem {
  orgId: string
  orgName: string
  shortName: string
  /** The one the session works in. */
  currentOrg: boolean
}
