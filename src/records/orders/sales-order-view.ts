/** A line of a sales order, with what was sent and taken back. */
export interface NoOperateOrderLine {
  drugNm: string
  originalUnitPrice: number | string
  spec: string
  unit: string
  quantity: number | string
  manufacturer: string
  returnNumber?: number | string
  /** Lot and its expiry. */
  batch?: string
  expDate?: string
  shipNumber?: number | string
  createTime?: string
}

/** A sales order that is only looked at. Without a receiver it is fetched. */
export interface NoOperateOrderDetail {
  buyersNm?: string
  receiverName?: string
  receiverTel?: string
  receiverAddress?: string
  selfPickupName?: string
  selfPickupMobile?: string
  selfPickupIdentityCard?: string
  detailVoList?: NoOperateOrderLine[]
  submitTime?: string
  submitUserName?: string
  salesmanName?: string
  payType?: string
  remark?: string
}
