/*
 * Follows a user from the shop's tabs into the zone and out again, and checks that tab and cart
 * badge are as he left them. A second user, who is not admitted, must find another entry in the
 * zone's place. Both go through the sign-in and answer its dialog first.
 */
import { expect, test } from '../fixtures'

test('into the zone, to goods and back, and out again to the same tab and the same badge of the cart', async ({ app, page }) => {
  test.slow()
  // Set before signing in, so that the first cart loaded already counts 7. A fixed number makes
  // the badge comparable before and after the zone.
  await page.route(/normalShoppingFlow\/getCart/, async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, allProductTypeTotalQuantity: 7 } } })
  })
  await app.signIn('cloud')
  await page.getByRole('alertdialog', { name: '提示' }).getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  const cart = page.getByRole('button', { name: '购物车', exact: true })
  await expect(cart).toContainText('7')
  const me = page.getByRole('button', { name: '我的', exact: true })
  await me.click()
  await expect(me).toHaveAttribute('aria-current', 'page')

  await app.toTab('蓝仓')
  const goods = page.getByRole('article')
  await expect(goods.first()).toContainText('集团内部价')
  await page.getByRole('button', { name: '价格来源' }).first().click()
  await expect(page.getByRole('note')).toContainText('日价格')

  await goods.first().getByRole('heading').click()
  await expect(page).toHaveURL(/price-comparison\/index\?productCode=SP\d+/)
  await expect(page.getByRole('button', { name: '询价' }).first()).toBeVisible()
  // Listening starts before the way back is taken. Coming back loads the goods anew from page 1.
  const renewed = page.waitForRequest(/lc\/app\/product\/pageList/)
  await page.goBack()
  expect((await renewed).postDataJSON()).toMatchObject({ pageNum: 1 })

  await page.getByRole('button', { name: '返回澜禾通' }).click()
  // The tab chosen before entering is current again, not the first one.
  await expect(me).toHaveAttribute('aria-current', 'page')
  await expect(cart).toContainText('7')
})

test('a salesman who is not admitted finds the share posters in the place of the zone', async ({ app, page }) => {
  await app.signIn('sales')
  await page.getByRole('button', { name: '取消' }).click()
  await expect(page.getByRole('button', { name: '我要拓客' })).toBeVisible()
  await expect(page.getByRole('button', { name: '蓝仓' })).toBeHidden()
})
