/*
 * Takes a settlement through submitting, confirming and its result, and breaks it at many points:
 * requests or answers that get lost, refusals, going back, a second window, a changed or frozen
 * customer. Most tests share a settlement prepared before each of them and the number of orders
 * counted at that moment. They then compare that number with a new count, to show that an order
 * was placed once or not at all. The tests at the end prepare their own orders and look at split
 * orders, sharing and the time to pay.
 */
import type { Page, Route } from '@playwright/test'
import { held, serveElsewhere, submitAgain } from './cart-steps'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

const submit = (page: Page) => page.getByRole('button', { name: '提交订单' })
/**
 * Matches whatever alert is open. Where two may be open at once, callers narrow it by text, as
 * Playwright refuses to act on a locator that matches several elements.
 */
const question = (page: Page) => page.getByRole('alertdialog')
const confirm = (page: Page) => question(page).filter({ hasText: '请确认提交的订单' }).getByRole('button', { name: '确定' })
const way = (page: Page, name: string) => page.getByRole('radio', { name })

interface Order { orderId: string, orderNum: string }

test.describe('a cart with goods', () => {
  let before: number

  test.beforeEach(async ({ app, page }) => {
    test.slow()
    await app.as('sales', 'KH20001')
    await app.open('pages/index/goodsDetails?productId=p1016')
    await page.getByRole('button', { name: '加入购物车' }).click()
    await page.getByRole('textbox', { name: '数量' }).fill('100')
    await page.getByRole('button', { name: '加车并结算' }).click()
    await page.getByRole('button', { name: '去结算' }).click()
    await question(page).filter({ hasText: '是否需要更换地址' }).getByRole('button', { name: '取消' }).click()
    // Counted after the settlement is ready and before anything is submitted, so each test can
    // expect before, or before + 1.
    before = await count(app)
  })

  /** Orders of today, whose numbers hold the date: the operator shows only the newest of a year. */
  const count = async (app: { operator: <Data>(path: string) => Promise<Data> }) => {
    // The Swedish locale writes a day as year, month and day with dashes; without them it is the
    // eight digits that are looked for in the order numbers.
    const today = new Date().toLocaleDateString('sv').replaceAll('-', '')
    return (await app.operator<Order[]>('orders?buyersId=b1001')).filter(({ orderNum }) => orderNum.includes(today)).length
  }

  /** What was ordered is not shown in the cart any more, however long its answer takes. */
  async function leavesCart(page: Page) {
    // A handler that neither answers nor continues leaves the request hanging, so the cart can
    // show only what the page itself still holds.
    await page.route(/getCart/, () => {})
    await page.goBack()
    await expect(page.getByText('加载中...')).toBeVisible()
  }

  // Each way of paying with the text its result must contain: money still to come in, a
  // confirmation still to come, or simply the amount.
  for (const [name, result] of [['在线支付', '待付款：'], ['对公支付', '待确认：'], ['货到付款', '¥'], ['账期结算', '¥']] as const) {
    test(`${name} leads to its result`, async ({ app, page }) => {
      await expect(way(page, '在线支付')).toBeChecked()
      if (name !== '在线支付') {
        // The other ways are folded away at first. After folding them again the chosen one must
        // still be in sight and checked.
        await page.getByRole('button', { name: '展开' }).click()
        await way(page, name).click()
        await page.getByRole('button', { name: '收起' }).click()
        await expect(way(page, name)).toBeChecked()
      }
      await submit(page).click()
      await confirm(page).click()
      await expect(page.getByText('订单提交成功')).toBeVisible()
      await expect(page.locator('.result')).toContainText(result)
      expect(await count(app)).toBe(before + 1)
      if (name === '在线支付')
        await page.getByRole('button', { name: '分享图片' }).click()
      else if (name === '对公支付')
        await page.getByRole('button', { name: '分享给客户确认' }).click()
      else
        return leavesCart(page)
      await expect(page.getByRole('button', { name: '分享好友' })).toBeVisible()
    })
  }

  test('who goes back before the result can be seen reads that the order has been placed, and an empty settlement leads to it', async ({ app, page }) => {
    // Going back while the script of the result page is still loading means that the order exists,
    // but its result was never seen.
    await app.beforeAnswer(/successSalesMan.*\.js/, () => page.goBack())
    await submit(page).click()
    await confirm(page).click()
    await app.says('订单已提交')
    expect(await count(app)).toBe(before + 1)
    // The cart has been ordered, so opening the settlement again finds nothing to settle and must
    // offer the way to the orders.
    await app.resume('pagesOrder/order/submitShopOrderUp')
    await page.getByRole('button', { name: '查看订单' }).click()
    await expect(page.getByRole('button', { name: '线上订单' })).toBeVisible()
  })

  test('who goes back is asked before his remark gets lost', async ({ page }) => {
    await page.getByRole('button', { name: '销售备注' }).click()
    await page.getByRole('textbox').fill('随货带发票')
    await page.getByRole('button', { name: '确认', exact: true }).click()
    await page.goBack()
    await question(page).getByRole('button', { name: '取消' }).click()
    await expect(page.getByRole('button', { name: '销售备注' })).toContainText('随货带发票')

    // A made-up refusal because of a limit on one product. Its dialog offers a second way out of
    // the page, which must ask about the remark just as going back does.
    await page.route(/checkSettlement/, route => route.fulfill({ json: {
      code: '0',
      data: { isCheckSettlement: 'N', normalShoppingCartSkuMap: { SKU_LIMIT: [{ itemKey: '1', productNm: '阿莫西林胶囊' }] } },
    } }))
    await submit(page).click()
    await question(page).getByRole('button', { name: '返回购物车' }).click()
    await question(page).filter({ hasText: '离开后将丢失' }).getByRole('button', { name: '离开' }).click()
    await expect(page.getByRole('button', { name: '去结算' })).toBeVisible()
  })

  test('the usual remark is not lost to who is quicker with his own', async ({ page }) => {
    await page.route(/getAutoOrderRemark/, async (route) => {
      // The usual remark comes 1.5 seconds late, so the button is tapped before it is there; the
      // box must nevertheless open with it filled in.
      await new Promise(done => setTimeout(done, 1500))
      await route.fulfill({ json: { code: '0', msg: '', data: ['周末不收货'] } })
    })
    await page.reload()
    await page.getByRole('button', { name: '订单备注' }).click()
    await expect(page.getByRole('textbox', { name: '填写订单备注' })).toHaveValue('周末不收货')
  })

  test('a payment way stays that was chosen while the settlement came anew after a refusal', async ({ app, page }) => {
    // Only the first check is refused. The refusal makes the page fetch its settlement again, and
    // that answer is held back so that the payment way can be changed meanwhile.
    await page.route(/checkSettlement/, route => route.fulfill({ json: { code: '1', msg: '请稍后下单' } }), { times: 1 })
    await app.answerLate(/getSettlement/)
    // Listening starts before submitting, as the renewal follows the refusal by itself.
    const renewed = page.waitForResponse(/getSettlement/)
    await submit(page).click()
    await app.says('请稍后下单')
    await page.getByRole('button', { name: '展开' }).click()
    await way(page, '对公支付').click()
    await app.says('修改成功')
    await renewed
    // The late answer needs a moment to take effect. Without the pause the check could pass just
    // before an old payment way overwrote the new one.
    await page.waitForTimeout(500)
    await expect(way(page, '对公支付')).toBeChecked()
  })

  test('an order takes along what the office wants with it, however quick the salesman is', async ({ page }) => {
    let letGo = () => {}
    // A promise runs its function at once, so letGo is the real release before any route uses it.
    // Within this test the name hides the imported held.
    const held = new Promise<void>((resolve) => { letGo = resolve })
    await page.route(/getAutoOrderRemark/, route => held.then(() => route.fulfill({ json: { code: '0', msg: '', data: ['周末不收货'] } })))
    await page.route(/getOrgOrderTypeList/, route => held.then(() => route.continue()))
    await page.reload()
    const sent = page.waitForRequest(/saveOrder/)
    await submit(page).click()
    // Both answers come three seconds after the tap on submit. The order must wait for them, or it
    // would go out without remark and order type.
    setTimeout(letGo, 3000)
    await confirm(page).click()
    // The remark is the made-up one from above, while t1 comes from the test server, whose answer
    // was merely delayed.
    expect((await sent).postDataJSON()).toMatchObject({ remark: '周末不收货', orgOrderTypeRelId: 't1' })
  })

  // In the first case the settlement fails as well and the page offers a retry; in the second it
  // opens, and only the two additions are missing.
  for (const [name, lost] of [
    ['the line was broken as the settlement was opened', /getSettlement|getAutoOrderRemark|getOrgOrderTypeList/],
    ['it alone had got lost', /getAutoOrderRemark|getOrgOrderTypeList/],
  ] as const) {
    test(`nor is it missing where ${name}`, async ({ page }) => {
      await page.route(lost, route => route.abort())
      // Both failures are listened for before the reload. Lifting the block before they have
      // happened would let the requests through and test nothing.
      const areLost = Promise.all(['getAutoOrderRemark', 'getOrgOrderTypeList'].map(path =>
        page.waitForEvent('requestfailed', request => request.url().includes(path))))
      await page.reload()
      await areLost
      await expect(page.getByText('加载失败').or(submit(page))).toBeVisible()
      await page.unroute(lost)
      await page.route(/getAutoOrderRemark/, route => route.fulfill({ json: { code: '0', msg: '', data: ['周末不收货'] } }))
      // Only the first pattern matches this name, so only there is a retry button to press. In the
      // other case submitting itself has to fetch what is missing.
      if (lost.test('getSettlement'))
        await page.getByRole('button', { name: '重试' }).click()
      const sent = page.waitForRequest(/saveOrder/)
      await submit(page).click()
      await confirm(page).click()
      expect((await sent).postDataJSON()).toMatchObject({ remark: '周末不收货', orgOrderTypeRelId: 't1' })
    })
  }

  // Ways in which an order can end without a usable answer. Only in the first does it never reach
  // the server; in the others it is placed although the page cannot know.
  const bad = {
    'the request is lost': route => route.abort(),
    'the answer is lost': async (route) => {
      await route.fetch()
      await route.abort()
    },
    'the line breaks while the server is still at it': async (route) => {
      // The page sees the break at once, but the order reaches the server four seconds later, so
      // looking for it immediately would wrongly suggest that there is none.
      await route.abort()
      await new Promise(done => setTimeout(done, 4000))
      await route.fetch()
    },
    'a web page comes in place of the answer': async (route) => {
      await route.fetch()
      // Without a status given, Playwright answers with 200, so the page must notice from the
      // content that this is no answer to its order.
      await route.fulfill({ contentType: 'text/html', body: '<html>Bad Gateway</html>' })
    },
  } satisfies Record<string, (route: Route) => Promise<void>>

  for (const [name, act] of Object.entries(bad)) {
    test(`when ${name}, nobody is told that all is well, and nothing is sent twice`, async ({ app, page }) => {
      let sent = 0
      let released = false
      await page.route('**/lht/order/saveOrder', (route) => {
        sent++
        return act(route)
      })
      // Once true it stays true. This request follows a clear refusal, to allow another try; while
      // the result is unknown it must not be sent, as the order may exist.
      page.on('request', request => released ||= request.url().includes('deleteRequestRedis'))
      await submit(page).click()
      await confirm(page).click()
      await question(page).filter({ hasText: '提交结果未知' }).getByRole('button', { name: '查看订单' }).click()
      await expect(page).toHaveURL(/pagesOrder\/common\/order/)
      await page.goBack()
      // Going back from the orders must not lead to the settlement again, where the same goods
      // could be submitted a second time.
      await expect(submit(page)).toBeHidden()
      expect([sent, released]).toEqual([1, false])
      // None if the request was lost, otherwise exactly one more than before.
      expect(await count(app)).toBe(before + (name === 'the request is lost' ? 0 : 1))
    })
  }

  test('whoever has to start the app anew and sign in while his order is being placed is led to his orders', async ({ app, page }) => {
    await page.route('**/lht/order/saveOrder', async (route) => {
      // The order is placed first; then the session ends and the page starts anew, so the answer
      // never reaches the app that asked for it.
      await route.fetch()
      await app.operator('sessions/end', {})
      await page.reload()
    }, { times: 1 })
    await submit(page).click()
    await confirm(page).click()
    await expect(page).toHaveURL(/pages\/login\/login/)
    await app.tryLogin('sales')
    const doubt = question(page).filter({ hasText: '订单可能已经提交成功' })
    await expect(doubt).toBeVisible()
    // The doubt must outlive another start, as it has not been answered yet.
    await page.reload()
    await doubt.getByRole('button', { name: '查看订单' }).click()
    await expect(page).toHaveURL(/pagesOrder\/common\/order/)
    expect(await count(app)).toBe(before + 1)
    await page.reload()
    // The orders have to be seen before the dialog is looked for, since a page still loading would
    // show none in any case.
    await expect(page.locator('.order-card').first()).toBeVisible()
    await expect(question(page), 'it is said once').toBeHidden()
  })

  test('a connection that dies before the order is sent leaves it unsent, and the next tap sends it', async ({ app, page }) => {
    // The first two requests fail before the confirmation is asked for, the third only after it
    // has been given, hence the different handling below.
    for (const step of ['checkSettlement', 'findConventionFastOrder', 'getSettlement']) {
      await page.route(`**/${step}*`, route => route.abort())
      const failure = page.getByText('网络错误')
      if (step === 'getSettlement') {
        await submitAgain(page, confirm(page))
        await confirm(page).click()
        await expect(failure).toBeVisible()
      }
      else {
        await submitAgain(page, failure)
      }
      // The message must have gone before the next round, which waits for the same text.
      await expect(failure).toBeHidden()
      await page.unroute(`**/${step}*`)
    }
    expect(await count(app)).toBe(before)
    await submitAgain(page, confirm(page))
    await confirm(page).click()
    await expect(page.getByText('订单提交成功')).toBeVisible()
    expect(await count(app)).toBe(before + 1)
  })

  test('who goes back while his order is looked at hears at once that nothing was ordered', async ({ app, page }) => {
    const goBackDuring = (path: RegExp) =>
      page.route(path, () => page.waitForTimeout(2500).then(() => page.goBack()).then(() => {}), { times: 1 })
    await goBackDuring(/checkSettlement/)
    await submit(page).click()
    await app.says('订单未提交')
    // The same words are awaited again after the second attempt, so the first message has to
    // vanish.
    await expect(page.getByText('订单未提交')).toBeHidden()
    await submitAgain(page, confirm(page))
    await goBackDuring(/getSettlement/)
    await confirm(page).click()
    await app.says('订单未提交')
    expect(await count(app)).toBe(before)
  })

  test('when another customer is served on a page over it, the order is not placed for him', async ({ app, page }) => {
    const phone = await playPhone(page, 'android')
    await page.reload()
    await submit(page).click()
    await expect(confirm(page)).toBeVisible()
    // Orders of all customers, not only those that count looks at, because a wrong order would be
    // placed for the new customer.
    const orders = await app.operator('orders')
    await serveElsewhere(page, phone, '杭州杏陌大药房')

    const told = question(page).filter({ hasText: '服务的客户已更换' })
    await expect(told).toContainText('现在服务的是“杭州杏陌大药房')
    await told.getByRole('button', { name: '返回' }).click()
    await expect(submit(page)).toBeHidden()
    expect(await app.operator('orders')).toEqual(orders)
  })

  test('who goes on in another window while his order is on its way is led to his orders there', async ({ app, page, context }) => {
    let late: Route | undefined
    await page.route('**/lht/order/saveOrder', (route) => { late = route })
    await submit(page).click()
    await confirm(page).click()
    // Going on earlier could open the second window before the order had been sent. The route is
    // kept and never continued, so the request stays on its way.
    await expect.poll(() => late).toBeDefined()
    const other = await context.newPage()
    await other.goto('/')
    await other.getByRole('button', { name: '在此使用' }).click()
    await expect(page.getByText('应用已在其他窗口打开')).toBeVisible()
    await question(other).filter({ hasText: '订单可能已经提交成功' }).getByRole('button', { name: '查看订单' }).click()
    await expect(other).toHaveURL(/pagesOrder\/common\/order/)
    // Nothing reached the server, which is why the dialog may only say that the order has possibly
    // been placed.
    expect(await count(app)).toBe(before)
  })

  test('when the customer is frozen, the page says so and leads back', async ({ app, page }) => {
    await app.operator('customers/b1001/freeze', {})
    await submit(page).click()
    await question(page).filter({ hasText: '服务的客户已失效' }).getByRole('button', { name: '返回' }).click()
    await expect(question(page)).toContainText('请选择您要服务的客户')
    expect(await count(app)).toBe(before)
  })

  test('a payment way whose answer is lost is shown as the server has it', async ({ page }) => {
    await page.route('**/updatePaymentWay', async (route) => {
      // The server takes the new way, but the page sees a failure. It must show what the server
      // has and not fall back to the old way.
      await route.fetch()
      await route.abort()
    }, { times: 1 })
    await way(page, '对公支付').click()
    await expect(way(page, '对公支付')).toBeChecked()
  })

  test('an order that the customer\'s credit speaks against goes out only after a yes, which is asked for once', async ({ app, page }) => {
    await page.route('**/findByersCreditInfo*', route => route.fulfill({ json: { code: '0', data: { creditState: '未开户' } } }))
    // The made-up credit state takes effect when the settlement is loaded, so it is loaded again.
    await page.reload()
    await way(page, '对公支付').click()
    await expect(way(page, '对公支付')).toBeChecked()
    const doubt = question(page).filter({ hasText: '客户资信未开户' })
    await submitAgain(page, doubt)
    await doubt.getByRole('button', { name: '取消' }).click()
    // A no is not remembered: the next attempt has to ask again.
    await submitAgain(page, doubt)
    expect(await count(app)).toBe(before)
    await doubt.getByRole('button', { name: '确认' }).click()
    // No usual confirmation comes in between, since the yes to the doubt already stands for it.
    await expect(page.getByText('订单提交成功')).toBeVisible()
    expect(await count(app)).toBe(before + 1)
  })

  test('a licence that the order lacks at last is named', async ({ page }) => {
    const json = { code: '8', msg: '客户缺少药品经营许可证，暂无法加购' }
    // The refusal comes only with the order itself, after the earlier checks have passed.
    await page.route('**/lht/order/saveOrder', route => route.fulfill({ json }), { times: 1 })
    await submit(page).click()
    await confirm(page).click()
    await expect(question(page).filter({ hasText: '客户资质缺失' })).toContainText('药品经营许可证')
  })

  /** Chooses one of the salesman's own coupons for the order. */
  async function give(page: Page, coupon: string) {
    // Anchored at the start, so that only a button whose name begins with the word is matched.
    await page.getByRole('button', { name: /^优惠券/ }).click()
    await page.getByText('我的券库').click()
    await page.getByText(coupon).click()
    await page.getByRole('button', { name: '确认' }).click()
    // The coupon passes to the customer for good, so the dialog must say so and name the coupon
    // before it is confirmed.
    await expect(question(page)).toContainText(/自动赠送给客户/)
    await expect(question(page)).toContainText(coupon)
    await question(page).getByRole('button', { name: '确认' }).click()
  }

  test('a coupon that cannot be given away, or gets lost on its way, takes the place of none', async ({ app, page }) => {
    const coupon = { couponId: 'c1', couponNm: '满 1000 减 50', couponTypeNm: '满减', discount: '50', discountDesc: '满1000元减50元' }
    const own = { code: '0', data: { exchangeCouponList: [coupon] } }
    await page.route('**/findSalesmanCouponList*', route => route.fulfill({ json: own }))
    // The coupon the order uses already, worth 15 yuan. It must survive both failures.
    const used = page.getByRole('button', { name: /优惠券.*-¥15/ })
    await page.route('**/provideAndUpdateCoupons', route => route.fulfill({ json: { code: '1', msg: '持有优惠券数量不足' } }))
    await give(page, coupon.couponNm)
    await expect(page.getByText('持有优惠券数量不足')).toBeVisible()
    await expect(used).toBeVisible()

    // Playwright asks the route added last first, so this one takes over from the refusal above.
    await page.route('**/provideAndUpdateCoupons', route => route.abort())
    await give(page, coupon.couponNm)
    await app.says('提交未成功')
    // Looks at the settlement's own data rather than the button, and repeatedly, as the state may
    // settle a little after the message.
    await expect.poll(async () => (await held(page)).exchangeReceiveRecordId, 'the order has its coupon').toBeTruthy()
  })

  test('a coupon that has been given away is used by the order, also when the answer gets lost', async ({ app, page }) => {
    await app.open('pages/index/goodsDetails?productId=p1001')
    await page.getByRole('button', { name: '加入购物车' }).click()
    await page.getByRole('textbox', { name: '数量' }).fill('100')
    await page.getByRole('button', { name: '加车并结算' }).click()
    await page.getByRole('button', { name: '去结算' }).click()
    // The coupon is handed over, but the page does not hear of it and has to find out by itself
    // that the order now uses it.
    await app.loseAnswer(/provideAndUpdateCoupons/)
    await give(page, '感冒用药 9.5 折券')
    await expect(page.getByRole('button', { name: /优惠券.*9.5折扣/ })).toBeVisible()
  })

  test('a refused order can be sent again', async ({ app, page }) => {
    await page.route('**/lht/order/saveOrder', route => route.fulfill({ json: { code: '1', msg: '库存刚刚变化' } }), { times: 1 })
    const released = page.waitForRequest(/deleteRequestRedis/)
    await submit(page).click()
    await confirm(page).click()
    await expect(page.getByText('库存刚刚变化')).toBeVisible()
    // The refusal must have been followed by this release before a new try, which then places one
    // order and not two.
    await released
    await submitAgain(page, confirm(page))
    await confirm(page).click()
    await expect(page.getByText('订单提交成功')).toBeVisible()
    expect(await count(app)).toBe(before + 1)
  })
})

test('who orders special goods along with others hears that there are two orders', async ({ app, page }) => {
  test.slow()
  await app.as('sales', 'KH20003')
  for (const [productId, quantity] of [['p1262', '2'], ['p1016', '100']] as const) {
    await app.open(`pages/index/goodsDetails?productId=${productId}`)
    await page.getByRole('button', { name: '加入购物车' }).click()
    await page.getByRole('textbox', { name: '数量' }).fill(quantity)
    await page.getByRole('button', { name: '加车并结算' }).click()
    // The cart has to be reached before the next product is opened, or the goods might not have
    // been added yet.
    await expect(page.getByRole('button', { name: '去结算' })).toBeVisible()
  }
  // The page sets a payment way by itself when the settlement opens. That has to be over before
  // the single refusal is set up, or it would be used up there and not by the tap below.
  const isSettled = page.waitForResponse(/updatePaymentWay/)
  await page.getByRole('button', { name: '去结算' }).click()
  await isSettled
  await page.route('**/updatePaymentWay', route => route.fulfill({ json: { code: '1', msg: '该方式暂不可用' } }), { times: 1 })
  await page.getByRole('radiogroup', { name: '支付方式' }).getByRole('radio', { checked: false }).first().click()
  // The reason and the notice about the special goods must stand in one message, the reason first.
  await expect(page.getByText(/该方式暂不可用\s*订单中存在含麻/), 'the reason is not talked over').toBeVisible()
  await submit(page).click()
  await page.getByRole('dialog', { name: '订单提示' }).getByRole('button', { name: '提交订单' }).click()
  await question(page).getByRole('button', { name: '直接下单' }).click()
  await confirm(page).click()
  await expect(page.getByText('另有特殊商品订单¥53.14（对公支付）')).toBeVisible()
})

test('an order that is not paid in the mini program is shared as a poster, also by whose customers pay there', async ({ app, page }) => {
  await page.route('**/getFrontUserInfoVo*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    // Passes on the real answer with one field changed, so the rest of the user's data stays as
    // the server gave it.
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, isLogin: 'N' } } })
  })
  await app.as('sales')
  const { orderId } = await app.operator<Order>('orders', { buyersId: 'b1001' })
  await app.resume(`pagesOrder/order/components/successSalesMan?amount=1&orderId=${orderId}&paymentWayCode=CREDIT&code=WAIT_PAY`)
  await page.getByRole('button', { name: '分享图片' }).click()
  await expect(page.getByRole('button', { name: '分享好友' })).toBeVisible()
})

test('whose customer pays in the mini program is led there also when the order comes with the second try', async ({ app, page }) => {
  await app.as('cloud')
  const { orderId } = await app.operator<Order>('orders', { buyersId: 'b1050', paymentWayCode: 'CASH' })
  // Only the first loading fails. The jump to the payment must therefore follow from the retry as
  // well, not just from a first success.
  await page.route(/findDetail/, route => route.abort(), { times: 1 })
  await app.resume(`pagesOrder/order/components/successSalesMan?amount=1&orderId=${orderId}&paymentWayCode=CASH&code=WAIT_PAY`)
  const jump = page.waitForRequest(/onlinePay/)
  await page.getByRole('button', { name: '加载失败，点击重试' }).click()
  await jump
})

test('at the end of the time to pay the user is led to what has become of the order, which may have been paid', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  const place = () => app.operator<Order>('orders', { buyersId: 'b1001', paymentWayCode: 'CASH' })
  const open = ({ orderId }: Order) =>
    app.resume(`pagesOrder/order/components/successSalesMan?amount=1&orderId=${orderId}&paymentWayCode=CREDIT&code=WAIT_PAY`)
  const late = await place()
  // The time is cut to five seconds only when the page asks for the order, so that slow loading
  // does not use it up beforehand.
  await app.beforeAnswer(/findDetail/, () => app.operator(`orders/${late.orderId}/hurry`, { seconds: 5 }))
  await open(late)
  await app.says('支付已超时')
  await expect(page.getByRole('heading', { name: '已取消' })).toBeVisible()

  const paid = await place()
  // The customer pays right after this answer.
  await page.route('**/findDetail?*', async (route) => {
    const body = await (await route.fetch()).json()
    // The page receives the order as still unpaid, with three seconds left, although the server
    // has it paid by the time the answer arrives. Later requests get the true state.
    body.data.orderVo.paymentTime = Date.now() + 3000
    await app.operator(`orders/${paid.orderId}/pay`, {})
    await route.fulfill({ json: body })
  }, { times: 1 })
  let isCalledLate = false
  // Runs alongside without being awaited. If the message never comes the wait fails in the end,
  // and the empty second handler keeps that from failing the test.
  page.getByText('支付已超时').waitFor().then(() => { isCalledLate = true }, () => {})
  await open(paid)
  await expect(page.getByRole('heading', { name: '待发货' })).toBeVisible({ timeout: 30_000 })
  // The order was paid, so he must be led to it without ever reading that the time had run out.
  expect(isCalledLate).toBe(false)
})
