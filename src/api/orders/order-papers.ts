/*
 * Fetches the papers that go with an order: invoices, drug reports and the data of the sell-lpz
 * report. Three calls start from an `orderId`; the two offline ones start from a document number
 * or from lots. All of them answer with a list.
 */
import type { DrugReportVo, InvoiceInfoVo, SalesPaperVo, SellLpzReportVo } from '@/records/orders/order-papers'
import type { OneOrder } from './orders'
import { ask } from '@/core/client'

export const invoiceList = (order: OneOrder) =>
  ask.get<InvoiceInfoVo[]>('invoiceInfo/invoiceList', order)

export const getSellLpzReportData = (order: OneOrder) =>
  ask.get<SellLpzReportVo[]>('lht/order/getSellLpzReportData', order)

export const downloadDrugReport = (order: OneOrder) =>
  ask.get<DrugReportVo[]>('order/downloadDrugReport', order)

/** The same papers by the number of a sales document. */
export const getSellLpzReportDataOfflineOrder = (order: { orderNo: string }) =>
  ask.get<SalesPaperVo[]>('lht/order/getSellLpzReportDataOfflineOrder', order)

/**
 * Asks by lot instead of by order: each entry pairs a product code with a batch number.
 */
export const downloadDrugReportOfflineOrder = (lots: { drugReportOrderIns: { productCode: string, batchNumber: string }[] }) =>
  ask.post<DrugReportVo[]>('lht/order/downloadDrugReportOfflineOrder', lots)
