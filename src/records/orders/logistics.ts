import type { YesNo } from '../app/page'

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
  /** Pieces of the order's line, and those in this parcel. */
  num: number
  sendQuantity: number
  /** As `sendQuantity`. */
  quantity: number
}

export interface PackageVo {
  packageId: string
  orderId: string
  /** "N": on the way. */
  isBuyerSigned: YesNo
  sendTime: string
  /** Empty while no waybill is known. */
  logisticsInfoVos: LogisticsInfoVo[]
  itemDetailVos: PackageItem[]
}
