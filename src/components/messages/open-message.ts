/*
 * Takes a tapped message through fixed steps: it is marked as read on the server, then `mayFollow`
 * may stop the way, then the page for its type opens. A failure in the first step ends it all.
 * What has been read is remembered here, since the messages themselves are not changed.
 */
import type { WebsiteMsg } from '@/records/messages/message'
import { reactive } from 'vue'
import { websiteMsgIsRead } from '@/api/messages/messages'
import { useOpenHandling } from '@/components/purchase-orders/open-handling'
import { usePage } from '@/core/navigation'
import { store } from '@/core/store'
import { messageType } from '@/records/messages/message-types'

/** Marks a message as read and opens what it is about. `mayFollow` is asked between the two. */
export function useMessages(mayFollow = () => true) {
  const page = usePage()
  const openHandling = useOpenHandling()
  /** Read since the list came. */
  const read = reactive(new Set<string>())

  const isUnread = ({ msgId, isRead }: WebsiteMsg) => isRead !== 'Y' && !read.has(msgId)

  async function markRead(message: WebsiteMsg): Promise<boolean> {
    if (!isUnread(message))
      return true
    try {
      await page.behindMask(websiteMsgIsRead(message.msgId))
    }
    catch {
      return false // The user has been told.
    }
    // Only after the server has accepted it: a failed message stays unread, and the next tap asks
    // again.
    read.add(message.msgId)
    store.setUnreadInfoQuantity({})
    return true
  }

  async function open(message: WebsiteMsg) {
    if (!await markRead(message) || !mayFollow())
      return
    if (message.type === 'EXTERNAL_PURCHASE_ORDER_INTERFERE')
      return void openHandling('handle', { purchaseOrderId: message.transactionId, orderSource: '' })
    // A type without a target, or whose target gives no route, opens nothing, though the message
    // is now read.
    const [route, query] = messageType(message.type).target?.(message) ?? []
    if (route)
      await page.open(route, query)
  }

  return { isUnread, open }
}
