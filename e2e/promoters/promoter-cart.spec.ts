/*
 * Walks a promoter through the carts of his customers in a real browser, from changing quantities
 * to placing an order. Before each test he is signed in and taken to the cart labelled 已有4款商品, so
 * a test that needs another cart first goes back. The locators at the top are looked up afresh on
 * each use, and `checkOut` carries the way from the cart to the confirmed order. Where timing
 * matters, a test holds back or loses an answer and moves on meanwhile, then checks what the page
 * says and what was sent. Orders are counted through `app.operator`, beside what the page shows.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

const dialog = (page: Page) => page.getByRole('alertdialog')
/**
 * Matches by part of the text, so it finds the total whatever amount is written with it.
 */
const total = (page: Page) => page.getByText('合计：')
/**
 * The row is known by its stock of ten pieces. As it sells in threes, the most that can be taken
 * is 9, which is why the test below types 10.
 */
const inThrees = (page: Page) => page.getByRole('article').filter({ hasText: '仅剩10份' })

test.beforeEach(async ({ app, page }) => {
  // Called in the hook, this triples the time limit of the test about to run, the hook included.
  test.slow()
  await app.signIn('promoter')
  await page.getByText('购物车', { exact: true }).last().click()
  await page.getByRole('button', { name: '已有4款商品' }).click()
  // Shows that the cart has loaded. Some tests read a count or the total straight away, without
  // retrying, and would otherwise read a page that is still empty.
  await expect(page.getByText('失效商品')).toBeVisible()
})

test('quantities keep to whole multiples, also when the answer got lost', async ({ app, page }) => {
  const before = await total(page).innerText()
  // Has to be in place before the dialog is confirmed, as it is the answer to that request that
  // goes missing.
  await app.loseAnswer(/cart\/updateQuantity/)
  await inThrees(page).getByRole('button', { name: '修改数量' }).click()
  await dialog(page).getByRole('textbox').fill('10')
  // A click on the label takes the focus from the field, and the typed 10 becomes 9 = 3 × 3 before
  // anything is confirmed.
  await dialog(page).getByText('购买数量').click()
  await expect(dialog(page).getByRole('textbox')).toHaveValue('9')
  // One confirmation may not be enough when its answer is lost, so the block repeats until the
  // dialog has gone. The dialog can also close between two tries, hence the look before the click,
  // and the limits of one second keep a single try from using up the time.
  await expect(async () => {
    if (await dialog(page).isVisible())
      await dialog(page).getByRole('button', { name: '确定' }).click({ timeout: 1000 })
    await expect(dialog(page)).toBeHidden({ timeout: 1000 })
  }).toPass()
  await expect(inThrees(page).getByRole('button', { name: '修改数量' })).toHaveText('9')
  await expect(total(page)).not.toHaveText(before)
})

test('goods are found, ticked, removed and added; what stands in the way of the order is said', async ({ page }) => {
  const ticks = page.getByRole('checkbox')
  await page.getByRole('checkbox', { name: '全选' }).click()
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(4)
  // Leaves nothing ticked, which the refusal 请选择结算商品！ depends on.
  await page.getByRole('checkbox', { name: '全选' }).click()
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0)
  await page.getByRole('button', { name: '去结算' }).click()
  await expect(page.getByText('请选择结算商品！')).toBeVisible()

  await page.getByRole('button', { name: '删除全部' }).click()
  await expect(page.getByText('失效商品')).toBeHidden()

  await page.getByRole('button', { name: '添加商品' }).click()
  const goods = page.getByRole('dialog', { name: '添加商品' })
  // Goods with a notice of what is left are passed over, so `first()` and `nth(1)` are two
  // different goods without that notice.
  const add = goods.getByRole('article').filter({ hasNotText: '仅剩' }).getByRole('button', { name: '加入购物车' })
  await add.first().click()
  await expect(page.getByText('加入成功！')).toBeVisible()
  // `force` skips the check that the button can receive the click, which the message might hold up
  // by lying over it.
  await add.nth(1).click({ force: true }) // nobody waits until that has been said
  await goods.getByRole('button', { name: '关闭' }).click()
  // Nothing was ticked before, so these two are the goods just added: they arrive ticked.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2)

  // The search term is taken from the page, so the test relies on no particular goods, only on the
  // label leading to a single hit.
  const name = await ticks.first().getAttribute('aria-label')
  await page.getByRole('button', { name: '输入名称/编码等查询商品' }).click()
  const search = page.getByRole('dialog', { name: '搜索购物车' })
  await search.getByRole('textbox').fill(name!)
  await search.getByRole('textbox').press('Enter')
  await expect(search.getByRole('checkbox')).toHaveCount(1)
})

test('what is ticked arrives before the cart of the next customer opens', async ({ app, page }) => {
  const ticked = page.getByRole('checkbox', { checked: true })
  // `count()` doesn't wait for anything. It can be trusted here because the hook has already seen
  // the loaded cart.
  const before = await ticked.count()
  await app.answerLate(/cart\/updateSelected/)
  // `all()` takes the boxes as they are now. Only those within `.lines` are wanted, and two
  // changes follow each other quickly while the answers are late.
  for (const box of (await page.locator('.lines').getByRole('checkbox').all()).slice(0, 2))
    await box.click()
  const wanted = await ticked.count()
  // Were one box ticked and the other not, two clicks would leave the count unchanged, and the
  // comparison at the end would prove nothing.
  expect(wanted).not.toBe(before)
  await page.goBack()
  await page.getByRole('button', { name: '已有1款商品' }).click()
  await expect(page.locator('.lines').getByRole('checkbox')).toHaveCount(1)
  await page.goBack()
  await page.getByRole('button', { name: '已有4款商品' }).click()
  await expect(page.getByText('失效商品')).toBeVisible()
  await expect(ticked).toHaveCount(wanted)
})

test('nobody has to wait for the end of his last change', async ({ page }) => {
  const next = page.getByRole('button', { name: '已有1款商品' })
  // Does nothing until the request arrives and the handler puts its resolver here. Calling it
  // earlier would leave the request held for good.
  let answer = () => {}
  await page.route(/cart\/updateSelected/, async (route) => {
    await new Promise<void>((resolve) => { answer = resolve })
    await route.continue()
  }, { times: 1 })
  await page.locator('.lines').getByRole('checkbox').first().click()
  await page.goBack()
  await next.click()
  // The next cart waits for the change that is held. The way back stays open nevertheless, and the
  // notice tells that the saving goes on.
  await expect(page.getByText('加载中', { exact: true })).toBeVisible()
  await page.goBack()
  await expect(page.getByText('购物车的修改仍在保存')).toBeVisible()
  answer()
  await next.click()
  await expect(page.locator('.lines').getByRole('checkbox')).toHaveCount(1)
})

interface Order { orderNum: string }

/** `choose` changes what the order comes to before it is sent. */
async function checkOut(page: Page, choose = async () => {}) {
  await page.getByRole('button', { name: '去结算' }).click()
  await dialog(page).filter({ hasText: '请确认下单商家' }).getByRole('button', { name: '确认提交' }).click()
  const submit = page.getByRole('button', { name: '提交订单' })
  await expect(submit).toBeVisible()
  const offer = dialog(page).filter({ hasText: '是否需要更换地址' }).getByRole('button', { name: '取消' })
  // The offer doesn't come up each time, so it isn't awaited: Playwright calls the handler when
  // the dialog shows up during a later action or check. It stays registered on the page after
  // `checkOut` has returned.
  await page.addLocatorHandler(offer, () => offer.click())
  await choose()
  await submit.click()
  await dialog(page).filter({ hasText: '请确认提交的订单' }).getByRole('button', { name: '确定' }).click()
}

test('the cart becomes an order for the chosen address that the customer can pay', async ({ app, page }) => {
  // Only requests sent after this call are seen, so the wait begins before the checkout and is
  // read after it.
  const saved = page.waitForRequest(/cart\/saveOrder/)
  let street = ''
  await checkOut(page, async () => {
    for (const way of ['对公支付', '在线支付']) {
      await page.getByRole('radio', { name: way }).click()
      await expect(page.getByRole('radio', { name: way })).toBeChecked()
      await app.says('修改成功！')
      // The message must be gone before the next round, or the second way of paying could pass on
      // what was said of the first.
      await expect(page.getByText('修改成功！')).toBeHidden()
    }
    await page.getByRole('button', { name: '修改' }).click()
    // An address that is neither the one in force nor barred from being chosen.
    const other = page.getByRole('dialog', { name: '收货地址' }).locator('button[aria-pressed="false"]:enabled').first()
    // Read before the click: afterwards the button is pressed, and the same locator would find
    // another address. The text is split at spaces and its last part kept, so three parts give the
    // third.
    street = (await other.locator('span', { hasText: '省' }).innerText()).split(' ').at(-1)!
    await other.click()
    await expect(page.getByRole('button', { name: '修改' })).toContainText(street)
  })
  // Further fields may be in the body, but the list of items has to match in full: exactly these
  // two, in this order.
  expect((await saved).postDataJSON()).toMatchObject({ buyersId: 'b1036', itemKeyList: ['tg1', 'tg2'], isSettle: 'Y' })
  await expect(page.getByText('订单提交成功')).toBeVisible()
  await expect(page.getByText('剩余支付时间')).toBeVisible()
  await page.getByRole('button', { name: '查看订单详情' }).click()
  await expect(page).toHaveURL(/pageNaturalPerson\/my-data\/order\/orderDetail/)
  await expect(page.getByText(street)).toBeVisible()
})

test('whoever has another address in force is offered the change another time', async ({ app, page }) => {
  const settlement = /cart\/(getCart|updatePaymentWay)/
  await page.route(settlement, async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const { buyersReceiverAddrId } = answer.data.receiverAddrList[1]
    // Status and headers stay those of the server. In the body only the address in force is
    // replaced, by the second one in the customer's list.
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, buyersReceiverAddrId } } })
  })
  await page.getByRole('button', { name: '去结算' }).click()
  await dialog(page).getByRole('button', { name: '确认提交' }).click()
  await expect(page.getByRole('button', { name: '提交订单' })).toBeVisible()
  expect(await app.stored('logins')).toBeNull()

  // From here on the server's own answers arrive, and the same way through the cart now ends with
  // the offer to change the address.
  await page.unroute(settlement)
  await page.goBack()
  await page.getByRole('button', { name: '去结算' }).click()
  await dialog(page).getByRole('button', { name: '确认提交' }).click()
  await expect(dialog(page)).toContainText('是否需要更换地址')
})

test('an order whose answer got lost is placed once and looked for among the orders', async ({ app, page }) => {
  const orders = () => app.operator<Order[]>('orders?buyersId=b1036')
  const before = (await orders()).length
  await app.loseAnswer(/cart\/saveOrder/)
  await checkOut(page)
  await dialog(page).getByRole('button', { name: '查看订单' }).click()
  await expect(page).toHaveURL(/pageNaturalPerson\/my-data\/order\/index/)
  // Counted against the number before, since the customer may have other orders. Sending the order
  // again after the lost answer would make it `before + 2`.
  expect((await orders()).length).toBe(before + 1)
})

test('whoever goes back while his cart or the amounts are looked at hears that nothing was ordered', async ({ app, page }) => {
  const orders = () => app.operator<Order[]>('orders?buyersId=b1036')
  const before = (await orders()).length
  for (const path of [/cart\/settleCheck/, /getOrgNameList/]) {
    // The held request is never answered: after two and a half seconds the handler goes back
    // instead. It serves once per path, so in the second round the first check passes and the next
    // step is the one interrupted.
    await page.route(path, () => page.waitForTimeout(2500).then(() => page.goBack()).then(() => {}), { times: 1 })
    await page.getByRole('button', { name: '去结算' }).click()
    await app.says('已取消结算')
    await expect(page.getByText('已取消结算')).toBeHidden()
  }
  const sent: string[] = []
  // Begins after the two cancelled rounds, so the list holds only what is sent from the last
  // checkout on.
  page.on('request', request => sent.push(request.url()))
  let answer = () => {}
  await checkOut(page, async () => {
    // Set from within `choose`, the route lets the requests that open the settlement pass and
    // holds the first `getCart` after them.
    await page.route(/cart\/getCart/, async (route) => {
      await new Promise<void>((resolve) => { answer = resolve })
      await route.continue()
    }, { times: 1 })
  })
  await expect(page.getByText('加载中')).toBeVisible()
  await page.waitForTimeout(2500) // who goes back at once still wants his order
  await page.goBack()
  await expect(page.getByText('订单未提交')).toBeVisible()
  answer()
  await page.waitForTimeout(500) // an order would follow at once
  // Looked at from both sides: the page has sent no order, and the server has as many as before.
  expect(sent.filter(url => url.includes('saveOrder'))).toEqual([])
  expect((await orders()).length).toBe(before)
})

test('goods that are looked at from a cart are ordered for its customer', async ({ page }) => {
  const other = '杭州桂影药店'
  await page.goBack()
  await page.getByRole('article').filter({ hasText: other }).getByRole('button', { name: /已有/ }).click()
  await page.getByRole('button', { name: '添加商品' }).click()
  await page.getByRole('dialog', { name: '添加商品' }).getByRole('article').first().click()
  await page.getByRole('button', { name: '代客下单' }).click()
  await expect(dialog(page).filter({ hasText: '请确认当前客户' })).toContainText(other)
})

test('what was begun for one customer goes on neither in the cart of the next nor to it', async ({ app, page }) => {
  // Its init scripts work only in documents loaded afterwards, hence it comes before the
  // `app.open` below.
  const phone = await playPhone(page, 'android')
  // Covered pages remain in the document, so what is tapped has to be sought in the uncovered one.
  const front = page.locator('.page-window:not(.covered)')
  const other = '杭州桂影药店'
  /** From a tapped message, say. */
  async function serveOther() {
    await phone.emit('App.appUrlOpen', { url: 'lht://pageNaturalPerson/customer/select-customer/index' })
    await phone.emit('App.appStateChange', { isActive: true })
    await front.getByRole('article').filter({ hasText: other }).getByRole('button', { name: '选择' }).click()
    // The other customer must be in force before a test goes back, or the change under test hasn't
    // happened yet.
    await expect(front.locator('.customer-bar')).toContainText(other)
  }
  // Two steps, because `serveOther` leaves two pages on top: the choice of customers and the one
  // it leads to. Checking the address in between keeps the second step from coming too early.
  async function backTo(route: RegExp) {
    await page.goBack()
    await expect(page).toHaveURL(/select-customer/)
    await page.goBack()
    await expect(page).toHaveURL(route)
  }
  const removed: string[] = []
  // `match` gives null for other requests, and then nothing is added.
  page.on('request', request => removed.push(...request.url().match(/cart\/removeItem/) ?? []))

  await app.open('pages/tab-bar/index')
  await page.getByRole('button', { name: '购物车', exact: true }).click()
  await page.getByRole('button', { name: '已有4款商品' }).click()
  await page.locator('.delete').first().dispatchEvent('click') // it lies beneath the row
  await serveOther()
  await backTo(/car-list/)
  // The question was asked for the first customer. Confirming it after another has been served
  // must remove nothing.
  await dialog(page).getByRole('button', { name: '确定' }).click()
  await page.waitForTimeout(500) // it would be sent at once
  expect(removed).toEqual([])

  await app.open('pageNaturalPerson/index/goods/goods-detail?popularizeId=tg1001')
  let isOtherServed = false
  await page.route(/cart\/addItem/, async (route) => {
    // The customer changes while the request is under way, so its answer comes back when somebody
    // else is being served.
    await serveOther()
    isOtherServed = true
    await route.continue()
  }, { times: 1 })
  await page.getByRole('button', { name: '代客下单' }).click()
  await page.getByRole('button', { name: '确认当前客户' }).click()
  // The flag is set once the handler has finished with the other customer. Going back sooner would
  // cross its own steps.
  await expect.poll(() => isOtherServed, { timeout: 30_000 }).toBe(true)
  await backTo(/goods-detail/)
  await page.waitForTimeout(1000) // the cart would open at once
  await expect(page).toHaveURL(/goods-detail/)
})
