import type { PurchaseCounts, PurchaseHandleCheckVo, PurchaseOrderDetailVo, PurchaseOrderSaveVo, PurchaseOrderVo } from '@/records/purchase-order'
import type { YesNo } from '@/records/page'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/purchase/${operation}`)

export const pageListCount = (condition: Record<string, unknown> = {}) =>
  $_http.post<PurchaseCounts>(path('pageListCount'), condition)

export const getDetailById = (order: { purchaseOrderId: string, errorState?: string }) =>
  $_http.get<PurchaseOrderDetailVo>(path('getDetailById'), order)

/** Locks the order for this user's editing; refused while somebody else has it. */
export const changeStatusEditing = (purchaseOrderId: string) =>
  $_http.post(`${path('changeStatusEditing')}?purchaseOrderId=${encodeURIComponent(purchaseOrderId)}`, {})

export const releaseEditing = (purchaseOrderId: string) =>
  $_http.post(`${path('releaseEditing')}?purchaseOrderId=${encodeURIComponent(purchaseOrderId)}`, {})

export const updateItemRead = (items: { purchaseItemIds: string[] }) =>
  $_http.post(path('updateItemRead'), items)

/** What would stand against saving this order. */
export const checkExternalPurchaseHandle = (order: PurchaseOrderSaveVo) =>
  $_http.post<PurchaseHandleCheckVo>(path('checkExternalPurchaseHandle'), order)

/** `isErpsuccess` "N": the chosen lines had been handled or ended before. */
export const savePurchaseOrder = (order: PurchaseOrderSaveVo) =>
  $_http.post<{ isErpsuccess?: YesNo }>(path('saveOrder'), order)

export const cancelPurchaseOrder = (order: { purchaseOrderId: string, cancelMsg: string }) =>
  $_http.post(path('cancelPurchaseOrder'), order)

/** The order to handle after this one. */
export const handleNext = (order: { purchaseOrderId: string }) =>
  $_http.get<{ orderVo?: Pick<PurchaseOrderVo, 'purchaseOrderId' | 'orderSource' | 'errorState'> }>(path('handleNext'), order)
