import { releaseEditing } from '@/api/purchases/purchase-handling'
import { inManner, quietly } from '@/core/request/manner'

/** Ends the lock of an order that the user no longer works on. Nobody waits for it: at last the server ends it by itself. */
export const giveBack = (purchaseOrderId: string) => void quietly(() => releaseEditing(purchaseOrderId)).catch(() => {})

/** The same for who waits to hear of it, which he does for a few seconds at most. */
export const giveBackBriefly = (purchaseOrderId: string) => inManner({ timeout: 5000 }, () => releaseEditing(purchaseOrderId))
