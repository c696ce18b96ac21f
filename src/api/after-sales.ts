/*
 * Calls for refunds and returns of orders and for goods out of stock. Each function hands its
 * argument unchanged to the shared HTTP client, with a path from servicePath, and returns the
 * client's promise typed by the expected data. For a new refund, findOrderItemIsSend is asked
 * first, and buyersSaveRefundOrder sends it when no line stands against it.
 */
import type { OrderItemIsSendVo, RefundOrderSaveVo, ReturnsAndRefundsVo } from '@/records/after-sales'
import type { DictEntry } from '@/records/app'
import type { OutOfStockCondition, OutOfStockVo } from '@/records/out-of-stock'
import type { PageQuery, PageResult } from '@/records/page'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'
import { secondVersion } from '@/core/request/headers'

export const pageReturnsAndRefundsList = (query: PageQuery<{ keyword: string, returnedOrderStat: string, type: string }>) =>
  $_http.post<PageResult<ReturnsAndRefundsVo>>(servicePath('lht/returnsAndRefunds/pageReturnsAndRefundsList'), query)

export const initiateRefundAgain = (refund: { refundOrderId: string }) =>
  $_http.get(servicePath('refundOrder/initiateRefundAgain'), refund)

/** The lines that stand against a refund; none lets it go on. */
export const findOrderItemIsSend = (refund: { orderId: string, orderItemQuantityList: { applyNum: number, orderItemId: string }[] }) =>
  $_http.post<OrderItemIsSendVo[]>(servicePath('refundOrder/findOrderItemIsSend'), refund)

export const buyersSaveRefundOrder = (refund: RefundOrderSaveVo) =>
  $_http.post(servicePath('refundOrder/buyersSaveRefundOrder'), refund)

/**
 * The third argument carries the second-version headers, which the other calls here do without.
 */
export const getComplaintTypeList = (kind: { type: 'SERVICE_REASON' }) =>
  $_http.get<{ oneLevelList: Pick<DictEntry, 'dictLabel' | 'dictValue'>[] }>(servicePath('complaint/getComplaintTypeList'), kind, secondVersion)

export const outOfStockPageList = (query: PageQuery<OutOfStockCondition>) =>
  $_http.post<PageResult<OutOfStockVo>>(servicePath('outOfStock/pageList'), query)
