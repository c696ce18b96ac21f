/*
 * Leads from an entry of an order's log to the page of the record it names, with the parameters
 * that page is opened with.
 */
import type { usePage } from '@/core/navigation'
import type { OrderVo } from '@/records/orders/order-detail'
import type { LinkedRecord } from '@/records/orders/order-log'

/** From the log of the order, or from that of one of its lines. */
export type LogMode = 'jump' | 'jumps'

type Opener = ReturnType<typeof usePage>['open']

/**
 * The number passed in is that of the linked document, while buyer and start date come from the
 * order.
 */
export const openSalesDocument = (open: Opener, { buyersId, createDate }: OrderVo, orderNum: string) =>
  open('pagesSalesman/salesman/customer/salesOrderDetail', { type: 'jump', buyersId, isAll: 'Y', orderNum, startDate: createDate })

/** Opens what an entry of a log is about. */
export function openLinkedRecord(open: Opener, order: OrderVo, kind: LinkedRecord, objectId: string, mode: LogMode) {
  switch (kind) {
    case 'DISTRIBUTION':
      return openSalesDocument(open, order, objectId)
    case 'OUT_OF_STOCK':
    case 'OUT_OF_STOCK_SALE':
      // The mode decides what objectId means: 'jump' sends it as orderNo, 'jumps' as
      // orderDetailNo.
      return open('pagesOrder/out-of-stock-order/detail', {
        type: mode,
        [mode === 'jump' ? 'orderNo' : 'orderDetailNo']: objectId,
        startDate: order.createDate,
      })
    // Returns and refunds share a page and differ by type, where RETURN becomes 'RETURNED'.
    case 'RETURN':
      return open('pagesOrder/check-order/detail', { id: objectId, type: 'RETURNED' })
    case 'REFUND':
      return open('pagesOrder/check-order/detail', { id: objectId, type: 'REFUND' })
  }
}
