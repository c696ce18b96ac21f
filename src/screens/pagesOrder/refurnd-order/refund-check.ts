import type { ChosenLine } from '@/records/after-sales/refund'
import { findOrderItemIsSend } from '@/api/after-sales/refunds'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { useUntilBack } from '@/core/sending/until-back'
import { objectionOf } from './refund-rules'

/**
 * Asks whether these lines can be refunded now, and tells the user what stands against it.
 * A choice that has to be made anew leads back to where it began.
 */
export function useRefundCheck(stepsToOpener: number) {
  const page = usePage()
  const untilBack = useUntilBack('申请未提交')
  return async (orderId: string, lines: ChosenLine[]): Promise<boolean> => {
    const orderItemQuantityList = lines.map(({ orderItemId, returnedQuantity }) => ({ orderItemId, applyNum: returnedQuantity }))
    const { data } = await untilBack(() => findOrderItemIsSend({ orderId, orderItemQuantityList }))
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
