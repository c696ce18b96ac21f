import { expect, test } from '../fixtures'

test('from the home\'s figures to the orders of a customer', async ({ app, page }) => {
  await app.signIn()
  await app.operator('orders', {
    buyersId: 'b1001',
    lines: ['p1001', 'p1005', 'p1006', 'p1007', 'p1009', 'p1010'].map(productId => ({ productId, quantity: 10 })),
    paymentWayCode: 'CREDIT',
  })
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: /下单客户/ }).first().click()
  await expect(page).toHaveURL(/today-data\/index\?listNav=customer&pageType=today/)

  const customer = page.getByRole('article').filter({ hasText: '(KH20001)' })
  const count = await customer.getByRole('button', { name: /订单数/ }).locator('b').textContent()
  await customer.getByRole('button', { name: /订单数/ }).click()
  await expect(page.getByRole('tab', { name: '销售订单' })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByRole('article')).toHaveCount(Number(count))

  const order = page.getByRole('article').filter({ hasText: '点击查看更多' }).first()
  await expect(order.getByText('规格：')).toHaveCount(5)
  await order.getByRole('button', { name: '点击查看更多' }).click()
  await expect(page.getByRole('article').first().getByText('规格：')).toHaveCount(6)

  await expect(page.getByRole('button', { name: '筛选' })).toHaveAttribute('aria-pressed', 'true')
  await page.getByRole('button', { name: '筛选' }).click()
  await expect(page.getByLabel('客户')).not.toHaveValue('')
  await page.getByRole('button', { name: '重置' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('article').nth(Number(count))).toBeVisible()
  // Each list is searched by itself, and the box says for what.
  await page.getByRole('button', { name: '搜索' }).click()
  const box = (what: string) => page.getByRole('textbox', { name: `请输入${what}搜索` })
  await box('订单编码').fill('D1')
  await box('订单编码').press('Enter')
  await page.getByRole('tab', { name: '采购客户' }).click()
  await expect(box('客户名称/编号')).toHaveValue('')
  await page.getByRole('tab', { name: '销售订单' }).click()
  await expect(box('订单编码')).toHaveValue('D1')
})
