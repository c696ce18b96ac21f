import { releaseEditing } from '@/api/purchases/purchase-handling'

/**
 * Gives back the lock of an order that the user no longer works on. Nobody waits for it: if it fails, the server ends the
 * lock after a while.
 */
export const giveBack = (purchaseOrderId: string) => void releaseEditing(purchaseOrderId, { isQuiet: true }).catch(() => {})

/** The same, for a page that must go on after it: it waits a few seconds at most. */
export const giveBackBriefly = (purchaseOrderId: string) => releaseEditing(purchaseOrderId, { timeout: 5000 })
