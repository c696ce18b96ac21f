import type { SharedOrder } from '../operations/order-rules'
import type { PayCode } from '../posters/pay-poster'
import { checkOrderPaymentWay, generateSchemeNew, onlinePay } from '@/api/orders/order-invitations'
import { usePage } from '@/core/navigation'
import { useUntilBack } from '@/core/sending/until-back'
import { $getOrgId, isPromoter } from '@/core/session/role'
import { store } from '@/core/store'
import { launchMiniProgram } from '@/core/util/mini-program'
import { $_msg } from '@/core/util/toast'
import { isOverdue } from '../operations/cancel-order'
import { isSettledHere } from './share-order'

/** Customers of these users pay in the mini program, not by a code. */
export const paysInMiniProgram = () => !isPromoter() && store.userInfo?.isLogin !== 'Y'

/** Asks the customer to pay, for which the way back need not wait. */
export function usePayInvitation() {
  const page = usePage()
  const untilBack = useUntilBack('订单未分享')

  async function openMiniProgram(orderId: string) {
    await untilBack(() => onlinePay({ orderId }))
    // Nobody is called away from another page.
    if (!page.isInFront())
      return
    await launchMiniProgram({ path: `/pagesOrder/order/orderSharePayment?${new URLSearchParams({ orderId, orgId: $getOrgId() })}` })
      .catch(() => $_msg('跳转微信小程序异常'))
  }

  /** Whether the customer of a promoter can pay the order online. If not, the user has been told. */
  async function isPaidOnline({ orderId, isSpecial }: SharedOrder): Promise<boolean> {
    if (isSpecial === 'Y') {
      await page.dialog({ title: '提示', content: '特殊商品订单无法线上支付，请客户通过其他线下方式进行支付。', showCancel: false })
      return false
    }
    const answer = await untilBack(() => checkOrderPaymentWay({ orderId })).catch(() => undefined)
    if (answer && answer.data !== true)
      void $_msg(answer.msg)
    return answer?.data === true
  }

  /** The code with which the customer pays. Nothing when the order cannot be paid that way, which the user has been told. */
  return async (order: SharedOrder, inMiniProgram = paysInMiniProgram()): Promise<PayCode | undefined> => {
    const { orderId } = order
    if (isOverdue(order)) {
      void $_msg('支付时间已结束')
      return
    }
    if (!await (isPromoter() ? isPaidOnline(order) : isSettledHere(order)))
      return
    if (inMiniProgram)
      return void await openMiniProgram(orderId).catch(() => {})
    const code = { path: 'pagesOrder/order/components/orderDetail', query: `${orderId}&2`, size: '430' }
    return untilBack(() => generateSchemeNew(code)).then(({ data }) => ({ picture: data }), () => undefined) // the user has been told
  }
}
