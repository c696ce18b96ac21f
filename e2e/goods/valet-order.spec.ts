/*
 * Has a salesman order goods on behalf of KH20001, starting each time on the page where goods are
 * searched and added. One test narrows the list in the filter drawer and follows each choice into
 * the request, the count on the button and the search box. The others disturb the calls to the
 * server, by holding one back or breaking them off, and check where the page ends up.
 */
import { expect, test } from '../fixtures'

test.beforeEach(async ({ app }) => {
  await app.as('sales', 'KH20001')
  await app.open('pagesSalesman/salesman/customer/customerOrderUp?buyersNm=null')
})

test('goods for a customer are narrowed choice by choice, and come into his cart', async ({ page }) => {
  const goods = page.getByRole('article')
  const box = page.getByRole('search').getByRole('textbox')
  await box.fill('阿莫西林')
  await page.keyboard.press('Enter')
  await expect(goods.first()).toContainText('阿莫西林')

  await page.getByRole('button', { name: /^筛选/ }).click()
  const drawer = page.getByRole('dialog', { name: '筛选' })
  const makers = drawer.getByRole('option')
  await expect(makers).toHaveCount(2)
  await drawer.getByRole('button', { name: '全部' }).click()
  // The drawer shows two makers at first; a third exists only after 全部, so choosing it proves that
  // the longer list works.
  await expect(makers.nth(2)).toBeVisible()
  const maker = await makers.nth(2).innerText()
  const counted = page.waitForResponse(/pageIndexProduct/)
  await makers.nth(2).click()
  const { total } = (await (await counted).json()).data
  await expect(drawer.getByRole('button', { name: `确认(${total}件)` })).toBeVisible()
  // The chosen maker takes the place of the word that was searched for.
  await expect(box).toHaveValue(maker)

  // Set up before the dialog opens, so the first request seen must already hold both choices. One
  // sent before 确定 would be caught instead and fail the comparison.
  const asked = page.waitForRequest(/pageIndexProduct/)
  await drawer.getByRole('button', { name: /处方类/ }).click()
  const types = page.getByRole('dialog', { name: '处方类', exact: true })
  await types.getByRole('button', { name: '甲OTC' }).click()
  await types.getByRole('button', { name: '确定' }).click()
  expect((await asked).postDataJSON().condition).toMatchObject({ otcType: 'A_OTC', searchFiled: maker })
  await expect(drawer.getByRole('button', { name: /处方类/ })).toContainText('甲OTC')

  // With this one request broken off the count is unknown and shown as a dash, but the button must
  // still work.
  await page.route('**/pageIndexProduct*', route => route.abort(), { times: 1 })
  await makers.nth(2).click()
  await expect(drawer.getByRole('button', { name: '确认(-件)' }), 'nobody knows how many are left').toBeEnabled()

  await drawer.getByRole('button', { name: '重置' }).click()
  await expect(drawer.getByRole('button', { name: /处方类/ })).toContainText('选择处方类型')
  await expect(box).toHaveValue('')
  await drawer.getByRole('button', { name: /^确认/ }).click()
  await expect(drawer).toBeHidden()

  const detail = page.waitForRequest(/getProductDetail/)
  await goods.getByRole('button', { name: '加购' }).first().click()
  await detail
  await expect(page.getByRole('button', { name: /¥/, pressed: true })).toBeVisible()
  await page.getByRole('button', { name: '加入购物车' }).click()
  await expect(page.locator('.cart-bar .van-badge')).toHaveText('1')
})

test('who goes back while the goods he would add are being asked for is left where he went', async ({ page }) => {
  // The promise hands out its resolver at once, so letGo is the real one before any request
  // arrives; the empty function only gives the variable a value until then.
  let letGo = () => {}
  const held = new Promise<void>((resolve) => { letGo = resolve })
  await page.route('**/getProductDetail*', async (route) => {
    await held
    await route.continue()
  })
  await page.getByRole('button', { name: '加购' }).first().click()
  await expect(page.getByText('加载中')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/tab-bar/)
  letGo()
  await expect(page.getByText('加载中')).toBeHidden()
  // Checked again after the answer was let through, because only then could the page wrongly move
  // on to the goods.
  await expect(page).toHaveURL(/tab-bar/)
})

test('with goods that had not come at first the total of the cart comes, too', async ({ app, page }) => {
  // Covers both calls, so that the list and the cart total fail together and one tap on 重试 has to
  // bring back both. The same pattern is needed to take the route away.
  const calls = /pageIndexProduct|getCart/
  await page.route(calls, route => route.abort())
  await app.open('pagesSalesman/salesman/customer/customerOrderUp?buyersNm=null')
  const again = page.getByRole('button', { name: '重试' })
  await expect(again).toBeVisible()
  await page.unroute(calls)
  await again.click()
  await expect(page.locator('.cart-bar')).toContainText(/¥\d/)
})
