import { expect, test } from '../fixtures'

test('another customer\'s offline orders are looked at without serving him, and stay when one was opened', async ({ app, page }) => {
  await app.as('sales', 'KH20001')
  const served = await app.stored('selectCustomer') as { buyersNm: string }

  await app.open('pagesMemSetting/offline-order/index')
  await expect(page.getByRole('heading', { name: served.buyersNm })).toBeVisible()
  await page.getByRole('button', { name: '切换', exact: true }).click()
  await page.getByRole('option', { name: /KH20002/ }).click()
  await page.getByRole('button', { name: '确定' }).click()
  const title = page.getByRole('heading', { name: '杭州云渡大药房' })
  await expect(title).toBeVisible()
  expect(await app.stored('selectCustomer')).toEqual(served)

  await page.locator('header').getByRole('button', { name: '搜索' }).click()
  await page.getByRole('button', { name: '1年内' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '搜索' }).click()
  // The last month has only one.
  const older = page.getByRole('article').nth(1)
  await older.click()
  await expect(page).toHaveURL(/salesOrderDetail/)
  await page.goBack()
  await expect(title).toBeVisible()
  await expect(older).toBeVisible()
})

test('days that were picked but not searched for are forgotten', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesMemSetting/sales-statistics/index')
  const range = page.getByRole('button', { name: '选择时间范围' })
  await range.click()
  await page.getByRole('button', { name: '选择开始时间' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '搜索' }).last().click()
  await expect(page.getByText('请选择结束时间')).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).last().click()
  await expect(page.getByRole('tab', { name: '今日' })).toHaveAttribute('aria-selected', 'true')
  await range.click()
  await expect(page.getByRole('button', { name: '选择开始时间' })).toBeVisible()
})
