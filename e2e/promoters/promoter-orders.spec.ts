/*
 * Checks what a promoter sees of his customers' orders and of the commission they earn him. Orders
 * are made and moved on through `app.operator`, so the page has to catch up with changes that it
 * didn't cause. Each order is then found in the list by its number or opened by its id. The last
 * test needs no order: it answers the request for earnings itself and listens to what the chart
 * writes on its canvas.
 */
import { expect, test } from '../fixtures'

const list = 'pageNaturalPerson/my-data/order/index'

interface Placed { orderId: string, orderNum: string }

/** Two fen of commission for each of a hundred pieces. */
const lines = [{ productId: 'p1001', quantity: 100, promoted: { popularizeId: 'tg1001', fee: 2 } }]

test('a promoter follows an order from the payment to his commission', async ({ app, page }) => {
  await app.as('promoter')
  const { orderId, orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1036', paymentWayCode: 'CASH', lines })
  await app.open(list)
  await page.getByRole('tab', { name: '待支付' }).click()
  const card = page.locator('.order-card', { hasText: orderNum })
  await expect(card.locator('.payment-time')).toBeVisible()
  // A hundred pieces at 2 fen make 200 fen, that is ¥2.00.
  await expect(card).toContainText('预估佣金 ¥2.00')
  await card.getByRole('button', { name: '邀客支付' }).click()
  await page.getByRole('button', { name: '分享图片' }).click()
  await expect(page.getByRole('img', { name: '二维码' })).toBeVisible()
  await page.getByRole('dialog', { name: '分享图片' }).getByRole('button', { name: '关闭' }).click()

  // Paid without the page knowing, so the card still offers the payment. The tap then brings the
  // refusal, and the card leaves the tab.
  await app.operator(`orders/${orderId}/pay`, {})
  await card.getByRole('button', { name: '邀客支付' }).click()
  await expect(page.getByText('订单当前状态不能支付')).toBeVisible()
  await expect(card, 'no longer waits for its payment').toHaveCount(0)
  for (const step of ['ship', 'receive'])
    await app.operator(`orders/${orderId}/${step}`, {})
  // Half of the commission puts the order under 部分结算. The call without a share further down
  // settles the rest.
  await app.operator(`commissions/${orderId}/settle`, { share: 0.5 })
  await app.open(list)
  await page.getByRole('tab', { name: '部分结算' }).click()
  await expect(card).toContainText('部分结算')
  await app.operator(`commissions/${orderId}/settle`, {})
  await page.getByRole('tab', { name: '结算完成' }).click()
  await expect(card).toContainText('结算完成')
})

test('an order is also searched for beside the choice of dates', async ({ app, page }) => {
  await app.as('promoter')
  const { orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1036', paymentWayCode: 'CASH', lines })
  await app.open(list)
  await page.getByRole('button', { name: '创建日期' }).click()
  // This field belongs to the panel with the dates. The search closes the panel, and the number
  // turns up in the field of the list.
  await page.getByPlaceholder('输入客户名称或编号搜索').fill(orderNum)
  await page.keyboard.press('Enter')
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(page.locator('.order-card')).toHaveCount(1)
  await expect(page.getByPlaceholder('输入订单编号或商品搜索')).toHaveValue(orderNum)
  // The whole text is compared, so a number behind the name would fail: the one order found isn't
  // settled.
  await expect(page.getByRole('tab', { name: '结算完成' }), 'the numbers are those of the search').toHaveText('结算完成')
})

test('an order that is not paid in time is cancelled, and earns nothing', async ({ app, page }) => {
  await app.as('promoter')
  const { orderId, orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1036', paymentWayCode: 'CASH', lines })
  // The five seconds begin only when the details are asked for. Set earlier, they could run out
  // while the page is still opening.
  await app.beforeAnswer(/findDetail/, () => app.operator(`orders/${orderId}/hurry`, { seconds: 5 }))
  // Watched from before the page opens, as the countdown may be over by the time `open` returns.
  const isCounted = page.getByText('付款剩余时间').waitFor()
  await app.open(`pageNaturalPerson/my-data/order/orderDetail?orderId=${orderId}&backStatus=1`)
  await isCounted
  await expect(page.getByRole('heading', { name: '已取消' })).toBeVisible({ timeout: 30_000 })

  await page.goBack()
  await expect(page).toHaveURL(/order\/index\?backStatus=1/)
  await page.getByRole('tab', { name: '失效' }).click()
  const card = page.locator('.order-card', { hasText: orderNum })
  await card.getByRole('button', { name: '失效' }).click()
  await page.getByRole('button', { name: '我知道了' }).click()
  await page.goBack()
  // Each step back must lead one level up, from the order to the list, to the home page and out,
  // with no page met twice.
  await expect(page).toHaveURL(/tab-bar\/index/)
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
})

test('an external promoter neither deals with payments nor sees who receives the goods', async ({ app, page }) => {
  await app.as('agent')
  const { orderId } = await app.operator<Placed>('orders', { buyersId: 'b1040', paymentWayCode: 'CASH' })
  await app.open(list)
  // Waiting for a tab that is shown comes first: a count of zero would also hold on a page that
  // has drawn nothing yet. The same goes for 商品清单 below.
  await expect(page.getByRole('tab', { name: '待结算' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '待支付' })).toHaveCount(0)
  await app.open(`pageNaturalPerson/my-data/order/orderDetail?orderId=${orderId}`)
  await expect(page.getByText('商品清单')).toBeVisible()
  for (const hidden of ['****', '批号：', '商品资质', '取消订单', '售后'])
    await expect(page.getByText(hidden)).toHaveCount(0)
})

test('older earnings come as the chart is moved, and a failed answer can be asked for again', async ({ app, page }) => {
  // The box over a column is what the chart writes last.
  const written: string[] = []
  let box: string[] = []
  await page.exposeFunction('chartWrites', (text: string) => written.push(text))
  await page.addInitScript(() => {
    // The browser's own method is kept and called afterwards, so the chart is drawn as usual while
    // its texts are passed on.
    const { fillText } = CanvasRenderingContext2D.prototype
    CanvasRenderingContext2D.prototype.fillText = function (...text) {
      Reflect.get(window, 'chartWrites')(text[0])
      fillText.apply(this, text)
    }
  })
  await app.as('promoter')
  const earnings = /pageSettlementDetail$/
  // Two pages of days: a year that has just begun has none yet.
  const earned = (daysAgo: number) => {
    const day = new Date(Date.now() - daysAgo * 86_400_000).toLocaleDateString('sv')
    return { orderCreateDate: day, estimateAmount: `${daysAgo}.00`, settlementTime: day, settlementAmount: '12.00' }
  }
  await page.route(earnings, async (route) => {
    const { pageNum, pageSize } = route.request().postDataJSON()
    // The days run on across the pages: with 40 to a page, place 5 on page 2 is 1 × 40 + 5 = 45
    // days ago.
    const records = Array.from({ length: pageSize }, (_, place) => earned((pageNum - 1) * pageSize + place))
    await page.waitForTimeout(500) // what the chart has written by now is still on its way here
    // Empties the list and keeps the last four texts, so after the second request `box` holds what
    // was written before the older days came.
    box = written.splice(0).slice(-4)
    await route.fulfill({ json: {
      code: '0',
      data: { pageResponseDto: { records, total: 2 * pageSize, pages: 2 }, totalEstimateAmount: '960.00', totalSettlementAmount: '960.00' },
    } })
  })
  await app.open('pageNaturalPerson/my-data/revenue-detail/index')
  const chart = page.locator('.earnings-chart canvas')
  await expect(chart).toBeVisible()
  const older = page.waitForResponse(earnings)
  await chart.hover()
  await page.mouse.down()
  await page.mouse.move(350, 450, { steps: 5 })
  await page.mouse.up()
  expect((await older).request().postDataJSON()).toMatchObject({ pageNum: 2, pageSize: 40 })
  await expect.poll(() => written.slice(-4), 'it still names the same column').toEqual(box)
  const [day, , name, amount] = box
  // The amount leads back to its day, and `slice(5)` drops the year and its dash, as in 2030-01-31
  // to 01-31.
  expect([day, name]).toEqual([earned(Number(amount)).orderCreateDate.slice(5), '预估收益'])

  // The route added last is asked first. It fails one request only, so the retry gets its answer
  // from the route above.
  await page.route(earnings, route => route.abort(), { times: 1 })
  await page.getByRole('tab', { name: '结算收益' }).click()
  await page.getByRole('button', { name: '重试' }).click()
  await expect(chart).toBeVisible()
  await expect(page.getByText('累计结算收益')).toBeVisible()
  await expect(page.getByRole('button', { name: '全年' })).toHaveCount(0)
})
