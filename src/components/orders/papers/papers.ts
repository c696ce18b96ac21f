/*
 * Names the invoices, delivery notes and drug reports of an order and shares them on behalf of a
 * page. Notes and reports are fetched through shareAsked, which ends in shareFound; invoices and
 * lists at hand skip the fetch.
 */
import type { Document } from '@/components/documents/share-documents'
import type { Page } from '@/core/navigation'
import type { DrugReportVo, InvoiceInfoVo } from '@/records/orders/order-papers'
import { downloadDrugReport, getSellLpzReportData } from '@/api/orders/order-papers'
import { shareDocuments } from '@/components/documents/share-documents'
import { getTime } from '@/core/util/dates'
import { $_msg } from '@/core/util/toast'

export const shareInvoices = (page: Page, invoices: InvoiceInfoVo[], customer: string) => shareDocuments(
  page,
  invoices.map(({ invoiceUrl }, index) => ({ address: invoiceUrl, name: `发票${index + 1}` })),
  `${customer}-${getTime().replace(/\D/g, '')}-发票`,
)

/**
 * An empty list ends in a toast and never reaches shareDocuments.
 */
export const shareFound = (page: Page, documents: Document[], how?: { isPartEnough: boolean }) =>
  documents.length ? shareDocuments(page, documents, String(Date.now()), how) : $_msg('暂无数据')

export const noteDocuments = (addresses: string[]): Document[] =>
  addresses.map((address, index) => ({ address, name: `随货同行单-${index + 1}` }))

/**
 * The number at the end keeps reports for the same drug and batch apart, as the date is the same
 * for all of them. A missing drug name or batch shows as '-'.
 */
export const reportDocuments = (reports: DrugReportVo[]): Document[] => reports.map(({ drugNm, lotNo, filePath }, index) =>
  ({ address: filePath, name: `【${drugNm || '-'}】批号_${lotNo || '-'}_${getTime('yyyy-MM-dd')}_${index + 1}` }))

async function shareAsked(page: Page, ask: () => Promise<Document[]>, how?: { isPartEnough: boolean }) {
  // Undefined marks a failed fetch; an empty list is an answer and goes on to shareFound.
  const documents = await page.behindMask(ask()).catch(() => undefined)
  // Comes before both outcomes, so that a page closed during the fetch brings up neither documents
  // nor a toast.
  if (page.isClosed())
    return
  return documents ? shareFound(page, documents, how) : $_msg('下载失败')
}

export const shareNotes = (page: Page, orderId: string, how?: { isPartEnough: boolean }) => shareAsked(page, async () =>
  noteDocuments(((await getSellLpzReportData({ orderId })).data ?? []).map(note => note.weburl)), how)

export const shareReports = (page: Page, orderId: string) => shareAsked(page, async () =>
  reportDocuments((await downloadDrugReport({ orderId })).data ?? []))
