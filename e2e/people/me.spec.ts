/*
 * Covers what a signed-in user finds under 我的: confirming a login of the back office by scanning
 * its code, the counts of orders, and a debug tool. `scanLogin` brings both scan tests up to the
 * question on the phone and hands back a function that asks the back end for the state of that
 * code, so that the message on the screen can be held against what was recorded.
 */
import type { BrowserContext, Page } from '@playwright/test'
import type { appOn } from '../fixtures'
import { showToCamera, withCamera } from './camera'
import { expect, test } from '../fixtures'

test.use(withCamera)

/** Another screen shows a code for the back office; its user holds the phone before it. */
async function scanLogin({ page, app, context }: { page: Page, app: ReturnType<typeof appOn>, context: BrowserContext }) {
  // Triples the time limit, since waiting for the scan alone may take twenty seconds.
  test.slow()
  const { id, text } = await app.operator<{ id: string, text: string }>('scan-codes', {})
  // Comes before the scanner is opened, so that the camera already has the code in view.
  await showToCamera(context, text)
  await app.signIn('fresh')
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '我的', exact: true }).click()
  await page.getByRole('button', { name: '扫一扫' }).click()
  await expect(page.getByText('您正在登录澜禾通后台')).toBeVisible({ timeout: 20_000 })
  return () => app.operator(`scan-codes/${id}`)
}

test('a login of the back office is scanned and confirmed, once', async ({ page, app, context }) => {
  const code = await scanLogin({ page, app, context })
  await page.getByRole('button', { name: '确认登录' }).click()
  await expect(page.getByText('已确认登录')).toBeVisible()
  await expect(page.getByRole('button', { name: '取消登录' })).toBeDisabled()
  await expect.poll(code).toMatchObject({ state: 'CONFIRMED' })
  await expect(page).toHaveURL(/tab-bar\/index/)
})

test('a scanned login whose answer got lost may have succeeded', async ({ page, app, context }) => {
  const code = await scanLogin({ page, app, context })
  await app.loseAnswer(/confirmLogin/)
  await page.getByRole('button', { name: '确认登录' }).click()
  await expect(page.getByText('登录可能已经成功')).toBeVisible()
  // The back end has confirmed although the app got no answer, which is why the message speaks of
  // a possible success and not of a failure.
  expect(await code()).toMatchObject({ state: 'CONFIRMED' })
  await page.getByRole('button', { name: '知道了' }).click()
  await expect(page).toHaveURL(/tab-bar\/index/)
})

test('the order counts follow the orders, which open for a served customer only', async ({ page, app }) => {
  const order = await app.operator<{ orderId: string }>('orders', { buyersId: 'b1001' })
  await app.signIn('sales')
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  // A text that begins with a number, such as "3 待发货", gives 3; one without a number gives NaN,
  // which becomes 0.
  const counts = async () => (await page.locator('.order-card nav button').allInnerTexts()).map(text => Number.parseInt(text) || 0)

  await page.getByRole('button', { name: '我的', exact: true }).click()
  await expect.poll(async () => (await counts())[0]).toBeGreaterThan(0)
  // Taken after the first count has risen above zero. A zero read from a page still loading would
  // make the last poll wait for -1.
  const before = await counts()
  await app.operator(`orders/${order.orderId}/confirm`, {})
  // The order was confirmed without the app, so the page is left and entered again before the
  // lower count is expected.
  await page.getByRole('button', { name: '设置' }).first().click()
  await expect(page.getByRole('button', { name: '安全中心' })).toBeVisible()
  await page.goBack()
  await expect.poll(async () => (await counts())[0]).toBe(before[0]! - 1)

  await page.getByRole('button', { name: '待发货' }).click()
  // Declined at first, which leaves a hint and no orders; accepted the second time, the choice of
  // a customer leads on to the tab that was tapped.
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  await expect(page.getByText('未选择客户', { exact: true }).last()).toBeVisible()
  await page.getByRole('button', { name: '待发货' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  await expect(page).toHaveURL(/common\/order\?entry=Y&pageType=ALL/)
  await expect(page.getByRole('tab', { name: '待发货' })).toHaveAttribute('aria-selected', 'true')

  // What was looked at last hides no order from who wants to see all.
  await page.getByRole('tab', { name: '已取消' }).click()
  await page.goBack()
  await page.getByRole('button', { name: '全部订单' }).click()
  await expect(page.getByRole('tab', { name: '全部' })).toHaveAttribute('aria-selected', 'true')
})

test('ten quick taps open the debug tool, which keeps the token to itself', async ({ page, app }) => {
  await app.signIn('fresh')
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '我的', exact: true }).click()
  const bar = page.locator('.top-bar')
  for (let taps = 0; taps < 10; taps++)
    await bar.click({ position: { x: 20, y: 20 } })

  const tool = page.locator('.dev-tools')
  await tool.getByRole('tab', { name: '网络' }).click()
  await expect(tool).toContainText('/order/myPageOrderNumber')
  await tool.getByRole('tab', { name: '存储' }).click()
  await expect(tool).toContainText('林初晴')
  // Checked once the user's name is listed. Before the storage is shown, the token would be
  // missing from the tool in any case.
  await expect(tool).not.toContainText(String(await app.stored('x-access-token-header')))
})
