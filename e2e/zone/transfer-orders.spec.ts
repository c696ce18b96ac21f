/*
 * Checks transfer orders from both sides, and what belongs to them: finding them by company,
 * changing the address they go to, and reading the messages about them. States that the user's own
 * pages do not bring about, such as a shipped parcel, are made through `app.operator` before the
 * pages are opened. The first test runs buyer and seller side by side in two browser contexts and
 * compares the texts that each is shown.
 */
import { appOn, expect, test } from '../fixtures'

test('half of an order is sent, and both companies find the same parcel, each on its side', async ({ app, page, browser, baseURL }) => {
  test.slow()
  const orders = await app.operator<{
    orderId: string
    orderNum: string
    buyerOrgId: string
    sellerOrgId: string
    processStatCode: string
  }[]>('transfer-orders')
  // Needs an order from 1002 to 1001 that still waits to be sent. Without one, `find` gives
  // undefined and the test breaks here, before anything is shipped.
  const { orderNum } = orders.find(order =>
    order.buyerOrgId === '1001' && order.sellerOrgId === '1002' && order.processStatCode === 'WAIT_SEND')!
  await app.operator(`transfer-orders/${orderNum}/ship`, { share: 0.5 })

  await app.as('cloud')
  await app.open('pagesLC/tabbar/index')
  await page.getByRole('button', { name: '消息', exact: true }).last().click()
  // The order's number alone could fit several messages; the second filter picks the one about the
  // first parcel.
  await page.getByRole('article').filter({ hasText: orderNum }).filter({ hasText: '第1个包裹已发出' }).click()
  await expect(page.getByRole('heading', { name: '销售方：江西沐溪医药有限公司' })).toBeVisible()
  const parcel = page.getByRole('listitem').filter({ hasText: '包裹1：运输中' })
  // Kept word for word, to be compared with what the seller reads about the same parcel.
  const told = await parcel.innerText()
  await page.goBack()
  await page.getByRole('button', { name: '我的', exact: true }).last().click()
  await page.getByRole('button', { name: '全部采购订单' }).click()
  const card = page.getByRole('article').filter({ hasText: orderNum })
  const amount = await card.getByText('合计').innerText()

  // A context of its own keeps the seller's session apart from the buyer's, whose page stays
  // signed in.
  const context = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, locale: 'zh-CN' })
  // Copied before the seller's page is opened, so that its first request already carries them.
  await context.addCookies(await page.context().cookies())
  const seller = await context.newPage()
  const sellersApp = appOn(seller)
  await sellersApp.signIn('twoorgs')
  await seller.getByRole('button', { name: '取消' }).click()
  // This user works for two companies and starts with the other one; he has to change to the one
  // that sold the order.
  await seller.getByRole('button', { name: '浙江沐溪' }).click()
  await seller.getByText('江西沐溪', { exact: true }).click()
  await seller.getByRole('button', { name: '确定' }).click()
  await expect(seller.getByText('请选择您要服务的客户')).toBeVisible()
  await sellersApp.open('pagesLC/order/sell-order?statusCode=SEND')
  const sold = seller.getByRole('article').filter({ hasText: orderNum })
  await expect(sold).toContainText('浙江沐溪医药有限公司')
  expect(await sold.getByText('合计').innerText()).toBe(amount)
  await sold.click()
  await expect(seller.getByRole('heading', { name: '采购方：浙江沐溪医药有限公司' })).toBeVisible()
  expect(await seller.getByRole('listitem').filter({ hasText: '包裹1：运输中' }).innerText()).toBe(told)
  await context.close()
})

test('orders are found by company, and the counts follow', async ({ app, page }) => {
  await app.as('cloud')
  await app.open('pagesLC/order/buy-order?statusCode=FINISH')
  const cards = page.getByRole('article')
  await expect(cards.first()).toContainText('已完成')
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  await page.getByRole('button', { name: '请选择销售公司' }).click()
  await page.getByRole('option', { name: '江西沐溪医药有限公司' }).click()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  const asked = page.waitForRequest(/findTransferOrderList/)
  await page.getByRole('dialog', { name: '查询订单' }).getByRole('button', { name: '搜索' }).click()
  // The status comes from the address, the seller from the search. The list of buyers is sent
  // empty, not left out.
  expect((await asked).postDataJSON().condition)
    .toMatchObject({ processStatCode: 'FINISH', salesOrgIdList: ['1002'], purchaseOrgIdList: [] })
  // Changing the tab widens the status but must keep the company.
  await page.getByRole('tab', { name: '全部' }).click()
  await expect(cards.first()).toContainText('江西沐溪医药有限公司')
  // The end of the list is awaited first, because `all()` does not wait: it takes the cards that
  // are there at that moment.
  await expect(page.getByText('暂无更多了')).toBeVisible()
  for (const card of await cards.all()) await expect(card).toContainText('江西沐溪医药有限公司')
})

test('the user changes an address and receives there from now on', async ({ app, page }) => {
  await app.as('cloud')
  await app.open('pagesLC/main/personal-info')
  await page.getByRole('button', { name: '编辑收货信息' }).last().click()
  const name = page.getByRole('textbox', { name: '姓名' })
  await name.fill('')
  await page.getByRole('button', { name: '确认修改' }).click()
  await expect(page.getByText('请输入姓名').last()).toBeVisible()
  await name.fill('新收货人')
  // The user goes back while the answer to his change is still on its way. The change must count
  // as saved, with no warning that it would be lost.
  await app.beforeAnswer(/updateUserAddr/, () => page.goBack())
  await page.getByRole('button', { name: '确认修改' }).click()
  await expect(page.getByRole('article').last()).toContainText('新收货人')
  await expect(page.getByRole('alertdialog'), 'what is saved is not called lost').toBeHidden()

  await app.open('pagesLC/tabbar/index')
  await page.getByRole('button', { name: '我的', exact: true }).last().click()
  await page.getByRole('button', { name: '收货地址' }).click()
  await expect(page.getByRole('radio', { name: /詹乐言/ })).toBeDisabled()
  await page.getByRole('radio', { name: /新收货人/ }).click()
  // The address chosen by the radio button must be the one that the page now shows.
  await expect(page.getByRole('button', { name: '收货地址' })).toContainText('新收货人')
})

test('older messages come on request, and all can be read at once', async ({ app, page }) => {
  await app.as('cloud')
  await app.open('pagesLC/tabbar/index')
  await page.getByRole('button', { name: '消息', exact: true }).last().click()
  await page.getByRole('button', { name: '采购消息' }).click()
  const older = page.getByRole('button', { name: /查看6个月前的消息/ })
  // The button may stand below messages that are yet to load. Each try scrolls to the last one
  // known and looks only briefly, so that the next try soon scrolls further.
  await expect(async () => {
    await page.getByRole('article').last().scrollIntoViewIfNeeded()
    await expect(older).toBeVisible({ timeout: 500 })
  }).toPass()
  // The address is tested first, so that the body is read only for message requests. `ALL` tells
  // the request for older messages from the usual ones.
  const asked = page.waitForRequest(request => request.url().includes('pageLcMsgs') && request.postDataJSON().condition.dateType === 'ALL')
  await older.click()
  await asked
  await expect(older).toBeHidden()

  const kind = page.getByRole('tab', { name: /订单消息/ })
  // A digit in the tab is the number of unread messages; reading all of them must make it vanish.
  await expect(kind).toContainText(/\d/)
  await page.getByRole('button', { name: '全部已读' }).click()
  await expect(kind).not.toContainText(/\d/)
})
