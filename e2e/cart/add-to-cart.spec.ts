/*
 * Follows goods from the product page through the add page into the cart and checks that price,
 * lot and quantity stay what the user was shown. Most tests run for one customer with an empty
 * cart, so the quantities in the cart can be computed from the taps. Prices and offers are changed
 * or held back between showing and tapping, and recorded requests prove whether anything was sent.
 * The last tests cover activities opened from their own page and gifts under a line of the cart.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const add = (page: Page) => page.getByRole('button', { name: '加入购物车' })
const question = (page: Page) => page.getByRole('alertdialog')
const quantity = (page: Page) => page.getByRole('textbox', { name: '数量' })
/** A line of the cart. */
const line = (page: Page, name: string) => page.locator('.cart-line').filter({ hasText: name })

test('goods can be looked at for nobody; who is chosen then has prices of his own', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pages/index/goodsDetails?productId=p1002')
  await add(page).click()
  await expect(page.getByText('选择客户后显示')).toBeVisible()
  await app.open('pagesOrder/variety-inquiry/index')
  await page.getByRole('button', { name: '加购' }).first().click()
  // A locator is looked up only when it is used, so this one can be defined while the price is
  // still hidden for lack of a customer.
  const price = page.getByRole('button', { name: /活动价/ })
  await expect(page.getByText('选择客户后显示')).toBeVisible()
  await page.getByRole('button', { name: '加车并结算' }).click()
  await question(page).getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  await expect(price).toBeVisible()
  await page.getByRole('button', { name: '加车并结算' }).click()
  await expect(line(page, '阿莫西林胶囊')).toBeVisible()
})

test.describe('goods for a customer whose cart is empty', () => {
  test.beforeEach(async ({ app }) => {
    await app.as('sales', 'KH20001')
  })

  /** He has taken his time since the price came. */
  const aMinuteLater = (page: Page) => page.evaluate(() => {
    // The original function is taken out first; calling Date.now inside the replacement would call
    // the replacement itself without end.
    const { now } = Date
    // Only the clock that the page reads jumps ahead, so a price fetched before looks a minute
    // old. Timers run on as usual, and loading the page anew would undo the shift.
    Date.now = () => now() + 60_000
  })

  const open = async (page: Page, productId: string) => {
    // Two addresses that differ only behind the # would not load the document again. The blank
    // page in between forces a real start.
    await page.goto('about:blank')
    await page.goto(`/#/pages/index/goodsDetails?productId=${productId}`)
    await add(page).click()
    await expect(page).toHaveURL(/addCart/)
  }

  test('an activity price holds for its lot, and the cart then says the same', async ({ page }) => {
    await open(page, 'p1002')
    const price = page.getByRole('button', { name: /活动价/ })
    await expect(price).toHaveAttribute('aria-pressed', 'true')
    // Takes the first run of digits and points, so 活动价 ¥12.50 would give 12.50.
    const amount = (await price.innerText()).match(/[\d.]+/)![0]
    const lot = (await page.getByRole('button', { name: /^指定批号 \d+/ }).innerText()).match(/\d+/)![0]
    await page.getByRole('button', { name: '增加' }).click()
    await add(page).click()
    await expect(page.getByText('添加成功，商品在购物车等待您')).toBeVisible()

    await page.getByRole('button', { name: '加车并结算' }).click()
    await expect(page).toHaveURL(/tab-bar/)
    await expect(line(page, '阿莫西林胶囊')).toContainText(`指定批号 ${lot}`)
    await expect(line(page, '阿莫西林胶囊')).toContainText(amount)
    // The quantity goes from 1 to 2, and both buttons add it: 2 and 2 make 4.
    await expect(line(page, '阿莫西林胶囊').getByRole('button', { name: '修改数量' })).toHaveText('4')
  })

  test('goods that expire soon say so also to who is quicker than that answer', async ({ app, page }) => {
    let answer = () => {}
    const isPressed = new Promise<void>((resolve) => { answer = resolve })
    // The answer is kept back until the tap on add has been made, so the add page opens before the
    // expiry is known.
    await app.beforeAnswer(/getSkuInfoTwoDataBuyers/, () => isPressed)
    await app.open('pages/index/goodsDetails?productId=p1011')
    await add(page).click()
    answer()
    await expect(page.getByText('最近/远效期:')).toBeVisible()
  })

  test('a quantity typed right after the tap takes the place of the one that stands there', async ({ page }) => {
    await open(page, 'p1016')
    await quantity(page).click()
    await page.keyboard.type('60')
    // The whole value is compared: a 1 left standing would give 160 or 601.
    await expect(quantity(page)).toHaveValue('60')
  })

  test('a price that has gone up since it was shown is told before anything is added', async ({ app, page }) => {
    await open(page, 'p1002')
    await expect(page.getByRole('button', { name: /活动价/ })).toBeVisible()
    await aMinuteLater(page)
    const sent: string[] = []
    // The pattern fits both batchAddItem and priceAddItem, so the list stays empty only if neither
    // way of adding was used.
    page.on('request', request => /AddItem$/.test(request.url()) && sent.push(request.url()))
    // The offer ends on the server while the page still shows its price. With the clock moved on,
    // the tap has to notice the difference.
    await app.operator('promotions/a104/end', {})
    await add(page).click()
    await expect(page.getByText('商品价格发生变化，请确认后再加购')).toBeVisible()
    expect(sent).toEqual([])

    // The ordinary price is now on show, so the second tap goes through and the cart must carry
    // that amount.
    const price = (await page.getByRole('button', { name: /销售价/ }).innerText()).match(/[\d.]+/)![0]
    await page.getByRole('button', { name: '加车并结算' }).click()
    await expect(line(page, '阿莫西林胶囊')).toContainText(price)
  })

  test('nothing is added at the price of an offer that has just ended, though nobody can say what it costs now', async ({ app, page }) => {
    // The end is set 12 seconds ahead before the product details are answered, so the page still
    // receives the activity price and sees it run out while open.
    await app.beforeAnswer(/getProductDetail/, () => app.operator('promotions/a104/end', { seconds: 12 }))
    await open(page, 'p1002')
    await expect(page.getByRole('button', { name: /活动价/ })).toBeVisible()
    const sent: string[] = []
    page.on('request', request => /AddItem$/.test(request.url()) && sent.push(request.url()))
    await page.route(/getProductPriceList/, route => route.abort())
    // No tap leads to this request: the page asks for the prices by itself. The test goes on once
    // that has failed, when the new price can't be known.
    await page.waitForEvent('requestfailed', request => request.url().includes('getProductPriceList'))
    await add(page).click()
    await expect(page.getByText(/网络错误|未能核对价格/)).toBeVisible()
    expect(sent).toEqual([])
  })

  test('whoever goes back right after the tap has the goods in his cart, and knows it', async ({ app, page }) => {
    await open(page, 'p1002')
    await expect(page.getByRole('button', { name: /活动价/ })).toBeVisible()
    await aMinuteLater(page)
    // The check of the price takes a second longer, so the way back is pressed while the goods are
    // still being checked.
    await page.route(/getProductPriceList/, async (route) => {
      await new Promise(done => setTimeout(done, 1000))
      await route.continue()
    })
    await add(page).click()
    await page.goBack()
    await app.says('添加成功，商品在购物车等待您')
    // Behind this page lie goodsDetails and then the blank page. Two steps back that end on
    // goodsDetails show that the first one did not leave the add page.
    await page.goBack()
    await expect(page).toHaveURL(/goodsDetails/)
  })

  test('whoever goes back because his goods are slow to be checked has added nothing, and knows it', async ({ page }) => {
    await open(page, 'p1002')
    await expect(page.getByRole('button', { name: /活动价/ })).toBeVisible()
    await aMinuteLater(page)
    const sent: string[] = []
    page.on('request', request => /AddItem$/.test(request.url()) && sent.push(request.url()))
    let letGo = () => {}
    const held = new Promise<void>((resolve) => { letGo = resolve })
    await page.route(/getProductPriceList/, async (route) => {
      // Only the first check is held; because of the limit of one use, the check of the second tap
      // goes straight to the server.
      await held
      await route.continue()
    }, { times: 1 })
    await add(page).click()
    // The way back is pressed after 2.5 seconds here, not at once as in the test before, and now
    // it gives up the addition instead of waiting for it.
    await page.waitForTimeout(2500)
    await page.goBack()
    await expect(page.getByText('商品未加入购物车')).toBeVisible()
    expect(sent).toEqual([])
    // The next try doesn't wait for the former one.
    await add(page).click()
    await expect(page.getByText('添加成功，商品在购物车等待您')).toBeVisible()
    // The former check gets its answer at last. Had the abandoned tap gone on from there, a second
    // request would be counted within the next 300 ms.
    letGo()
    await page.waitForTimeout(300)
    expect(sent).toHaveLength(1)
  })

  test('a double tap adds once, a later tap again, and after a lost answer the cart says what it holds', async ({ page }) => {
    await open(page, 'p1016')
    const added = page.getByText('添加成功，商品在购物车等待您')
    await add(page).dblclick()
    await expect(added).toBeVisible()
    // The first message must have gone, or the check after the next tap would be met by the old
    // one.
    await expect(added).toBeHidden()
    await add(page).click()
    await expect(added).toBeVisible()

    // The server is still at it when the line breaks.
    await page.route(/AddItem$/, async (route) => {
      await route.abort()
      await page.waitForTimeout(2000)
      await route.fetch()
    }, { times: 1 })
    await add(page).click()
    // One from the double tap, one from the later tap and one from the request whose answer was
    // lost.
    await expect(question(page)).toContainText('购物车中现有 3 份')
    await question(page).getByRole('button', { name: '查看购物车' }).click()
    await expect(line(page, '左氧氟沙星片').getByRole('button', { name: '修改数量' })).toHaveText('3')
  })

  test('another lot costs the activity price, and closing the price panel does not bring it back', async ({ page }) => {
    await open(page, 'p1002')
    const lot = page.getByRole('button', { name: /^指定批号 \d+/ })
    // The lot of the activity is noted before another is chosen; the request at the end must name
    // it again.
    const batch = (await lot.innerText()).match(/\d+/)![0]
    await lot.click()
    await page.getByRole('button', { name: /^批号/ }).nth(1).click()
    await page.getByRole('button', { name: '确定' }).click()
    await expect(question(page)).toContainText('若修改批号，则无法使用活动价格')
    await question(page).getByRole('button', { name: '确定' }).click()

    const custom = page.getByRole('button', { name: /自定义价格/ })
    await custom.click()
    await page.getByRole('button', { name: '关闭' }).click()
    // Closing the panel without an amount leaves the custom price selected. Adding is then refused
    // with a message, and the activity price doesn't return by itself.
    await expect(custom).toHaveAttribute('aria-pressed', 'true')
    await add(page).click()
    await expect(page.getByText('请输入自定义价格')).toBeVisible()

    // Back to the activity by hand: it takes its lot along.
    await page.getByRole('button', { name: /活动价/ }).click()
    await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
    await question(page).getByRole('button', { name: '取消' }).click()
    await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click()
    await question(page).getByRole('button', { name: '确定' }).click()
    const sent = page.waitForRequest(/batchAddItem/)
    await add(page).click()
    // Compared as a whole, so the item may carry no further field. The lot is that of the activity
    // again, and the quantity is untouched.
    expect((await sent).postDataJSON().itemList)
      .toEqual([{ skuId: expect.any(String), quantity: 1, batch, batchId: null, batchNumber: null }])
  })

  test('at another price the lot of an activity is not bought unasked', async ({ page }) => {
    await open(page, 'p1002')
    await expect(page.getByRole('button', { name: /^指定批号 \d+/ })).toBeVisible()
    await page.getByRole('button', { name: /自定义价格/ }).click()
    await page.getByPlaceholder('请输入自定义价格').fill('99')
    await page.getByRole('button', { name: '确定' }).click()
    const sent = page.waitForRequest(/priceAddItem/)
    await add(page).click()
    // The lot shown for the activity must not travel along with the custom price, so batch is
    // null.
    expect((await sent).postDataJSON().itemList).toEqual([expect.objectContaining({ customPrice: '99', batch: null })])
  })

  test('a price of his own is added as typed; a refusal of the server changes nothing', async ({ page }) => {
    await open(page, 'p1016')
    await page.getByRole('button', { name: /自定义价格/ }).click()
    // Typed key by key, so the field handles each character: the leading zeros go and the third
    // decimal isn't taken. The result is 12.34, cut and not rounded to 12.35.
    await page.getByPlaceholder('请输入自定义价格').pressSequentially('0012.345')
    await page.getByRole('button', { name: '确定' }).click()
    await expect(page.getByText('￥12.34')).toBeVisible()
    // The currency sign here is the narrow one and above it is the full-width one, so the two
    // checks find different texts.
    await expect(page.getByText('¥12.34毛利率:-')).toBeVisible()

    // Refuses a single time and then lets requests through. The page answers the code with its own
    // wording, which differs slightly from the msg sent here.
    await page.route('**/priceAddItem', route => route.fulfill({ json: { code: '8', msg: '客户缺少食品经营许可证，暂无法加购' } }), { times: 1 })
    await add(page).click()
    await expect(question(page)).toContainText('当前客户缺失食品经营许可证，暂无法加购')
    await question(page).getByRole('button', { name: '我知道了' }).click()

    await quantity(page).fill('3')
    await page.getByRole('button', { name: '加车并结算' }).click()
    await expect(line(page, '左氧氟沙星片')).toContainText('12.34')
    // 3 is the quantity of the second attempt alone; had the refused one counted, there would be
    // 4.
    await expect(line(page, '左氧氟沙星片').getByRole('button', { name: '修改数量' })).toHaveText('3')
  })

  test('more than there is leads to a message when it is restocked', async ({ page }) => {
    await open(page, 'p1029')
    // Far above the stock, so the shortage is reported as soon as the number is entered, without a
    // tap on add.
    await quantity(page).fill('99999')
    await expect(question(page)).toContainText('当前商品可销库存不足')
    const followed = page.waitForRequest(/saveProductSetting/)
    await question(page).getByRole('button', { name: '添加关注' }).click()
    expect((await followed).postDataJSON()).toEqual({ saveProduct: 'p1029' })
    await question(page).getByRole('button', { name: '去查看' }).click()
    await expect(page).toHaveURL(/messageSetting\/index\?settingProduct=true/)
  })
})

test('who may not join an activity is shown the ordinary price, without the margin of the activity\'s', async ({ app, page }) => {
  await app.as('sales', 'KH20003')
  await app.open('pagesCart/superAggregate/activetyIndex?activityId=a105&activityType=FIXED')
  await page.getByRole('button', { name: '加购' }).first().click()
  await question(page).getByRole('button', { name: '确认' }).click()
  const price = (await page.getByRole('button', { name: /销售价/ }).innerText()).match(/¥[\d.]+/)![0]
  // The amount from the price button must stand directly before a dash as the margin.
  await expect(page.getByText(`${price}毛利率:-`)).toBeVisible()
})

test('quantity and lot stay while an activity is checked for who has been chosen only now', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesCart/superAggregate/activetyIndex?activityId=a105&activityType=FIXED')
  await page.getByRole('button', { name: '加购' }).first().click()
  // Lot and quantity are chosen before there is a customer. Adding then asks for one, and both
  // choices must survive the selection and the check of the activity.
  await page.getByRole('button', { name: '指定批号/批次' }).click()
  await page.getByRole('button', { name: /^批号/ }).last().click()
  await page.getByRole('button', { name: '确定' }).click()
  const lot = page.getByRole('button', { name: /^指定批号 \d+/ })
  const chosen = (await lot.innerText()).match(/\d+/)![0]
  await page.getByRole('textbox', { name: '数量' }).fill('20')
  await page.getByRole('button', { name: '加入购物车' }).click()
  await question(page).getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  // Which kind of price the chosen customer gets doesn't matter here; any of the three shows that
  // the check has ended.
  await expect(page.getByRole('button', { name: /一口价|活动价|销售价/ }).first()).toBeVisible()
  await expect(page.getByRole('textbox', { name: '数量' })).toHaveValue('20')
  await expect(lot).toContainText(chosen)
})

test('a gift is put under a line, changed and taken away', async ({ app, page }) => {
  await app.signIn('sales', 'KH20002')
  await page.getByRole('button', { name: /购物车/ }).click()

  const device = line(page, '电子血压计')
  // Lines are drawn when they come near.
  await page.mouse.move(200, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(device).toBeVisible({ timeout: 500 })
  }).toPass()
  // The answer to the change of quantity takes 1.5 seconds, so the gift is chosen while that
  // change is still under way. The limit of 3 must already count the new piece.
  await app.beforeAnswer(/updateQuantity/, () => page.waitForTimeout(1500))
  await device.getByRole('button', { name: '增加' }).click()
  await device.getByRole('button', { name: '添加附赠商品' }).click()
  await page.getByRole('button', { name: /医用外科口罩/ }).first().click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('最多可添加 3 份'), 'with the piece that he has just added').toBeVisible()
  await page.getByRole('button', { name: '增加' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  const gift = device.getByRole('button', { name: /医用外科口罩/ })
  await expect(gift).toContainText('x2')

  await gift.click()
  await page.getByRole('button', { name: '减少' }).click()
  // The cart is slow to come anew after the change. The gift is opened again at once and must show
  // the 1 just confirmed, not the 2 from before.
  await app.answerLate(/getCart/)
  await page.getByRole('button', { name: '确定' }).click()
  await gift.click()
  await expect(quantity(page), 'of who is quicker than the cart').toHaveValue('1')
  await page.goBack()
  await expect(gift).toContainText('x1')

  await gift.click()
  await page.getByRole('button', { name: '删除该附赠商品' }).click()
  await question(page).getByRole('button', { name: '确定' }).click()
  // The locator looks inside the line of the device only, so the same goods elsewhere in the cart
  // would not disturb the check.
  await expect(gift).toBeHidden()
})
