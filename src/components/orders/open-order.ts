import type { OneOrder } from '@/api/orders/orders'
import type { usePage } from '@/core/navigation'
import { enOrderShareLink } from '@/api/orders/order-invitations'
import { store } from '@/core/store'
import { behindMask } from '@/platform/dialogs/loading'

const webAddress = /(?:https?|ftp|file):\/\/[\w@#%&+\-=~|$?!:,./]+/i

/** Gets the link that an order's detail can share. False without one, which the user has been told. */
export async function keepShareLink({ orderId }: OneOrder): Promise<boolean> {
  const answer = await behindMask(enOrderShareLink({ orderId })).catch(() => undefined)
  if (answer)
    store.codeUrlMutations(webAddress.exec(answer.data)?.[0] ?? '')
  return Boolean(answer)
}

/** Opens an order's detail with its link. Without a link it stays closed. */
export async function openOrder(open: ReturnType<typeof usePage>['open'], { orderId }: OneOrder, source?: 'team') {
  if (await keepShareLink({ orderId }))
    await open('pagesOrder/order/components/orderDetail', { ...source && { source }, orderId })
}
