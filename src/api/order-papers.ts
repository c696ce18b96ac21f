import type { DrugReportVo, InvoiceInfoVo, SalesPaperVo, SellLpzReportVo } from '@/records/order-papers'
import type { OneOrder } from './orders'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export const invoiceList = (order: OneOrder) =>
  $_http.get<InvoiceInfoVo[]>(servicePath('invoiceInfo/invoiceList'), order)

export const getSellLpzReportData = (order: OneOrder) =>
  $_http.get<SellLpzReportVo[]>(servicePath('lht/order/getSellLpzReportData'), order)

export const downloadDrugReport = (order: OneOrder) =>
  $_http.get<DrugReportVo[]>(servicePath('order/downloadDrugReport'), order)

/** The same papers by the number of a sales document. */
export const getSellLpzReportDataOfflineOrder = (order: { orderNo: string }) =>
  $_http.get<SalesPaperVo[]>(servicePath('lht/order/getSellLpzReportDataOfflineOrder'), order)

export const getInvoiceOfflineOrder = (order: { orderNo: string }) =>
  $_http.get<SalesPaperVo[]>(servicePath('lht/order/getInvoiceOfflineOrder'), order)

export const downloadDrugReportOfflineOrder = (lots: { drugReportOrderIns: { productCode: string, batchNumber: string }[] }) =>
  $_http.post<DrugReportVo[]>(servicePath('lht/order/downloadDrugReportOfflineOrder'), lots)
