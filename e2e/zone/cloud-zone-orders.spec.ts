/*
 * Puts orders through the zone's order sheet while answers are lost, delayed, aborted or altered
 * on purpose. The tests act as `cloud`, open a price comparison or an answered inquiry, press the
 * button on a company's card and work in the dialog that opens. Where it matters whether an order
 * left the browser, they look at the requests themselves and not only at the message on the
 * screen. Listeners and routes are therefore set before the step that causes the request.
 */
import { expect, test } from '../fixtures'

const comparison = 'pagesLC/price-comparison/index?productCode=SP100001'

// Two orders alike in company and quantity are tried. The first loses its answer and must still
// end in success; the second is aborted in the browser and must be reported as failed, although an
// order just like it already stands in the list.
test('an order whose answer got lost on the way stands once among the purchase orders', async ({ app, page }) => {
  test.slow()
  await app.as('cloud')
  await app.open(comparison)
  const company = page.getByRole('article').filter({ hasText: '杭州沐溪医药有限公司' })
  await company.getByRole('button', { name: '立即采购' }).click()

  const order = page.getByRole('dialog')
  // Who may buy today for the last time is taken before those whose powers last longer.
  await expect(order.getByRole('button', { name: /采购委托书/ })).toContainText('尹嘉木')
  await order.getByRole('button', { name: /采购委托书/ }).click()
  await expect(page.getByRole('radio', { name: /阮怀瑾/ })).toBeDisabled()
  await page.getByRole('radio', { name: /骆初晴/ }).click()
  await expect(order.getByRole('button', { name: /采购委托书/ })).toContainText('骆初晴')

  await order.getByRole('button', { name: '提交订单' }).click()
  await expect(page.getByText('请填写采购数量')).toBeVisible()
  // Typed key by key, so that the field handles each character as it comes. The third decimal is
  // dropped, not rounded: 7.129 becomes 7.12 and not 7.13.
  await order.getByPlaceholder('根据实际需求填写').pressSequentially('7.129')
  await app.loseAnswer(/saveUserTransferOrder/)
  // Begun before the click and awaited after it; a wait begun later could miss the request.
  const sent = page.waitForRequest(/saveUserTransferOrder/)
  await order.getByRole('button', { name: '提交订单' }).click()
  expect((await sent).postDataJSON()).toMatchObject({ saveType: 'PRODUCT', quantity: '7.12' })

  await expect(page.getByText('您的订单提交成功。')).toBeVisible()
  await expect(page.getByRole('button', { name: '提交订单' })).toBeHidden()
  await page.getByRole('button', { name: '我知道了' }).click()

  // One like it that has not arrived stays to be sent. The server notes seconds: they tell which one is older.
  await page.waitForTimeout(1000)
  await company.getByRole('button', { name: '立即采购' }).click()
  // The same quantity as before, so that the failed order can be told from the first only by its
  // time.
  const quantity = order.getByPlaceholder('根据实际需求填写')
  await quantity.fill('7.12')
  // Aborted before it leaves the browser, and once only.
  await page.route(/saveUserTransferOrder/, route => route.abort(), { times: 1 })
  await order.getByRole('button', { name: '提交订单' }).click()
  await app.says('提交未成功，请重试')
  await expect(quantity).toHaveValue('7.12')
  await app.open('pagesLC/order/buy-order')
  // Two would mean that the aborted order got through, none that the first was lost. The count
  // holds only while no other order in the list shows this quantity.
  await expect(page.getByText('x 7.12')).toHaveCount(1)
})

test('who is quicker than what is chosen for him orders all the same', async ({ app, page }) => {
  await app.as('cloud')
  // The buyers and addresses come late, so the order is submitted before they are there. Success
  // shows that the submission waits for them instead of failing.
  await app.answerLate(/findBuyersProxyList|getBuyersAddressList/)
  await app.open(comparison)
  await page.getByRole('article').filter({ hasText: '杭州沐溪医药有限公司' }).getByRole('button', { name: '立即采购' }).click()
  await page.getByPlaceholder('根据实际需求填写').fill('7')
  await page.getByRole('button', { name: '提交订单' }).click()
  await expect(page.getByText('您的订单提交成功。')).toBeVisible()
})

test('nobody orders at another price than he has been shown', async ({ app, page }) => {
  await app.as('cloud')
  // Only the first price list is altered. The next request gets the server's real price, which
  // then differs from the 8.00 on the screen.
  await page.route(/appOrgProductPage/, async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const records = answer.data.records.map((offer: object) => ({ ...offer, lcPrice: '8.00' }))
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, records } } })
  }, { times: 1 })
  await app.open(comparison)
  await page.getByRole('article').filter({ hasText: '杭州沐溪医药有限公司' }).getByRole('button', { name: '立即采购' }).click()
  const order = page.getByRole('dialog')
  const price = order.getByPlaceholder('请填写单价')
  await expect(price).toHaveValue('8.00')
  await expect(order.getByRole('button', { name: /采购委托书/ })).toContainText('尹嘉木')
  await order.getByPlaceholder('根据实际需求填写').fill('7')
  const sent: string[] = []
  page.on('request', request => sent.push(request.url()))
  await order.getByRole('button', { name: '提交订单' }).click()
  await expect(page.getByText('商品价格发生变化，请确认后再提交')).toBeVisible()
  // The refused submission has put the current price into the field, so the second press agrees to
  // a price that was visible.
  await expect(price).not.toHaveValue('8.00')
  expect(sent.filter(url => url.includes('saveUserTransferOrder'))).toEqual([])
  await order.getByRole('button', { name: '提交订单' }).click()
  await expect(page.getByText('您的订单提交成功。')).toBeVisible()
})

test('an answer lets the asker order at its price, but not from a company that lacks one of his licences', async ({ app, page }) => {
  test.slow()
  const [content, lacking] = ['杭州沐溪医药有限公司', '绍兴沐溪医药有限公司']
  await app.as('cloud')
  const { inquirePriceId } = await app.operator<{ inquirePriceId: string }>('zone-inquiries', {
    orgId: '1001',
    orgIds: ['2001', '2005'],
    productCode: 'SP100001',
  })
  // Both companies answer with the same price, so the price cannot be why only one of them may be
  // ordered from.
  for (const orgId of ['2001', '2005'])
    await app.operator(`zone-inquiries/${inquirePriceId}/answer`, { orgId, price: '8.88' })

  await app.open(`pagesLC/inquiryInformation/myinquiry-detail?inquirePriceId=${inquirePriceId}`)
  const company = (name: string) => page.getByRole('article').filter({ hasText: name })
  await expect(company(lacking)).toContainText('8.88')
  await expect(company(lacking).getByRole('button', { name: '去下订单' })).toBeHidden()
  await company(content).getByRole('button', { name: '去下订单' }).click()
  const order = page.getByRole('dialog')
  await expect(order.getByPlaceholder('请填写单价')).toHaveValue('8.88')
  await order.getByPlaceholder('根据实际需求填写').fill('2')
  await order.getByRole('button', { name: '提交订单' }).click()
  await expect(page.getByText('您的订单提交成功。')).toBeVisible()
  await page.getByRole('button', { name: '我知道了' }).click()

  await page.getByRole('article').last().scrollIntoViewIfNeeded()
  await company(lacking).getByRole('button', { name: '资质缺失' }).click()
  await expect(page.getByRole('alertdialog')).toContainText('您缺失药品经营许可证/质量保证协议。请上传后进行采购')
  await page.getByRole('button', { name: '我知道了' }).click()

  // A missing licence bars the order only; the company can still be asked for a price.
  await company(lacking).getByRole('button', { name: '询价' }).click()
  await expect(page.getByRole('dialog')).toContainText(lacking)
})

test('an order is sent neither after the way back while its buyer or price is awaited nor by a tap while its sheet slides away', async ({ app, page }) => {
  await app.as('cloud')
  await app.open(comparison)
  const order = page.getByRole('dialog')
  const submit = order.getByRole('button', { name: '提交订单' })
  const sent: string[] = []
  page.on('request', request => request.url().includes('saveUserTransferOrder') && sent.push(request.url()))

  // Taps by coordinates at the middle of the close button. A locator's click would wait until
  // nothing covers the button.
  async function tapBar() {
    // What says that the price is awaited lies over it.
    const { x, y, width, height } = (await order.getByRole('button', { name: '关闭' }).boundingBox())!
    await page.touchscreen.tap(x + width / 2, y + height / 2)
  }
  // Keeps the answers for a path back until the returned function is called. The promise's
  // executor runs at once, so `letGo` is already the real resolver when it is returned.
  async function hold(path: RegExp) {
    let letGo = () => {}
    const held = new Promise<void>((resolve) => { letGo = resolve })
    await app.beforeAnswer(path, () => held)
    return letGo
  }
  const letBuyerCome = await hold(/findBuyersProxyList/)
  await page.getByRole('article').filter({ hasText: '杭州沐溪医药有限公司' }).getByRole('button', { name: '立即采购' }).click()
  await order.getByPlaceholder('根据实际需求填写').fill('7')
  // Round one holds the buyers and leaves by the browser's way back; round two holds the prices
  // and leaves by a tap. The second hold is set up while this array is built, after the page has
  // loaded its prices, so it catches the next request for them.
  for (const [goBack, awaited] of [[() => page.goBack(), letBuyerCome], [tapBar, hold(/appOrgProductPage/)]] as const) {
    const letCome = await awaited
    await submit.click()
    await page.waitForTimeout(2500)
    await goBack()
    await expect(page.getByText('订单未提交')).toBeVisible()
    // The answer arrives only after the order was given up. Waiting for the message to go leaves
    // time for a late request to show itself.
    letCome()
    await expect(page.getByText('订单未提交')).toBeHidden()
    expect(sent).toEqual([])
  }

  // Not awaited here: it must already be watching, frame by frame, when the next click makes the
  // sheet leave. It then clicks whatever lies at the middle of the submit button, as a finger
  // would, even if that is something covering it.
  const tapped = page.evaluate(async () => {
    const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve))
    while (!document.querySelector('.van-popup[class*="-leave-active"]'))
      await nextFrame()
    const buttons = [...document.querySelectorAll('.van-popup button')]
    const place = buttons.find(({ textContent }) => textContent === '提交订单')!.getBoundingClientRect()
    const hit = document.elementFromPoint(place.x + place.width / 2, place.y + place.height / 2) as HTMLElement
    hit.click()
  })
  await submit.click()
  await tapped
  await expect(page.getByText('您的订单提交成功。')).toBeVisible()
  await page.waitForTimeout(500)
  // Counts over the whole test: none from the two abandoned rounds, one from the last submission.
  expect(sent).toHaveLength(1)
})
