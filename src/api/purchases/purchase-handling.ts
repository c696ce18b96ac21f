import type { OnePurchase } from './purchase'
import type { CallConfig } from '@/core/client'
import type {
  ErpAnswer,
  ErrorConfirmation,
  LineTermination,
  MatchCandidate,
  NextPurchaseOrder,
  PurchaseHandleCheckVo,
  PurchaseOrderSaveVo,
  SimilarPurchasePlan,
} from '@/records/purchases/purchase-handling'
import { ask, change } from '@/core/client'

/** Locks the order for this user, as often as he asks; refused while somebody else has it. */
export const changeStatusEditing = (purchaseOrderId: string) => change.post(
  `lht/purchase/changeStatusEditing?${new URLSearchParams({ purchaseOrderId })}`,
  undefined,
  { isPersistent: true },
)

export const releaseEditing = (purchaseOrderId: string, how: CallConfig) =>
  change.post(`lht/purchase/releaseEditing?${new URLSearchParams({ purchaseOrderId })}`, undefined, how)

/** Chooses the order to handle after this one, and locks it. */
export const handleNext = (order: OnePurchase) =>
  change.get<{ orderVo?: NextPurchaseOrder }>('lht/purchase/handleNext', order)

/** What would stand against saving this order. */
export const checkExternalPurchaseHandle = (order: PurchaseOrderSaveVo) =>
  ask.post<PurchaseHandleCheckVo>('lht/purchase/checkExternalPurchaseHandle', order, { needsData: true })

export const savePurchaseOrder = (order: PurchaseOrderSaveVo) =>
  change.post<ErpAnswer | null>('lht/purchase/saveOrder', order)

/** Ends a whole order of the purchase system. */
export const cancelPurchaseOrder = (order: OnePurchase & { cancelMsg: string }) =>
  change.post('lht/purchase/cancelPurchaseOrder', order)

/** Ends lines of an order from outside. */
export const cancelPurchaseOrderDetail = (termination: LineTermination) =>
  change.post<ErpAnswer | null>('lht/purchase/cancelPurchaseOrderDetail', termination)

export const errorConfirm = (confirmation: ErrorConfirmation) =>
  change.post('lht/purchase/errorConfirm', confirmation)

export const purchaseRepeatCheck = (order: OnePurchase) =>
  ask.get<SimilarPurchasePlan[]>('lht/external/purchase/purchaseRepeatCheck', order)

/** The goods that a customer's code may mean, and by which rule one is chosen. */
export const findProductMatch = (line: OnePurchase & { externalProductCode: string }) =>
  ask.get<{ productVoList?: MatchCandidate[], strategyStr?: string }>('lht/external/purchase/findProductMatch', line)

export const patchProductMatchCode = (changed: OnePurchase & { purchaseOrderDetailId: string, convertProduct: MatchCandidate }) =>
  change.post('lht/external/purchase/patchProductMatchCode', changed)
