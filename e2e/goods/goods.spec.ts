/*
 * Drives the page of a single product as a salesman who serves customer KH20001: its sale price,
 * combination, coupons, stock and sections. The customer is chosen before each test, and every
 * test then opens a product whose data has the state it wants. Where it matters what the server is
 * told, the request body is read, and the wait for it starts before the click so that a quick
 * request is not missed.
 */
import { expect, test } from '../fixtures'

const detail = (productId: string) => `pages/index/goodsDetails?productId=${productId}`

test.describe('the page of a product', () => {
  test.beforeEach(async ({ app }) => {
    await app.as('sales', 'KH20001')
  })

  test('a flash sale ends before the eyes of the salesman, and the ordinary price is back', async ({ app, page }) => {
    let asked = 0
    await page.route('**/getProductDetail?*', async (route) => {
      // The end is written as wall-clock time without a zone. In UTC+8, for example,
      // getTimezoneOffset is -480, so eight hours are added before toISOString prints the moment
      // as UTC, and the cut to 19 characters drops the milliseconds and the Z.
      const body = await (await route.fetch()).json()
      // Only the first answer still knows the sale, which has a few seconds left.
      const ends = new Date(Date.now() + 7000 - new Date().getTimezoneOffset() * 60_000).toISOString().slice(0, 19).replace('T', ' ')
      // At the first request asked++ yields 0, so the tags stay with the new end, and asked is
      // then 1, which leaves the price alone. At the second it yields 1: the tags go, asked is 2,
      // and the ordinary price is put in.
      body.data.activityTagList = asked++ ? [] : body.data.activityTagList.map((tag: object) => ({ ...tag, endTime: ends }))
      body.data.price = asked > 1 ? body.data.salePrice : body.data.price
      await route.fulfill({ json: body })
    })
    await app.open(detail('p1029'))
    await expect(page.getByRole('timer')).toHaveText(/距结束仅剩 00:00:0\d/)
    await expect(page.getByText('秒杀价')).toBeVisible()
    const ordinary = (await page.getByText(/^原价：/).innerText()).replace('原价：', '')
    const price = page.locator('.now b')
    // Read once and without waiting, so this must come while the sale still runs; the next check
    // waits until the price has changed.
    expect(await price.innerText()).not.toBe(ordinary)
    await expect(price).toHaveText(ordinary)
    await expect(page.getByRole('timer')).toBeHidden()
    await expect.poll(() => asked).toBe(2)
  })

  test('of a combination one set is put into the cart with what was picked', async ({ app, page }) => {
    await app.open(detail('p1052'))
    await page.getByRole('button', { name: /慢病搭配套餐/ }).click()
    const meal = page.getByRole('dialog', { name: '慢病搭配套餐' })
    const together = meal.getByText('搭配价:')
    const alone = await together.innerText()
    await meal.getByRole('checkbox').first().click()
    await expect(together).not.toHaveText(alone)
    // Anything is ticked, so this clears all.
    await meal.getByRole('checkbox', { name: '全选' }).click()
    await expect(together).toHaveText(alone)
    await meal.getByRole('checkbox').nth(1).click()

    const added = page.waitForRequest(/addItem/)
    await meal.getByRole('button', { name: '加入购物车' }).click()
    const { skuIdList, quantity } = (await added).postDataJSON()
    // One box is ticked after the clearing, yet two different SKUs are sent, as the product of the
    // page belongs to the set itself. Quantity counts sets, not goods.
    expect([new Set(skuIdList).size, quantity]).toEqual([2, 1])
    await expect(meal).toBeHidden()
    // His cart was empty.
    await expect(page.locator('.purchase-bar .van-badge')).toHaveText(/^\d+$/)
  })

  test('he reads why a product cannot be bought, and notes what is out of stock', async ({ app, page }) => {
    await app.open(detail('p1273'))
    await page.getByRole('button', { name: /不可购买.*食品经营许可证/ }).click()
    await expect(page.getByRole('alertdialog', { name: '客户资质不足' })).toContainText('缺少【食品经营许可证】')

    await app.open(detail('p1012'))
    await page.getByRole('button', { name: '缺货登记' }).click()
    await expect(page.getByRole('alertdialog')).toContainText('采购客户：宁波禾岭平价药房')
    const registered = page.waitForRequest(/saveOutStockRegistration/)
    await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
    expect((await registered).postDataJSON()).toMatchObject({ buyersName: '宁波禾岭平价药房', productId: 'p1012', enquiryNumber: 1 })
    await expect(page.getByText('缺货登记已成功')).toBeVisible()
  })

  test('coupons are received until there are no more for the customer', async ({ app, page }) => {
    await app.open(detail('p1281'))
    await page.getByRole('button', { name: /^优惠劵/ }).click()
    await expect(page.getByRole('dialog', { name: '领取优惠券' })).toContainText('采购客户：宁波禾岭平价药房')
    const coupon = page.getByRole('article').filter({ hasText: '新客首单立减 10 元' })
    await coupon.getByRole('button', { name: '领券' }).click()
    await expect(coupon.getByRole('button', { name: '已领券' })).toBeDisabled()
  })

  test('every lot can be reached, and the tabs lead to their sections', async ({ app, page }) => {
    await app.open(detail('p1016'))
    await page.getByRole('button', { name: /总库存/ }).click()
    const lots = page.getByRole('dialog', { name: '批号效期' }).locator('.lazy-row')
    await expect(lots).toHaveCount(20)
    // The other five rows are added only once the last of the first 20 comes into view.
    await lots.last().scrollIntoViewIfNeeded()
    await expect(lots).toHaveCount(25)
    await page.keyboard.press('Escape')

    await page.getByRole('heading', { name: '商品详情' }).scrollIntoViewIfNeeded()
    await page.getByRole('tab', { name: '说明书' }).click()
    await expect(page.getByRole('tab', { name: '说明书' })).toHaveAttribute('aria-selected', 'true')
    // Scrolling takes time, so the distance from the top of the window is measured again until it
    // is small.
    await expect.poll(async () => (await page.getByRole('heading', { name: '说明书', exact: true }).boundingBox())!.y).toBeLessThan(120)
  })
})
