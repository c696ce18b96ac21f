/*
 * Follows a customer's papers, orders and complaints and the search for customers by name.
 * Complaints are created and closed from the operator's side, so the pages have to cope with a
 * server that changes behind them. Several tests lose, hold or cut off an answer and check what
 * the user hears, also when he has left the page by then. Such disturbances are set up before the
 * tap that meets them.
 */
import { expect, test } from '../fixtures'

const customerPages = 'pagesSalesman/salesman/customer'

test('a licence opens as pictures, in the reader, or by its link', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${customerPages}/creditDetail?buyersId=b1002`)
  await page.getByRole('button', { name: '查看营业执照' }).click()
  await expect(page.locator('.van-image-preview')).toBeVisible()
  // The preview lies over the page and has to be closed before the next licence can be tapped.
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: '查看开户许可证' }).click()
  await expect(page.getByText('请复制链接到浏览器后打开查看')).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '查看药品经营质量管理规范认证证书' }).click()
  await expect(page).toHaveURL(/prewLic/)
})

test('a sales document is found among the customer\'s orders, and its papers go out in one file', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${customerPages}/salesOrder?buyersId=b1001&buyersNm=${encodeURIComponent('宁波禾岭平价药房')}`)
  await expect(page.getByText('默认展示近30天内订单')).toBeVisible()
  await page.getByRole('button', { name: '线下订单' }).click()
  await expect(page.getByRole('article')).toHaveCount(1)
  // The paragraph has several lines, the first of which is the order number; innerText keeps the
  // breaks that split needs.
  const number = (await page.getByRole('article').locator('p').innerText()).split('\n')[0]
  await page.getByRole('article').click()
  await expect(page.getByText('销售单明细')).toBeVisible()
  // Awaited from before the tap, since the download may start at once.
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: '下载随货同行单' }).click()
  expect((await download).suggestedFilename()).toMatch(/\.zip$/)

  await page.getByRole('button', { name: '更多状态' }).click()
  await expect(page.getByText('等待拣货')).toBeVisible()

  // The number with a 0 added belongs to no order. Such a link must end with a message on the
  // start page and not on an empty document.
  await app.open(`${customerPages}/salesOrderDetail?type=jump&buyersId=b1001&orderNum=${number}0&startDate=2020-01-01`)
  await expect(page.getByText('暂未查询到数据')).toBeVisible()
  await expect(page.getByText('销售单明细')).toHaveCount(0)
  await expect(page).toHaveURL(/tab-bar/)
})

test('a complaint is answered until the customer closes it', async ({ app, page }) => {
  await app.as('sales')
  // The id is kept so that the same complaint can be closed later while its page is open.
  const { complaintId } = await app.operator<{ complaintId: string }>('complaints', { buyersId: 'b1001', text: '没人接电话' })
  await app.open('pagesSalesman/complaint/complaint-feedback')
  const listed = page.getByRole('button', { name: '没人接电话' })
  await expect(listed).toContainText('新投诉')
  await listed.click()
  await page.getByPlaceholder('点击输入').fill('马上联系您')
  // The reply reaches the server but its answer doesn't come back, and yet the user must hear of
  // success.
  await app.loseAnswer(/replyComplaint/)
  await page.getByRole('button', { name: '回复' }).click()
  await app.says('回复成功')
  // Exactly one article may hold the text: a reply sent twice would match two and fail here.
  await expect(page.getByRole('article').filter({ hasText: '马上联系您' })).toContainText('我')
  await expect(page.getByPlaceholder('点击输入')).toHaveValue('')
  // Closed on the server only. The page still offers the field and learns of it with the next
  // reply, which takes the field away.
  await app.operator(`complaints/${complaintId}/close`, {})
  await page.getByPlaceholder('点击输入').fill('还有问题吗？')
  await page.getByRole('button', { name: '回复' }).click()
  await expect(page.getByPlaceholder('点击输入')).toHaveCount(0)
  await page.goBack()
  await expect(listed).toContainText('已关闭')
  await listed.click()
  await expect(page.getByRole('article').getByText('投诉已关闭')).toBeVisible()
  await expect(page.getByPlaceholder('点击输入')).toHaveCount(0)
})

test('who leaves while a lost answer is looked for on a hanging line hears what has become of it', async ({ app, page }) => {
  await app.as('sales')
  await app.operator('complaints', { buyersId: 'b1001', text: '没人接电话' })
  await app.open('pagesSalesman/complaint/complaint-feedback')
  await page.getByRole('button', { name: '没人接电话' }).click()
  await page.getByPlaceholder('点击输入').fill('马上联系您')
  await app.loseAnswer(/replyComplaint/)
  // A handler that does nothing leaves the request hanging. It does so once, so a later question
  // gets through.
  await page.route(/getComplaintInfo/, () => {}, { times: 1 })
  const isLookedFor = page.waitForRequest(/getComplaintInfo/)
  await page.getByRole('button', { name: '回复' }).click()
  // Leaving earlier would test another case: the reply must be lost and the search for it under
  // way.
  await isLookedFor
  // It lies under the mask, which lets this tap through.
  await page.getByRole('button', { name: '返回' }).locator('visible=true').click({ force: true })
  await expect(page.getByPlaceholder('点击输入')).toHaveCount(0)
  await app.says('提交成功')
})

test('who leaves before it is sent once more hears that it was not submitted, and nothing is sent', async ({ app, page }) => {
  await app.as('sales')
  await app.operator('complaints', { buyersId: 'b1001', text: '没人接电话' })
  await app.open('pagesSalesman/complaint/complaint-feedback')
  await page.getByRole('button', { name: '没人接电话' }).click()
  await page.getByPlaceholder('点击输入').fill('马上联系您')
  let sent = 0
  // Each attempt is counted and cut off before the server hears of it, so the complaint holds no
  // reply.
  await page.route(/replyComplaint/, (route) => {
    sent++
    return route.abort()
  })
  const failure = '提交未成功，请重试'
  await page.getByRole('button', { name: '回复' }).click()
  await app.says(failure)
  // The same message is expected again below; if the first were still standing, it would be taken
  // for the second.
  await expect(page.getByText(failure)).toBeHidden()
  // On the second tap the page first asks for the complaint. Going back while that request is held
  // means that the user has left before anything could be sent.
  await page.route(/getComplaintInfo/, async (route) => {
    await page.goBack()
    await route.continue()
  }, { times: 1 })
  await page.getByRole('button', { name: '回复' }).click()
  await app.says(failure)
  // Waiting for the message to go also gives a late attempt time to be counted; the one from the
  // first tap must remain the only one.
  await expect(page.getByText(failure)).toBeHidden()
  expect(sent).toBe(1)
})

test('a customer who is found by name is served, on the server too', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${customerPages}/search/refundSearch`)
  await page.getByPlaceholder('输入分支机构名称/企业名称').fill('杏陌')
  await page.keyboard.press('Enter')
  // Showing the name isn't enough: the server must also be told of the customer, and accept him.
  // The code is turned into text because a number would count as well.
  const announced = page.waitForResponse(/selectBranch/)
  await page.getByRole('button', { name: '选择客户' }).first().click()
  expect(String((await (await announced).json()).code)).toBe('0')
  await expect(page).toHaveURL(/tab-bar/)
  await expect(page.getByRole('button', { name: '当前报计划客户' })).toContainText('杭州杏陌大药房')

  await app.open(`${customerPages}/search/refundSearch`)
  // The word searched for before is offered as a button when the page is opened again.
  await page.getByRole('button', { name: '杏陌' }).click()
  await expect(page.getByRole('article').first()).toContainText('杏陌')
})
