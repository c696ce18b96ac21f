/*
 * Works the cart page as a salesperson and checks that its numbers end up as the server's, and
 * that what is begun for one customer stays out of the next one's cart. beforeEach opens the page
 * and answers its question, which leaves the list of customers open for `choose`. From there the
 * tests compare two views: lineOf and quantity read the page, `held` reads the cart on the server.
 * Delays and lost answers come from page.route or from `app`, and have to be in place before the
 * tap they are meant for.
 */
import type { Locator, Page } from '@playwright/test'
import type { ShoppingCartItem } from '../../src/records/cart/cart'
import { choose, held, serveElsewhere } from './cart-steps'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

/** Has a line of every kind in its cart. */
const pharmacy = '杭州云渡大药房'
/** Has 200 lines. */
const clinic = '绍兴青梧诊所'

/**
 * Written the way nameOf puts it together, so the same text finds the line on the page and in the
 * server's list.
 */
const flu = '奥司他韦胶囊(霁宁)'

const cartPage = 'pages/tab-bar/cart/index'
/**
 * Catches the cart's calls from the page, but not those of `held`: page.request does not pass
 * through the routes of the page. The server can be read while the app is kept waiting.
 */
const cartCalls = '**/normalShoppingFlow/**'

/**
 * Matches a part of the text and may find several lines. Playwright refuses to tap when there is
 * more than one, so some callers add first().
 */
const lineOf = (page: Page, goods: string) => page.locator('.cart-line').filter({ hasText: goods })
/**
 * The button's accessible name is fixed while its text is the number, which is why callers read
 * the quantity from its text.
 */
const quantity = (page: Page, goods: string) => lineOf(page, goods).getByRole('button', { name: '修改数量' })
const more = (page: Page, goods: string) => lineOf(page, goods).getByRole('button', { name: '增加' }).click()

/** Moves a row aside as a finger does. */
async function swipe(page: Page, row: Locator) {
  // Mouse moves do not scroll, so the row is brought into view first and measured after that.
  await row.scrollIntoViewIfNeeded()
  const { x, y, width, height } = (await row.boundingBox())!
  await page.mouse.move(x + width / 2, y + height / 2)
  await page.mouse.down()
  // Pulls from the middle to the left edge in five moves, not in one jump. A row at x 20 with a
  // width of 300 is dragged from 170 to 20.
  await page.mouse.move(x, y + height / 2, { steps: 5 })
  await page.mouse.up()
}

/**
 * 奥司他韦胶囊 with the product name 霁宁 gives 奥司他韦胶囊(霁宁). Without a product name the drug's name stands
 * alone.
 */
const nameOf = ({ drugNm, productNm }: ShoppingCartItem) => productNm ? `${drugNm}(${productNm})` : drugNm
/** The lines at the head of the cart are those of price activities. */
const heldLine = (lines: ShoppingCartItem[], goods: string) =>
  lines.find(line => nameOf(line) === goods && ['DISCOUNT', 'FIXED'].includes(line.activityType))!

// After this no customer is chosen yet and the list is open, so a test can call `choose` straight
// away.
test.beforeEach(async ({ page, app }) => {
  test.slow()
  await app.as('sales')
  await app.open(cartPage)
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
})

test('who looks at a customer while he chooses one goes on choosing', async ({ page, app }) => {
  const question = page.getByRole('alertdialog')
  // Starts again from another tab, so that the cart is entered by its own button and puts its
  // question there.
  await app.open('pages/tab-bar/index')
  await question.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '购物车', exact: true }).click()
  await question.getByRole('button', { name: '确定' }).click()
  await page.getByRole('article').filter({ hasText: pharmacy }).getByRole('heading').click()
  await expect(page.getByRole('heading', { name: '客户画像', exact: true })).toBeVisible()
  await page.goBack()
  await page.waitForTimeout(500) // it would be asked anew once the cart is there
  // Looks practically once. With the usual patience a question that came up and went away again
  // would pass unseen.
  await expect(question).toBeHidden({ timeout: 1 })
  await choose(page, pharmacy)
  await expect(page.getByRole('dialog', { name: '选择客户' })).toBeHidden()
})

test('what the cart comes to does not depend on how far it has been scrolled', async ({ page }) => {
  const total = page.locator('.cart-total')
  // Set up before the customer is chosen, because the cart sends this call by itself and its
  // answer could otherwise be missed.
  const whenChecked = page.waitForResponse(/updateQuantity/)
  await choose(page, pharmacy)
  await whenChecked
  // The amount comes with thousands separators, and Number('1,234.50') would be NaN, so the commas
  // are taken out first.
  await expect.poll(async () => Number((await held(page)).productTotalAmount.replaceAll(',', '')), { intervals: [3000] }).toBeGreaterThan(0)
  const before = await total.textContent()
  const changes: string[] = []
  // Starts after the cart has settled, so only what the scrolling sets off is collected.
  page.on('request', request => request.url().includes('updateQuantity') && changes.push(request.postData()!))
  await page.locator('.group-card').last().scrollIntoViewIfNeeded()
  // Leaves time for a late correction. Without the pause the comparison could be over before one
  // was sent.
  await page.waitForTimeout(1500)
  expect([await total.textContent(), changes]).toEqual([before, []])
})

test('goods from the list of a coupon are in the cart of who comes back at once', async ({ page, app }) => {
  await choose(page, pharmacy)
  const coupon = page.getByRole('button', { name: /^领券 / }).first()
  // The wheel acts on what lies under the pointer, so the pointer has to be over the page first.
  await page.mouse.move(200, 400)
  await expect(async () => {
    // Scrolls another 600 in each attempt until the coupon comes into sight, however far down it
    // stands.
    await page.mouse.wheel(0, 600)
    await expect(coupon).toBeVisible({ timeout: 500 })
  }).toPass()
  await coupon.click()
  await page.getByRole('dialog', { name: '优惠详情' }).getByRole('button', { name: '更多' }).click()
  const before = (await held(page)).productTotalAmount
  // Holds the answer for two seconds, so he is back in the cart before the goods have been
  // confirmed.
  await app.beforeAnswer(/addItem/, () => page.waitForTimeout(2000))
  await page.getByRole('article').getByRole('button', { name: '加入购物车' }).first().click()
  await page.goBack()
  await expect.poll(async () => (await held(page)).productTotalAmount).not.toBe(before)
  await page.keyboard.press('Escape')
  // The page writes the total without separators, the server with them.
  await expect(page.locator('.cart-total')).toContainText((await held(page)).productTotalAmount.replaceAll(',', ''))

  await coupon.click()
  await page.getByRole('dialog', { name: '优惠详情' }).getByRole('button', { name: '更多' }).click()
  await app.beforeAnswer(/addItem/, () => page.waitForTimeout(2000))
  // Tells which comes first, the answer to the added goods or the request to settle. Both waits
  // begin before the tap, so neither can be missed, and 'added' means that the settlement waited.
  const ended = Promise.race([
    page.waitForResponse(/addItem/).then(() => 'added'),
    page.waitForRequest(/checkSettlement/).then(() => 'settled without them'),
  ])
  await page.getByRole('article').getByRole('button', { name: '加入购物车' }).first().click()
  await page.goBack()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: '去结算' }).click()
  expect(await ended).toBe('added')
})

test('lines are changed, found and deleted where they stand', async ({ page }) => {
  const whenChecked = page.waitForResponse(/updateQuantity/)
  await choose(page, pharmacy)
  await whenChecked
  const sent: unknown[] = []
  page.on('request', request => request.url().includes('/updateQuantity') && sent.push(request.postDataJSON().quantity))

  // Three quick taps bring 10 to 13, and they have to go out as one request: had 11 been sent on
  // the way, the list could never equal [13].
  await lineOf(page, flu).getByRole('button', { name: '增加' }).click({ clickCount: 3 })
  await expect(quantity(page, flu)).toHaveText('13')
  await expect.poll(() => sent).toEqual([13])

  await quantity(page, flu).click()
  const dialog = page.getByRole('alertdialog', { name: '修改数量' })
  // Typing goes to whatever has the focus, so it must be in the field first. The old number has to
  // be selected as well, or the digits would be added to it.
  await expect(dialog.getByLabel('数量')).toBeFocused()
  await page.keyboard.type('15') // in place of the 13
  await dialog.getByRole('button', { name: '确定' }).click()
  await expect.poll(async () => heldLine((await held(page)).itemList, flu).quantity).toBe(15)

  // A product with a gift is found by its own name, and the gift goes without it.
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  const found = page.getByRole('dialog')
  await found.getByRole('textbox').fill('血压计')
  await found.getByRole('textbox').press('Enter')
  const device = found.locator('.cart-line').filter({ hasText: '电子血压计' })
  await expect(device).toContainText('附赠商品')
  // Moves the row of the gift inside the line, not that of the device, so that the gift alone is
  // deleted.
  await swipe(page, device.locator('.gift-list [data-swipe]'))
  await device.locator('.gift-list').getByRole('button', { name: '删除' }).click()
  await page.getByRole('alertdialog').filter({ hasText: /确认删除当前附赠商品\s*血糖试纸/ }).getByRole('button', { name: '确定' }).click()
  await expect(device).not.toContainText('附赠商品血糖试纸')
  // The search is closed before the next step, which works on the cart behind it.
  await found.getByRole('button', { name: '关闭' }).click()
  await expect(found).toBeHidden()

  // A set meal goes with any of its goods.
  const meal = lineOf(page, '多潘立酮片')
  await swipe(page, meal.locator('[data-swipe]').first())
  await meal.getByRole('button', { name: '删除' }).click()
  const deletion = page.getByRole('alertdialog', { name: '删除商品' })
  // [^]* also runs across line breaks, where a dot would stop. Both goods must be named though
  // only one was swiped.
  await expect(deletion).toContainText(/多潘立酮片[^]*双黄连口服液/)
  await deletion.getByRole('button', { name: '取消' }).click()

  await page.getByRole('button', { name: '删除全部' }).click()
  await expect(page.getByText('失效商品')).toBeHidden()
})

test('with slow and failing answers the numbers are the server\'s in the end', async ({ page }) => {
  await choose(page, pharmacy)
  await expect(page.locator('.cart-line').first()).toBeVisible()
  let calls = 0
  // Counts every call of the cart and loses the fifth, the tenth and so on. route.fetch comes
  // first, so the server has acted even when the page gets no answer.
  await page.route(cartCalls, async (route) => {
    const isLost = ++calls % 5 === 0
    // The server has done what it was asked, and its answer gets lost.
    const answer = await route.fetch()
    await new Promise(done => setTimeout(done, 1000))
    // The page may have given up the request by then, and an error from that must not end the
    // test.
    await (isLost ? route.abort() : route.fulfill({ response: answer })).catch(() => {})
  })

  const names = ['头孢克肟分散片', flu, '甲硝唑片']
  // Each round adds to the quantity and turns the mark over. Four turns are an even number, so a
  // mark ends as it began if none gets lost.
  for (let round = 0; round < 4; round++) {
    for (const name of names) {
      await more(page, name)
      await lineOf(page, name).getByRole('checkbox').click()
    }
    // Shorter than the second each answer takes, so new taps fall among answers that are still on
    // their way.
    await page.waitForTimeout(900)
  }
  await expect(page.getByText('更新中')).toBeVisible()
  // Gives texts such as '13 true', in the same form and order as onServer, so that the two lists
  // can be compared as strings.
  const shown = () => Promise.all(names.map(async name =>
    `${await quantity(page, name).textContent()} ${await lineOf(page, name).getByRole('checkbox').isChecked()}`))
  const onServer = async () => {
    const { itemList } = await held(page)
    return names.map(name => heldLine(itemList, name)).map(line => `${line.quantity} ${line.selected === 'Y'}`)
  }
  // Compares the two sides with each other and not with fixed numbers. The server is asked every
  // three seconds until they agree.
  await expect.poll(async () => String(await shown()) === String(await onServer()), { timeout: 40_000, intervals: [3000] }).toBe(true)
  await expect(page.getByText('更新中')).toBeHidden()
})

test('with a cart that had not come at first its coupons come, too', async ({ page }) => {
  await choose(page, pharmacy)
  const receive = page.getByRole('button', { name: '领券', exact: true })
  await expect(receive).toBeVisible()
  const calls = /getCart|pageCouponList/
  // Both the cart and the coupons fail from here on, so neither can come with the reload.
  await page.route(calls, route => route.abort())
  await page.reload()
  await expect(page.getByText('加载失败')).toBeVisible()
  await expect(receive).toBeHidden()
  // Has to go before 重试. That single tap must then bring the coupons as well as the cart.
  await page.unroute(calls)
  await page.getByRole('button', { name: '重试' }).click()
  await expect(receive).toBeVisible()
})

test('nobody sees another customer\'s cart, and no change reaches it', async ({ page }) => {
  /** Which lines are changed, and when the next customer is served. */
  const asked: string[] = []
  // Replaced by `resolve` on the next line, as a promise runs its function at once.
  let show = () => {}
  const hasLooked = new Promise<void>((resolve) => { show = resolve })
  await page.route(cartCalls, async (route) => {
    // Decided when a call is made: before the next customer each one takes 1.5 seconds, after him
    // it waits for show(). His cart is thus surely missing while the page is looked at.
    await (asked.includes('next customer') ? hasLooked : new Promise(done => setTimeout(done, 1500)))
    await route.continue().catch(() => {})
  })
  await choose(page, pharmacy)
  await expect(lineOf(page, flu)).toBeVisible()
  const { itemList } = await held(page)
  // A changed line is noted by its key. A request without one, such as that for the customer, is
  // noted as 'next customer'.
  page.on('request', (request) => {
    if (/updateQuantity|selectBranch/.test(request.url()))
      asked.push(request.postDataJSON()?.itemKey ?? 'next customer')
  })
  const goodsOfHis = [flu, '甲硝唑片']
  for (const goods of goodsOfHis)
    await more(page, goods)
  await page.getByRole('button', { name: '切换客户' }).click()
  await choose(page, clinic)
  await expect(page.locator('.customer-bar')).toContainText(clinic)
  // The new name is up while the new cart is still held back, so any line seen here would be the
  // former customer's.
  await expect(page.locator('.cart-line')).toHaveCount(0)
  show()
  await expect(page.getByText('(200)')).toBeVisible()
  // Besides his own two, the cart may correct a quantity.
  expect(asked).toEqual(expect.arrayContaining(goodsOfHis.map(goods => heldLine(itemList, goods).itemKey)))
  // indexOf finds the first entry, so he must be named once and at the end: with ['i1', 'i2',
  // 'next customer'] it is 2, which is 3 - 1. A change sent after him breaks this.
  expect(asked.indexOf('next customer'), 'the last of all').toBe(asked.length - 1)
})

test('who goes back while the server is told of the next customer keeps his own, with what he does for him meanwhile', async ({ page, app }) => {
  await choose(page, pharmacy)
  const before = Number(await quantity(page, flu).textContent())
  await page.getByRole('button', { name: '切换客户' }).click()
  // All of this happens while the server's answer is still out. The first step back gives up the
  // switch, the second brings the cart to the front, and then the quantity is raised.
  await app.beforeAnswer(/selectBranch/, async () => {
    await page.goBack()
    await app.says('客户未切换')
    await page.goBack()
    await more(page, flu)
  })
  await choose(page, clinic)
  // The line may be missing as long as the server still holds the other customer's cart. The value
  // is then undefined and the question is put again.
  await expect.poll(async () => heldLine((await held(page)).itemList, flu)?.quantity).toBe(before + 1)
  await expect(page.locator('.customer-bar')).toContainText(pharmacy)
  expect(await app.stored('selectCustomer')).toMatchObject({ buyersNm: pharmacy })
})

test('what was asked about one customer\'s cart changes nothing in the next one\'s', async ({ page }) => {
  await choose(page, pharmacy)
  await expect(lineOf(page, flu).first()).toBeVisible()
  const phone = await playPhone(page, 'android')
  await page.reload()
  // Returns only when the bar names the customer, so that the next step works on his cart.
  const serve = async (customer: string) => {
    await serveElsewhere(page, phone, customer)
    await expect(page.locator('.customer-bar')).toContainText(customer)
  }

  await quantity(page, flu).click()
  await page.getByLabel('数量', { exact: true }).fill('13')
  // The 13 has been filled in but not confirmed. The dialog has to close with the change of
  // customer, or 确定 would send it for the wrong cart.
  await serve(clinic)
  await expect(page.getByRole('alertdialog')).toBeHidden()

  await page.getByRole('button', { name: '编辑' }).click()
  await page.getByRole('button', { name: '删除', exact: true }).click()
  // The number in the question is that of the clinic's lines, so the question was clearly asked
  // about that cart.
  await expect(page.getByRole('alertdialog')).toContainText(`共${(await held(page)).itemList.length}种`)
  await serve(pharmacy)
  await expect(lineOf(page, flu).first()).toBeVisible()
  // Counted after the switch and before the old question is confirmed, so that a deletion in this
  // cart would show.
  const { length } = (await held(page)).itemList
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  // Whatever it had sent would be answered before this.
  await page.waitForTimeout(1000)
  expect((await held(page)).itemList).toHaveLength(length)

  await page.getByRole('button', { name: '赠送优惠券' }).click()
  const coupons = page.getByRole('dialog', { name: '赠送优惠券' })
  await expect(coupons).toContainText(`采购客户：${pharmacy}`)
  // Waits for the request from before the tap. The next customer is then served while the cart is
  // being asked for again.
  const asked = page.waitForRequest(/getCart/) // it may cost less now
  await coupons.getByRole('button', { name: '赠送' }).first().click()
  await asked
  await serve(clinic)
  await expect(coupons).toBeHidden()
})

for (const how of ['late', 'not at all']) {
  test(`a coupon that could not be given is not taken for the one before it, after which the list came ${how}`, async ({ page, app }) => {
    await choose(page, pharmacy)
    await page.getByRole('button', { name: '赠送优惠券' }).click()
    const give = page.getByRole('dialog', { name: '赠送优惠券' }).getByRole('button', { name: '赠送' }).first()
    await expect(give).toBeVisible()
    // Set up before the first coupon is given, since the list is asked for again after that. It
    // then comes late, or fails once.
    if (how === 'late')
      await app.answerLate(/salesmanCouponList/)
    else
      await page.route(/salesmanCouponList/, route => route.abort(), { times: 1 })
    await give.click()
    await app.says('赠送成功')
    // Only the giving itself fails from here on. The second tap must report that, and not the
    // success of the first.
    await page.route(/salesmanProvideCoupon/, route => route.abort())
    await give.click()
    await app.says('提交未成功')
  })
}

test('who taps again in doubt whether a coupon has been given gives one', async ({ app, page }) => {
  await choose(page, pharmacy)
  await page.getByRole('button', { name: '赠送优惠券' }).click()
  const coupon = page.getByRole('dialog', { name: '赠送优惠券' }).getByRole('article').first()
  // Takes the number behind 剩余. If 8 are left before, 7 have to be left after both taps.
  const left = Number((await coupon.innerText()).match(/剩余(\d+)/)![1])
  await app.answerLate(/salesmanProvideCoupon/)
  await app.tapInDoubt(coupon.getByRole('button', { name: '赠送' }), '赠送成功')
  // Once the one word of success has gone, no second one may follow before the count is read.
  await expect(page.getByText('赠送成功')).toBeHidden()
  await expect(coupon).toContainText(`剩余${left - 1}张`)
})

test('quick taps on + all count, also right after a dialog has closed', async ({ page }) => {
  await choose(page, pharmacy)
  const before = Number(await quantity(page, flu).textContent())
  await quantity(page, flu).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap()
  // Measured once for all five taps. Taps by position do not wait for the button to be free, as
  // click() does, so they also land while the dialog is still going away.
  const { x, y, width, height } = (await lineOf(page, flu).getByRole('button', { name: '增加' }).boundingBox())!
  for (let taps = 0; taps < 5; taps++)
    await page.touchscreen.tap(x + width / 2, y + height / 2)
  await expect(quantity(page, flu)).toHaveText(String(before + 5))
})

test('a tap in a cart of 200 lines is seen before the server answers', async ({ page }) => {
  await choose(page, clinic)
  const last = page.locator('.cart-area .lazy-row').last()
  // It is there before somebody scrolls to it.
  await expect(last.getByRole('button', { name: '修改数量' })).toBeAttached({ timeout: 60_000 })
  await last.scrollIntoViewIfNeeded()
  // Whatever moves by itself, even out of sight, costs every frame of scrolling.
  await expect.poll(() => page.evaluate(() => document.getAnimations().map(({ effect }) => effect?.getTiming().iterations))).not
    .toContain(Infinity)
  const number = last.getByRole('button', { name: '修改数量' })
  const before = Number(await number.textContent())
  await page.route(cartCalls, () => {}) // no answer at all
  await last.getByRole('button', { name: '增加' }).click()
  // Read at once and without a retry. As no call is answered, the higher number can only come from
  // the page itself.
  expect(Number(await number.textContent())).toBeGreaterThan(before)
})

test('when a flash sale ends its goods and the total cost what they do then', async ({ app, page }) => {
  await choose(page, pharmacy)
  const total = page.locator('.cart-total .price')
  const reduced = await total.innerText()
  const { drugNm, activityId, originalUnitPrice, salePrice } = (await held(page)).itemList.find(line => line.activityType === 'DISCOUNT')!
  // Twelve seconds leave time to open the cart again while the sale still runs, so the page lives
  // through its end.
  await app.operator(`promotions/${activityId}/end`, { seconds: 12 })
  await app.open(cartPage)
  const line = lineOf(page, drugNm).first()
  // Nothing is tapped in between: the line has to change to salePrice by itself.
  await expect(line).toContainText(salePrice, { timeout: 30_000 })
  await expect(line).not.toContainText(originalUnitPrice)
  // The total has to follow the line, and not keep what it came to during the sale.
  await expect(total).not.toHaveText(reduced)
})
