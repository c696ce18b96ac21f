/*
 * Checks the lists of orders: finding them by state, number and customer, acting on a card, the
 * clocks of unpaid orders, and how a long list grows and scrolls. Tests that need an order in a
 * certain state place it through `app.operator` and find its card by the `orderNum` they get back,
 * so other orders in the list don't disturb them. Answers are lost, held or replaced by routes,
 * which have to be set before the tap or the opening that sends the request.
 */
import type { Page, Route } from '@playwright/test'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

const cards = (page: Page) => page.locator('.order-card')
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const all = 'pagesOrder/common/order?pageType=ALL'

interface Placed { orderId: string, orderNum: string }

test('orders are found by state, progress, number and customer', async ({ app, page }) => {
  await app.as('sales')
  await app.open(all)
  await expect(cards(page).first()).toBeVisible()
  // The second tap falls on the tab that the first has just selected, and that takes the list back
  // to 全部.
  await tab(page, '待发货').dblclick()
  await expect(tab(page, '全部')).toHaveAttribute('aria-selected', 'true')
  const answer = page.waitForResponse(/queryOrder/)
  await page.getByRole('button', { name: '部分开票' }).click()
  const { data } = await (await answer).json()
  await expect(tab(page, '待发货')).toContainText(String(data.total))
  // The rows are checked in the answer itself, while the tab has to show the same total as that
  // answer.
  expect(data.records.every((order: { childState: string }) => order.childState === 'PART_DISTRIBUTION')).toBe(true)

  await tab(page, '全部').click()
  const { orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1001', lines: [{ productId: 'p1005', quantity: 2 }] })
  await page.getByRole('button', { name: '搜索' }).click()
  await page.getByPlaceholder('输入订单编码搜索').fill(orderNum)
  await page.getByRole('button', { name: '搜索' }).last().click()
  await expect(cards(page)).toHaveCount(1)
  await expect(cards(page)).toContainText(orderNum)
  await cards(page).getByText('厂家').click()
  await expect(page).toHaveURL(/orderDetail/)
  await page.goBack()

  await page.getByRole('button', { name: '选择客户范围' }).click()
  await expect(page.getByRole('checkbox', { name: '全选' })).toBeChecked()
  // All customers are ticked at first, so this tap clears them and the next one leaves a single
  // customer chosen.
  await page.getByRole('checkbox', { name: '全选' }).click()
  await page.getByRole('option', { name: /KH20004/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByRole('button', { name: '选择客户范围' })).toContainText('杭州杏陌大药房')
  await expect(cards(page).first()).toContainText('杭州杏陌大药房')
  // Counts the cards without the name. Together with the line above it shows that there are cards
  // and that none belongs to anybody else.
  await expect(cards(page).filter({ hasNotText: '杭州杏陌大药房' })).toHaveCount(0)
})

test('a tap beside the menu 售后 closes it, and does not open the order there', async ({ app, page }) => {
  await app.as('sales')
  const { orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'PAY_DELIVERY' })
  await app.open(all)
  const card = cards(page).filter({ hasText: orderNum })
  await card.getByRole('button', { name: '售后' }).click()
  // The number is itself something to tap, in a card that opens on a tap. With the menu open, the
  // tap may only close it, so the address has to stay that of the list.
  await card.getByRole('button', { name: '订单编号' }).click()
  await expect(card.getByRole('button', { name: '售后', expanded: false })).toBeVisible()
  await expect(page).toHaveURL(/common\/order/)
})

test('an order is cancelled with a reason, and its number leaves the tab', async ({ app, page }) => {
  await app.as('sales')
  const { orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' })
  await app.open(all)
  const card = cards(page).filter({ hasText: orderNum })
  await card.getByRole('button', { name: '取消订单' }).click()
  await expect(page.getByRole('dialog'), 'the sheet may cover the card').toContainText(orderNum)
  await page.getByText('暂不取消').click()
  await expect(card.getByRole('button', { name: '取消订单' })).toBeVisible()
  // The second tap of the pair comes when the sheet may already be opening. It must neither choose
  // a reason nor close the sheet, since 操作失误 is tapped next.
  await card.getByRole('button', { name: '取消订单' }).dblclick()
  await page.getByText('操作失误').click()
  await expect(page.getByText('取消成功！')).toBeVisible()
  await expect(card).toContainText('已取消')
})

test('who taps again in doubt whether his tap was felt has chosen no reason to cancel an order', async ({ app, page }) => {
  await app.as('sales')
  const place = () => app.operator<Placed>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' })
  const { orderNum } = await place()
  await place() // stands above it, so that on a small phone a reason comes to lie over its button
  await page.setViewportSize({ width: 390, height: 740 })
  await app.open(all)
  await app.tapInDoubt(cards(page).filter({ hasText: orderNum }).getByRole('button', { name: '取消订单' }), '不想买了')
  const reasons = page.getByRole('dialog', { name: orderNum })
  await expect(reasons).toBeVisible()
  // The sheet is looked at twice, as a reason chosen by mistake would close it only a moment
  // later.
  await page.waitForTimeout(500)
  await expect(reasons).toBeVisible()
})

test('an order whose cancelling got no answer is shown as the server has it', async ({ app, page }) => {
  await app.as('sales')
  const { orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' })
  await app.open(all)
  // The cancelling itself goes through and only its answer is missing, so the card must end at 已取消
  // and not show a failure.
  await app.loseAnswer(/cancelOrder/)
  const card = cards(page).filter({ hasText: orderNum })
  await card.getByRole('button', { name: '取消订单' }).click()
  await page.getByText('操作失误').click()
  await app.says('取消成功！')
  await expect(card).toContainText('已取消')
})

test('who closes a panel while the link of an order is fetched waits for it no longer, and it is not copied', async ({ app, page }) => {
  const phone = await playPhone(page, 'android')
  await app.as('sales')
  const orders = [
    await app.operator<Placed>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' }),
    await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CASH' }),
  ]
  await app.open(all)
  const [first, second] = orders.map(({ orderNum }) =>
    cards(page).filter({ hasText: orderNum }).getByRole('button', { name: '发给客户支付' }))
  const panel = page.getByRole('dialog', { name: '邀客支付' })
  await first!.click()
  // The place is measured while nothing covers the panel. The tap further down uses bare
  // coordinates, because a click on the button would wait for the mask above it to go.
  const { x, y, width, height } = (await panel.getByRole('button', { name: '关闭' }).boundingBox())!
  let answer = () => {}
  await page.route(/enOrderShareLink/, async (route) => {
    // Holds the first link until `answer` is called. The route serves one request, so the link of
    // the second order comes without delay.
    await new Promise<void>((resolve) => { answer = resolve })
    await route.continue()
  }, { times: 1 })
  await panel.getByRole('button', { name: '复制链接' }).click()
  await page.waitForTimeout(2500) // until then he still wants what he has tapped for
  await page.touchscreen.tap(x + width / 2, y + height / 2) // under the mask, which lets it through
  await expect(page.getByText('链接未复制')).toBeVisible()
  // Both the notice and the loading sign have to be gone before the panel is closed and the next
  // order is tried.
  await expect(page.getByText('链接未复制')).toBeHidden()
  await expect(page.getByText('加载中')).toBeHidden()
  await panel.getByRole('button', { name: '关闭' }).click()

  await second!.click()
  await panel.getByRole('button', { name: '复制链接' }).click()
  await expect(page.getByText('复制成功')).toBeVisible()
  // The link of the first order arrives only now, after the second has been copied. The single
  // `Clipboard.write` counted below is that of the second, so the late link was dropped.
  answer()
  await page.waitForTimeout(300)
  expect((await phone.calls()).filter(call => call === 'Clipboard.write')).toHaveLength(1)
})

test('orders whose time to pay ends at once are all cancelled', async ({ app, page }) => {
  await app.as('sales')
  const orders = [
    await app.operator<Placed>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' }),
    await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CASH' }),
  ]
  for (const { orderId } of orders) {
    await app.operator(`orders/${orderId}/confirm`, {})
    // Both get the same eight seconds, so their ends fall almost together and one cancelling must
    // not push out the other.
    await app.operator(`orders/${orderId}/hurry`, { seconds: 8 })
  }
  await app.open(all)
  for (const { orderNum } of orders)
    await expect(cards(page).filter({ hasText: orderNum })).toContainText('已取消', { timeout: 20_000 })
})

test('an order that was not paid in time is cancelled in the end, and nobody hears of what failed before', async ({ app, page }) => {
  await app.as('sales')
  const { orderId, orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' })
  await app.operator(`orders/${orderId}/hurry`, { seconds: 1 })
  const outcomes = [
    (route: Route) => route.fulfill({ json: { code: '1', msg: '订单还可以支付' } }),
    (route: Route) => route.abort('failed'),
  ]
  // Each request takes the next outcome: the first is refused, the second breaks off, and from the
  // third on they go through to the server.
  await page.route(/cancelOrder/, route => (outcomes.shift() ?? (() => route.continue()))(route))
  let isTold = false
  // Watches in the background for either message. The second handler swallows the rejection that
  // comes when none appears, which is the outcome wanted here.
  page.getByText(/订单还可以支付|网络错误/).waitFor().then(() => { isTold = true }, () => {})
  await app.open(all)
  await expect(cards(page).filter({ hasText: orderNum })).toContainText('已取消', { timeout: 30_000 })
  // An empty `outcomes` proves that both failures did happen; without that, the silence would
  // prove nothing.
  expect([outcomes, isTold]).toEqual([[], false])
})

test('an order that ends far above the reader is asked about once, however far he reads on', async ({ app, page }) => {
  await app.as('sales')
  const { orderId, orderNum } = await app.operator<Placed>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' })
  await app.operator(`orders/${orderId}/confirm`, {})
  // The time is cut short only when the list is asked for, so the fifteen seconds are not used up
  // by opening the app.
  await app.beforeAnswer(/queryOrder/, () => app.operator(`orders/${orderId}/hurry`, { seconds: 15 }))
  let questions = 0
  page.on('request', request => request.url().includes(orderId) && /findDetail/.test(request.url()) && questions++)
  // The wait starts before the list is opened, because the message may come and go while the test
  // is still scrolling.
  const ended = page.getByText('支付超时取消订单').filter({ hasText: orderNum }).waitFor()
  await app.open(all)
  await expect(cards(page).first()).toBeVisible()
  const rows = page.locator('.lazy-row')
  const readOn = async () => {
    const before = await rows.count()
    await page.locator('.s-pull-scroll:visible').evaluate(list => list.scrollTo(0, list.scrollHeight))
    // A page counts as read only when rows have been added, so four rounds mean four loads and not
    // four scrolls at the same end.
    await expect.poll(() => rows.count()).toBeGreaterThan(before)
  }
  for (let pages = 0; pages < 4; pages++) await readOn()
  await ended
  // Reading on after the end is the point: each load changes the list, and none may make the page
  // ask about the ended order again.
  for (let pages = 0; pages < 4; pages++) {
    await readOn()
    await page.waitForTimeout(1100) // what has ended is looked at every second
  }
  expect(questions).toBe(1)
})

test('offline orders belong to the served customer and open', async ({ app, page }) => {
  await app.as('sales', 'KH20001')
  await app.open(all)
  await page.getByRole('button', { name: '线下订单' }).click()
  await expect(page.getByRole('button', { name: '选择客户范围' })).toContainText('宁波禾岭平价药房')
  await page.getByRole('button', { name: '搜索' }).click()
  await page.getByRole('button', { name: '1年内' }).click()
  await page.getByRole('button', { name: '搜索' }).last().click()
  await expect(page.getByText('来源：').nth(1)).toBeVisible()
  await page.locator('.sales-order').first().click()
  await expect(page).toHaveURL(/salesOrderDetail/)
})

test('a leader finds what his team waits for, and reviews it', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesOrder/common/order?leaderAudit=Y&source=team')
  await expect(tab(page, '待审核')).toHaveAttribute('aria-selected', 'true')
  // Three orders wait at first. After one review both the cards and the number on the tab must say
  // 2.
  await expect(tab(page, '待审核')).toContainText('3')
  await cards(page).first().getByRole('button', { name: '去审核' }).click()
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(cards(page)).toHaveCount(2)
  await expect(tab(page, '待审核')).toContainText('2')
})

test('the first rows of a long list are where they were after a long way', async ({ app, page }) => {
  await app.as('sales')
  await app.open(all)
  const list = page.locator('.s-pull-scroll:visible')
  // The distance is handed over as an argument because the function runs in the page and can't see
  // the variables of the test.
  const scrollBy = (distance: number) => list.evaluate((element, distance) => element.scrollBy(0, distance), distance)
  const number = await cards(page).nth(1).getByText(/订单编号/).textContent()
  const { y } = (await cards(page).nth(1).boundingBox())!

  const total = await list.evaluate(element => element.scrollHeight)
  // One scroll of 4000 reaches only so far, so it is repeated until the list is over 15,000 pixels
  // taller than at the start.
  await expect(async () => {
    await scrollBy(4000)
    expect(await list.evaluate(element => element.scrollHeight)).toBeGreaterThan(total + 15_000)
  }).toPass()
  // Far more than the way down, and the browser stops at the top, so the exact distance doesn't
  // matter.
  await scrollBy(-100_000)
  const second = cards(page).filter({ hasText: number! })
  await expect(second).toBeVisible()
  // With 0 digits the place may differ by less than half a pixel: 312.3 would pass for 312, 313
  // would not. Rows above that came back with another height would show up here.
  await expect.poll(async () => (await second.boundingBox())!.y).toBeCloseTo(y, 0)
})

test('a list goes on when the window becomes wider and its rows fill it no more', async ({ app, page }) => {
  await app.as('sales')
  await app.open(all)
  await expect(page.locator('.lazy-row')).toHaveCount(20)
  // The rows already loaded no longer fill the wider window, so there is nothing to scroll. The
  // list has to load more without being asked.
  await page.setViewportSize({ width: 1600, height: 1100 })
  await expect.poll(() => page.locator('.lazy-row').count()).toBeGreaterThan(20)
})
