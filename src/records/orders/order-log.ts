import type { YesNo } from '../app/page'

/** What an entry of a log is about: a sales document, goods out of stock, a return or a refund. */
export type LinkedRecord = 'DISTRIBUTION' | 'OUT_OF_STOCK_SALE' | 'OUT_OF_STOCK' | 'RETURN' | 'REFUND'

export interface OrderOperationLogVo {
  operationExplainString: string
  operationTime: string
  operationManNm: string
  dataType?: LinkedRecord
  /** "Y": the linked record can be opened. */
  isJump: YesNo
  objectId?: string
}

/** A sales document that the ERP made from an order. */
export interface OrderLogisticsVo {
  saleOrderNo: string
  specificationNum: number
  /** Pieces; in a line's records, those of this line. */
  productNum: number
  logisticsState: string
}

export interface OrderLogVo {
  /** Newest first. */
  orderOperationLogVo: OrderOperationLogVo[]
  logisticsVos: OrderLogisticsVo[]
}

export interface DetailLogVo {
  logContent: string
  operationType?: LinkedRecord
  isJump: YesNo
  objectId?: string
  operator: string
  createTime: string
}

export interface OrderItemLogVo {
  detailLogVos: DetailLogVo[]
  logisticsVos: OrderLogisticsVo[]
}

/** How far a line has been invoiced and sent. */
export interface DistributionInformationVo {
  productNm: string
  originalUnitPrice: string
  spec: string
  unit: string
  num: number
  manufacturer: string
  distributionNum: number
  actualOutboundQuantity: number
  /** "Y": handed on as out of stock. */
  isOutOfStock: YesNo
  distributionItemVoList: DistributionItemVo[]
}

export interface DistributionItemVo {
  createTime: string
  distributionNum: number
  batch: string
  expDate?: string
  approvalNumber?: string
}
