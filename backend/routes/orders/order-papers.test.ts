/*
 * Follows papers, confirmation links and payment checks from the salesman's side to the side of
 * whoever opens them. The salesman asks through a session, while papers and links are opened on
 * the same app without one, by their address alone. Operator calls supply the orders and the
 * payment.
 */
import { expect, test } from 'vitest'
import { createApp } from '../../app.ts'
import { phone } from '../../phone.ts'

test('a sent order has papers that only their own addresses open', async () => {
  const app = createApp()
  const { send, session } = phone(app)
  const ask = await session('sales')
  // Takes the first sent order of this salesman, since papers are expected only where goods have
  // gone out.
  const { data: [order] } = await send('/operator/orders?state=SEND&salesmanId=s1')
  const listed = async (path: string) => (await ask(`${path}?orderId=${order.orderId}`)).data
  const addresses: string[] = [
    ...(await listed('/invoiceInfo/invoiceList')).map((invoice: { invoiceUrl: string }) => invoice.invoiceUrl),
    ...(await listed('/lht/order/getSellLpzReportData')).map((note: { weburl: string }) => note.weburl),
    ...(await listed('/order/downloadDrugReport')).map((report: { filePath: string }) => report.filePath),
  ]
  // Without this the loop below would pass on an empty list and prove nothing.
  expect(addresses.length).toBeGreaterThan(2)
  // The cookie names the world but brings no login, so the address has to suffice.
  const open = (address: string) => app.request(address, { headers: { cookie: 'world=test' } })
  for (const address of addresses) {
    const file = await open(address)
    // A PDF starts with these five characters, so the file itself is checked and not just the
    // status.
    expect([file.status, (await file.text()).slice(0, 5)]).toEqual([200, '%PDF-'])
    // Replacing the first two characters of the seal must make the same address lead nowhere.
    expect((await open(address.replace(/seal=../, 'seal=zz'))).status).toBe(404)
  }
})

test('a customer confirms his order behind the link that he was sent', async () => {
  const app = createApp()
  const { send, session } = phone(app)
  const ask = await session('sales')
  const { data: { orderId } } = await send('/operator/orders', { buyersId: 'b1002' })
  const { data: link } = await ask(`/lht/order/sendConfirmUrlAndCode?orderId=${orderId}`)
  const visit = (method: string) => app.request(link, { method, headers: { cookie: 'world=test' } })
  expect(await (await visit('GET')).text()).toContain('确认订单')
  // 303 sends the browser on with a GET, so reloading the page afterwards does not confirm again.
  expect((await visit('POST')).status).toBe(303)
  expect((await ask(`/order/findDetail?orderId=${orderId}`)).data.orderVo.processStatCode).toBe('WAIT_SEND')
  // The link stays open after confirmation, but now says that the order is dealt with.
  expect(await (await visit('GET')).text()).toContain('订单已处理')
})

test('an order that cannot be paid online says why', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const { data: { orderId } } = await send('/operator/orders', { buyersId: 'b1002', paymentWayCode: 'CASH' })
  const check = () => ask(`/lht/order/checkOrderPaymentWay?orderId=${orderId}`)
  // Asked before and after payment, so the later refusal can only come from the changed state.
  expect(await check()).toMatchObject({ code: '0', data: true })
  expect((await ask(`/payment/onlinePay?orderId=${orderId}`)).data)
    .toMatchObject({ payWayType: 'CICC_PAY', data: { qrcodeURL: expect.stringContaining(orderId) } })
  await send(`/operator/orders/${orderId}/pay`, {})
  // The code stays 0 although payment is impossible: the call itself succeeded, and the reason
  // travels in the message.
  expect(await check()).toMatchObject({ code: '0', msg: '订单当前状态不能支付', data: false })
})
