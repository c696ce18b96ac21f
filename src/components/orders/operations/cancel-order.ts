import type { OneOrder } from '@/api/orders/orders'
import type { NamedOrder } from './order-rules'
import { cancelOrder } from '@/api/orders/order-actions'
import { findDetail } from '@/api/orders/orders'
import { usePage } from '@/core/navigation'
import { inTurn } from '@/core/request/in-flight'
import { useSendOnce } from '@/core/sending/send-once'
import { serverNow } from '@/core/request/server-clock'
import { $getOrgId } from '@/core/session/role'
import { $_msg } from '@/core/util/toast'
import { loadOrder } from '../one-order'

const keep = '暂不取消'
const reasons = [keep, '不想买了', '下次再购买', '操作失误']

const isCancelled = async (orderId: string) => (await loadOrder(orderId)).data?.orderVo.processStatCode === 'CANCEL'

/** Asks for the reason and cancels the order; true once that was sent, whatever has come of it. */
export function useCancelling() {
  const page = usePage()
  const sendOnce = useSendOnce()

  return async ({ orderId, buyersNm, orderNum }: NamedOrder): Promise<boolean> => {
    const reason = reasons[await page.pickAction(reasons, `取消订单\n${buyersNm}\n${orderNum}`) ?? 0]!
    if (reason === keep)
      return false
    await sendOnce<unknown>(() => cancelOrder({ orderId, reason }), {
      success: '取消成功！',
      look: async () => await isCancelled(orderId) || undefined,
    })
    return true
  }
}

interface Due { paymentTime?: number }

/** An order without a deadline never expires. */
export const isOverdue = ({ paymentTime }: Due) => Boolean(paymentTime) && paymentTime! <= serverNow()

/**
 * Cancels an order that was not paid in time, unless the server knows better by now. Rejects, without a word to the
 * user, when it can still be paid there or no answer comes.
 */
export async function cancelOverdue({ orderId }: OneOrder): Promise<void> {
  const { data: { orderVo, orderBuyerVo } } = await inTurn(() => findDetail({ orderId, orgId: $getOrgId() }))
  if (orderVo?.processStatCode !== 'WAIT_PAY' || !isOverdue(orderVo))
    return
  await inTurn(() => cancelOrder({ orderId, reason: '支付超时' }, { isQuiet: true }))
  void $_msg(['支付超时取消订单', orderVo.buyersNm || orderBuyerVo?.buyerNm, orderVo.orderNum].filter(Boolean).join('\n'), 3000)
}
