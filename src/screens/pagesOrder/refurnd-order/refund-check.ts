import type { ChosenLine } from '@/records/after-sales/refund'
import { findOrderItemIsSend } from '@/api/after-sales/refunds'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { objectionOf } from './refund-rules'

/**
 * Asks whether these lines can be refunded now, and tells the user what stands against it.
 * A choice that has to be made anew leads back to where it began.
 */
export function useRefundCheck(stepsToOpener: number) {
  const page = usePage()
  return async (orderId: string, lines: ChosenLine[]): Promise<boolean> => {
    const orderItemQuantityList = lines.map(({ orderItemId, returnedQuantity }) => ({ orderItemId, applyNum: returnedQuantity }))
    const { data } = await page.behindMask(findOrderItemIsSend({ orderId, orderItemQuantityList }))
    if (page.isClosed())
      return false
    if (!data?.length)
      return true
    const objection = objectionOf(data)
    if (objection && await page.dialog({ title: '提示', content: objection.text, showCancel: false }) && objection.isOutdated) {
      events.emit('returnUpdate')
      page.leave(stepsToOpener)
    }
    return false
  }
}
