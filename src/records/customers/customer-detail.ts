import type { BuyersLicenseRel, LicenseStatus } from './customer'
import type { YesNo } from '../app/page'
import type { Receiver } from './receiver'

export interface CustomerLabelVo {
  labelId: string
  labelNm: string
}

/** How the customer's shop is run. */
export interface BuyersDetailsVo {
  customerLabelVo: CustomerLabelVo[]
  buyersVibe: string
  /** Kinds of goods on the shelves. */
  operateNum: string
  monthlyTurnover: string
  personnelNum: string
  /** Square metres. */
  area: string
  refrigerate: string
}

export interface BuyersBankcardVo {
  payee: string
  depositBank: string
  accountNum: string
}

export interface BuyersDetails {
  buyersId: string
  buyersNo: string
  buyersNm: string
  customerTypeName: string
  salesmanName?: string
  /** GCJ-02; no position when either is missing or 0. */
  latitude?: number
  longitude?: number
  buyersAddressVo?: Receiver
  buyersBankcardVos?: BuyersBankcardVo[]
  buyersDetailsVo?: BuyersDetailsVo
  /** Orders, last purchase and monthly average of the last 12 months. */
  procurementCycle?: string
  latestDate?: string
  purchaseAmount?: string
  activitys?: string
  isManufacturerFactory?: YesNo
}

/** Orders of the last 30 days, made in the app or straight in the ERP. */
export interface RecentOrderStatistics {
  type: 'ONLINE_ORDER' | 'OFFLINE_ORDERS'
  orderCount: number
  orderAmount: string
}

/** What the customer's page changes of it; label ids are joined by ",". */
export type BuyersDetailsChange = { buyersId: string, buyersPortrait?: string } & Partial<Omit<BuyersDetailsVo, 'customerLabelVo'>>

export interface BuyersQualifications {
  /** "PART_EXPIRE": a licence has expired that is not required. */
  newLicenseStatus: LicenseStatus | 'PART_EXPIRE'
  /** "LACK": `lackLicense` names what is missing. */
  licenseStatus: LicenseStatus
  lackLicense?: string
  buyerTypeCode?: string
  licenseData: BuyersLicenseRel[]
}
