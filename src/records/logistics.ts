/*
 * Describes the parcels of an order and their way: a package lists its goods and may name its
 * waybills, whose number and company recur in the record that holds a waybill's steps.
 */
import type { YesNo } from './page'

export interface LogisticsStep {
  /** "yyyy-MM-dd HH:mm:ss". */
  updateTime: string
  remark: string
  logisticsStat: string
}

/** The way of one waybill, newest step first. */
export interface WmsLogisticsVo {
  logisticsOrderNum: string
  logisticsCompanyNm: string
  result: LogisticsStep[]
}

export interface LogisticsInfoVo {
  logisticsOrderNum: string
  logisticsCompanyNm: string
  systemCode: string
}

export interface PackageItem {
  productId: string
  drugNm: string
  productNm: string
  spec: string
  unit: string
  manufacturer: string
  originalUnitPrice: string
  thumbnailUrl: string
  num: number
  sendQuantity: number
}

export interface PackageVo {
  packageId: string
  orderId: string
  /** "N": on the way. */
  isBuyerSigned: YesNo
  sendTime: string
  /**
   * May be missing, so a reader needs a fallback before going through it.
   */
  logisticsInfoVos?: LogisticsInfoVo[]
  itemDetailVos: PackageItem[]
}
