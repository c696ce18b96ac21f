/*
 * Lets a customer look at one order and take the step it waits for, without signing in: the link
 * carries the order's id and a seal made from it. Showing and posting find the order and its
 * possible step in the same way, so the button and what it does agree. After a post the browser is
 * sent back to the page, which then shows the new state.
 */
import type { Context } from 'hono'
import type { Env } from '../caller.ts'
import { html } from 'hono/html'
import { Refusal } from '../answer.ts'
import { family } from '../caller.ts'
import { sealOf } from '../passwords.ts'
import { yuan } from '../world/money.ts'
import { advance } from '../world/orders/order-steps.ts'
import { orderAmount } from '../world/orders/orders.ts'

/**
 * The page behind the codes and links that salesmen send to customers: an order to be confirmed or paid. Like the posters
 * with these codes, it names quantities and one amount.
 */
export const invitation = family()

const style = `
  body { max-width: 480px; margin: 0 auto; padding: 20px 16px; font: 15px/1.6 system-ui, sans-serif; color: #333; background: #f5f5f7 }
  h1 { font-size: 18px } ul { margin: 0; padding: 4px 16px; list-style: none; border-radius: 12px; background: #fff }
  li { display: flex; justify-content: space-between; gap: 12px; padding: 10px 0; border-bottom: 1px solid #f0f0f3 } li:last-child { border: 0; font-weight: 600 }
  button { width: 100%; margin-top: 20px; padding: 12px; border: 0; border-radius: 24px; font-size: 16px; color: #fff; background: #7554fa }`

const orderOf = (c: Context<Env>) => {
  const orderId = c.req.param('orderId') ?? ''
  // A wrong seal and an unknown order both give undefined, so the page answers them alike. A seal
  // belongs to its one id.
  return c.req.query('seal') === sealOf(orderId) ? c.get('world').orders.get(orderId) : undefined
}

/**
 * By the state an order waits in: the step for `advance` and the words on the button.
 */
const actions = { WAIT_APPROVE: ['confirm', '确认订单'], WAIT_PAY: ['pay', '立即支付'] } as const

/**
 * Undefined for other states: the page then shows no button, and a post changes nothing.
 */
const actionFor = (state: string) => Object.entries(actions).find(([waits]) => waits === state)?.[1]

invitation.get('/:orderId', (c) => {
  const order = orderOf(c)
  if (!order) return c.text('链接已失效', 404)
  const { customers, goods } = c.get('world')
  const action = actionFor(order.processStatCode)
  return c.html(html`<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>订单 ${order.orderNum}</title>
<style>${style}</style>
<h1>${customers.get(order.buyersId)!.buyersNm}</h1>
<p>订单编号 ${order.orderNum}</p>
<ul>${order.lines.map(line => html`<li><span>${goods.get(line.productId)!.drugNm}</span><span>× ${line.quantity}</span></li>`)}
  <li><span>应付金额</span><span>￥${yuan(orderAmount(order))}</span></li></ul>
${action ? html`<form method="post"><button>${action[1]}</button></form>` : html`<p>订单已处理，无需再次操作。</p>`}
</html>`)
})

invitation.post('/:orderId', (c) => {
  const order = orderOf(c)
  // The form sends no fields; the step follows from the order's state at this moment.
  const action = order && actionFor(order.processStatCode)
  try {
    if (action) advance(order, action[0])
  }
  catch (reason) {
    // A refused step is told to the customer as a conflict; other errors go on.
    if (reason instanceof Refusal) return c.text(reason.message, 409)
    throw reason
  }
  // With 303 the browser fetches the same address, seal included, by GET, so a reload does not
  // post again.
  return c.redirect(c.req.url, 303)
})
