import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { envelope, ok, refuse } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { qrCode } from '../../files/qr-code.ts'
import { invitationAddress } from '../../world/orders/invitations.ts'
import { yuan } from '../../world/money.ts'
import { orderAmount } from '../../world/orders/orders.ts'
import { paymentCode, paymentObstacle, payWayOf } from '../../world/orders/payments.ts'
import { visibleOrder } from './order-views.ts'

/** How a salesman gets a customer to confirm or pay: links, codes and messages. */
export const orderInvitations = family()

const asked = (c: Context<Env>) => visibleOrder(c, c.req.query('orderId'))

const originOf = (c: Context<Env>) => new URL(c.req.url).origin

orderInvitations.get('/pc/member/paymentWay/findEnablePaymentWay', (c) => {
  const order = asked(c)
  return ok(['CASH', 'CORPORATE_PAYMENT'].includes(order.paymentWayCode) ? [{ onlinePayWayEnum: payWayOf(order) }] : [])
})

orderInvitations.get('/payment/onlinePay', (c) => {
  const order = asked(c)
  const obstacle = paymentObstacle(c.get('world'), order)
  if (obstacle) refuse('1', obstacle)
  return ok(paymentCode(order, originOf(c)))
})

/** An obstacle is no failure here: the message goes with the answer. */
orderInvitations.get('/lht/order/checkOrderPaymentWay', (c) => {
  const obstacle = paymentObstacle(c.get('world'), asked(c))
  return Response.json(envelope('0', obstacle ?? '操作成功', !obstacle))
})

orderInvitations.get('/order/enOrderShareLink', (c) => {
  const order = asked(c)
  return ok(`【沐溪汇购】您有一张订单，金额${yuan(orderAmount(order))}元，请点击查看：${invitationAddress(originOf(c), order)}`)
})

orderInvitations.get('/lht/order/sendConfirmUrlAndCode', c => ok(invitationAddress(originOf(c), asked(c))))

orderInvitations.get('/lht/order/sendConfirmUrlAndSms', (c) => {
  const order = asked(c)
  const mobile = c.get('world').customers.get(order.buyersId)?.userMobile || refuse('1', '客户没有手机号')
  if (!['WAIT_APPROVE', 'WAIT_PAY'].includes(order.processStatCode)) refuse('1', '订单无需客户确认或支付')
  console.info(`[短信] ${mobile} ${invitationAddress(originOf(c), order)}`)
  return ok()
})

/** The code of a mini-program page, as a PNG picture in Base64. An order is known by the first part of its query. */
orderInvitations.post('/a/generateSchemeNew', async (c) => {
  const { query = '', size } = await bodyOf<{ path: string, query: string, size: string }>(c)
  const order = visibleOrder(c, query.split('&')[0])
  return ok(qrCode(invitationAddress(originOf(c), order), Number(size) || undefined).toString('base64'))
})
