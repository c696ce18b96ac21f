/*
 * Follows single orders through the detail page and the parcel pages: payment, cancelling,
 * closing, papers, review, receipt and buying again. Orders are placed or looked up through
 * `app.operator`, which also moves them on behind the page's back, and `openOrder` then shows
 * them. Many tests drop, hold or replace one answer of the server and check that the page still
 * tells the truth about the order. Where an answer or a download is awaited, the waiting starts
 * before the tap that causes it.
 */
import type { Page } from '@playwright/test'
import { readFile } from 'node:fs/promises'
import { unzipSync } from 'fflate'
import { expect, test } from '../fixtures'

interface Placed { orderId: string, orderNum: string }

const question = (page: Page) => page.getByRole('alertdialog')
/**
 * A string has to match the whole name, so that 确认 does not also find 确认收货. A pattern is for
 * buttons whose name holds more than the words looked for.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' })

test.beforeEach(async ({ app }) => {
  // Triples the time limit of each test here, as some wait for a clock to run out or for an answer
  // that is held back.
  test.slow()
  await app.as('sales')
})

const openOrder = (app: { open: (address: string) => Promise<void> }, { orderId }: Placed) =>
  app.open(`pagesOrder/order/components/orderDetail?orderId=${orderId}`)

test('an order that waits for its payment is sent to the customer, and cancelled only for a reason', async ({ app, page }) => {
  const order = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CASH' })
  await openOrder(app, order)
  await button(page, '邀客支付').click()
  await button(page, '分享图片').click()
  await expect(page.getByText('扫码即可确认订单并支付')).toBeVisible()
  const saved = page.waitForEvent('download')
  await button(page, '保存图片').click()
  // The size tells a drawn picture from an empty or broken file; what is in the picture is not
  // looked at.
  expect((await readFile(await (await saved).path())).length).toBeGreaterThan(10_000)
  await page.getByRole('dialog', { name: '分享图片' }).getByRole('button', { name: '关闭' }).click()

  const asked: string[] = []
  page.on('request', request => request.url().includes('cancelOrder') && asked.push(request.url()))
  await button(page, '取消订单').click()
  await button(page, '暂不取消').click()
  // The sheet must be gone before `asked` is checked, so that the tap on 暂不取消 has had its effect.
  // The second round then really cancels.
  await expect(button(page, '暂不取消')).toHaveCount(0)
  expect(asked).toEqual([])
  await button(page, '取消订单').click()
  await button(page, '操作失误').click()
  await expect(page.getByRole('heading', { name: '已取消' })).toBeVisible()
  await expect(button(page, '邀客支付')).toHaveCount(0)
})

test('the clock cancels an unpaid order, but not one that has been paid meanwhile', async ({ app, page }) => {
  const late = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CASH' })
  await app.beforeAnswer(/findDetail/, () => app.operator(`orders/${late.orderId}/hurry`, { seconds: 5 }))
  const waits = page.getByRole('heading', { name: '待付款' })
  // The order has only five seconds left, so the wait for 待付款 begins before the page opens. Begun
  // afterwards, it could miss the state altogether.
  let isSeen = waits.waitFor()
  await openOrder(app, late)
  await isSeen
  await expect(page.getByRole('heading', { name: '已取消' })).toBeVisible({ timeout: 15_000 })

  const paid = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CASH' })
  // The customer pays right after this answer.
  await page.route(/findDetail/, async (route) => {
    // The order matters: the answer is fetched while the order is still unpaid, and only then is
    // the order paid. The page thus gets an unpaid order with five seconds left, while the server
    // already has it as paid. When the time is up, the page has to end at 待发货 and not at 已取消.
    const body = await (await route.fetch()).json()
    body.data.orderVo.paymentTime = Date.now() + 5000
    await app.operator(`orders/${paid.orderId}/pay`, {})
    await route.fulfill({ json: body })
  }, { times: 1 })
  await page.goto('about:blank')
  isSeen = waits.waitFor()
  await openOrder(app, paid)
  await isSeen
  await expect(page.getByRole('heading', { name: '待发货' })).toBeVisible({ timeout: 15_000 })
})

test('who comes back to an order finds it as it is by now, and its lines as he left them', async ({ app, page }) => {
  const lines = ['p1005', 'p1025', 'p1030', 'p1034'].map(productId => ({ productId, quantity: 10 }))
  const order = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CASH', lines })
  await openOrder(app, order)
  await expect(page.getByRole('heading', { name: '待付款' })).toBeVisible()
  await button(page, /查看全部清单/).click()
  // Counting starts at 0, so this is the fourth of the four lines ordered. It is reached after
  // 查看全部清单 has unfolded the list, and seeing it again after the way back shows that the list
  // stayed unfolded.
  const last = page.getByRole('article').nth(3)
  await last.click()
  await expect(page.getByRole('heading', { name: '商品规格' })).toBeVisible()
  // Paid while the page of the goods is in front, so the state shown before is out of date when
  // the test goes back.
  await app.operator(`orders/${order.orderId}/pay`, {})
  await page.goBack()
  await expect(page.getByRole('heading', { name: '待发货' })).toBeVisible()
  await expect(last).toBeVisible()
})

test('an order that was paid by transfer is closed with a word about the money', async ({ app, page }) => {
  const order = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CORPORATE_PAYMENT' })
  await openOrder(app, order)
  await button(page, '邀客确认').click()
  await button(page, '保存H5二维码').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await page.getByRole('dialog', { name: '请选择' }).getByRole('button', { name: '关闭' }).click()

  await app.operator(`orders/${order.orderId}/confirm`, {})
  await app.operator(`orders/${order.orderId}/pay`, {})
  await openOrder(app, order)
  await button(page, /售后/).click()
  await expect(button(page, '关闭订单')).toBeVisible()
  // Going back closes the menu only and leaves the order open, as the next tap on 售后 needs the
  // same page.
  await page.goBack()
  await expect(button(page, '关闭订单')).toBeHidden()
  await button(page, /售后/).click()
  await button(page, '关闭订单').click()
  const panel = page.getByRole('dialog', { name: '关闭订单' })
  // Nothing is chosen yet, so the panel must ask how the money was dealt with instead of sending
  // anything off.
  await panel.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('请选择货款处理方式！')).toBeVisible()
  await panel.getByText('货款已处理', { exact: true }).click()
  await panel.getByPlaceholder('请输入关闭原因').fill('客户不要了')
  // The page gets no answer to its request to close the order, yet it has to report success,
  // because the order is closed by then.
  await app.loseAnswer(/closeOrder/)
  await panel.getByRole('button', { name: '确定' }).click()
  await app.says('操作成功')
  await expect(panel).toBeHidden()
  await expect(page.getByRole('heading', { name: '已关闭' })).toBeVisible()
  // The reason typed and the choice about the money are shown as one text, the choice in brackets.
  await expect(page.getByText('客户不要了（货款已处理）')).toBeVisible()
})

test('an order that was invoiced before it could be closed is not called closed', async ({ app, page }) => {
  const order = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'PAY_DELIVERY' })
  await openOrder(app, order)
  await button(page, /售后/).click()
  await button(page, '关闭订单').click()
  const panel = page.getByRole('dialog', { name: '关闭订单' })
  await panel.getByPlaceholder('请输入关闭原因').fill('客户不要了')
  // Aborted in the browser, the request never reaches the server, so the order is still open and
  // the panel stays for another try. Only the first request is hit; the second one gets through.
  await page.route(/closeOrder/, route => route.abort(), { times: 1 })
  await panel.getByRole('button', { name: '确定' }).click()
  await app.says('提交未成功，请重试')
  // Invoiced between the two tries. The second try must therefore not be taken for a late success
  // of the first.
  await app.operator(`orders/${order.orderId}/invoice`, {})
  await panel.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('订单状态已变化，不能关闭')).toBeVisible()
})

test('the papers of an order go out in one file; an error page is none', async ({ app, page }) => {
  const order = await app.operator<Placed>('orders', { buyersId: 'b1002', paymentWayCode: 'CREDIT' })
  // Half goes out first and the rest with the next call. The two shipments are what gives two
  // invoices in the archive below.
  await app.operator(`orders/${order.orderId}/ship`, { share: 0.5 })
  await app.operator(`orders/${order.orderId}/ship`, {})
  await openOrder(app, order)
  // The stub answers with status 200, so a page that looks only at the status would save the HTML
  // as a paper. It serves one request, and the next download gets the real files.
  await page.route('**/papers/**', route => route.fulfill({ contentType: 'text/html', body: '<p>502</p>' }), { times: 1 })
  await button(page, /下载发票/).click()
  await expect(page.getByText('下载失败')).toBeVisible()

  const download = page.waitForEvent('download')
  await button(page, /下载发票/).click()
  const file = await download
  expect(file.suggestedFilename()).toMatch(/^杭州云渡大药房-\d{14}-发票\.zip$/)
  // The second address doesn't say what kind of file it is.
  expect(Object.keys(unzipSync(await readFile(await file.path())))).toEqual(['发票1.pdf', '发票2.pdf'])
})

test('who goes back while papers are on their way works on at once and hears no more of them', async ({ app, page }) => {
  const [order] = await app.operator<Placed[]>('orders?state=FINISH')
  await openOrder(app, order!)
  let fail = () => {}
  // `asked` resolves once the request has come in, and the handler then holds it until `fail` is
  // called. `fail` is set in the same turn as `resolve()`, so it is the real release by the time
  // `await asked` returns.
  const asked = new Promise<void>(resolve => void page.route(/downloadDrugReport/, async (route) => {
    resolve()
    await new Promise<void>((hold) => { fail = hold })
    await route.fulfill({ json: { code: '1', msg: '系统繁忙' } })
  }))
  await button(page, /下载药检报告/).click()
  await asked
  await expect(page.getByRole('status')).toHaveText('加载中')

  await page.goBack()
  // The request is still held here. The short limits make the test fail if the page stays blocked
  // until the answer comes.
  await question(page).getByRole('button', { name: '取消' }).click({ timeout: 10_000 })
  await button(page, '消息').click({ timeout: 10_000 })
  await expect(page.getByRole('heading', { name: '消息' })).toBeVisible()
  fail()
  // Leaves the late error time to arrive; without the pause the check could pass before the page
  // had heard of it.
  await page.waitForTimeout(300)
  await expect(page.getByRole('status')).toHaveCount(0)
})

test('the leader sees why he is asked and lets the order go on', async ({ app, page }) => {
  const [order] = await app.operator<Placed[]>('orders?state=UNREVIEWED')
  // The first question about the team fails, so the page has to offer a retry before the leader
  // can review.
  await page.route(/findTeamByLeaderId/, route => route.abort(), { times: 1 })
  await openOrder(app, order!)
  await button(page, '加载失败，点击重试').click()
  await button(page, '审核触发原因').click()
  await expect(question(page)).toContainText(/1、.*低于最低限价/)
  await button(page, '知道了').click()
  await button(page, '审核通过').click()
  await question(page).getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('操作成功！')).toBeVisible()
  expect((await app.operator<Placed[]>('orders?state=UNREVIEWED')).map(({ orderId }) => orderId)).not.toContain(order!.orderId)
})

test('a leader learns what has become of reviews whose answers got lost', async ({ app, page }) => {
  const waiting = () => app.operator<Placed[]>('orders?state=UNREVIEWED')
  // Two orders are needed, one for each kind of loss: an answer lost on its way back, and a
  // request that never arrives.
  const [approved, refused] = await waiting()
  await openOrder(app, approved!)
  await app.loseAnswer(/reviewOrderByLeader/)
  await button(page, '审核通过').click()
  await question(page).getByRole('button', { name: '确认' }).click()
  await app.says('操作成功！')

  await openOrder(app, refused!)
  await page.route(/reviewOrderByLeader/, route => route.abort(), { times: 1 })
  await button(page, '审核拒绝').click()
  await question(page).getByRole('button', { name: '确认' }).click()
  await app.says('提交未成功，请重试')
  // The order still waits for review, which proves that the refusal did not reach the server and
  // that 提交未成功 was true. The question is still open, so the same button sends it again.
  expect((await waiting()).map(({ orderId }) => orderId)).toContain(refused!.orderId)
  await question(page).getByRole('button', { name: '确认' }).click()
  await app.says('操作成功！')
})

test('a parcel is received, and what has come is bought again', async ({ app, page }) => {
  const [order] = await app.operator<Placed[]>('orders?buyersId=b1003&state=SENDING')
  await app.open(`pagesOrder/order/packageDetail?orderId=${order!.orderId}`)
  await expect(page.getByText('2个包裹已发出')).toBeVisible()
  await app.loseAnswer(/comfirmOrder/)
  await button(page, '确认收货').first().click()
  await expect(question(page)).toContainText(/整个包裹，共\d+种商品/)
  await question(page).getByRole('button', { name: '确定' }).click()
  await app.says('收货成功', 'the next parcel stands there now')
  // The count falls from 2 to 1 although the answer to the receipt was lost, so the page has found
  // out the new state by itself.
  await expect(page.getByText('1个包裹已发出')).toBeVisible()

  await button(page, '再次购买').click()
  await question(page).getByRole('button', { name: '确定' }).click()
  await page.getByRole('article').filter({ hasText: '杭州云渡大药房' }).getByRole('button', { name: '选择' }).click()
  const asked: string[] = []
  page.on('request', request => request.url().includes('buyAgain') && asked.push(request.url()))
  await expect(question(page), 'the goods are another customer\'s').toContainText(/“绍兴青梧诊所”的订单.*“杭州云渡大药房”的购物车/)
  await question(page).getByRole('button', { name: '取消' }).click()
  await button(page, '再次购买').click()
  // Neither calling the question off nor opening it again may send anything; `buyAgain` goes out
  // only after 继续.
  expect(asked).toEqual([])
  await question(page).getByRole('button', { name: '继续' }).click()
  await expect(question(page)).toContainText('阿莫西林胶囊 0.5g*20粒：购买数量必须按5盒递增')
  await button(page, '知道了').click()

  // From here on the answer is made up, so nothing more is put in the cart. The order is one of
  // b1002, the customer chosen above, and that is why no question comes first.
  await page.route('**/buyAgain*', route => route.fulfill({ json: { code: '0', data: null } }))
  const [own] = await app.operator<Placed[]>('orders?buyersId=b1002&state=FINISH')
  await app.open(`pagesOrder/package-details-records/index?orderId=${own!.orderId}`)
  await button(page, '再次购买').click()
  await expect(page.getByText('添加成功！'), 'his own goods need no question').toBeVisible()
})

test('goods that are bought again while the line breaks are looked for in the cart, and not added twice', async ({ app, page }) => {
  const [order] = await app.operator<Placed[]>('orders?buyersId=b1001&state=FINISH')
  await app.open('pagesSalesman/salesman/customer/selectCustomer?type=choose')
  await button(page, '选择').first().click()
  await expect(page.getByText('切换客户成功')).toBeVisible()
  let sent = 0
  // The server is still at it then.
  await page.route('**/buyAgain?*', async (route) => {
    // The page sees a broken line at once, while the request itself goes to the server three
    // seconds later. A page that simply tried again would raise `sent` to 2 and could add the
    // goods twice.
    sent++
    await route.abort()
    await page.waitForTimeout(3000)
    await route.fetch()
  })
  await app.open(`pagesOrder/package-details-records/index?orderId=${order!.orderId}`)
  await button(page, '再次购买').click()
  await expect(question(page)).toContainText(/购物车中现有 \d+ 份，请先确认/)
  await button(page, '查看购物车').click()
  await expect(page).toHaveURL(/tab-bar/)
  expect(sent).toBe(1)
})
