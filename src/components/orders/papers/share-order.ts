import type { OneOrder } from '@/api/orders/orders'
import type { SharedOrder } from '../operations/order-rules'
import type { Page } from '@/core/navigation'
import { enOrderShareLink } from '@/api/orders/order-invitations'
import { whileWanted } from '@/core/request/while-wanted'
import { $copyEnterFp } from '@/core/util/copy'
import { shareMiniProgram } from '@/core/util/mini-program'
import { dialog } from '@/platform/dialogs/dialog'

/** Whether the customer can settle the order through the platform. If not, the user has been told. */
export async function isSettledHere({ isSpecial }: Pick<SharedOrder, 'isSpecial'>): Promise<boolean> {
  if (isSpecial !== 'Y')
    return true
  await dialog({ title: '提示', content: '该订单无法使用汇购结算，请客户通过其他线下方式进行支付。', showCancel: false })
  return false
}

/** Offers the order to the user's chats as a card of the mini program. */
export const shareOrderCard = ({ orderId, generalSpecification, totalNum, buyersNo, buyersNm }: SharedOrder) => shareMiniProgram({
  title: `共${generalSpecification}个品规${totalNum}件商品,(${buyersNo || '-'})${buyersNm}`,
  path: `/pagesOrder/order/components/orderDetail?${new URLSearchParams({ orderId, backStatus: '2' })}`,
})

/** Not once the user has gone on to another page, or closed the panel (`isWanted`): he may be busy with another order by now. */
export const copyOrderLink = (page: Page, { orderId }: OneOrder, isWanted = () => true) =>
  $copyEnterFp(page.behindMask(whileWanted(isWanted, () => enOrderShareLink({ orderId })))
    .then(answer => answer && page.isInFront() ? answer.data : Promise.reject(new Error('left'))))
