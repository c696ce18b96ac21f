import { findConventionFastOrder } from '@/api/cart/cart'
import { inTurn } from '@/core/request/in-flight'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'

/**
 * Whether the served customer has agreed to the convention without which he cannot order.
 * If not, or if nobody knows, the salesman has been told.
 */
export async function hasAgreedToConvention(): Promise<boolean> {
  const buyersId = store.selectCustomer?.buyersId ?? ''
  const answer = await inTurn(() => findConventionFastOrder({ buyersId })).catch(() => undefined)
  if (!answer)
    return false
  const hasAgreed = answer.data?.isNotification !== 'Y'
  if (!hasAgreed)
    void $_msg('客户未同意电子资质服务公约，请提示客户登录客户端同意公约后才能下单。')
  return hasAgreed
}
