import type { Browser, Page } from '@playwright/test'
import { appOn, expect, test } from './fixtures'

const profile = 'pagesMemSetting/team-management/person-detail?salesmanId=s2&salesmanType=SALESMAN'
const member = (page: Page, name = '林初晴') => page.getByRole('article').filter({ hasText: name })
const ordersTab = (page: Page) => page.getByRole('button', { name: '订单信息' })
const answer = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click()

async function openTeam(page: Page) {
  await page.getByRole('button', { name: '我的', exact: true }).click()
  await page.getByRole('button', { name: '管理团队' }).click()
  await expect(member(page)).toBeVisible()
}

/** A colleague at a phone of his own, in the same world. */
async function colleague(browser: Browser, page: Page, account: string) {
  const context = await browser.newContext()
  await context.addCookies(await page.context().cookies())
  const own = await context.newPage()
  await appOn(own).signIn(account)
  return { page: own, app: appOn(own) }
}

test('a member leaves the team only when his orders have been reviewed', async ({ app, page }) => {
  test.slow()
  await app.signIn()
  await answer(page, '取消')
  await openTeam(page)
  await expect(ordersTab(page)).toContainText('待审核3')
  await member(page).getByRole('button', { name: '今日销售' }).click()
  await page.getByRole('button', { name: '移出团队' }).click()
  await answer(page, '确认')
  await expect(page.getByText('该队员还有待审核订单未处理')).toBeVisible()
  await answer(page, '处理')

  const orders = page.locator('article.order-card')
  for (const left of [2, 1, 0]) {
    await orders.first().getByRole('button', { name: '去审核' }).click()
    await page.getByRole('button', { name: '审核通过' }).click()
    await answer(page, '确认')
    await expect(orders).toHaveCount(left)
  }
  await page.goBack()
  await page.getByRole('button', { name: '移出团队' }).click()
  await answer(page, '确认')
  await expect(member(page, '陆明远')).toBeVisible()
  await expect(member(page)).toHaveCount(0)
  await expect(ordersTab(page)).not.toContainText('待审核')
})

test('a member works by what his leader settles, until he is frozen', async ({ app, page, browser }) => {
  test.slow()
  await app.signIn()
  await app.open(profile)
  await page.getByText('支付权限').click()
  for (const way of ['在线支付', '对公支付', '账期结算'])
    await page.getByRole('option', { name: way }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByRole('button', { name: '支付权限' })).toHaveText(/权限货到付款$/)
  await page.getByText('App功能权限').click()
  await page.getByRole('switch', { name: '提交订单', exact: true }).click()
  await expect(page.getByRole('switch', { name: '提交订单', exact: true })).toBeChecked()

  const fresh = await colleague(browser, page, 'fresh')
  await answer(fresh.page, '确定')
  await fresh.page.getByRole('button', { name: '选择', exact: true }).first().click()
  await expect(fresh.page).toHaveURL(/tab-bar/)
  await fresh.app.open('pages/index/goodsDetails?productId=p1016')
  await fresh.page.getByRole('button', { name: '加入购物车' }).click()
  await fresh.page.getByRole('textbox', { name: '数量' }).fill('100')
  await fresh.page.getByRole('button', { name: '加车并结算' }).click()
  await fresh.page.getByRole('button', { name: '去结算' }).click()
  await fresh.page.getByRole('alertdialog').filter({ hasText: '是否需要更换地址' }).getByRole('button', { name: '取消' }).click()
  await expect(fresh.page.getByRole('radio', { name: '货到付款' })).toBeChecked()
  await expect(fresh.page.getByRole('radio', { name: /支付$|账期结算/ })).toHaveCount(0)
  await fresh.page.getByRole('button', { name: '提交订单' }).click()
  await fresh.page.getByRole('alertdialog').filter({ hasText: '请确认提交的订单' }).getByRole('button', { name: '确定' }).click()
  await expect(fresh.page.getByText('订单提交成功')).toBeVisible()

  const [order] = await app.operator<{ orderNum: string }[]>('orders?salesmanId=s2')
  await app.open('pagesMemSetting/team-management/my-team?teamId=t1&navTitle=杭州一组')
  await expect(member(page)).not.toContainText('今日销售:￥500.40')
  await ordersTab(page).click()
  await expect(page.locator('article.order-card').first()).toContainText(order!.orderNum)

  await app.open(profile)
  await page.getByRole('button', { name: '冻结账号' }).click()
  await answer(page, '确认')
  await expect(page.getByText('账号已冻结')).toBeVisible()
  await fresh.app.open('pages/tab-bar/index')
  await expect(fresh.page).toHaveURL(/login/)
  await fresh.app.tryLogin('fresh')
  await expect(fresh.page.getByText('您的账号已冻结，请联系团队负责人')).toBeVisible()
  await page.getByRole('button', { name: '启用账号' }).click()
  await answer(page, '确认')
  await expect(page.getByRole('button', { name: '冻结账号' })).toBeVisible()
  await fresh.app.signIn('fresh')
})

test('the figures of a junior team lead back to it', async ({ app, page }) => {
  await app.signIn()
  await answer(page, '取消')
  await openTeam(page)
  await page.getByRole('button', { name: '杭州二组' }).click()
  await expect(member(page, '骆思齐')).toBeVisible()
  await page.getByRole('button', { name: '团队数据' }).last().click()
  await expect(page).toHaveURL(/tab-bar\/index/)
  await expect(page.getByText('杭州二组')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page.getByRole('heading', { name: '杭州二组' })).toBeVisible()
  await expect(member(page, '骆思齐')).toBeVisible()
})
