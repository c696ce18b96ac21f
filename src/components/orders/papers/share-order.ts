import type { OneOrder } from '@/api/orders/orders'
import type { SharedOrder } from '../operations/order-rules'
import { enOrderShareLink } from '@/api/orders/order-invitations'
import { usePage } from '@/core/navigation'
import { useUntilBack } from '@/core/sending/until-back'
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

/** Copies the link of an order, but not once the user has gone on to another page: he may be busy with another order by now. */
export function useOrderLink() {
  const page = usePage()
  const untilBack = useUntilBack('链接未复制')
  return ({ orderId }: OneOrder) => $copyEnterFp(untilBack(() => enOrderShareLink({ orderId }))
    .then(({ data }) => page.isInFront() ? data : Promise.reject(new Error('left'))))
}
