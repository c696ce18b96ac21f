import type { OneOrder } from '@/api/orders'
import type { usePage } from '@/core/navigation'
import { enOrderShareLink } from '@/api/order-invitations'
import { store } from '@/core/store'

const webAddress = /(?:https?|ftp|file):\/\/[\w@#%&+\-=~|$?!:,./]+/i

/** Opens an order's detail with the link that can be shared from there. Without a link it stays closed, which the user has been told. */
export async function openOrder(open: ReturnType<typeof usePage>['open'], { orderId }: OneOrder, source?: 'team') {
  const answer = await enOrderShareLink({ orderId }).catch(() => undefined)
  if (!answer)
    return
  store.codeUrlMutations(webAddress.exec(answer.data)?.[0] ?? '')
  await open('pagesOrder/order/components/orderDetail', { ...source && { source }, orderId })
}
