/*
 * Plays a salesman who applies for refunds in the app, and asks the server through `app.operator`
 * what has arrived. A new order is confirmed and paid, its choice of goods is opened, and from
 * there the way leads to the application, its reason and the submission. Answers are lost, held or
 * altered with `page.route` and `app.loseAnswer`, which have to stand before the tap that sends
 * the request. The number of after-sales records of the order then tells whether an application
 * got through, and whether it did so only once.
 */
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

/**
 * `Parameters` sees the last overload, `test(title, details, body)`, so index 2 is the body and
 * its first argument holds the fixtures. The type thus follows the fixture without being exported.
 */
type App = Parameters<Parameters<typeof test>[2]>[0]['app']

/**
 * `wishes` is spread last and wins over the default buyer, as `{ buyersId: 'b1002' }` does further
 * down. It neither signs in nor opens a page, so a second order can be made while the app shows
 * the first.
 */
async function newPaidOrder(app: App, wishes = {}) {
  const order = await app.operator<{ orderId: string, orderNum: string }>('orders', { buyersId: 'b1001', ...wishes })
  await app.operator(`orders/${order.orderId}/confirm`, {})
  await app.operator(`orders/${order.orderId}/pay`, {})
  return order
}

const choiceFor = (orderId: string) => `pagesOrder/refurnd-order/chooseRefundGoods?orderId=${orderId}&memberStatus=SEND`

/** Opens the choice of what is refunded of a new, paid order. */
async function refundNewOrder(app: App, wishes = {}) {
  await app.as('sales')
  const { orderId } = await newPaidOrder(app, wishes)
  await app.open(choiceFor(orderId))
  return orderId
}

test('part of an order is refunded, with some of its freight, at the amount that was applied for', async ({ app, page }) => {
  const orderId = await refundNewOrder(app, { discount: 333, freight: 1200 })
  const quantities = page.getByRole('textbox', { name: '数量' })
  await expect(quantities).toHaveCount(3)
  const total = page.locator('.total .price')
  const all = await total.textContent() ?? ''
  for (const place of [0, 1, 2])
    await quantities.nth(place).fill('0')
  await page.getByRole('button', { name: '去申请退款' }).click()
  await expect(page.getByText('请选择需要退款的商品数量')).toBeVisible()
  await page.getByRole('button', { name: '增加' }).first().click()
  // `textContent` reads once and waits for no change. This check, which retries, has to come
  // first, or `part` could still be the total of the full order.
  await expect(total).not.toHaveText(all)
  const part = await total.textContent() ?? ''
  await page.getByRole('button', { name: '去申请退款' }).click()

  await expect(page).toHaveURL(/applyRefund/)
  const applied = page.locator('.detail-row', { hasText: '申请退款总金额' }).locator('.price')
  await expect(applied).toHaveText(part)
  await page.getByRole('textbox', { name: '申请退运费' }).fill('5')
  await expect(applied).not.toHaveText(part)
  // Keeps digits and the point, so '¥1,234.50' becomes 1234.5. The server counts in hundredths,
  // and `Math.round` is needed to get there: 19.99 * 100 gives 1998.9999999999998.
  const amount = Number((await applied.innerText()).replace(/[^\d.]/g, ''))
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请选择原因')).toBeVisible()
  await page.getByRole('button', { name: /退款原因/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '提交' }).click()
  const sent = page.getByText('请等待管理员审核')
  await expect(sent).toBeVisible()
  await page.goBack()
  await expect(sent).toBeVisible()
  await page.getByRole('button', { name: '返回订单列表' }).click()
  await expect(page).toHaveURL(/common\/order\?memberStatus=SEND/)
  expect(await app.operator(`after-sales?orderId=${orderId}`)).toMatchObject([{ total: Math.round(amount * 100) }])
})

test('a quantity that no pack comes to is adjusted, and the salesman sees it before he goes on', async ({ app, page }) => {
  // The server's own answer is fetched and only its first line altered: 7 pieces open, in packs of
  // 5. One full pack fits, so the page starts with 5, and the 3 entered later is less than a pack
  // and becomes 0. The route has to stand before the page is opened and loads its lines.
  await page.route(/getInvalidOrderItemList/, async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    Object.assign(answer.data.orderItemPageVoList[0], { notSendQuantity: 7, packCoefficient: 5 })
    await route.fulfill({ response, json: answer })
  })
  await refundNewOrder(app)
  await app.says('商品数量已调整为：5，请确认最终数量')
  const quantity = page.getByRole('textbox', { name: '数量' }).first()
  await expect(quantity).toHaveValue('5')

  const apply = page.getByRole('button', { name: '去申请退款' })
  await quantity.fill('3')
  await apply.click()
  await expect(page.getByText('商品数量已调整为：0，请确认最终数量')).toBeVisible()
  await expect(quantity).toHaveValue('0')
  // The address is still the right one at this moment, so the check below would pass at once. The
  // pause leaves time for a wrong move to the application to show.
  await page.waitForTimeout(600)
  await expect(page).toHaveURL(/chooseRefundGoods/)
  await apply.click()
  await expect(page).toHaveURL(/applyRefund/)
})

test('an application whose answer got lost is found by the log of its order, an older one is not taken for it', async ({ app, page }) => {
  const orderId = await refundNewOrder(app)
  const quantities = page.getByRole('textbox', { name: '数量' })
  const submit = page.getByRole('button', { name: '提交' })
  const sent = page.getByText('请等待管理员审核')

  async function fillIn() {
    await page.getByRole('button', { name: '去申请退款' }).click()
    await page.getByRole('button', { name: /退款原因/ }).click()
    await page.getByRole('button', { name: '确定' }).click()
  }

  await quantities.first().fill('0')
  await fillIn()
  await app.loseAnswer(/buyersSaveRefundOrder/)
  await submit.click()
  await expect(sent).toBeVisible()
  expect(await app.operator(`after-sales?orderId=${orderId}`)).toHaveLength(1)

  await app.open(choiceFor(orderId))
  await expect(quantities).toHaveCount(1)
  await fillIn()
  // This request never reaches the server, while the order's log already holds the first
  // application. If the page took that one for the new one, it would report success and the count
  // would stay at 1. `times: 1` lets the next try through, which makes it 2.
  await page.route(/buyersSaveRefundOrder/, route => route.abort(), { times: 1 })
  await submit.click()
  await app.says('提交未成功，请重试')
  await submit.click()
  await expect(sent).toBeVisible()
  expect(await app.operator(`after-sales?orderId=${orderId}`)).toHaveLength(2)
})

test('what a phone without a network could not send stays to be sent', async ({ app, page }) => {
  await playPhone(page, 'android')
  const orderId = await refundNewOrder(app)
  await page.getByRole('button', { name: '去申请退款' }).click()
  await page.getByRole('button', { name: /退款原因/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  // Changes only what the page reads from `navigator.onLine`; requests still go out, hence the
  // abort below. `configurable: true` is needed because the property is defined twice, and the
  // second call would throw without it.
  const setOnline = (isOnline: boolean) =>
    page.evaluate(value => Object.defineProperty(navigator, 'onLine', { value, configurable: true }), isOnline)
  await page.route(/buyersSaveRefundOrder/, route => route.abort(), { times: 1 })
  await setOnline(false)
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(page.getByText('提交结果未知')).toBeHidden()
  await setOnline(true)
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page).toHaveURL(/submit-success/)
  expect(await app.operator(`after-sales?orderId=${orderId}`)).toHaveLength(1)
})

test('whoever reads a message while his application gets lost hears of it there, and finds his form as it was', async ({ app, page }) => {
  const phone = await playPhone(page, 'android')
  await refundNewOrder(app)
  await page.getByRole('button', { name: '去申请退款' }).click()
  await page.getByRole('button', { name: /退款原因/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  let lose = () => {}
  const isReading = new Promise<void>((resolve) => { lose = resolve })
  await page.route(/buyersSaveRefundOrder/, async (route) => {
    await isReading
    await route.abort()
  })
  await page.getByRole('button', { name: '提交' }).click()
  await phone.emit('PushNotifications.pushNotificationActionPerformed', {
    notification: { data: { forwardType: 'COMPLAINT', forwardObjectId: 'ts1001' } },
  })
  await expect(page).toHaveURL(/complaint-detail/)
  const lost = page.waitForEvent('requestfailed', request => request.url().includes('buyersSaveRefundOrder'))
  lose()
  await lost
  await app.says('提交未成功，请重试')
  await phone.emit('App.backButton')
  // `isReading` stays resolved, so the route would abort the next try as well. The reason is not
  // chosen again: that the submission succeeds shows that the form has kept it.
  await page.unroute(/buyersSaveRefundOrder/)
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请等待管理员审核')).toBeVisible()
})

test('who refunds another order while the first one is being checked comes back to the first one\'s application', async ({ app, page }) => {
  const phone = await playPhone(page, 'android')
  const first = await refundNewOrder(app)
  const second = await newPaidOrder(app, { buyersId: 'b1002' })
  const front = page.locator('.page-window:not(.covered)')
  const number = front.locator('.number')
  // Holds the check of the first order until the second order's number stands in front, and only
  // then lets it go. Its result so arrives at a page that is covered by another.
  await page.route(/findOrderItemIsSend/, async (route) => {
    await phone.emit('App.appUrlOpen', { url: `lht://${choiceFor(second.orderId)}` })
    await phone.emit('App.appStateChange', { isActive: true })
    await expect(number).toContainText(second.orderNum)
    await route.continue()
  }, { times: 1 })
  const checked = page.waitForResponse(/findOrderItemIsSend/)
  await page.getByRole('button', { name: '去申请退款' }).click()
  await checked
  await front.getByRole('button', { name: '去申请退款' }).click()
  await expect(page).toHaveURL(/applyRefund/)
  // The expected pages from the top down are the second order's application, its choice of goods,
  // and the first order's application, which has gone beneath them when its check came back.
  await page.goBack()
  await expect(page).toHaveURL(/chooseRefundGoods/)
  await page.goBack()
  await expect(page).toHaveURL(/applyRefund/)
  await page.getByRole('button', { name: /退款原因/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请等待管理员审核')).toBeVisible()
  expect(await app.operator(`after-sales?orderId=${first}`)).toHaveLength(1)
})

test('who goes back while his application is being checked has sent nothing, and knows it', async ({ app, page }) => {
  const orderId = await refundNewOrder(app)
  await page.getByRole('button', { name: '去申请退款' }).click()
  await page.getByRole('button', { name: /退款原因/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  // Set up only now, because the choice of goods makes the same check before it opens the
  // application. The handler never answers the request: it goes back after 2.5 seconds, and
  // nothing may be sent after that.
  await page.route(/findOrderItemIsSend/, () => page.waitForTimeout(2500).then(() => page.goBack()).then(() => {}), { times: 1 })
  await page.getByRole('button', { name: '提交' }).click()
  await app.says('申请未提交')
  await expect(page).toHaveURL(/applyRefund/)
  expect(await app.operator(`after-sales?orderId=${orderId}`)).toHaveLength(0)
})

test('who has to choose anew is led back to the order, past what he has entered', async ({ app, page }) => {
  await app.as('sales')
  const { orderId } = await newPaidOrder(app)
  await app.open(`pagesOrder/order/components/orderDetail?orderId=${orderId}`)
  await page.getByRole('button', { name: '售后' }).click()
  await page.getByRole('button', { name: '发起退款' }).click()
  await page.getByRole('button', { name: '去申请退款' }).click()
  await page.getByRole('button', { name: /退款原因/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByPlaceholder('请填写补充说明').fill('客户多订了')
  // The choice of goods has made its own check by now, so only the one at submission gets the
  // three N. The text entered above is unsaved, and a question about it would keep the page from
  // reaching the order.
  await page.route(/findOrderItemIsSend/, async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    await route.fulfill({ response, json: { ...answer, data: [{ isSend: 'N', isApplyRefund: 'N', isReturnable: 'N' }] } })
  })
  await page.getByRole('button', { name: '提交' }).click()
  await page.getByRole('alertdialog').filter({ hasText: '请重新填写退款单' }).getByRole('button', { name: '确定' }).click()
  await expect(page).toHaveURL(/orderDetail/)
})

test('only the freight is refunded, and no more than was paid', async ({ app, page }) => {
  const orderId = await refundNewOrder(app, { freight: 1200 })
  await page.getByRole('button', { name: '仅申请退运费' }).click()
  await page.getByRole('button', { name: /退款原因/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  const freight = page.getByRole('textbox', { name: '申请退运费' })
  // The third decimal is cut off, not rounded: 12.019 becomes 12.01 and not 12.02. That is a
  // hundredth more than the freight of 1200 paid above and is refused, while exactly 12 is
  // accepted.
  await freight.fill('12.019')
  await expect(freight).toHaveValue('12.01')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('输入金额大于可退最大额度')).toBeVisible()
  await freight.fill('12')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page).toHaveURL(/submit-success/)
  expect(await app.operator(`after-sales?orderId=${orderId}`)).toHaveLength(1)
})
