/*
 * Journeys in which a salesman sends goods back for the customer he serves, mostly while answers
 * get lost. Each starts from an order of its own that is already delivered, so the number of cases
 * on that order shows how often an application was really stored. Routes that fetch before they
 * abort stand for a lost answer, those that abort at once for a request that never arrived.
 */
import type { Page } from '@playwright/test'
import { appOn, colleague, expect, test } from '../fixtures'

/**
 * Held in memory, so the file chooser needs no file on disk.
 */
const photo = {
  name: '外包装.png',
  mimeType: 'image/png',
  buffer: Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64'),
}

/**
 * A colleague's page starts with the question whom to serve. The journey below needs the first
 * customer offered to be the one whose order it returns.
 */
async function serveFirstCustomer(page: Page) {
  await page.getByRole('alertdialog', { name: '提示' }).getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  await expect(page).toHaveURL(/tab-bar/)
}

/** An order that the served customer has received. */
async function receivedOrder(page: Page, lines: { productId: string, quantity: number }[]) {
  const app = appOn(page)
  await app.as('sales', 'KH20001')
  // The order must belong to the customer whom the page serves, so his id comes from what the app
  // has stored; `app.as` has to run before.
  const { buyersId } = await app.stored('selectCustomer') as { buyersId: string }
  const order = await app.operator<{ orderId: string, orderNum: string }>('orders', { buyersId, lines, paymentWayCode: 'CREDIT' })
  // One after the other: an order is shipped before it is delivered.
  for (const step of ['ship', 'deliver'])
    await app.operator(`orders/${order.orderId}/${step}`, {})
  return order
}

async function sayWhy(page: Page, reason = '外包装破损') {
  await page.getByPlaceholder('必填,请输入退货原因').fill(reason)
  // The wait for the chooser must stand before the click that opens it.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '添加图片' }).click()
  await (await chooser).setFiles(photo)
}

test('goods of an order go back, once though the answer is lost, until the customer thinks better of it', async ({ app, page }) => {
  const { orderId, orderNum } = await receivedOrder(page, [{ productId: 'p1005', quantity: 2 }, { productId: 'p1006', quantity: 2 }])
  await app.open('pagesMember/refund/refund')
  const order = page.getByRole('article').filter({ hasText: orderNum })
  // The first checkbox of an order takes all its lines, here two; the last one, used further down,
  // takes a single line.
  await order.getByRole('checkbox').first().click()
  await expect(page.getByText('已选：2')).toBeVisible()
  const search = page.getByPlaceholder('商品名称/批号/订单编号')
  await search.fill('没有这个商品')
  await search.press('Enter')
  // A search that no longer shows the chosen lines has to drop them, or goods out of sight would
  // be sent back.
  await expect(page.getByText('已选：0')).toBeVisible()
  await search.fill(orderNum)
  await search.press('Enter')
  await order.getByRole('checkbox').last().click()
  await expect(page.getByText('已选：1')).toBeVisible()
  await page.getByRole('button', { name: '申请退货' }).click()

  // Two pieces were received, so two clicks are enough to reach the limit and its message.
  await page.getByRole('button', { name: '增加' }).click()
  await page.getByRole('button', { name: '增加' }).click()
  await expect(page.getByText('已是最大退货数')).toBeVisible()
  await sayWhy(page)
  // The server stores the application, but the page sees a failure. The route has no limit, so a
  // second sending would be stored as well and show as a second case below.
  await page.route(/saveReturnedOrder/, async (route) => {
    await route.fetch()
    await route.abort('failed')
  })
  await page.getByRole('button', { name: '提交' }).click()
  await app.says('申请成功')

  await page.getByRole('tab', { name: '退货处理中' }).click()
  const cases = await app.operator<{ caseNum: string }[]>(`after-sales?orderId=${orderId}`)
  expect(cases).toHaveLength(1)
  await page.getByRole('article').filter({ hasText: '待审核' }).first().click()
  await expect(page.getByText('外包装破损')).toBeVisible()
  await page.getByRole('button', { name: /已提交退货申请/ }).click()
  await expect(page.getByRole('listitem')).toHaveCount(1)
  await page.goBack()
  await page.getByRole('button', { name: '撤销申请' }).click()
  await expect(page).toHaveURL(/refund\/refund$/)
  await page.getByRole('tab', { name: '退货记录' }).click()
  await expect(page.getByRole('article').filter({ hasText: cases[0]!.caseNum })).toContainText('已取消')
})

test('every line that goes back shows its quantity, however many there are', async ({ app, page }) => {
  const { orderNum } = await receivedOrder(page, ['p1001', 'p1002', 'p1005', 'p1006'].map(productId => ({ productId, quantity: 2 })))
  await app.open('pagesMember/refund/refund')
  await page.getByRole('article').filter({ hasText: orderNum }).getByRole('checkbox').first().click()
  await page.getByRole('button', { name: '申请退货' }).click()
  // One button for each of the four lines, so none is left out of the form.
  await expect(page.getByRole('button', { name: '增加' })).toHaveCount(4)
})

test('an application that has not arrived stays, also when an older one is like it, and tells of what was changed too late', async ({ app, page }) => {
  test.slow()
  const { orderId, orderNum } = await receivedOrder(page, [{ productId: 'p1005', quantity: 4 }])
  const cases = async () => (await app.operator<object[]>(`after-sales?orderId=${orderId}`)).length
  const submit = () => page.getByRole('button', { name: '提交' }).click()
  async function fillIn() {
    await page.getByRole('article').filter({ hasText: orderNum }).getByRole('checkbox').first().click()
    await page.getByRole('button', { name: '申请退货' }).click()
    await sayWhy(page)
  }
  await app.open('pagesMember/refund/refund')
  await fillIn()
  await submit()
  await app.says('申请成功')

  await page.waitForTimeout(1000) // the server notes seconds, which tell that this one is older
  await fillIn()
  // Nothing arrives this time. The older application for the same goods is already listed, and the
  // page must not take it for this one: the count stays at 1.
  await page.route(/saveReturnedOrder/, route => route.abort(), { times: 1 })
  await submit()
  await app.says('提交未成功，请重试')
  expect(await cases()).toBe(1)

  // Now the application arrives, but its answer is lost, and the list that could tell of it is cut
  // off before the page learns of the failure. The page can then neither confirm nor deny.
  await page.route(/saveReturnedOrder/, async (route) => {
    await route.fetch()
    await page.route(/pageReturnedOrderRecordsList/, route => route.abort())
    await route.abort()
  }, { times: 1 })
  await submit()
  await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible({ timeout: 15_000 })
  await page.unroute(/pageReturnedOrderRecordsList/)
  // With the list back, the form is changed and sent again. The page finds that the earlier
  // application had arrived, says that it sent nothing this time, and the count ends at 2, not 3.
  await page.getByRole('button', { name: '增加' }).click()
  await submit()
  await expect(page.getByText('这次没有再提交')).toBeVisible()
  await page.getByRole('button', { name: '知道了' }).click()
  await expect(page).toHaveURL(/refund\/refund$/)
  expect(await cases()).toBe(2)
})

test('what others send back of the same order is not taken for one\'s own application', async ({ app, page, browser }) => {
  test.slow()
  const { orderId, orderNum } = await receivedOrder(page, [{ productId: 'p1005', quantity: 4 }])
  const { page: other } = await colleague(browser, page, 'sales')
  await serveFirstCustomer(other)
  // Both forms are filled in before either is sent, so neither page has seen the other's
  // application.
  for (const [phone, reason] of [[other, '临近效期'], [page, '外包装破损']] as const) {
    await appOn(phone).open('pagesMember/refund/refund')
    await phone.getByRole('article').filter({ hasText: orderNum }).getByRole('checkbox').first().click()
    await phone.getByRole('button', { name: '申请退货' }).click()
    await sayWhy(phone, reason)
  }
  // The colleague's application is stored while this one is held back, and then this one is
  // dropped. A new case for the same goods thus appears just when the page looks for its own; the
  // reason differs.
  await page.route(/saveReturnedOrder/, async (route) => {
    await other.getByRole('button', { name: '提交' }).click()
    await expect(other.getByText('申请成功')).toBeVisible()
    await route.abort()
  }, { times: 1 })
  await page.getByRole('button', { name: '提交' }).click()
  await app.says('提交未成功，请重试')
  await page.getByRole('button', { name: '提交' }).click()
  await app.says('申请成功')
  // One case is the colleague's, the other comes from the second try here.
  expect(await app.operator(`after-sales?orderId=${orderId}`)).toHaveLength(2)
})
