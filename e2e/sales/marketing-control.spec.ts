import { expect, test } from '../fixtures'

test('what 商品控销 calls unbuyable for a customer cannot be put into his cart', async ({ app, page }) => {
  await app.signIn()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  const chosen = page.getByRole('article').filter({ hasText: '(KH20001)' })
  await chosen.getByRole('button', { name: '选择', exact: true }).click()
  await expect(page).toHaveURL(/tab-bar/)

  const verdictOn = async (goods: string) => {
    await app.open('pagesMemSetting/commodity-marketing-control/index')
    await page.getByPlaceholder('输入商品名称或编号搜索').fill(goods)
    await page.keyboard.press('Enter')
    await page.getByRole('button', { name: goods }).first().click()
    await page.getByRole('article').filter({ hasText: '(KH20001)' }).click()
    return page.getByRole('dialog').getByText(/^可见.*可购买$/)
  }
  await expect(await verdictOn('枸杞子')).toHaveText('可见不可购买')
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByRole('dialog')).toBeHidden()

  await app.open('pagesOrder/goodsList?searchFiled=枸杞子')
  await page.getByRole('button', { name: /加购|加入购物车/ }).first().click()
  await expect(page).toHaveURL(/addCart/)
  await expect(page.getByRole('button', { name: /食品经营许可证/ })).toBeVisible()
})
