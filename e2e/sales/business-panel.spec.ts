import { expect, test } from '../fixtures'

test('each part of 微大屏 stands for itself, and only a whole answer counts as a refresh', async ({ app, page }) => {
  await app.as('sales')
  await page.route(/salesmanOrderAmountPage/, route => route.abort(), { times: 1 })
  await app.open('pagesMemSetting/business-panel/index')
  const ranking = (title: string) => page.locator('section.card').filter({ has: page.getByRole('heading', { name: title }) })
  await expect(ranking('客户交易排行').getByRole('row')).toHaveCount(6)
  await expect(ranking('交易金额').getByText('较昨日')).toBeVisible()
  await expect(ranking('业务员销售额排行').getByRole('button', { name: '重试' })).toBeVisible()
  await expect(page.getByText('上次刷新')).toHaveCount(0)

  await ranking('业务员销售额排行').getByRole('button', { name: '重试' }).click()
  await expect(ranking('业务员销售额排行').getByRole('row', { name: '沈知夏' })).toBeVisible()
  await app.open('pagesMemSetting/business-panel/index')
  await expect(page.getByText('上次刷新')).toHaveText(/\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)

  await ranking('客户交易排行').getByRole('button', { name: '更多数据' }).click()
  await page.getByRole('tab', { name: '本年度' }).click()
  await expect(page.getByText(/^连续\d+年上榜$/).first()).toBeVisible()
})
