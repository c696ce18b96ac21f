import type { YesNo } from '../app/page'

/** Whether a customer may buy a product, rule by rule. Each verdict is a text; any may be missing. */
export interface ControlSalesDetails {
  channelStatus?: string
  /** "Y": the seller keeps it from him. */
  isProductControl?: YesNo
  buyersLicenseStatus?: string
  byersCreditStatus?: string
  purchaseStatus?: string
  regionLimitation?: string
  buyerPrice?: string
  appointPrice?: string
  groupPrice?: string
  isLimit?: YesNo
  /** The most of one order. */
  limitQuantity?: number
  limitQuantityDay?: number
  limitQuantityWeek?: number
  limitQuantityMonth?: number
  salesStock?: number
}
