import type { DrugReportVo, InvoiceInfoVo, SalesPaperVo, SellLpzReportVo } from '@/records/orders/order-papers'
import type { OneOrder } from './orders'
import { $_http } from '@/core/client'

/** The server may have to make them first. */
const patiently = { timeout: 60_000 }

export const invoiceList = (order: OneOrder) =>
  $_http.get<InvoiceInfoVo[]>('invoiceInfo/invoiceList', order)

export const getSellLpzReportData = (order: OneOrder) =>
  $_http.get<SellLpzReportVo[]>('lht/order/getSellLpzReportData', order, patiently)

export const downloadDrugReport = (order: OneOrder) =>
  $_http.get<DrugReportVo[]>('order/downloadDrugReport', order, patiently)

/** The same papers by the number of a sales document. */
export const getSellLpzReportDataOfflineOrder = (order: { orderNo: string }) =>
  $_http.get<SalesPaperVo[]>('lht/order/getSellLpzReportDataOfflineOrder', order, patiently)

export const downloadDrugReportOfflineOrder = (lots: { drugReportOrderIns: { productCode: string, batchNumber: string }[] }) =>
  $_http.post<DrugReportVo[]>('lht/order/downloadDrugReportOfflineOrder', lots, patiently)
