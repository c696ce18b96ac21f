/*
 * Drives the way from the cart to the order page: a test brings a cart into some state, taps 去结算
 * through checkOut, and looks for the dialog 下单提示 or the address of the order page. Two views are
 * compared: locators read what the page shows, while `held` asks the server for its own cart, and
 * app.operator changes stock or promotions without the page being told. Inside the describe block
 * openCart comes before anything that touches the cart, as it answers the opening dialog and picks
 * the customer. Routes with `times: 1` step into one request and let later ones pass.
 */
import type { Page } from '@playwright/test'
import { choose, held } from './cart-steps'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

/** Has a line of every kind in its cart, one of them short of stock, and three purchasers. */
const pharmacy = '杭州云渡大药房'
/** Holds a coupon of the platform that suits its cart. */
const chain = '绍兴百草巷大药房'

const orderPage = /submitShopOrderUp/
/**
 * Resolves once the tap is done, not once the checks behind it are answered, so callers go on to
 * wait for a dialog or for orderPage.
 */
const checkOut = (page: Page) => page.getByRole('button', { name: '去结算' }).click()
/**
 * A locator is looked up anew at each use, so one call serves for whichever notice is open at that
 * moment, and also to tell that none is.
 */
const notice = (page: Page) => page.getByRole('alertdialog', { name: '下单提示' })

/**
 * Needs the opening dialog on the screen: its 确定 leads to the list in which `choose` searches. The
 * wait for 合计： keeps the caller from going on before a cart is shown.
 */
async function openCart(page: Page, customer: string) {
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await choose(page, customer)
  await expect(page.getByText('合计：')).toBeVisible()
}

// Triples the time limit of each test in here, also of the one outside the describe block.
test.beforeEach(() => test.slow())

test.describe('with all rights', () => {
  // Only the tests of this block start as 'sales'. The last test stands outside because it starts
  // as 'fresh'.
  test.beforeEach(async ({ app }) => {
    await app.as('sales')
    await app.open('pages/tab-bar/cart/index')
  })

  // The steps build on one another: first the purchaser stands in the way, then the stock, then
  // the flash sale. Each notice is closed before the next cause is dealt with, so the steps cannot
  // change places.
  test('what keeps a cart from being ordered is told and mended, one reason after the other', async ({ page, app }) => {
    await openCart(page, pharmacy)
    await page.getByRole('button', { name: /当前委托书/ }).click()
    // An expired entry stays in the list but cannot be chosen.
    await expect(page.getByRole('radio', { name: /已过期/ })).toBeDisabled()
    // He may buy less than the others.
    await page.getByRole('radio', { name: /尹乐言/ }).click()
    await page.getByRole('button', { name: '确定' }).click()
    // The button bears the name of the purchaser in force. Without this wait 去结算 could be tapped
    // while the former one still counts.
    await expect(page.getByRole('button', { name: '当前委托书：尹乐言' })).toBeVisible()
    await checkOut(page)
    await expect(notice(page)).toContainText('不在当前委托书的采购授权范围内')
    await notice(page).getByRole('button', { name: '返回购物车' }).click()

    await page.getByRole('button', { name: /当前委托书/ }).click()
    // Chooses by another way than the radios: from the scope of the first entry, which turns out
    // to be that of 程嘉木.
    await page.getByRole('button', { name: /委托范围/ }).first().click()
    await page.getByRole('button', { name: '选择当前委托书' }).click()
    await expect(page.getByRole('button', { name: '当前委托书：程嘉木' })).toBeVisible()
    await checkOut(page)
    await expect(notice(page)).toContainText('(共2件商品)')
    await notice(page).getByRole('button', { name: '返回购物车' }).click()
    await page.getByRole('button', { name: /当前委托书/ }).click()
    // A tap on the radio that is already chosen takes the choice back, so after 确定 the button asks
    // for a choice again and the cart goes on without a purchaser.
    await page.getByRole('radio', { name: /程嘉木/ }).click()
    await page.getByRole('button', { name: '确定' }).click()
    await expect(page.getByRole('button', { name: '当前委托书：选择委托书' })).toBeVisible()

    // More than is left at the price of the flash sale.
    const line = page.locator('.cart-line').filter({ hasText: '头孢克肟分散片' }).first()
    await line.getByRole('button', { name: '修改数量' }).click()
    await page.getByRole('alertdialog', { name: '修改数量' }).getByLabel('数量').fill('300')
    await page.getByRole('alertdialog', { name: '修改数量' }).getByRole('button', { name: '确定' }).click()

    // Somebody else is faster.
    const { productId } = (await held(page)).itemList.find(({ drugNm }) => drugNm === '缬沙坦胶囊')!
    // The page is not told of this order and still asks for 15. With 10 gone, 5 are what the
    // adjustment leaves further down.
    await app.operator('orders', { buyersId: 'b1001', lines: [{ productId, quantity: 10 }] })

    await checkOut(page)
    await expect(notice(page)).toContainText('调整前数量：15')
    // Refuses the first adjustment only. The notice has to stay open after it, since the same
    // button is tapped again and then reaches the server.
    await page.route('**/batchUpdateItemNum', route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
    await notice(page).getByRole('button', { name: '调整', exact: true }).click()
    await expect(page.getByText('服务繁忙')).toBeVisible()
    await notice(page).getByRole('button', { name: '调整', exact: true }).click()
    await expect(notice(page)).toBeHidden()
    // Looks for the one pair among all lines of the server, so the other lines may hold any
    // quantity.
    expect((await held(page)).itemList.map(({ drugNm, quantity }) => [drugNm, quantity])).toContainEqual(['缬沙坦胶囊', 5])

    await checkOut(page)
    await expect(notice(page)).toContainText('仍然可以以原价购买')
    await expect(notice(page)).toContainText('x77')
    // Declining leaves the 300 as they are, and the same notice must not come back: the next 去结算
    // leads to the order page.
    await notice(page).getByRole('button', { name: '不调整' }).click()
    await checkOut(page)
    await expect(page).toHaveURL(orderPage)
  })

  test('goods that sell out behind the shown cart are named before the order, and then stand among those that are gone', async ({ page, app }) => {
    await openCart(page, chain)
    const line = page.locator('.cart-line').filter({ hasText: '感冒灵颗粒' })
    await expect(line).toBeVisible()
    const { productId, stockQuantity } = (await held(page)).itemList.find(({ drugNm }) => drugNm === '感冒灵颗粒')!
    // Buys exactly what the server says is in stock, so nothing remains and the notice has to
    // offer 0.
    await app.operator('orders', { buyersId: 'b1001', lines: [{ productId, quantity: stockQuantity }] })

    await checkOut(page)
    await expect(notice(page)).toContainText('调整后数量：0')
    // Even when the adjustment is declined the line moves to the invalid ones, and the rest of the
    // cart can be ordered.
    await notice(page).getByRole('button', { name: '不调整' }).click()
    await expect(page.locator('.invalid-line').filter({ hasText: '感冒灵颗粒' })).toBeVisible()
    await checkOut(page)
    await expect(page).toHaveURL(orderPage)
  })

  test('nobody orders at another total than he has been shown, in the cart or later', async ({ app, page }) => {
    await openCart(page, 'KH20024')
    const reduced = await page.locator('.cart-total .price').innerText()
    // The office ends a promotion sooner than it had said.
    await app.operator('promotions/a105/end', {})
    // The cart still shows the total with the promotion. The tap is not stopped for that, but the
    // order page has to show the new total.
    await checkOut(page)
    await expect(page).toHaveURL(orderPage)
    const { noFreightOriginalTotalPrice: present, calcFreightResult } = await held(page)
    // Proves that the end of the promotion made a difference. With equal totals the rest of the
    // test would show nothing.
    expect(reduced).not.toContain(present)
    // The amount due is the total plus freight with two decimals: 100.00 and 8 give 108.00.
    // Without a freight result the sum is NaN and the expectation fails.
    await expect(page.getByText('应付金额')).toContainText((Number(present) + Number(calcFreightResult?.freightAmount)).toFixed(2))

    // Moves the end ten minutes ahead, so the promotion counts again and the amount on the order
    // page is out of date when it is submitted.
    await app.operator('promotions/a105/end', { seconds: 600 })
    await page.getByRole('button', { name: '提交订单' }).click()
    await page.getByRole('alertdialog', { name: '请确认提交的订单' }).getByRole('button', { name: '确定' }).click()
    await expect(page.getByText('结算金额发生变化，已重新计算')).toBeVisible()
    // Staying here shows that the changed amount was put before him instead of being ordered.
    await expect(page).toHaveURL(orderPage)
  })

  test('who goes back while his cart is looked at stays in it, who turns his phone goes on', async ({ app, page }) => {
    await openCart(page, chain)
    // The request is never let through: after 2.5 seconds the page goes back while the check is
    // still open. The empty last step only drops the result of goBack.
    await page.route(/findConventionFastOrder/, () => page.waitForTimeout(2500).then(() => page.goBack()).then(() => {}), { times: 1 })
    await checkOut(page)
    await app.says('已取消结算')
    // The phone is turned before the request goes on, so the turn falls into the time of waiting
    // and the checkout must survive it.
    await page.route(/findConventionFastOrder/, async (route) => {
      await page.setViewportSize({ width: 844, height: 390 })
      await route.continue()
    }, { times: 1 })
    await checkOut(page)
    await expect(page).toHaveURL(orderPage)
  })

  test('a quantity that still waits is ordered too, and nothing is when it is refused', async ({ app, page }) => {
    await openCart(page, chain)
    const line = page.locator('.cart-line').filter({ hasText: '感冒灵颗粒' })
    const asked: string[] = []
    // Without the g flag `match` gives the one name found, or null, which adds nothing. The list
    // thus keeps the calls in the order they were sent.
    page.on('request', request => asked.push(...request.url().match(/updateQuantity|checkSettlement/) ?? []))

    // A promise runs its function at once, so this placeholder is replaced by `resolve` before
    // anybody can call it.
    let refuse = () => {}
    const isPressed = new Promise<void>((resolve) => { refuse = resolve })
    // Holds the answer until refuse() is called, so 去结算 is surely tapped while the quantity is
    // still open.
    await page.route('**/updateQuantity', async (route) => {
      await isPressed
      await route.fulfill({ json: { code: '1', msg: '商品已下架' } })
    }, { times: 1 })
    await line.getByRole('button', { name: '增加' }).click()
    await checkOut(page)
    refuse()
    await app.says('商品已下架')
    await expect(page.getByRole('button', { name: '去结算' })).toBeEnabled()
    // Read only after the button is enabled again, when the checkout has ended: no settlement was
    // asked for.
    expect(asked).toEqual(['updateQuantity'])

    await line.getByRole('button', { name: '增加' }).click()
    await checkOut(page)
    await expect(page).toHaveURL(orderPage)
    // The quantity goes first and the settlement after it. The first two entries are the refused
    // and the accepted quantity.
    expect(asked).toEqual(['updateQuantity', 'updateQuantity', 'checkSettlement'])
  })

  test('what was begun for one customer touches no other who is served meanwhile', async ({ app, page }) => {
    const phone = await playPhone(page, 'android')
    await page.reload()
    // Means whichever page lies on top at the moment, while locators on `page` also find what is
    // covered.
    const front = page.locator('.page-window:not(.covered)')
    async function openCustomers() {
      await phone.openLink('pagesSalesman/salesman/customer/selectCustomer?type=choose')
      await front.locator('.nav-title').getByRole('button', { name: '搜索' }).click()
    }

    await openCart(page, chain)
    // Covers the cart with the list of customers before the check goes on, so its answer arrives
    // when the cart is no longer in front.
    await page.route('**/checkSettlement*', async (route) => {
      await openCustomers()
      await route.continue()
    }, { times: 1 })
    // The last answer before the order.
    const isChecked = page.waitForResponse(/checkSettlement/)
    await checkOut(page)
    // Another customer is chosen only after this answer, which is the point at which the order
    // page might still open for the first one.
    await isChecked
    await choose(front, pharmacy)
    await expect(front.locator('.customer-bar')).toContainText(pharmacy)
    await expect(page).not.toHaveURL(orderPage)

    await page.getByRole('button', { name: '切换客户' }).click()
    await choose(front, chain)
    // Waits for the goods of this customer, since `held` gives the cart of whoever the server
    // serves at that time.
    await expect(page.locator('.cart-line').filter({ hasText: '感冒灵颗粒' })).toBeVisible()
    const { productId, stockQuantity } = (await held(page)).itemList.find(({ drugNm }) => drugNm === '感冒灵颗粒')!
    await app.operator('orders', { buyersId: 'b1001', lines: [{ productId, quantity: stockQuantity }] })
    await checkOut(page)
    await expect(notice(page)).toContainText('调整后数量：0')
    await openCustomers()
    await choose(front, pharmacy)
    await expect(front.locator('.customer-bar')).toContainText(pharmacy)
    // The notice belonged to the former customer's cart and has to go with him.
    await expect(notice(page)).toBeHidden()

    await page.getByRole('button', { name: '切换客户' }).click()
    await choose(front, chain)
    await checkOut(page)
    await page.getByRole('alertdialog').filter({ hasText: '是否需要更换地址' }).getByRole('button', { name: '确定' }).click()
    await openCustomers()
    await choose(front, pharmacy)
    const sent: string[] = []
    // Listens only from here, after the other customer is served, so what it catches comes from
    // the tap on the old address list.
    page.on('request', request => sent.push(...request.url().match(/updateReceiverAddr/) ?? []))
    await front.locator('.address-list').getByRole('button').last().click()
    // Comes before the look at `sent`: an empty list would prove nothing while the tap is still
    // being worked on.
    await expect(page.getByText('服务的客户已更换')).toBeVisible()
    expect(sent).toEqual([])
  })

  test('a coupon of the platform is taken off and used again', async ({ page }) => {
    await openCart(page, chain)
    const total = page.locator('.cart-total .price')
    const reduced = await total.innerText()
    const popup = page.getByRole('dialog', { name: '平台优惠券' })
    const coupon = popup.getByRole('radio')

    await page.getByRole('button', { name: /已选【/ }).click()
    await coupon.click()
    await expect(popup.getByRole('heading', { name: '凑单推荐' })).toBeHidden()
    // Leaving with 取消 drops the change, so the coupon is marked again when the popup is opened
    // anew. Only 确认 makes it count.
    await popup.getByRole('button', { name: '取消' }).click()
    await page.getByRole('button', { name: /已选【/ }).click()
    await expect(coupon).toBeChecked()
    await coupon.click()
    await popup.getByRole('button', { name: '确认' }).click()
    await expect(popup).toBeHidden()
    await expect(total).not.toHaveText(reduced)
    expect((await held(page)).exchangeReceiveRecordId).toBe('')

    // With no coupon in use the button is named by the number of coupons instead of by the chosen
    // one.
    await page.getByRole('button', { name: /张平台券/ }).click()
    await coupon.click()
    await popup.getByRole('button', { name: '确认' }).click()
    await expect(total).toHaveText(reduced)
  })

  test('a coupon stays as it is marked while a quantity is answered', async ({ page, app }) => {
    await openCart(page, chain)
    const total = page.locator('.cart-total .price')
    const before = await total.innerText()
    const coupon = page.getByRole('dialog', { name: '平台优惠券' }).getByRole('radio')
    // Has to be set up before the quantity is changed. The tap on the coupon then waits for the
    // popup, which is opened two steps later.
    await app.beforeAnswer(/updateQuantity/, () => coupon.click())
    await page.getByRole('button', { name: '增加' }).first().click()
    await page.getByRole('button', { name: /已选【/ }).click()
    // A changed total shows that the answer has been taken in. Only then does the mark on the
    // coupon say whether it was overwritten.
    await expect(total).not.toHaveText(before)
    await expect(coupon).not.toBeChecked()
  })

  test('another combination is redeemed, and then none', async ({ app, page }) => {
    await openCart(page, pharmacy)
    const popup = page.getByRole('dialog', { name: /加价换购/ })
    // Waits for the popup to close, so the server is not asked before the choice has gone through.
    const redeem = async (choice: string) => {
      await popup.getByRole('radio', { name: choice }).click()
      await popup.getByRole('button', { name: '加入购物车' }).click()
      await expect(popup).toBeHidden()
    }
    const redeemed = async () =>
      (await held(page)).itemList.filter(line => line.shoppingCartItemType === 'ADDITIONAL').map(line => line.groupLevel)

    const redemption = page.getByRole('button', { name: '更换组合' })
    await redemption.scrollIntoViewIfNeeded()
    await page.locator('.cart-line').filter({ hasText: '美托洛尔片' }).getByRole('button', { name: '修改数量' }).click()
    // 200 is beyond the 100 pieces the popup asks for. It is opened right after 确定, so it must
    // count the new quantity and not the former one.
    await page.getByRole('textbox', { name: '数量' }).fill('200')
    await page.getByRole('button', { name: '确定' }).click()
    await redemption.click()
    await expect(popup, 'with what has just been reached').toContainText('购买数量 100件 可换购，已达成')
    await expect(popup).toContainText('已选择换购防护组合，共3件商品')
    await redeem('常备组合')
    expect(await redeemed()).toEqual([2])

    await page.getByRole('button', { name: '更换组合' }).click()
    await app.loseAnswer(/removeItem/)
    await popup.getByRole('radio', { name: '不换购' }).click()
    await popup.getByRole('button', { name: '加入购物车' }).click()
    await expect(page.getByText('网络错误')).toBeVisible()
    // Chooses the combination that was there before. The server has already removed it although
    // the answer was lost, so it must be added again and not be taken as still present.
    await redeem('常备组合')
    expect(await redeemed(), 'what had gone with a lost answer').toEqual([2])

    await page.getByRole('button', { name: '更换组合' }).click()
    await redeem('不换购')
    expect(await redeemed()).toEqual([])
  })
})

test('who may not order is told so before anything is asked', async ({ app, page }) => {
  await app.as('fresh')
  await app.open('pages/tab-bar/cart/index')
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  // Alters the server's own answer: the undefined freight result drops out of the JSON, and one
  // invalid line is put in. It is set before a customer is chosen, so it meets the cart that
  // follows.
  await page.route('**/getCart', async (route) => {
    const body = await (await route.fetch()).json()
    await route.fulfill({ json: { ...body, data: {
      ...body.data,
      calcFreightResult: undefined,
      invalidItemList: [{ itemKey: 'i1', drugNm: '甲硝唑片', shoppingCartItemType: 'NORMAL', quantity: 1, tagList: [] }],
    } } })
  })
  await page.getByRole('article').getByRole('button', { name: '选择', exact: true }).first().click()
  await checkOut(page)
  await expect(page.getByRole('alertdialog')).toContainText('您暂未获得提交订单的权限')
})
