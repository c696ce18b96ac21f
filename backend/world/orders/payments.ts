import type { OnlinePayVo, OnlinePayWay } from '../../../src/records/cart/payment.ts'
import type { Order } from './orders.ts'
import type { World } from '../world.ts'
import { isSpecialDrug } from '../goods/goods.ts'
import { invitationAddress } from './invitations.ts'
import { isLate } from './order-steps.ts'
import { timeText } from '../time.ts'

/** Special drugs cannot be paid online. */
export const isSpecial = ({ goods }: World, order: Order) => order.lines.some(line => isSpecialDrug(goods.get(line.productId)!))

/** Every second customer's bank works with the other channel. */
export const payWayOf = ({ buyersId }: Order): OnlinePayWay => Number(buyersId.slice(1)) % 2 ? 'SKT_PAY' : 'CICC_PAY'

/** Why an order cannot be paid online right now. */
export function paymentObstacle(world: World, order: Order): string | undefined {
  if (order.processStatCode !== 'WAIT_PAY') return '订单当前状态不能支付'
  if (isLate(order)) return '支付时间已结束'
  if (isSpecial(world, order)) return '该订单无法使用汇购结算，请客户通过其他线下方式进行支付。'
}

const codeLife = 15 * 60_000

/** A payment code that can be used once. */
export function paymentCode(order: Order, origin: string): OnlinePayVo {
  const payWayType = payWayOf(order)
  const text = invitationAddress(origin, order)
  const payExpireTime = timeText(Math.min(Date.now() + codeLife, order.deadline ?? Infinity)).replace(/\D/g, '')
  return { payWayType, data: payWayType === 'SKT_PAY' ? { qrCode: text, payExpireTime } : { qrcodeURL: text, payExpireTime } }
}
