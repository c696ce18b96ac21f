/*
 * Brings refunds and returns, which come in different records, into one shape with the field names
 * of returns, so that later code can treat them alike. caseIn settles the head first and gives up
 * without one. Lines and events then come from the return's lists or, where these are missing,
 * from the refund's, renamed on the way.
 */
import type {
  AfterSalesDetail,
  AfterSalesType,
  RefundOrderItemDetailVo,
  RefundOrderItemInfoVo,
  ReturnedOrderVo,
  ReturnOrderOperationLogVo,
  ReturnProductVo,
} from '@/records/after-sales/after-sales'

type ReturnOnly = 'receiverAddr' | 'filePicture' | 'returnedOrderNum'

/** A refund or return under the names of returns. */
export interface ReviewedCase {
  /** What it was opened as, whatever the server sent. */
  type: AfterSalesType
  /**
   * What was really sent for a case opened as a return; undefined for one opened as a refund.
   */
  shType?: AfterSalesType
  /** Of the refund or return. */
  num: string
  head: Omit<ReturnedOrderVo, ReturnOnly> & Partial<Pick<ReturnedOrderVo, ReturnOnly>>
  lines: ReturnProductVo[]
  events: ReturnOrderOperationLogVo[]
}

/**
 * The spread keeps the refund's own names as well; the names of returns are added to them.
 */
const refundHead = (info: RefundOrderItemInfoVo): ReviewedCase['head'] => ({
  ...info,
  returnedOrderStat: info.refundStat,
  returnedOrderId: info.refundOrderId,
  returnFreightAmount: info.freightAmount,
  salesmanName: info.salesManName,
  remark: info.refundRemark,
  descr: info.refundDesc,
  returnedOrderAmount: info.refundAmount,
})

const refundLine = (line: RefundOrderItemDetailVo): ReturnProductVo => ({
  ...line,
  unitPrice: line.settlePrice,
  returnOrderQuntity: line.returnedQuantity,
  returnedOrderItemId: line.refundOrderItemId,
})

/** What is shown as a return may come as a refund. Nothing without a head. */
export function caseIn(type: AfterSalesType, answer: AfterSalesDetail | null): ReviewedCase | undefined {
  // A case opened as a refund ignores return data in the answer. Spreading null gives an empty
  // object, so a missing answer simply ends without a head.
  const { returnedOrderVo, returnProductVos, returnOrderOperationLogVos, refundOrderItemInfoVo } = type === 'RETURNED'
    ? { ...answer }
    : { refundOrderItemInfoVo: answer?.refundOrderItemInfoVo }
  const head = returnedOrderVo ?? (refundOrderItemInfoVo && refundHead(refundOrderItemInfoVo))
  if (!head)
    return undefined
  // An empty list of the return is kept as it is; only a missing one falls back to the refund's.
  return {
    type,
    shType: type === 'RETURNED' ? (returnedOrderVo ? 'RETURNED' : 'REFUND') : undefined,
    num: returnedOrderVo?.returnedOrderNum ?? refundOrderItemInfoVo?.refundOrderNum ?? '',
    head,
    lines: returnProductVos ?? answer?.refundOrderItemDetailVoList?.map(refundLine) ?? [],
    events: returnOrderOperationLogVos
      ?? answer?.refundOrderOperationLogVoList?.map(event => ({ ...event, operationExplains: event.operationExplain }))
      ?? [],
  }
}
