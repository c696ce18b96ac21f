/*
 * Checks the money side of a customer: what he still owes, what he has paid, and which goods he
 * bought when. The figures aren't written into the tests but read from one page and looked for on
 * the next, so the pages are held against each other. Requests are awaited from before the tap
 * that causes them, and their conditions are compared with what was chosen on the screen.
 */
import { expect, test } from '../fixtures'

const receivables = 'pagesSalesman/salesman/customer/waitPaymentRecords'

test('what a customer owes can be added up order by order and line by line', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${receivables}?buyersId=b1005&buyersNm=${encodeURIComponent('绍兴连锁')}`)
  await page.getByRole('button', { name: '待收款总单', exact: true }).click()
  const orders = page.getByRole('article')
  const owed = page.getByText('待收款总单数：').locator('..').getByRole('definition')
  // The number is read only once below, so it must have arrived by then.
  await expect(owed).toHaveText(/\d/)
  await expect(orders).toHaveCount(Number(await owed.textContent()))
  // The boxes are listed once and each is clicked, so the sum selected must equal the total of all
  // orders.
  for (const box of await page.getByRole('checkbox').all()) await box.click()
  const total = await page.getByText('待收款总金额：').locator('..').getByRole('definition').textContent()
  // The sign is cut off because the two places may write it differently: ¥120.00 is looked for as
  // 120.00.
  await expect(page.getByText('已选待收合计')).toContainText(total!.replace('¥', ''))

  await orders.last().click()
  await expect(page).toHaveURL(/salesOrderDetails/)
  const lines = page.locator('section').filter({ hasText: '待收款品规' })
  await lines.getByRole('checkbox', { name: '全选' }).click()
  // The box for all is among those counted on both sides, so the numbers agree only when every
  // line is ticked as well.
  await expect(lines.getByRole('checkbox', { checked: true })).toHaveCount(await lines.getByRole('checkbox').count())
  await expect(lines.getByText('已选待收合计')).not.toContainText('￥0.00')
  await expect(page.getByText('已收款品规')).toBeVisible()
})

test('after a switch nothing of the former customer stays, also when the answer fails; the cart keeps its customer', async ({
  app,
  page,
}) => {
  await app.as('sales')
  await app.open(`${receivables}?buyersId=b1005&buyersNm=former`)
  await expect(page.getByRole('article').first()).toBeVisible()
  // Kept from before the switch, to show at the end that choosing another customer here leaves the
  // stored one alone.
  const before = await app.stored('selectCustomer')
  await page.getByRole('button', { name: '切换' }).click()
  const first = page.getByRole('dialog').getByRole('article').first()
  await first.waitFor()
  // The answer arrives but carries an error code, so the page has to look at the content and not
  // only at the connection. It must be in place before the choice that sends the request.
  await page.route(/pendingPaymentOrderList/, route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }))
  await first.getByRole('button', { name: '选择' }).click()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(page.getByText('客户：宁波禾岭平价药房')).toBeVisible()
  await expect(page.getByText('销售总单号')).toHaveCount(0)
  // A dash stands where the sum was; the former customer's amount would be wrong under the new
  // name.
  await expect(page.getByText('待收款总金额：').locator('..')).toContainText('-')
  // Lifted before the retry, which otherwise would get the same refusal.
  await page.unroute(/pendingPaymentOrderList/)
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('销售总单号').first()).toBeVisible()
  expect(await app.stored('selectCustomer')).toEqual(before)
})

test('transactions are found by month and amount, and lead to their order', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/consumption-details/index?buyersId=b1005')
  // The list may still be going on to its next page.
  const asked = () =>
    page.waitForRequest(request => request.url().includes('consumptionDetailsPageAppLht') && request.postDataJSON().pageNum === 1)
      .then(request => request.postDataJSON().condition)
  await page.getByRole('button', { name: /年\d+月/ }).first().click()
  const jump = asked()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  // The period runs to the last second of a month, whose last day may be the 28th to the 31st.
  expect((await jump).endTime).toMatch(/-(28|29|30|31) 23:59:59$/)

  await page.getByRole('button', { name: '筛选' }).click()
  const range = asked()
  await page.getByRole('button', { name: '1千-5千' }).click()
  expect(await range).toMatchObject({ startAmount: 1000, endAmount: 5000 })
  const typed = asked()
  await page.getByPlaceholder('最低金额').fill('2000')
  await page.keyboard.press('Enter')
  // A typed amount goes out as text, while the upper limit from the button stays the number it
  // was.
  expect(await typed).toMatchObject({ startAmount: '2000', endAmount: 5000 })
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()

  const card = page.getByRole('article').filter({ hasText: /在线支付|对公支付|货到付款|账期结算/ }).first()
  // The text may hold more than the number, so the match below takes out only LHT and its digits.
  const number = await card.getByText(/LHT\d+/).textContent()
  await card.click()
  await page.getByRole('button', { name: '查看订单详情' }).click()
  await expect(page).toHaveURL(/orderDetail/)
  // The same number may also stand on a page that is covered, so only visible places count.
  await expect(page.getByText(number!.match(/LHT\d+/)![0]).filter({ visible: true }).first()).toBeVisible()
})

test('the customer\'s page owes as much as his receivables, and shows when he bought which goods', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/customerDetail?buyersId=b1005')
  await expect(page.locator('section.card').filter({ hasText: '今年交易情况' }), 'the server would tell of who is served')
    .toContainText('服务该客户后显示合计')
  const block = page.locator('section.card').filter({ hasText: '收款情况' })
  // Takes an amount that doesn't begin with zero and strips it to digits and point: ￥1234.50
  // becomes 1234.50. An empty debt would find nothing here.
  const owed = (await block.getByText(/￥[1-9]/).textContent())!.match(/[\d.]+/)![0]
  await block.getByRole('button', { name: '查看' }).click()
  await expect(page.getByText('待收款总金额：').locator('..')).toContainText(owed)
  await page.goBack()

  await page.getByRole('tab', { name: '近期采购' }).click()
  const goods = page.getByRole('article').filter({ hasText: '近3个月采购量' })
  await expect(goods.first()).toBeVisible()
  // Bringing the last article into view makes the list load on; the count is polled because the
  // new ones come later.
  await goods.last().scrollIntoViewIfNeeded()
  await expect.poll(() => goods.count()).toBeGreaterThan(5)
  await page.getByRole('checkbox', { name: '只看我负责的品种' }).click()
  // The last quantity of the first goods must turn up again in the newest entry of their purchase
  // record.
  const latest = (await goods.first().getByText('上次数量').textContent())!.match(/\d+/)![0]
  await goods.first().click()
  await expect(page.getByText('采购数量：').first().locator('..')).toContainText(latest)
})
