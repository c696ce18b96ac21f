/*
 * Fetches an order's delivery notes or drug reports, gives each address a readable name and hands
 * them to shareDocuments; invoices arrive already loaded. Notes and reports go through shareAsked,
 * which answers a failed or empty fetch with a toast.
 */
import type { Document } from '@/components/documents/share-documents'
import type { InvoiceInfoVo } from '@/records/order-papers'
import { downloadDrugReport, getSellLpzReportData } from '@/api/order-papers'
import { shareDocuments } from '@/components/documents/share-documents'
import { getTime } from '@/core/util/dates'
import { $_msg } from '@/core/util/toast'

/**
 * The time is stripped to its digits, so that no separators from it end up in the name.
 */
export const shareInvoices = (invoices: InvoiceInfoVo[], customer: string) => shareDocuments(
  invoices.map(({ invoiceUrl }, index) => ({ address: invoiceUrl, name: `发票${index + 1}` })),
  `${customer}-${getTime().replace(/\D/g, '')}-发票`,
)

async function shareAsked(ask: () => Promise<Document[]>, how?: { isPartEnough: boolean }) {
  // A rejection becomes undefined, which keeps it apart from an empty list: the one says 下载失败, the
  // other 暂无数据.
  const documents = await ask().catch(() => undefined)
  if (!documents)
    return $_msg('下载失败')
  return documents.length ? shareDocuments(documents, String(Date.now()), how) : $_msg('暂无数据')
}

export const shareNotes = (orderId: string, how?: { isPartEnough: boolean }) => shareAsked(async () =>
  ((await getSellLpzReportData({ orderId })).data ?? []).map(({ weburl }, index) => ({ address: weburl, name: `随货同行单-${index + 1}` })), how)

export const shareReports = (orderId: string) => shareAsked(async () =>
  ((await downloadDrugReport({ orderId })).data ?? []).map(({ drugNm, lotNo, filePath }, index) =>
    ({ address: filePath, name: `【${drugNm || '-'}】批号_${lotNo || '-'}_${getTime('yyyy-MM-dd')}_${index + 1}` })))
