import type { NextPurchaseOrder } from '@/records/purchases/purchase-handling'
import type { PurchaseErrorCode, PurchaseOrderVo } from '@/records/purchases/purchase-order'
import type { Route } from '@/pages'
import type { QueryValues } from '@/platform/pages'

export interface PageTarget { route: Route, query: QueryValues }

type Source = NextPurchaseOrder

/** Orders of the house's own system have pages of their own. */
export const isSystemOrder = ({ orderSource }: Pick<PurchaseOrderVo, 'orderSource'>) => orderSource === 'PURCHASE_SYSTEM'

export const purchaseList = 'pagesOrder/purchase-order/list'

const detail = 'pagesOrder/purchase-order/detail'

/** Where an order is looked at. */
export const viewPage = (order: Source): PageTarget =>
  ({
    route: isSystemOrder(order) ? detail : 'pagesOrder/purchase-order/external-handle',
    query: { purchaseOrderId: order.purchaseOrderId },
  })

/** The pages that work on an order; whoever opens one holds the order's lock. */
export const handlingPages = {
  handle(order: Source, errorState?: PurchaseErrorCode): PageTarget {
    const { route, query } = viewPage(order)
    return { route, query: { ...query, isEdit: true, errorState } }
  },
  /** Line by line; orders of the house's own system are ended as a whole, from the list. */
  terminate: ({ purchaseOrderId }: Source, errorState?: PurchaseErrorCode): PageTarget =>
    ({ route: 'pagesOrder/purchase-order/external-cancel', query: { id: purchaseOrderId, errorState } }),
  /** What becomes of invoiced goods that the customer's side has ended, whichever system the order comes from. */
  confirm: ({ purchaseOrderId }: Source, errorState?: PurchaseErrorCode): PageTarget =>
    ({ route: 'pagesOrder/purchase-order/external-abnormal', query: { purchaseOrderId, errorState } }),
}

export type Handling = keyof typeof handlingPages
