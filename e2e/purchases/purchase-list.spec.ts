import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

test.beforeEach(() => test.slow())

test('a colleague keeps others out of an order until he leaves; then it is reworked and submitted once', async ({ page, app }) => {
  const { purchaseOrderId, number } = await app.operator<{ purchaseOrderId: string, number: string }>('purchases', {
    buyersId: 'b1001',
    lines: ['p1002', 'p1003', 'p1005', 'p1006'].map(productId => ({ productId, quantity: 100 })),
  })
  const state = async () =>
    (await app.operator<{ purchaseOrderId: string, orderStatusCode: string, editUserId?: string }[]>('purchases?buyersId=b1001'))
      .find(order => order.purchaseOrderId === purchaseOrderId)
  await app.operator(`purchases/${purchaseOrderId}/lock`, {})
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')

  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  await page.getByRole('button', { name: '筛选' }).click()
  await page.getByLabel('采购单编码').fill(number)
  await button('搜索').click()
  const card = page.locator('article:visible')
  await expect(card).toHaveCount(1)
  await expect(card.getByRole('button', { name: '终止' })).toBeHidden()
  await card.getByRole('button', { name: '处理' }).click()
  await expect(page.getByText('该采购单正在被其他业务员处理')).toBeVisible()

  await app.operator(`purchases/${purchaseOrderId}/unlock`, {})
  await app.loseAnswer(/changeStatusEditing/)
  await card.getByRole('button', { name: '处理' }).click()
  await expect(page.getByRole('heading', { name: '处理采购单' })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).last().click()
  await expect(page.getByText('离开采购详情页面将使采购单解除锁定状态')).toBeVisible()
  await button('取消').click()
  expect((await state())?.editUserId).toBe('u1')

  await button('商品编辑').click()
  await page.getByLabel('价格', { exact: true }).fill('12.345')
  await button('确定').click()
  await expect(page.getByText('商品价格请保持两位小数')).toBeVisible()
  await page.getByLabel('价格', { exact: true }).fill('12.5')
  await button('确定').click()
  await expect(page.getByText('¥12.50', { exact: true })).toBeVisible()
  await page.getByLabel('运费').fill('8.567')
  await expect(page.getByLabel('运费')).toHaveValue('8.56')

  const saved: string[] = []
  page.on('request', request => request.url().includes('/saveOrder') && saved.push(request.postData()!))
  await app.loseAnswer(/saveOrder/)
  await button('提交订单').click()
  await button('确定').click()
  await app.says('提交成功')
  await expect(page).toHaveURL(/purchase-order\/list/)
  await expect(page.getByText('暂无数据')).toBeVisible()
  expect(saved).toHaveLength(1)
  expect(JSON.parse(saved[0]!)).toMatchObject({ freightAmount: '8.56', orderItemList: [
    {},
    {},
    { purchaseOrderDetailId: `${purchaseOrderId}-3`, originalUnitPrice: '12.50', originalTotalPrice: '1250.00' },
    {},
  ] })
  expect(await state()).toMatchObject({ orderStatusCode: 'SUBMIT_SUCCESS' })
})

test('an order that was changed after its submission got lost is not taken for the one that arrived', async ({ page, app }) => {
  await app.as('sales')
  const { purchaseOrderId } = await app.operator<{ purchaseOrderId: string }>('purchases', { buyersId: 'b1001' })
  await app.open(`pagesOrder/purchase-order/detail?purchaseOrderId=${purchaseOrderId}&isEdit=true`)
  const submit = async () => {
    await page.getByRole('button', { name: '提交订单' }).click()
    await page.getByRole('button', { name: '确定', exact: true }).click()
  }
  await page.getByLabel('运费').fill('8')
  await app.loseAnswer(/saveOrder/)
  let looks = 0
  let goOn = () => {}
  const hasAnswered = new Promise<void>((resolve) => { goOn = resolve })
  await page.route(/getDetailById/, async (route) => {
    if (++looks === 2)
      await hasAnswered
    await route.abort()
  })
  await submit()
  // What he is asked while the app still looks for it can be answered.
  await expect.poll(() => looks).toBeGreaterThan(0)
  await page.goBack()
  await expect.poll(() => looks).toBe(2)
  await page.getByRole('alertdialog', { name: '取消采购单处理' }).getByRole('button', { name: '取消' }).click()
  expect(looks).toBe(2)
  goOn()
  await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible({ timeout: 15_000 })
  await page.unroute(/getDetailById/)

  await page.getByLabel('运费').fill('80')
  await submit()
  await page.getByRole('alertdialog', { name: '上次提交已成功' }).getByRole('button', { name: '知道了' }).click()
  await expect(page.getByText('已选品种已被处理或终止')).toBeVisible()
  await expect(page.getByLabel('运费'), 'what was ordered').toHaveValue('8.00')
})

test('who has left before an order was locked, and handles it after all, keeps it when the first answer comes', async ({ page, app }) => {
  await app.operator('purchases', { buyersId: 'b1001' })
  await app.signIn()
  await page.getByRole('button', { name: '取消' }).click()
  const handle = async () => {
    await page.getByRole('button', { name: '采购计划' }).click()
    await page.getByRole('article').first().getByRole('button', { name: '处理', exact: true }).click()
  }
  let arrive = () => {}
  const isHandled = new Promise<void>((resolve) => { arrive = resolve })
  let hasArrived = false
  await page.route(/changeStatusEditing/, async (route) => {
    const response = await route.fetch()
    await isHandled
    await route.fulfill({ response }) // on a busy machine the app may no longer wait for it
    hasArrived = true
  }, { times: 1 })
  const released: string[] = []
  page.on('request', request => request.url().includes('releaseEditing') && released.push(request.url()))
  await handle()
  await page.waitForTimeout(600) // a second tap right after the first is taken for a double tap
  await page.getByRole('button', { name: '返回' }).click({ force: true }) // under the mask, which lets it through
  await handle()
  await expect(page.getByRole('heading', { name: '处理采购单' })).toBeVisible()
  arrive()
  await expect.poll(() => hasArrived).toBe(true)
  await page.waitForTimeout(300)
  expect(released).toEqual([])
})

test('who goes back while an order is checked, or the next one comes, gives that up and nothing else', async ({ page, app }) => {
  await app.operator('purchases', { buyersId: 'b1001' })
  await app.operator('purchases', { buyersId: 'b1001' })
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')
  await page.getByRole('article').first().getByRole('button', { name: '处理', exact: true }).click()
  await expect(page.getByRole('heading', { name: '处理采购单' })).toBeVisible()
  const question = page.getByRole('alertdialog')
  const held = async () => (await app.operator<{ editUserId?: string }[]>('purchases?buyersId=b1001')).filter(order => order.editUserId)
  for (const [button, path, told] of [
    ['提交订单', /checkExternalPurchaseHandle/, '采购单未提交'],
    ['处理下一单', /handleNext/, '已取消处理下一单'],
  ] as const) {
    let arrive = () => {}
    await page.route(path, async (route) => {
      const response = await route.fetch()
      await new Promise<void>((resolve) => { arrive = resolve })
      await route.fulfill({ response }).catch(() => {}) // nobody may want it any more
    }, { times: 1 })
    await page.getByRole('button', { name: button }).last().click()
    await page.waitForTimeout(2500) // until then he still wants what he has tapped for
    await page.goBack()
    await expect(page.getByText(told)).toBeVisible()
    await page.goBack()
    await expect(question).toContainText('离开采购详情页面')
    arrive()
    await page.waitForTimeout(500)
    await expect(question).toHaveCount(1)
    await question.getByRole('button', { name: '取消' }).click()
    await expect(page.getByRole('heading', { name: '处理采购单' })).toBeVisible()
    await expect.poll(held, 'the next one is free again').toHaveLength(1)
  }
})

test('old debts stop an order until the customer has paid', async ({ page, app }) => {
  await app.as('sales')
  await app.operator('purchases', { buyersId: 'b1006' })
  await app.open('pagesOrder/purchase-order/list')
  await page.locator('article', { hasText: 'KH20006' }).filter({ hasText: '存在超账期欠款' }).first().getByRole('button', { name: '处理' }).click()
  await page.getByRole('button', { name: '提交订单' }).click()
  await expect(page.getByText('暂无法提交订单')).toBeVisible()
  await page.getByRole('button', { name: '我知道了' }).click()

  for (const { orderId } of await app.operator<{ orderId: string }[]>('orders?buyersId=b1006'))
    await app.operator(`orders/${orderId}/pay`, {})
  await page.getByRole('button', { name: '提交订单' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('提交成功')).toBeVisible()
})

test('whoever goes on to the next order is asked about his changes first, and keeps them until there is one', async ({ page, app }) => {
  await app.operator('purchases', { buyersId: 'b1001' })
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')
  await page.getByRole('article').first().getByRole('button', { name: '处理', exact: true }).click()
  await expect(page).toHaveURL(/purchase-order\/detail/)
  const orderHere = () => new URLSearchParams(page.url().split('?')[1]).get('purchaseOrderId')!
  const holder = async (id: string) => (await app.operator<{ purchaseOrderId: string, editUserId?: string }[]>('purchases?buyersId=b1001'))
    .find(order => order.purchaseOrderId === id)?.editUserId
  const question = page.getByRole('alertdialog', { name: '取消采购单处理' })
  const answer = (name: string) => question.getByRole('button', { name }).click()
  const next = () => page.getByRole('button', { name: '处理下一单' }).last().click()

  const first = orderHere()
  await page.getByLabel('运费').fill('8')
  await next()
  await answer('取消')
  await page.route(/handleNext/, route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
  await next()
  await answer('确定')
  await expect(page.getByText('服务繁忙')).toBeVisible()
  await expect(page.getByLabel('运费')).toHaveValue('8')
  expect(await holder(first)).toBe('u1')

  await next()
  await answer('确定')
  await expect(page).toHaveURL(/external-handle/)
  const second = orderHere()
  await page.getByRole('button', { name: '继续处理' }).click()
  await expect.poll(() => Promise.all([first, second].map(holder))).toEqual([undefined, 'u1'])

  await page.locator('.line-card').first().getByRole('checkbox').click()
  await next()
  await answer('取消')
  await page.locator('.line-card').first().getByRole('checkbox').click()
  await next()
  await expect(page, 'nothing is changed any more').not.toHaveURL(new RegExp(second))
})

test('an order whose lock can\'t be given back holds nobody', async ({ page, app }) => {
  await app.operator('purchases', { buyersId: 'b1001' })
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')
  await page.getByRole('article').first().getByRole('button', { name: '处理', exact: true }).click()
  await expect(page.getByRole('heading', { name: '处理采购单' })).toBeVisible()
  await page.route(/releaseEditing/, route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }))
  await page.getByRole('button', { name: '返回' }).last().click()
  await page.getByRole('alertdialog').getByRole('button', { name: /确定|放弃/ }).click()
  await page.getByRole('button', { name: '仍要离开' }).click()
  await expect(page).toHaveURL(/purchase-order\/list/)
})

test('whoever goes on from the termination of one order to the next never comes back to the first', async ({ page, app }) => {
  interface Sent { purchaseOrderId: string, source: string, editUserId?: string }
  await app.operator('purchases', { buyersId: 'b1023', source: 'HOSPITAL' })
  await app.operator('purchases', { buyersId: 'b1023', source: 'HOSPITAL' })
  const sent = () => app.operator<Sent[]>('purchases?buyersId=b1023')
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  const begin = async () => {
    await page.getByRole('article').filter({ hasText: 'KH20023' }).filter({ hasText: '医院采购系统' }).first()
      .getByRole('button', { name: '处理' }).click()
    await button('终止当前计划').click()
    await expect(page.locator('.whose-order').first()).toContainText('绍兴青梧大药房')
    await button('终止下一单').click()
  }
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')
  await begin()
  await expect(page.getByText('下一单请在列表中终止'), 'the next one is ended as a whole').toBeVisible()
  await expect(page).toHaveURL(/purchase-order\/list/)
  expect((await sent()).filter(order => order.editUserId)).toEqual([])

  for (const { purchaseOrderId, source } of await sent()) {
    if (source === 'SYSTEM')
      await app.operator(`purchases/${purchaseOrderId}/lock`, {})
  }
  await begin()
  await expect(page).toHaveURL(/isCheckNext/)
  await expect(button('确定终止')).toBeVisible()
  await button('返回').click()
  await expect(page).toHaveURL(/purchase-order\/list/)
  await expect.poll(async () => (await sent()).filter(order => order.editUserId && order.source !== 'SYSTEM')).toEqual([])
  await button('返回').click()
  await expect(page).toHaveURL(/tab-bar/)
})

test('an order that is locked after its salesman has gone elsewhere is free again, and calls him nowhere', async ({ page, app }) => {
  const phone = await playPhone(page, 'android')
  const { purchaseOrderId } = await app.operator<{ purchaseOrderId: string }>('purchases', { buyersId: 'b1001' })
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')
  let lock = () => {}
  const tapped = new Promise<void>((resolve) => { lock = resolve })
  await page.route(/changeStatusEditing/, async (route) => {
    await tapped
    await route.continue()
  })
  const locked = page.waitForResponse(/changeStatusEditing/)
  const released = page.waitForResponse(/releaseEditing/)
  await page.getByRole('article').first().getByRole('button', { name: '处理', exact: true }).click()
  await phone.emit('PushNotifications.pushNotificationActionPerformed', {
    notification: { data: { forwardType: 'COMPLAINT', forwardObjectId: 'ts1001' } },
  })
  await expect(page).toHaveURL(/complaint-detail/)
  lock()
  expect(String((await (await locked).json()).code)).toBe('0')
  expect((await released).url()).toContain(purchaseOrderId)
  await phone.emit('App.backButton')
  await expect(page.getByRole('article').first().getByRole('button', { name: '终止' })).toBeVisible()
  await expect(page).toHaveURL(/purchase-order\/list/)
})

test('an order is free again once its page has been closed by one above it', async ({ page, app }) => {
  const phone = await playPhone(page, 'android')
  const { purchaseOrderId } = await app.operator<{ purchaseOrderId: string }>('purchases', { buyersId: 'b1001' })
  const holder = async () => (await app.operator<{ purchaseOrderId: string, editUserId?: string }[]>('purchases?buyersId=b1001'))
    .find(order => order.purchaseOrderId === purchaseOrderId)?.editUserId
  const [{ orderId } = { orderId: '' }] = await app.operator<{ orderId: string }[]>('orders?buyersId=b1001')
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')
  await page.getByRole('article').first().getByRole('button', { name: '处理', exact: true }).click()
  await expect(page.getByRole('heading', { name: '处理采购单' })).toBeVisible()
  expect(await holder()).toBe('u1')
  await phone.emit('PushNotifications.pushNotificationActionPerformed', {
    notification: { data: { forwardType: 'ORDER_DETAIL', forwardObjectId: orderId } },
  })
  await expect(page.getByText('下单人员')).toBeVisible()
  await page.locator('.goods-row').last().click()
  await page.locator('.purchase-bar').getByRole('button', { name: '购物车' }).first().click()
  await expect(page).toHaveURL(/tab-bar/)
  await expect.poll(holder).toBeUndefined()
})

test('who taps where a button of a sheet will be, while it still slides in, chooses nothing else', async ({ page, app }) => {
  await app.operator('purchases', { buyersId: 'b1001' })
  await app.as('sales')
  await app.open('pagesOrder/purchase-order/list')
  const end = page.getByRole('article').first().getByRole('button', { name: '终止' })
  const sheet = page.getByRole('dialog', { name: '选择终止原因' })
  await end.click()
  await sheet.getByRole('button', { name: '确认' }).click({ trial: true }) // it stands still
  const { x, y } = (await sheet.getByRole('button', { name: '确认' }).boundingBox())!
  await sheet.getByRole('button', { name: '取消' }).click()
  await expect(sheet).toBeHidden()

  const passed = page.evaluate(async ({ x, y }) => {
    const hit = new Set<string>()
    while (!hit.has('确认')) {
      await new Promise(requestAnimationFrame)
      const control = document.elementFromPoint(x + 20, y + 20)?.closest('.van-popup button, [role=radio]')
      if (control)
        hit.add(control.textContent!.trim())
    }
    return [...hit]
  }, { x, y })
  await end.click()
  expect(await passed).toEqual(['确认'])
})
