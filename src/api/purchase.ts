import type { PurchaseCounts, PurchaseHandleCheckVo, PurchaseOrderDetailVo, PurchaseOrderSaveVo, PurchaseOrderVo } from '@/records/purchase-order'
import type { YesNo } from '@/records/page'
import { $_http } from '@/core/request/client'

export const pageListCount = (condition: Record<string, unknown> = {}) =>
  $_http.post<PurchaseCounts>('lht/purchase/pageListCount', condition)

export const getDetailById = (order: { purchaseOrderId: string, errorState?: string }) =>
  $_http.get<PurchaseOrderDetailVo>('lht/purchase/getDetailById', order)

/** Locks the order for this user's editing; refused while somebody else has it. */
export const changeStatusEditing = (purchaseOrderId: string) =>
  $_http.post(`${'lht/purchase/changeStatusEditing'}?purchaseOrderId=${encodeURIComponent(purchaseOrderId)}`, {})

export const releaseEditing = (purchaseOrderId: string) =>
  $_http.post(`${'lht/purchase/releaseEditing'}?purchaseOrderId=${encodeURIComponent(purchaseOrderId)}`, {})

export const updateItemRead = (items: { purchaseItemIds: string[] }) =>
  $_http.post('lht/purchase/updateItemRead', items)

/** What would stand against saving this order. */
export const checkExternalPurchaseHandle = (order: PurchaseOrderSaveVo) =>
  $_http.post<PurchaseHandleCheckVo>('lht/purchase/checkExternalPurchaseHandle', order)

/** `isErpsuccess` "N": the chosen lines had been handled or ended before. */
export const savePurchaseOrder = (order: PurchaseOrderSaveVo) =>
  $_http.post<{ isErpsuccess?: YesNo }>('lht/purchase/saveOrder', order)

export const cancelPurchaseOrder = (order: { purchaseOrderId: string, cancelMsg: string }) =>
  $_http.post('lht/purchase/cancelPurchaseOrder', order)

/** The order to handle after this one. */
export const handleNext = (order: { purchaseOrderId: string }) =>
  $_http.get<{ orderVo?: Pick<PurchaseOrderVo, 'purchaseOrderId' | 'orderSource' | 'errorState'> }>('lht/purchase/handleNext', order)
