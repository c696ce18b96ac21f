import { expect, test } from '../fixtures'

const amountOf = (text: string | null) => Number.parseFloat(text!.replace(/[,万]/g, '')) * (text!.includes('万') ? 10000 : 1)

test('from the year\'s top goods to the customers behind a product, whose amounts make up its row', async ({ app, page }) => {
  await app.signIn()
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  await page.getByRole('tab', { name: '数据', exact: true }).or(page.getByRole('button', { name: '数据', exact: true })).click()
  await page.getByRole('tab', { name: '销售数据' }).click()
  await expect(page.getByRole('heading', { name: '柱状对比图' })).toBeVisible()
  await page.getByRole('button', { name: '品种销售' }).click()

  await expect(page.getByRole('heading', { name: '年销售品种top10' })).toBeVisible()
  const row = page.getByRole('row').nth(1)
  await expect(row).toBeVisible()
  const [name, amount, quantity] = await row.getByRole('cell').allTextContents()
  await row.getByRole('button').click()
  await expect(page).toHaveURL(/goods-sale-detail/)

  const table = page.locator('.paged-table')
  await expect(page.getByText('当前品种:')).toBeVisible()
  expect(name).toContain((await page.getByText('当前品种:').textContent())!.split(':')[1]!.trim())
  await expect(table.locator('.totals')).toHaveText(new RegExp(`合计${amount}${quantity}`))

  const customers = table.getByRole('row')
  await expect(customers.nth(1)).toBeVisible()
  const amounts = await Promise.all((await customers.all()).slice(1).map(customer => customer.getByRole('cell').nth(1).textContent()))
  const sum = amounts.reduce((sum, text) => sum + amountOf(text), 0)
  // Amounts are told in 万 with two decimals.
  expect(Math.abs(sum - amountOf(amount!))).toBeLessThan(50 * (amounts.length + 1))
})
