/*
 * Takes a promoter from applying for goods to putting them into a customer's cart, and through
 * lines that break or answer late. The first test runs the whole way, with `app.operator`
 * approving the application in between. The others cut off, lose or hold back answers, and check
 * that a retry brings the figures, that nothing is added twice, and that a late answer doesn't
 * move him from where he has gone.
 */
import { expect, test } from '../fixtures'

test('a promoter is admitted to two of three cities and puts the goods into the cart of the customer he chooses', async ({ app, page }) => {
  await app.signIn('promoter')
  await page.getByRole('button', { name: '选品' }).click()
  const goods = page.locator('.promoted:visible', { hasText: '头孢克肟分散片' }).first()
  await goods.getByRole('button', { name: '立即申请' }).click()
  await page.getByRole('button', { name: '修改' }).click()
  await page.getByRole('button', { name: '浙江省的下级地区' }).click()
  // Tapping the city takes it out of the choice, which leaves the two that are named below.
  await page.getByText('嘉兴市', { exact: true }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('浙江省-杭州市,浙江省-宁波市', { exact: true })).toBeVisible()
  await page.getByLabel('申请备注').fill('杭州有十家药店')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(goods).toContainText('申请中')

  await app.operator('promotion-applications/ts-s4-tg1005/approve', {})
  await app.open('pageNaturalPerson/index/goods/goods-detail?popularizeId=tg1005')
  await page.getByRole('button', { name: '代客下单' }).click()
  await page.getByRole('button', { name: '选择其他客户' }).click()

  // Another tab doesn't make the goods forgotten.
  await app.toTab('我的数据')
  await expect(page.getByText('累计已结算')).toBeVisible()
  await app.toTab('购物车')
  // Awaited from before the tap, so that a quick answer isn't missed.
  const added = page.waitForResponse(/cart\/addItem$/)
  // Two taps in a row must count as one: the line below has a quantity of 1, not 2.
  await page.locator('article', { hasText: '杭州桂影药店' }).getByRole('button', { name: '添加到客户' }).dblclick()
  const [line] = (await (await added).json()).data.cartItemList
  expect([line.objId, Number(line.quantity)]).toEqual(['tg1005', 1])
  await expect(page).toHaveURL(/car-list\/index\/index/)
  await page.goBack()
  await expect(page.getByText('已有2款商品')).toBeVisible()
  // The goods have been handed over, so the customers are no longer offered for them. The count is
  // read once the carts are shown again, since an empty page would pass too.
  await expect(page.getByRole('button', { name: '添加到客户' })).toHaveCount(0)
})

test('goods whose answer got lost lead to the cart before a second tap can add them again', async ({ app, page }) => {
  await app.as('promoter')
  await app.open('pageNaturalPerson/customer/select-customer/index?popularizeId=tg1016&minBuyMultiple=1')
  const sent: string[] = []
  page.on('request', request => /cart\/addItem$/.test(request.url()) && sent.push(request.url()))
  await app.loseAnswer(/cart\/addItem$/)
  const choose = page.getByRole('button', { name: '选择', exact: true }).first()
  await choose.click()
  await app.says('请在购物车中确认商品是否已加入')
  // Whether the button can still be tapped doesn't matter, so a failure within half a second is
  // ignored. What counts is that only one request was sent.
  await choose.click({ timeout: 500 }).catch(() => {})
  await expect(page).toHaveURL(/car-list\/index\/index/)
  expect(sent).toHaveLength(1)
})

test('what a broken line has kept from a promoter comes with his next try', async ({ app, page }) => {
  await app.as('promoter')
  // Covers three groups of requests, so the goods, the income and the numbers of orders fail
  // together.
  const asked = /businessServiceKvrn\/(app\/productPopularize|popularize|lht\/order)\//
  await page.route(asked, route => route.abort())
  await app.open('pages/tab-bar/index')
  const goods = page.getByRole('button', { name: '重试' }).last()
  await expect(goods).toBeVisible()
  // The line is mended before the tap, otherwise the retry would be cut off as well.
  await page.unroute(asked)
  await goods.click()
  await expect(page.locator('.month-income')).toContainText(/\d/)

  // Broken again for the next tab, which has its own button for trying once more.
  await page.route(asked, route => route.abort())
  await page.getByRole('button', { name: '我的数据' }).click()
  const earnings = page.getByRole('button', { name: '加载失败，点击重试' })
  await expect(earnings).toBeVisible()
  await page.unroute(asked)
  await earnings.click()
  await expect(page.locator('.rest')).toContainText(/\d/)
  await expect(page.getByRole('button', { name: '结算完成' })).toContainText(/\d/)
})

test('who has gone on from his home before the carts are known stays where he is, also once he comes back', async ({ app, page }) => {
  await app.signIn('promoter')
  // Replaced by the resolver when the request for the carts arrives. That request stays open while
  // he moves on to his figures.
  let answer = () => {}
  await page.route(/pageBuyersCartList/, async (route) => {
    await new Promise<void>((resolve) => { answer = resolve })
    await route.continue()
  }, { times: 1 })
  await page.getByRole('button', { name: '选择客户购物车' }).click()
  await page.getByRole('button', { name: '我的数据' }).click()
  await expect(page.locator('.rest')).toContainText(/\d/)
  const answered = page.waitForResponse(/pageBuyersCartList/)
  answer()
  // The late answer must have come in before he returns home, or the test would end without having
  // met it.
  await answered
  await app.toTab('首页')
  await page.waitForTimeout(500) // he would be led away at once
  await expect(page.locator('.month-income')).toBeVisible()
})
