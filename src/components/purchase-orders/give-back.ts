import { releaseEditing } from '@/api/purchases/purchase-handling'
import { quietly } from '@/core/request/manner'

/** Ends the lock of an order that the user no longer works on. Nobody waits for it: at last the server ends it by itself. */
export const giveBack = (purchaseOrderId: string) => void quietly(() => releaseEditing(purchaseOrderId)).catch(() => {})
