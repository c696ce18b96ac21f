import type { YesNo } from '../app/page'

/** Under review, being fetched, being taken into stock, done. */
export type ReturnStatCode = 'EXAMINE' | 'PICKED' | 'STORAGE' | 'FINISH'

/** A line of a return task, and a product that could become one. */
export interface OrderReturnTaskDetailVo {
  /** The sales line that the goods come from; a task holds it once. */
  lno: string
  /** Number of the sales document. */
  salesId: string
  productCode: string
  productNm: string
  manufacturer: string
  spec: string
  unit: string
  batch: string
  salesTime: string
  unitPrice: string
  /** Pieces bought. */
  num: number
  /** Pieces that can go back; of a task's line, those that do. */
  returnNum: number
  /** 1, as number or text: under recall. */
  isRecall: number | string
  returnReason?: string | number
  reason?: string
  purchaserCode?: string
  purchaserName?: string
  transferGoodCode?: string
  transferGoodName?: string
  /** 0: purchaser and forwarder must be chosen anew; -1: they have been chosen on the phone. */
  msgTy?: number
  wayCode: string
  paydaysWay: string
}

/** A sales document with what of it can go back. */
export interface ReturnSalesOrderVo {
  orderNo: string
  salesTime: string
  detailVoList: OrderReturnTaskDetailVo[]
}

export interface ReturnSalesCondition {
  buyersId: string
  /** "yyyy-MM-dd HH:mm:ss" */
  startDate?: string
  endDate?: string
  productNm?: string
  productCode?: string
  salesId?: string
}

/** Where a customer's goods are fetched. */
export interface ReturnPickupAddressVo {
  deliveryAddressId: string
  address: string
  receiverName: string
  receiverMobile: string
  paydaysWay: string
  wayCode: string
}

export interface ReturnCarrierWayVo {
  cyWayCode: string
  cyWayName: string
}

export interface ReturnReasonVo {
  dictValue: string | number
  dictLabel: string
}

/** Purchasers and forwarders alike. */
export interface ReturnTaskEmployeeVo {
  purchaserCode: string
  employeeName: string
}

/** What creating a task needs, whether it is submitted or kept as a draft; a draft may lack anything. */
export interface ReturnTaskSaveVo {
  /** Missing until the server has kept the task once. */
  orderReturnTaskId?: string
  returnCode: string
  /** Boxes. */
  cases: string
  buyersId: string
  buyersNm: string
  returnReason: string | number
  reason: string
  wayCode: string
  wayCodeName: string
  detailVoList: OrderReturnTaskDetailVo[]
  /** Addresses of the photos, joined by ",". */
  pictIdS: string
  receiverName: string
  receiverMobile: string
  address: string
  deliveryAddressId: string
  paydaysWay: string
}

/** 0: too little left, 1: accepted but for some goods, 2: persons no longer there, 3: recalled goods mixed with others. */
export type PromptStatus = 0 | 1 | 2 | 3

interface Prompt {
  isPrompt: YesNo
  promptStatue?: PromptStatus
  /** Names the goods concerned. */
  promptProduct?: string
}

export interface ReturnTaskPromptVo extends Prompt {
  isSuccess: YesNo
  orderReturnTaskId?: string
  /** The lines as the server now keeps them. */
  detailVoList?: OrderReturnTaskDetailVo[]
}

/** The goods of a task that one purchaser answers for. */
export interface SalesReturnBillVo {
  fetchDtlId: string
  purchaserName: string
  transferGoodName: string
  detailVoList: OrderReturnTaskDetailVo[]
}

export interface ReturnTaskOperateVo {
  operateStatus: string
  operateTime: string
  /** Number of the sales-return bill. */
  returnCode: string
}

export interface ReturnTaskApproveVo {
  /** 0: who started the approval. */
  order: number
  /** Empty at the end. */
  isApproved: YesNo | ''
  /** "End": the approval is over. */
  approveNode: string
  approveAction: string
  approveReason: string
  approve: string
  approveTime: string
}

/** A task as lists show it. */
export interface ReturnTaskItem {
  orderReturnTaskId: string
  buyersNm: string
  orderStatusName: string
  /** `batchNumber` is how many batches there are. */
  detailVoList?: { productNm: string, batchNumber: number, returnNum: number }[]
  returnNumber: number
  updateTime: string
  createUserName: string
}

/** A draft as it is offered. */
export type ReturnTaskDraft = Pick<ReturnTaskItem, 'orderReturnTaskId' | 'buyersNm' | 'updateTime'>

/** What a task holds that is filled in; anything may be missing. */
export interface ReturnTaskContent extends Partial<Omit<ReturnTaskSaveVo, 'pictIdS'>> {
  /** As `pictIdS`. */
  picUrl?: string
}

/** A task, or a draft with what has become of its goods since. */
export interface OrderReturnTaskVo extends ReturnTaskContent, Prompt {
  orderReturnTaskId: string
  orderStatusName: string
  pageVoList: SalesReturnBillVo[]
  operateList: ReturnTaskOperateVo[]
  approveVoList: ReturnTaskApproveVo[]
}

export interface ReturnTaskCondition {
  searchProduct: string
  searchBuyers: string
  returnStatCode: ReturnStatCode | 'ALL'
  isMyCreate: YesNo
}
