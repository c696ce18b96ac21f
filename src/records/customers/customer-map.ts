import type { BuyersReceiverAddr } from './customer'
import type { CustomerLabelVo } from './customer-detail'
import type { YesNo } from '../app/page'

/** When the goods that are looked for were last bought: whenever, within three months, within half a year. */
export type SearchTime = 'NO_LIMIT' | 'MARCH' | 'JUNE'

/** Around which point customers are listed, and which of them. */
export interface DistanceCondition {
  /** GCJ-02. */
  lat: number
  lon: number
  /** None: customers of every type. */
  buyerTypeCodes: string[]
  /** Name or number. */
  searchText?: string
  /** These two leave nobody out: they say of which purchases the answer tells. */
  searchTime?: SearchTime
  productIdList?: string[]
}

/** A customer near a point. */
export interface DistanceBuyer {
  buyersId: string
  buyersNm: string
  customerTypeName: string
  buyersAddressList?: Pick<BuyersReceiverAddr, 'receiverAddr'>[]
  /** GCJ-02; no position when either is missing or 0. */
  latitude?: number
  longitude?: number
  /** Metres from the point that was asked about. */
  distance?: number
  ettleAccountId: string
  /** The last purchase of the goods that were asked for. */
  lastSellDate?: string
  lastSellQuantity?: number
}

/** What the salesman should know of a customer whom he is about to visit. */
export interface BuyersCard {
  latitude?: number
  longitude?: number
  /** Metres from the place that was sent, the salesman's. */
  distance?: number
  labels?: Pick<CustomerLabelVo, 'labelNm'>[]
  /** "Y": `buyKindNum` is to be shown, how many products he has ever bought. */
  showBuyKindNum?: YesNo
  buyKindNum?: number
  /** "Y": `supplierProductNum` is to be shown, how many of them are the salesman's. */
  showSupplierProductNum?: YesNo
  supplierProductNum?: number
  /** Of the last three months. */
  orderNum?: number
  orderAmount?: number | string
}
