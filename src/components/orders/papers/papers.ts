import type { Document } from '@/components/documents/share-documents'
import type { DrugReportVo, InvoiceInfoVo } from '@/records/orders/order-papers'
import { downloadDrugReport, getSellLpzReportData } from '@/api/orders/order-papers'
import { shareDocuments } from '@/components/documents/share-documents'
import { getTime } from '@/core/util/dates'
import { $_msg } from '@/core/util/toast'
import { behindMask } from '@/platform/dialogs/loading'
import { pageStack } from '@/platform/pages'

export const shareInvoices = (invoices: InvoiceInfoVo[], customer: string) => shareDocuments(
  invoices.map(({ invoiceUrl }, index) => ({ address: invoiceUrl, name: `发票${index + 1}` })),
  `${customer}-${getTime().replace(/\D/g, '')}-发票`,
)

export const shareFound = (documents: Document[], how?: { isPartEnough: boolean }) =>
  documents.length ? shareDocuments(documents, String(Date.now()), how) : $_msg('暂无数据')

export const noteDocuments = (addresses: string[]): Document[] =>
  addresses.map((address, index) => ({ address, name: `随货同行单-${index + 1}` }))

export const reportDocuments = (reports: DrugReportVo[]): Document[] => reports.map(({ drugNm, lotNo, filePath }, index) =>
  ({ address: filePath, name: `【${drugNm || '-'}】批号_${lotNo || '-'}_${getTime('yyyy-MM-dd')}_${index + 1}` }))

async function shareAsked(ask: () => Promise<Document[]>, how?: { isPartEnough: boolean }) {
  const page = pageStack.top.value
  const documents = await behindMask(ask()).catch(() => undefined)
  if (page?.isClosed())
    return
  return documents ? shareFound(documents, how) : $_msg('下载失败')
}

export const shareNotes = (orderId: string, how?: { isPartEnough: boolean }) => shareAsked(async () =>
  noteDocuments(((await getSellLpzReportData({ orderId })).data ?? []).map(note => note.weburl)), how)

export const shareReports = (orderId: string) => shareAsked(async () => reportDocuments((await downloadDrugReport({ orderId })).data ?? []))
