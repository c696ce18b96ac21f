import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'

const submit = (page: Page) => page.getByRole('button', { name: '提交订单' })
const question = (page: Page) => page.getByRole('alertdialog')
const confirm = (page: Page) => question(page).filter({ hasText: '请确认提交的订单' }).getByRole('button', { name: '确定' })
const way = (page: Page, name: string) => page.getByRole('radio', { name })

interface Order { orderId: string }

test.describe('a cart with goods', () => {
  let before: number

  test.beforeEach(async ({ app, page }) => {
    await app.signIn('sales')
    await question(page).getByRole('button', { name: '确定' }).click()
    await page.getByRole('button', { name: '选择', exact: true }).first().click()
    await expect(page).toHaveURL(/tab-bar/)
    await app.open('pages/index/goodsDetails?productId=p1016')
    await page.getByRole('button', { name: '加入购物车' }).click()
    await page.getByRole('textbox', { name: '数量' }).fill('100')
    await page.getByRole('button', { name: '加车并结算' }).click()
    await page.getByRole('button', { name: '去结算' }).click()
    await question(page).filter({ hasText: '是否需要更换地址' }).getByRole('button', { name: '取消' }).click()
    before = await count(app)
  })

  const count = async (app: { operator: <Data>(path: string) => Promise<Data> }) =>
    (await app.operator<Order[]>('orders?buyersId=b1001')).length

  for (const [name, result] of [['在线支付', '待付款：'], ['对公支付', '待确认：'], ['货到付款', '¥'], ['账期结算', '¥']] as const) {
    test(`${name} leads to its result`, async ({ app, page }) => {
      await expect(way(page, '在线支付')).toBeChecked()
      if (name !== '在线支付') {
        await page.getByRole('button', { name: '展开' }).click()
        await way(page, name).click()
        await expect(way(page, name)).toBeChecked()
      }
      await submit(page).click()
      await confirm(page).click()
      await expect(page.getByText('订单提交成功')).toBeVisible()
      await expect(page.locator('.result')).toContainText(result)
      expect(await count(app)).toBe(before + 1)
    })
  }
})
