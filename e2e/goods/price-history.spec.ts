/*
 * Opens the price history of product p1001 before each test, then narrows it to one customer or
 * works with its chart and the opinion buttons. Where an answer is examined, the wait for it
 * starts before the click that causes it.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

test.beforeEach(async ({ app }) => {
  await app.as('sales')
  await app.open('pages/index/history-price/index?productId=p1001')
})

const nextAnswer = (page: Page, path: string) => page.waitForResponse(answer => answer.url().includes(path))

test('a salesman looks up what one customer paid', async ({ page }) => {
  await expect(page.getByText(/^当日均价:¥\d/)).toBeVisible()
  const own = page.getByRole('tab', { name: '指定客户采购价' })
  await own.click()
  await expect(page.getByRole('option').first()).toBeVisible()
  // Closing the list without a choice must lead back to the tab of all customers.
  await page.keyboard.press('Escape')
  await expect(page.getByRole('tab', { name: '所有客户采购价' })).toHaveAttribute('aria-selected', 'true')

  await own.click()
  const month = nextAnswer(page, 'getProductMonthPrice')
  // The option begins with something in brackets that the tab does not show: (A1) 某药房 becomes 某药房.
  const name = (await page.getByRole('option').first().innerText()).replace(/^\(.+?\)/, '').trim()
  await page.getByRole('option').first().click()
  expect(new URL((await month).url()).searchParams.get('buyersId')).toBeTruthy()
  await expect(page.getByRole('tab', { name })).toHaveAttribute('aria-selected', 'true')
})

test('the chart follows the period, and an opinion counts once', async ({ page }) => {
  await page.getByRole('tab', { name: '价格走势' }).click()
  await expect(page.locator('canvas')).toBeVisible()
  // Only one request is refused, so the retry gets the real line and the canvas comes back.
  await page.route('**/getProductMinPriceLine?*', route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
  await page.getByRole('button', { name: '30天' }).click()
  await page.getByRole('button', { name: '加载失败，点击重试' }).click()
  await expect(page.locator('canvas')).toBeVisible()

  // Without exact, 准 would also match 不准.
  await page.getByText('准', { exact: true }).click()
  await expect(page.getByText('感谢您的认可！')).toBeVisible()
  await page.getByText('准', { exact: true }).click()
  await expect(page.getByText('您已提交过反馈！')).toBeVisible()
  await page.getByRole('button', { name: '不准' }).click()
  await expect(page.getByRole('button', { name: '不准' })).toHaveAttribute('aria-pressed', 'true')
})
