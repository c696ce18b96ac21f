/*
 * Covers the orders that were promoted to customers: searching their list, receiving the last
 * parcel of one, and opening one with its goods. The search compares the filters sent with those
 * tapped, and takes the number to look for from the first answer of the list. The receipt uses an
 * order of its own, while the last test opens whichever order stands first.
 */
import { expect, test } from '../fixtures'

test('promoted orders are found by state, date and number', async ({ app, page }) => {
  await app.as('sales')
  // The wait is set up before the page opens, as the list is asked for while it loads.
  const list = page.waitForResponse(/myPagePopularizeOrder$/)
  await app.open('pagesMember/other-order/index')
  const { data } = await (await list).json()
  const cards = page.locator('.order-card')
  await expect(cards.first()).toContainText('代下')
  await expect(cards.first()).toContainText('预估佣金')

  await page.getByRole('button', { name: '全部分类' }).click()
  await page.getByRole('button', { name: '待发货', exact: true }).click()
  const waiting = page.waitForResponse(/myPagePopularizeOrder$/)
  await page.getByRole('button', { name: '全部待发货' }).click()
  // Looks at what was sent and not at the rows: the chosen state must go along with the mark that
  // keeps other orders out.
  expect((await waiting).request().postDataJSON().condition).toMatchObject({ processStatCode: 'WAIT_SEND', isPopularizeOrder: 'Y' })

  await page.getByRole('tab', { name: '全部' }).click()
  await page.getByRole('button', { name: '创建日期' }).click()
  await page.getByRole('button', { name: '1年内' }).click()
  await page.getByRole('button', { name: '搜索' }).click()
  // Taken from the first, unfiltered answer, so the order is known to exist; the period of one
  // year is set before it is searched for.
  const { orderNum } = data.records[0]
  await page.getByPlaceholder('输入订单编号或商品搜索').fill(orderNum)
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  await expect(cards).toHaveCount(1)
  await expect(cards).toContainText(orderNum)
})

test('a promoted order whose last parcel has been received says so', async ({ app, page }) => {
  await app.as('sales')
  const { orderId } = await app.operator<{ orderId: string }>('orders', { buyersId: 'b1001', paymentWayCode: 'CREDIT' })
  // Shipped whole, so that a single receipt completes the order.
  await app.operator(`orders/${orderId}/ship`, {})
  await app.open(`pagesMember/other-order/orderDetail?orderId=${orderId}`)
  await expect(page.getByRole('heading', { name: '待收货' })).toBeVisible()
  await page.getByRole('button', { name: '订单包裹已发出' }).click()
  await page.getByRole('button', { name: '确认收货' }).first().click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('收货成功')).toBeVisible()
  await page.goBack()
  // The page was left at 待收货, so it has to learn the new state when the test comes back to it.
  await expect(page.getByRole('heading', { name: '已完成' })).toBeVisible()
})

test('a promoted order opens from the list with its goods', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesMember/other-order/index')
  const number = page.locator('.order-card .number').first()
  // The element holds more than the number, so the number is cut out for the comparison on the
  // next page.
  const orderNum = (await number.textContent())!.match(/LHT\d+/)![0]
  await number.click()
  await expect(page).toHaveURL(/other-order\/orderDetail/)
  await expect(page.getByText(orderNum).last()).toBeVisible()
  await expect(page.locator('.ordered-goods').first()).toBeVisible()
})
