/*
 * Plays the journeys around coupons: goods that one coupon covers, receiving a coupon for the
 * customer, and giving away one of a limited number. Each test begins on a phone that serves a
 * customer while the app isn't running yet, so it has to open an address first. Routes on the page
 * hold back, drop or rewrite some answers; the screen, the requests sent or the cart then show how
 * the app coped.
 */
import type { Locator } from '@playwright/test'
import { held } from '../cart/cart-steps'
import { expect, test } from '../fixtures'

test.beforeEach(async ({ app }) => {
  await app.as('sales', 'KH20001')
})

test('the cards of a coupon say what the cart holds, also after a refusal', async ({ app, page }) => {
  const address = 'pagesCart/superAggregate/couponToShopList?discountRuleId=c103'
  await app.open(address)
  const sold = page.getByRole('article').filter({ has: page.getByRole('button', { name: '加入购物车' }) })
  const names = await Promise.all([0, 1].map(place => sold.nth(place).getByRole('heading').innerText()))
  const spec = await Promise.all([0, 1].map(place => sold.nth(place).getByRole('paragraph').first().innerText()))
  // Found by name and spec, not by place in `sold`: a locator is looked up anew at each use, and a
  // card that no longer offers 加入购物车 drops out of `sold`, so that `nth(1)` would mean another
  // card.
  const cards = names.map((name, place) => page.getByRole('article').filter({ hasText: name }).filter({ hasText: spec[place] }))
  const quantity = (card: Locator) => card.getByRole('textbox', { name: '数量' })
  const least: number[] = []
  for (const card of cards) {
    await card.getByRole('button', { name: '加入购物车' }).click()
    least.push(Number(await quantity(card).inputValue()))
  }

  // Both within the time that a quantity waits for the next tap.
  const sent: { quantity: number }[] = []
  page.on('request', request => request.url().includes('updateQuantity') && sent.push(request.postDataJSON()))
  const [first, second] = cards as [Locator, Locator]
  await first.getByRole('button', { name: '增加' }).click({ clickCount: 3 })
  await second.getByRole('button', { name: '增加' }).click()
  const shown = await Promise.all(cards.map(async card => Number(await quantity(card).inputValue())))
  expect(shown[0]).toBeGreaterThan(least[0]!)
  // The whole list must match: one request for each card, in this order, with its last quantity.
  // If the cards show 4 and 2, then 4, 2 passes, while 2, 3, 4, 2 fails. It is polled because the
  // requests leave only after the wait.
  await expect.poll(() => sent.map(({ quantity }) => quantity)).toEqual(shown)
  // `open` goes by way of about:blank, which would cut off an update that is still on its way.
  await expect(page.getByText('加载中', { exact: true })).toBeHidden()
  await app.open(address)
  for (const [place, card] of cards.entries())
    await expect(quantity(card)).toHaveValue(String(shown[place]))

  // A refusal comes as a normal answer with code 1, and the server never hears of this update.
  // Only the next one is refused; the later ones get through.
  await page.route('**/updateQuantity', route => route.fulfill({ json: { code: '1', msg: '库存不足', data: null } }), { times: 1 })
  await quantity(first).fill('99999')
  await quantity(first).blur()
  await expect(page.getByText('库存不足')).toBeVisible()
  await expect(quantity(first)).toHaveValue(String(shown[0]))

  await quantity(second).fill('1')
  await quantity(second).blur()
  // A typed 1 is raised to the quantity that the first tap had put in. One step below that takes
  // the goods out, and the card offers to add them again.
  await expect(quantity(second)).toHaveValue(String(least[1]))
  await second.getByRole('button', { name: '减少' }).click()
  await expect(second.getByRole('button', { name: '加入购物车' })).toBeVisible()
})

test('a price that has changed is told before goods are added, and a quantity typed before the back key counts', async ({ app, page }) => {
  await app.open('pagesCart/superAggregate/couponToShopList?discountRuleId=c103')
  const cards = page.getByRole('article')
  // `allInnerTexts` doesn't wait for anything, so a card has to be there before the texts are
  // read.
  await expect(cards.first()).toBeVisible()
  const goods = cards.nth((await cards.allInnerTexts()).findIndex(text => /一口价.*￥/s.test(text)))
  const price = goods.locator('b')
  const former = await price.innerText()
  // The empty object makes this a POST; without data `operator` would only read. The page still
  // shows the former price afterwards.
  await app.operator('promotions/慢病用药一口价/end', {})

  await goods.getByRole('button', { name: '加入购物车' }).click()
  await expect(page.getByText('商品价格发生变化，请确认后再加购')).toBeVisible()
  await expect(price).not.toHaveText(former)
  await goods.getByRole('button', { name: '加入购物车' }).click()
  // Listens before the quantity is typed, since the request may leave at any moment from then on.
  // The field is never blurred: going back has to send the 30.
  const changed = page.waitForRequest(/updateQuantity/)
  await goods.getByRole('textbox', { name: '数量' }).fill('30')
  // Without the currency sign, as the cart has it: ￥12.50 becomes 12.50. It is read now because
  // the card is gone after the step back.
  const shown = (await price.innerText()).slice(1)
  await page.goBack()
  expect((await changed).postDataJSON()).toMatchObject({ quantity: 30 })
  await expect.poll(async () => (await held(page)).itemList).toMatchObject([{ quantity: 30, originalUnitPrice: shown }])
})

test('a coupon is received for the customer, who then has it', async ({ app, page }) => {
  await app.open('pagesCart/superAggregate/getCoupon')
  const coupon = page.getByRole('article').filter({ hasText: '新客首单立减 10 元' })
  await coupon.getByRole('button', { name: /说明/ }).click()
  await expect(coupon.getByRole('status')).toHaveText('全部商品可用，特殊药品除外')
  await coupon.getByRole('button', { name: '代客领券' }).click()
  await expect(coupon.getByRole('heading')).toHaveText('新客首单立减 10 元（已领取）')
  await expect(coupon.getByRole('button', { name: '立即使用' })).toBeVisible()

  const others = page.getByRole('button', { name: '客户的优惠券' })
  await others.click()
  let letGo = () => {}
  // In this test `held` is this promise, not the imported helper. Its function runs at once, so
  // `letGo` is set before the route needs it; once let go, later requests pass without a wait.
  const held = new Promise<void>((resolve) => { letGo = resolve })
  await page.route(/pageCouponList/, route => held.then(() => route.continue()))
  await page.getByRole('button', { name: '可领优惠券' }).click()
  await expect(coupon.getByRole('button', { name: '立即使用' }), 'also before the offers have come anew').toBeVisible()
  letGo()
  await others.click()
  await coupon.getByRole('button', { name: '去使用' }).click()
  await expect(page).toHaveURL(/activetyIndex\?activityId=c102&activityType=COUPON/)
})

test('a coupon that the customer has received twice is there twice', async ({ app, page }) => {
  await page.route(/couponReceiveSituation\/pageCouponList/, async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const [coupon] = answer.data.records
    // Both records are equal in every field, so a list that merges equal ones would show one card
    // instead of two.
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, records: [coupon, coupon] } } })
  })
  await app.open('pagesMember/coupon/coupon')
  await expect(page.getByRole('article')).toHaveCount(2)
  await app.open('pagesCart/superAggregate/getCoupon')
  await page.getByRole('button', { name: '客户的优惠券' }).click()
  await expect(page.getByRole('article')).toHaveCount(2)
})

test('two taps give one coupon', async ({ app, page }) => {
  await app.open('pagesMember/coupon-lab/index')
  // Filtered by the pattern, not by the number itself, so that the card is still found when its
  // count has gone down.
  const left = page.getByRole('article').filter({ hasText: /剩余\d+张/ }).first()
  const before = Number((await left.innerText()).match(/剩余(\d+)/)![1])
  await left.getByRole('button', { name: '赠送' }).click()
  await expect(page).toHaveURL(/send-coupon/)
  await page.getByRole('button', { name: '赠送' }).first().dblclick()
  await expect(page).toHaveURL(/coupon-lab/)
  await expect(left).toContainText(`剩余${before - 1}张`)
})

test('a coupon whose answer got lost is not given again, though he has left before anybody can say what has become of it', async ({ app, page }) => {
  await app.open('pagesMember/coupon-lab/index')
  const left = page.getByRole('article').filter({ hasText: /剩余\d+张/ }).first()
  const before = Number((await left.innerText()).match(/剩余(\d+)/)![1])
  await left.getByRole('button', { name: '赠送' }).click()
  await app.loseAnswer(/salesmanProvideCoupon/)
  // With this list cut off too, the app can't find out what became of the coupon. Both routes must
  // stand before the tap.
  await page.route(/salesmanCouponList/, route => route.abort())
  await page.getByRole('button', { name: '赠送' }).first().click()
  await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible()
  await page.unroute(/salesmanCouponList/)
  await page.goBack()
  await expect(left).toContainText(`剩余${before - 1}张`)
  await left.getByRole('button', { name: '赠送' }).click()
  await expect(page).toHaveURL(/send-coupon/)
  await page.getByRole('button', { name: '赠送' }).nth(1).click() // another customer has got none yet
  await expect(left).toContainText(`剩余${before - 2}张`)
  await left.getByRole('button', { name: '赠送' }).click()
  await expect(page).toHaveURL(/send-coupon/)
  // The first customer again, whose coupon the server did give. From 5 left, his lost one makes 4
  // and the other customer's makes 3; this tap must leave it at 3.
  await page.getByRole('button', { name: '赠送' }).first().click()
  await expect(page.getByText('这次没有再提交')).toBeVisible()
  await page.getByRole('button', { name: '知道了' }).click()
  await expect(left).toContainText(`剩余${before - 2}张`)
})
