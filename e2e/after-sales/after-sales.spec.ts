/*
 * Journeys of a salesman through the list and the details of after-sales cases: finding the
 * customer, cutting, approving and refusing refunds, and sending a review whose answer fails. Each
 * signs in first and then works through the pages as a user would. `app.operator` reads and moves
 * the cases beside the pages, which gives the journeys their starting cases and lets them compare
 * the final states.
 */
import type { ReturnsAndRefundsVo } from '../../src/records/after-sales/after-sales'
import { expect, test } from '../fixtures'

interface Case { caseId: string, caseNum: string, kind: string, state: string }

test('a salesman always sees whose refund it is', async ({ app, page }) => {
  await app.as('sales')
  // The wait begins before the step, as an answer that came during the step would otherwise be
  // missed.
  async function listed(step: () => Promise<void>): Promise<ReturnsAndRefundsVo[]> {
    const answer = page.waitForResponse(/pageReturnsAndRefundsList/)
    await step()
    return (await (await answer).json()).data.records
  }
  const waiting = await listed(() => app.open('pagesOrder/check-order/index?entry=Y'))
  // The list must hold cases with a single item as well as cases with several, so that the
  // customer's name is checked on both.
  expect(new Set(waiting.map(found => found.returnOrderRecordsItemList!.length > 1))).toEqual(new Set([true, false]))
  for (const { returnsAndRefundsNum, buyersNm } of waiting)
    await expect(page.getByRole('article').filter({ hasText: returnsAndRefundsNum })).toContainText(buyersNm)

  // Where a message leads there is no list behind the case, and it may be done.
  const [done] = await listed(() => page.getByRole('tab', { name: '已完成' }).click())
  await app.open(`pagesOrder/check-order/detail?id=${done!.returnsAndRefundsId}&type=${done!.type}`)
  await expect(page.getByRole('definition').filter({ hasText: done!.buyersNm })).toBeVisible()
})

test('a salesman cuts a refund and approves it, refuses another, and starts a failed one again', async ({ app, page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const question = page.getByRole('alertdialog')
  const row = (num: string) => page.getByRole('article').filter({ hasText: num })
  const cases = () => app.operator<Case[]>('after-sales')
  await app.as('sales')

  // Takes the first two refunds that wait for approval, one to approve and one to refuse; the seed
  // must hold at least two.
  const [approved, refused] = (await cases()).filter(found => found.state === 'WAIT_APPROVE' && found.kind === 'REFUND')
  await app.open('pagesOrder/check-order/index?entry=Y')
  await row(approved!.caseNum).click()
  const total = page.locator('.detail-row', { hasText: '实际退款总金额' })
  const before = await total.textContent()
  await button('调整数量').first().click()
  // What takes the place of a number that cannot be had is seen before it counts.
  await question.getByLabel('数量', { exact: true }).fill('99999')
  await question.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText(/^商品数量已调整为/)).toBeVisible()
  await question.getByLabel('数量', { exact: true }).fill('1')
  await question.getByRole('button', { name: '确定' }).click()
  // This needs a first item of more than one piece: cut from 1 to 1, the total would stay as it
  // was.
  await expect(total).not.toHaveText(before!)
  const cut = await total.textContent()

  // What he has changed is still there when he comes back to the app.
  const loaded = page.waitForResponse(/getByReturnedOrderIdLht/)
  await app.leaveAndComeBack()
  // Without this wait the text still on the screen could pass before the case has been loaded
  // again.
  await loaded
  await expect(total).toHaveText(cut!)
  await button('审核通过').click()
  await expect(question).toContainText(cut!.trim())
  await question.getByRole('button', { name: '确定' }).click()
  // The row that stays is awaited first; in a list still loading, the other would be absent for
  // the wrong reason.
  await expect(row(refused!.caseNum)).toBeVisible()
  await expect(row(approved!.caseNum)).toHaveCount(0)

  await row(refused!.caseNum).click()
  await button('审核驳回').click()
  // Confirmed without a reason, the question has to stay open and still name its case.
  await question.getByRole('button', { name: '确定' }).click()
  await expect(question).toBeVisible()
  await expect(question).toContainText(refused!.caseNum)
  await question.getByPlaceholder('请填写驳回原因').fill('商品已发出')
  // Going back once closes the question, going back again asks about unsaved content. Cancelling
  // that keeps the page, and the reason written before must be there when the question opens anew.
  await page.goBack()
  await expect(question).toBeHidden()
  await page.goBack()
  await question.filter({ hasText: '有内容尚未保存' }).getByRole('button', { name: '取消' }).click()
  await button('审核驳回').click()
  await expect(question.getByPlaceholder('请填写驳回原因')).toHaveValue('商品已发出')
  await question.getByRole('button', { name: '确定' }).click()
  await expect(row(refused!.caseNum)).toHaveCount(0)

  // Only a refund that has failed can be started again, so the approved one is made to fail here.
  await app.operator(`after-sales/${approved!.caseId}/fail-refund`, {})
  await page.getByRole('tab', { name: '售后中' }).click()
  const restart = row(approved!.caseNum).getByRole('button', { name: '发起退款' })
  // Measured before the question opens, so that the later click can hit the same spot by
  // coordinates, whatever lies over it by then. A click by locator would wait for the button to be
  // free.
  const { x, y } = (await restart.boundingBox())!
  await restart.click()
  await expect(question).toContainText(approved!.caseNum)
  await app.beforeAnswer(/pageReturnsAndRefundsList/, async () => {
    await page.waitForTimeout(600) // no double tap any more
    await page.mouse.click(x + 5, y + 5)
  })
  // The question must have outlived the second click, since it is confirmed only here.
  await question.getByRole('button', { name: '确定' }).click()
  await expect(row(approved!.caseNum)).toContainText('等待退款')
  await expect(question).toBeHidden()
  const states = new Map((await cases()).map(found => [found.caseId, found.state]))
  expect([states.get(approved!.caseId), states.get(refused!.caseId)]).toEqual(['WAIT_REFUND', 'SALESMAN_APPROVE_FAILURE'])
})

test('a review whose answer got lost leads back to the list, and one that has not arrived can be sent again', async ({ app, page }) => {
  const question = page.getByRole('alertdialog')
  const confirm = () => question.getByRole('button', { name: '确定' }).click()
  await app.as('sales')
  const [found] = (await app.operator<Case[]>('after-sales')).filter(({ state, kind }) => state === 'WAIT_APPROVE' && kind === 'RETURNED')
  await app.open('pagesOrder/check-order/index?entry=Y')
  const row = page.getByRole('article').filter({ hasText: found!.caseNum })
  await row.click()
  // This request never reaches the server, so the page has to offer another try. `times: 1` lets
  // later ones through.
  await page.route(/changeOrderStatusLht/, route => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '审核通过' }).click()
  await confirm()
  await app.says('提交未成功，请重试')
  // This time the review arrives, the case moves on to stock-in, and only then is the answer
  // dropped. The page therefore finds a state other than the one its own review led to, and must
  // still count it as success.
  await page.route(/changeOrderStatusLht/, async (route) => {
    await route.fetch()
    await app.operator(`after-sales/${found!.caseId}/stock-in`, {})
    await route.abort()
  }, { times: 1 })
  await confirm()
  await app.says('提交成功', 'though it has gone on since')
  await expect(page).toHaveURL(/check-order\/index/)
  await expect(row).toHaveCount(0)
})
