/*
 * Follows subscriptions that remind a salesman when a customer has not bought a product for a set
 * number of days. The long test makes one through the form, lets time pass and places orders
 * through the operator's calls, and compares the message and the card. The shorter ones turn the
 * switch of a subscription while the server refuses or answers in an awkward order. Locators such
 * as card are looked up at each use, so they still hold after the page was opened again.
 */
import { expect, test } from '../fixtures'

test('a purchase that does not come is due, and the next order ends that', async ({ app, page }) => {
  test.slow()
  await app.operator('orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 10 }] })
  await app.signIn()
  await page.getByRole('button', { name: '取消' }).click()
  const openTool = async () => {
    await page.getByRole('button', { name: '更多工具' }).click()
    await page.getByRole('button', { name: '品种跟踪' }).click()
  }
  await openTool()
  // Past the page of all tools.
  await page.getByRole('button', { name: '返回' }).click()
  await openTool()
  await page.getByRole('button', { name: '+添加订阅' }).click()

  await page.getByRole('button', { name: /选择客户/ }).click()
  await page.getByPlaceholder('输入客户名称/编码搜索').fill('KH20002')
  await page.keyboard.press('Enter')
  // Waits for the search to narrow the list, otherwise the click could meet an option from before
  // it.
  await expect(page.getByRole('option')).toHaveCount(1)
  await page.getByRole('option').click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: /选择品种/ }).click()
  await page.getByPlaceholder('输入商品名称/编码搜索').fill('SP100005')
  await expect(page.getByRole('option')).toHaveCount(1)
  await page.getByRole('option').click()
  await page.getByRole('button', { name: '确定' }).click()

  // Sent with the period still empty, to see that the form asks for it and stays open.
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('请输入提醒周期天数', { exact: true })).toBeVisible()
  await page.getByLabel('提醒周期').fill('30')
  await page.getByRole('button', { name: /提醒频率/ }).click()
  await page.getByLabel('提醒天数').fill('5')
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('button', { name: /第一次提醒后，每5天再提醒一次/ })).toBeVisible()
  // The dialog has a 确认 of its own, so it must be gone before the button of the form is pressed by
  // that name.
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // The answer is lost, and what was saved is found.
  await app.loseAnswer(/saveInterestProduct/)
  await page.getByRole('button', { name: '确认' }).click()

  const card = page.getByRole('article').first()
  await expect(card).toContainText('跟踪周期：30天')
  await expect(card).toContainText('已过去：0天')
  // The new subscription is expected first in the list; the tuple type tells the compiler that
  // there is such an entry.
  const [{ salesmanInterestProductId }] = await app.operator<[{ salesmanInterestProductId: string }]>('variety-subscriptions')
  // With a period of 30 days, 31 is one day too many: the message speaks of more than 30 days, the
  // page behind it of 31.
  await app.operator(`variety-subscriptions/${salesmanInterestProductId}/wait`, { days: 31 })

  await app.open('pagesMessage/messageSupplement/index?subType=SALESMAN_INTEREST_PRODUCT')
  await page.getByRole('article').filter({ hasText: '已超过30天未采购' }).first().click()
  await expect(page.getByText('距客户上次采购已过去：31天')).toBeVisible()

  // A new purchase of the same product starts the count again, from 31 days back to 0.
  await app.operator('orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 20 }] })
  await app.open('pagesMember/variety-subscription/list')
  await expect(card).toContainText('已过去：0天')
})

test('a refused stop moves the switch back, and a subscription that is over can only be deleted', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesMember/variety-subscription/list')
  const first = page.getByRole('switch').first()
  // The refusal lies in the code of the body, as the HTTP status is still 200. Only the first save
  // meets it, so the second click really stops the subscription.
  await page.route(/saveInterestProduct/, route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
  await first.click()
  await expect(page.getByText('服务繁忙')).toBeVisible()
  await expect(first).toBeChecked()
  await first.click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(first).not.toBeChecked()

  const over = page.getByRole('article').filter({ hasText: '订阅失效' }).filter({ has: page.getByRole('switch', { checked: false }) })
  await expect(over).toHaveCount(1)
  // A switch has a role of its own, which leaves a single button on the card, the one that
  // deletes.
  await over.getByRole('button').click()
  await page.getByRole('alertdialog').getByRole('button', { name: '删除', exact: true }).click()
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(over).toHaveCount(0)
})

test('a switch stays as it was turned while the list still comes as it was before', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesMember/variety-subscription/list')
  const first = page.getByRole('switch').first()
  await expect(first).toBeChecked()
  await page.getByRole('button', { name: '+添加订阅' }).click()
  await expect(page.getByRole('button', { name: /选择客户/ })).toBeVisible()

  await app.answerLate(/pageInterestProduct/)
  // Recognised by its body, as every page of the list has the same address. The question mark is
  // needed because requests without a body give null.
  const listCame = page.waitForResponse(response => response.request().postDataJSON()?.pageNum === 2)
  // Makes the order certain: the second page of the list, still with the old state, arrives before
  // the save is answered. Both this and the wait must be in place before goBack asks for the list.
  await app.beforeAnswer(/saveInterestProduct/, () => listCame)
  await page.goBack()
  await first.click()
  await app.says('操作成功')
  // Read once on purpose instead of with a waiting check, which would forgive a switch that jumps
  // back for a moment.
  expect(await first.isChecked()).toBe(false)
})
