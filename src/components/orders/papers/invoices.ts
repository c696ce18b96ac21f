/*
 * Loads an order's invoices into a record and describes the row that hands them on. The record's
 * state decides both the text of the row and what opening it does.
 */
import type { Page } from '@/core/navigation'
import { invoiceList } from '@/api/orders/order-papers'
import { useRecord } from '@/core/lists/record'
import { shareInvoices } from './papers'

const texts = { coming: '加载中...', there: '下载发票', nothing: '暂无发票可下载', failed: '加载失败，点击重试' }

export type Invoices = ReturnType<typeof useInvoices>

export function useInvoices(orderId: string) {
  const invoices = useRecord(() => invoiceList({ orderId }))
  void invoices.refresh()
  return invoices
}

/** The line of an order's papers that hands its invoices on. */
export const invoiceRow = (page: Page, invoices: Invoices, customer: string) => ({
  label: '发票信息',
  text: texts[invoices.state],
  leadsOn: invoices.state === 'there',
  // Only a failed load is repeated. While the invoices are still coming, or when there are none,
  // opening does nothing.
  open() {
    if (invoices.state === 'failed')
      return invoices.refresh()
    if (invoices.state === 'there')
      return shareInvoices(page, invoices.data!, customer)
  },
})
