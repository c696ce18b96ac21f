import type { Page } from '@playwright/test'
import { appOn, expect, test } from '../fixtures'

const handlingPage = 'pagesOrder/purchase-order/external-handle'
const card = (page: Page, name: string) => page.locator('.line-card').filter({ hasText: name })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test.beforeEach(async ({ app }) => {
  test.slow()
  await app.as('sales')
})

/** A hospital sends its plan. */
const send = async (app: { operator: (path: string, data: object) => Promise<unknown> }, lines?: object[], buyersId = 'b1001') =>
  (await app.operator('purchases', { buyersId, source: 'HOSPITAL', lines }) as { purchaseOrderId: string }).purchaseOrderId

/** Opens an order to be handled; there are others that look like it. */
async function handle({ app, page }: { app: { open: (address: string) => Promise<void> }, page: Page }, id: string) {
  await app.open(`${handlingPage}?purchaseOrderId=${id}&isEdit=true`)
  await button(page, '继续处理').click()
}

/** Hands on what is ticked. */
async function submit(page: Page) {
  await button(page, '处理采购单').click()
  await button(page, '物流发货').click()
  await button(page, '确认').click()
  await appOn(page).says('提交成功')
  await expect(page).not.toHaveURL(/external-handle/)
}

/** The order that the plan has become, found by way of its records. */
async function orderOf(page: Page): Promise<string> {
  await page.getByRole('button', { name: '更多状态' }).click()
  await page.getByRole('dialog', { name: '处理记录' }).getByRole('listitem').filter({ hasText: '提交采购单' })
    .getByRole('button', { name: '查看' })
    .click()
  await expect(page).toHaveURL(/orderDetail/)
  return new URLSearchParams(page.url().split('?')[1]).get('orderId')!
}

test('a plan is handed on with what had got lost: the warning that it may have been sent twice, its type, the credit', async ({ app, page }) => {
  for (const path of [/purchaseRepeatCheck/, /getOrgOrderTypeList/, /findByersCreditInfoList/])
    await page.route(path, route => route.abort(), { times: 1 })
  await app.open(`${handlingPage}?purchaseOrderId=${await send(app, undefined, 'b1002')}&isEdit=true`)
  await button(page, '处理采购单').click()
  await button(page, '继续处理').click()
  const sent = page.waitForRequest(/saveOrder/)
  await submit(page)
  expect((await sent).postDataJSON()).toMatchObject({ orderTypeCode: 'NORMAL', noAccountSubmit: 'Y' })
})

test('half of a plan is ordered, the rest is ended, and all records tell the same quantities', async ({ app, page }) => {
  const id = await send(app, [
    { productId: 'p1002', quantity: 10 },
    { productId: 'p1012', quantity: 4 },
    { productId: 'p1003', quantity: 5 },
  ])
  await handle({ app, page }, id)
  const cards = page.locator('.line-card')
  await expect(cards).toHaveCount(3)
  const names = await cards.locator('h3').allInnerTexts()
  await cards.nth(2).getByRole('checkbox').click()
  await expect(page.getByText('勾选 2件商品')).toBeVisible()
  await app.loseAnswer(/saveOrder/)
  await submit(page)

  await app.open(`${handlingPage}?purchaseOrderId=${id}`)
  await expect(cards.filter({ hasText: '待处理' })).toHaveCount(1)
  await app.operator(`orders/${await orderOf(page)}/ship`, {})

  await app.open(`pagesOrder/purchase-order/external-cancel?id=${id}`)
  await expect(page.getByText('勾选 1件商品')).toBeVisible()
  await button(page, '带量').click()
  await expect(cards).toHaveCount(0)
  await button(page, '确定终止').click()
  await expect(page.getByText('本次将终止1件商品'), 'what the filter hides is ended too').toBeVisible()
  await expect(page.getByRole('dialog')).toContainText(await page.locator('.whose-order').first().innerText())
  await page.getByRole('radio', { name: '其他' }).click()
  await button(page, '确认').click()
  await expect(page.getByText('终止原因不能为空')).toBeVisible()
  await page.getByPlaceholder('请输入终止原因(200字)').fill('停产')
  await button(page, '确认').click()
  await expect(page.getByText('操作成功')).toBeVisible()

  await app.open(`${handlingPage}?purchaseOrderId=${id}`)
  await expect(cards.nth(0)).toContainText('已开票:10')
  await expect(cards.nth(2)).toContainText('终止:其他停产')
  await expect(cards.nth(1)).toContainText('转缺货:未处理')
  await cards.nth(1).getByRole('button', { name: '转缺货:4' }).click()
  await page.getByRole('dialog', { name: `【${names[1]}】处理记录` }).getByRole('button', { name: '查看' }).click()
  await expect(page).toHaveURL(/out-of-stock-order/)
  await expect(page.getByText(names[1]!).last()).toBeVisible()
})

test('what can\'t be found out about a termination is said once and stays to be read', async ({ app, page }) => {
  await app.open(`pagesOrder/purchase-order/external-cancel?id=${await send(app)}`)
  const terminate = async () => {
    await button(page, '确定终止').click()
    await button(page, '确认').click()
  }
  await expect(page.getByText('勾选 3件商品')).toBeVisible()
  await app.loseAnswer(/cancelPurchaseOrderDetail/)
  await page.route(/getDetailById/, route => route.abort())
  await terminate()
  const told = page.getByText('暂时无法确认是否提交成功')
  await expect(told).toBeVisible()
  await page.waitForTimeout(500) // the page looks once more how the order stands
  await expect(told).toBeVisible({ timeout: 1 })
  await page.unroute(/getDetailById/)
  await terminate()
  await button(page, '知道了').click()
  await expect(page.getByText('操作成功')).toBeVisible()
})

test('invoiced lines that the platform has ended are settled in two steps', async ({ app, page }) => {
  const id = await send(app)
  await handle({ app, page }, id)
  await submit(page)
  await app.open(`${handlingPage}?purchaseOrderId=${id}`)
  await app.operator(`orders/${await orderOf(page)}/invoice`, {})
  await app.operator(`purchases/${id}/end-invoiced`, {})

  await app.open(`pagesOrder/purchase-order/external-abnormal?purchaseOrderId=${id}&errorState=CANCEL_FAIL`)
  await page.locator('.line-card').first().getByRole('checkbox').click()
  const stop = async () => {
    await expect(page.getByText('已选择 2 个异常')).toBeVisible()
    await button(page, '确定').click()
    await page.getByRole('radio', { name: '停止发货' }).click()
    await button(page, '确认').click()
  }
  await page.route(/errorConfirm/, route => route.abort(), { times: 1 })
  await page.route(/getDetailById/, route => route.abort(), { times: 3 })
  await stop()
  await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible()
  await page.waitForTimeout(500) // the page looks once more how the order stands, and leaves the ticks alone
  await stop()
  // The former try is looked for as long as it may still arrive.
  await expect(page.getByText('异常: 已开票招采终止(1)')).toBeVisible({ timeout: 30_000 })
  await expect(page.getByText('已选择 1 个异常'), 'the rest is chosen again').toBeVisible()

  await button(page, '返回').click()
  await page.getByRole('alertdialog', { name: '取消采购单处理' }).getByRole('button', { name: '取消' }).click()
  await button(page, '确定').click()
  await page.getByRole('radio', { name: '继续发货' }).click()
  await app.loseAnswer(/errorConfirm/)
  await button(page, '确认').click()
  await app.says('操作成功')
  await expect(page).not.toHaveURL(/external-abnormal/)
})

test('an exception of the house\'s own system is settled like the others', async ({ app, page }) => {
  await app.open('pagesOrder/purchase-order/list')
  await page.getByRole('button', { name: '全部来源' }).click()
  await page.getByRole('button', { name: '报单系统' }).click()
  await button(page, '确定').click()
  await page.getByRole('tab', { name: '异常' }).click()
  await page.getByRole('article').filter({ hasText: '已开票招采终止' }).getByRole('button', { name: '查看异常' }).click()
  await button(page, '去确认').click()
  await button(page, '确定').click()
  await page.getByRole('radio', { name: '继续发货' }).click()
  await button(page, '确认').click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page.getByRole('article').filter({ hasText: '已开票招采终止' })).toHaveCount(0)
})

test('a line gets other goods, and what was chosen and remarked stays through every load', async ({ app, page }) => {
  const plans = await app.operator<{ purchaseOrderId: string, source: string }[]>('purchases?buyersId=b1002')
  await handle({ app, page }, plans.find(plan => plan.source === 'HOSPITAL')!.purchaseOrderId)
  const first = card(page, 'W100001')
  await first.getByPlaceholder('请输入商品备注').fill('要新批号')
  await card(page, 'W100003').getByRole('checkbox').click()

  await page.getByRole('heading', { name: '采购单信息' }).scrollIntoViewIfNeeded()
  const unmatched = page.locator('.van-swipe-cell').filter({ hasText: '未对码' }).filter({ hasText: '查看多码' })
  await unmatched.getByRole('button', { name: '查看多码' }).click()
  await unmatched.getByRole('button', { name: '更换商品' }).click()
  const change = page.getByRole('dialog', { name: '更换商品' })
  await change.locator('[aria-pressed]').first().click()
  await app.loseAnswer(/patchProductMatchCode/)
  await change.getByRole('button', { name: '确定' }).click()

  await expect(page.getByText('已对码商品(7)')).toBeVisible()
  await expect(page.getByText('勾选 6件商品')).toBeVisible()
  await expect(first.getByPlaceholder('请输入商品备注')).toHaveValue('要新批号')
  await page.route('**/saveOrder', route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
  const sent = page.waitForRequest(/saveOrder/)
  await button(page, '处理采购单').click()
  await button(page, '上车直送').click()
  await button(page, '确认').click()
  await button(page, '继续提交').click({ timeout: 3000 }).catch(() => {}) // only with a warning
  const { orderItemList, remark } = (await sent).postDataJSON()
  expect([orderItemList.length, orderItemList[0].remark, remark.startsWith('上车直送,')]).toEqual([6, '要新批号', true])
  await expect(page.getByText('勾选 6件商品')).toBeVisible()
})

test('other goods of a line are seen before they are handed on, also when the order did not come anew', async ({ app, page }) => {
  const plans = await app.operator<{ purchaseOrderId: string, source: string }[]>('purchases?buyersId=b1002')
  let isAskedAgain = false
  await page.route(/findByersCreditInfoList/, async (route) => {
    if (isAskedAgain)
      await new Promise(done => setTimeout(done, 2000)).then(() => route.fulfill({ json: { code: '0', data: { creditState: '未开户' } } }))
    isAskedAgain = true
  })
  await handle({ app, page }, plans.find(plan => plan.source === 'HOSPITAL')!.purchaseOrderId)
  const line = page.locator('.van-swipe-cell').filter({ hasText: '查看多码' }).first()
  const before = (await line.textContent())!
  await line.getByRole('button', { name: '查看多码' }).click()
  await line.getByRole('button', { name: '更换商品' }).click()
  const change = page.getByRole('dialog', { name: '更换商品' })
  await change.locator('[aria-pressed]').first().click()
  await page.route(/getDetailById/, route => route.abort(), { times: 1 })
  await change.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('更换成功')).toBeVisible()
  await button(page, '处理采购单').click()
  await expect(page.getByText('请核对后再处理')).toBeVisible()
  await expect(line).not.toHaveText(before)

  const checked = page.waitForRequest(/checkExternalPurchaseHandle/)
  await button(page, '处理采购单').click()
  await button(page, '上车直送').click()
  await button(page, '确认').click()
  expect((await checked).postDataJSON(), 'the credit that came with the other goods').toMatchObject({ noAccountSubmit: 'Y' })
})
