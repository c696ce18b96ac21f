/*
 * Compares two products side by side, from the choice of the second one to its removal and its
 * return from the history, and then changes the time frame of the figures. Both tests start with
 * one product in the first column and read the table through `columns`, which finds a row by its
 * exact label and gives its cells from left to right.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

test.beforeEach(async ({ app }) => {
  await app.as('sales')
  await app.open('pages/index/goods-pk/index?productId=p1001')
})

/** Both columns of a row. */
const columns = (page: Page, label: string) =>
  page.getByRole('row').filter({ has: page.getByRole('rowheader', { name: label, exact: true }) }).getByRole('cell')

test('two products are found, compared, swapped and parted', async ({ page }) => {
  test.slow()
  // `innerText` would take a cell that is still empty, and the later comparisons with `ours` would
  // then mean nothing.
  await expect(columns(page, '商品名称').first()).not.toBeEmpty()
  const ours = await columns(page, '商品名称').first().innerText()
  await page.getByRole('button', { name: '添加药品' }).click()
  await expect(page.getByRole('button', { name: '开始对比' })).toBeDisabled()
  const search = page.getByRole('textbox', { name: '请输入商品名称搜索' })
  await search.fill('布洛芬')
  await page.getByRole('button', { name: /^布洛芬/ }).first().click()
  await expect(page.getByRole('tab', { name: '同品类' })).toBeHidden()
  await page.getByRole('radio').first().click()
  await page.getByRole('button', { name: '开始对比' }).click()

  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(columns(page, '商品名称')).toHaveText([ours, /^布洛芬/])
  await expect(columns(page, '有效销量')).toHaveText([/^\d/, /^\d/])
  await expect(page.locator('canvas')).toHaveCount(5)

  // Counts from here on, when the figures of both products have come: swapping and removing must
  // do with what the page already has.
  let asked = 0
  page.on('request', request => request.url().includes('productDetailStatistics') && asked++)
  await page.getByRole('button', { name: '设置参照品种' }).click()
  await expect(columns(page, '商品名称')).toHaveText([/^布洛芬/, ours])
  // The other one takes the place of the reference goods.
  await page.getByRole('button', { name: '删除' }).first().click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  // The second cell stays in the row, only empty; a row of one cell would fail here.
  await expect(columns(page, '商品名称')).toHaveText([ours, ''])
  expect(asked).toBe(0)

  await page.getByRole('button', { name: '对比历史' }).click()
  await page.getByRole('button', { name: /^布洛芬/ }).click()
  await expect(columns(page, '商品名称')).toHaveText([ours, /^布洛芬/])
})

test('figures of another time frame are shown only when they are here', async ({ page }) => {
  await expect(columns(page, '有效销量').first()).toHaveText(/^\d/)
  await page.route('**/productDetailStatisticsAll', route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
  await page.getByRole('tab', { name: '近6月' }).click()
  // The row itself must be gone: figures of the former time frame would look like those of 近6月.
  // Only one answer is refused, so the retry succeeds.
  await expect(columns(page, '有效销量')).toHaveCount(0)
  await page.getByRole('button', { name: '加载失败，点击重试' }).click()
  await expect(columns(page, '有效销量').first()).toHaveText(/^\d/)
})
