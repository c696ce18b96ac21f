/*
 * Plays the outside world by plain calls: orders are listed and moved on, customers judged or
 * frozen, sessions ended, and message codes and settings read. The handlers work directly on the
 * world of the request, so the app sees the effect with its next call. They look up no caller, and
 * therefore find orders and customers of any salesman.
 */
import { ok, refuse } from '../answer'
import { bodyOf, family } from '../caller'
import { advance, orderAmount, stepNames } from '../world/orders'
import { yuan } from '../world/money'
import { isToolKey } from '../world/tools'

/** Plain calls for everything that happens without the app: what customers, the warehouse and the offices do. */
export const operator = family()

operator.get('/orders', (c) => {
  const { buyersId, salesmanId, state } = c.req.query()
  const { orders, customers } = c.get('world')
  // A Map keeps the order of insertion, so the reversed copy starts with the orders added last. A
  // filter that is absent or empty lets all orders pass.
  const found = [...orders.values()].reverse().filter(order =>
    (!buyersId || order.buyersId === buyersId) && (!salesmanId || order.salesmanId === salesmanId) && (!state || order.processStatCode === state))
  // Cut after filtering, so these are the latest 50 matches and not the matches among the latest
  // 50.
  return ok(found.slice(0, 50).map((order) => {
    const { orderId, orderNum, processStatCode, buyersId } = order
    return { orderId, orderNum, processStatCode, buyersNm: customers.get(buyersId)?.buyersNm, amount: yuan(orderAmount(order)) }
  }))
})

operator.post(`/orders/:order/:step{${stepNames.join('|')}}`, (c) => {
  const { order: name, step } = c.req.param()
  const { orders } = c.get('world')
  // The id is a direct lookup and is tried first; only if it fails are the orders searched for one
  // with that number.
  const order = orders.get(name) ?? [...orders.values()].find(order => order.orderNum === name) ?? refuse('1', '没有这张订单')
  advance(order, step)
  return ok({ orderId: order.orderId, processStatCode: order.processStatCode })
})

operator.post('/customers/:buyersId/:verdict{approve|refuse}', (c) => {
  const { buyersId, verdict } = c.req.param()
  const customer = c.get('world').customers.get(buyersId) ?? refuse('1', '没有这个客户')
  customer.approveStat = verdict === 'approve' ? 'APPROVE_SUCCESS' : 'APPROVE_FAILURE'
  return ok({ buyersId, approveStat: customer.approveStat })
})

operator.post('/customers/:buyersId/:change{freeze|unfreeze}', (c) => {
  const { buyersId, change } = c.req.param()
  const customer = c.get('world').customers.get(buyersId) ?? refuse('1', '没有这个客户')
  // Freezing leaves `approveStat` alone, so a customer who is unfrozen has the same approval as
  // before.
  customer.isFrozen = change === 'freeze'
  return ok({ buyersId, isFrozen: customer.isFrozen })
})

operator.post('/sessions/end', (c) => {
  c.get('world').door.sessions.clear()
  return ok()
})

operator.get('/sms/:mobile', c => ok({ code: c.get('world').door.lastSms(c.req.param('mobile')) ?? refuse('1', '没有有效的验证码') }))

operator.get('/settings', c => ok(c.get('world').settings))

operator.post('/settings', async (c) => {
  const { settings } = c.get('world')
  // What the body leaves out keeps its value: the current flag is the default, and an empty
  // `update` merges nothing.
  const { acceptCaptchaFallback = settings.acceptCaptchaFallback, update = {} } = await bodyOf<typeof settings>(c)
  settings.acceptCaptchaFallback = acceptCaptchaFallback
  Object.assign(settings.update, update)
  return ok(settings)
})

operator.post('/tools/:tool/announce', async (c) => {
  const value = c.req.param('tool')
  if (!isToolKey(value)) refuse('1', '没有这个工具')
  const { content = '全新上线，欢迎体验' } = await bodyOf<{ content: string }>(c)
  c.get('world').toolNews.push({ value, content, toldTo: new Set() })
  return ok()
})
