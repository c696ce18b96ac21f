/*
 * Drives the home in a browser, from the question for a customer that opens over it down to the
 * tools, the best sellers and the order figures. Every test signs in through the app fixture, and
 * most answer the question with 取消 before they touch anything else. app.operator changes data
 * while the page is open, and the test then reloads or comes back to see the effect. Races are
 * made repeatable by holding a request on a promise that the test resolves at the chosen moment.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const question = (page: Page) => page.getByRole('alertdialog', { name: '提示' })
/**
 * The exact match matters for short names such as 我的, which would otherwise also match any longer
 * button name containing them. Tabs are found this way as well as tools.
 */
const tile = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** Tools of the home in the order in which they are seen. */
const toolNames = (page: Page) => page.locator('.tool-list .label').allTextContents()

test('the home asks for a customer, then helps to serve him', async ({ page, app }) => {
  await app.signIn('sales')
  await expect(question(page)).toContainText('请选择您要服务的客户')
  await question(page).getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  await expect(page.getByRole('button', { name: '当前报计划客户' })).toContainText('宁波禾岭平价药房')
  await expect(page.getByText('未处理4')).toBeVisible()
  // allTextContents doesn't wait for elements, so the names are polled until the tools are drawn.
  // The 15 are the 14 that a salesman may choose plus 更多工具.
  await expect.poll(() => toolNames(page)).toHaveLength(15)

  await page.getByRole('button', { name: '客户信息' }).click()
  await expect(page).toHaveURL(/customerDetail\?buyersId=b\d+&entry=Y/)
})

test('with few rights the home has few tools, and nothing is bought for nobody', async ({ page, app }) => {
  await app.signIn('fresh')
  await question(page).getByRole('button', { name: '取消' }).click()
  await expect.poll(() => toolNames(page)).toEqual(['客户列表', '品种查询', '全部订单', '更多工具'])

  // Both the orders tool and the add button need a customer, so each brings the question back, and
  // declining it must leave the home in place.
  for (const wanted of [tile(page, '全部订单'), page.getByRole('button', { name: '加购' }).first()]) {
    await wanted.click()
    await question(page).getByRole('button', { name: '取消' }).click()
    await expect(page).toHaveURL(/tab-bar\/index/)
  }

  await tile(page, '更多工具').click()
  await page.getByRole('button', { name: /采购计划\s*\(无权限\)/ }).click()
  await expect(page.getByText('您暂未获得此工具的使用权限')).toBeVisible()
})

test('new tools are introduced on the home, and keep nobody from another tab', async ({ page, app }) => {
  await app.signIn('sales')
  await question(page).getByRole('button', { name: '取消' }).click()
  await app.operator('tools/stock/announce', {})
  // A promise runs its executor at once, so arrive is already the real resolver when the first
  // request can reach the handler below.
  let arrive = () => {}
  const hasLeft = new Promise<void>((resolve) => { arrive = resolve })
  await page.route(/getToolTip/, async (route) => {
    await hasLeft
    await route.continue()
  })
  // The wait starts before the reload, or a quick request would be missed. Awaiting it further
  // down proves that the request is under way before the tab changes.
  const asked = page.waitForRequest(/getToolTip/)
  await page.reload()
  await question(page).getByRole('button', { name: '取消' }).click()
  await asked
  await app.toTab('我的')
  arrive()
  // Attached is all that can be asked here: the introduction has been rendered while another tab
  // is in front, and the tap on 首页 that follows must still get through.
  await expect(page.getByText('跳过')).toBeAttached()
  await app.toTab('首页')
  await page.getByRole('dialog', { name: '新功能上线' }).getByRole('button', { name: '跳过' }).click()
  await app.toTab('我的')
  await expect(tile(page, '我的')).toHaveAttribute('aria-current', 'page')
})

test('the home asks for a customer only while it is shown', async ({ page, app }) => {
  let arrive = () => {}
  const hasLeft = new Promise<void>((resolve) => { arrive = resolve })
  // The update check is held until the home has been left, so that whatever follows its answer
  // happens while another tab is shown.
  await page.route(/checkUpdate/, async (route) => {
    await hasLeft
    await route.continue()
  })
  await app.signIn('sales')
  await tile(page, '我的').click()
  const isChecked = page.waitForResponse(/checkUpdate/)
  arrive()
  await isChecked
  // toBeHidden passes at once if nothing is there yet, so the page first gets 300 ms in which a
  // wrongly timed question could appear.
  await page.waitForTimeout(300)
  await expect(question(page)).toBeHidden()
  await app.toTab('首页')
  await expect(question(page)).toContainText('请选择您要服务的客户')
})

test('tools dragged to another place stay there', async ({ page, app }) => {
  await app.signIn('sales')
  await question(page).getByRole('button', { name: '取消' }).click()
  await tile(page, '更多工具').click()

  const grid = page.locator('.basic-drag')
  // Gives the centre in viewport pixels, as the mouse needs it: a tile at x 20 with a width of 80
  // yields 60. A tile that isn't visible has no box, and the drag then fails here.
  const middle = async (name: string) => {
    const box = (await grid.getByRole('button', { name, exact: true }).boundingBox())!
    return [box.x + box.width / 2, box.y + box.height / 2] as const
  }
  async function drag(name: string, onto: string) {
    // Both centres are measured before the button goes down, while the tiles still stand at rest.
    const [start, end] = [await middle(name), await middle(onto)]
    await page.mouse.move(...start)
    await page.mouse.down()
    // The pointer moves only once the tile is lifted; the five steps then give the grid a series
    // of move events instead of a single jump.
    await expect(grid.locator('.lifted')).toContainText(name)
    await page.mouse.move(...end, { steps: 5 })
    await page.mouse.up()
  }
  await grid.getByRole('button', { name: '采购计划', exact: true }).waitFor()
  await drag('采购计划', '收款情况')
  await drag('库存查询', '更多工具') // which keeps its place
  // One tool removed and one added leaves the number at 14, so it is the second addition that
  // meets the limit.
  await page.getByRole('button', { name: '移除售后审核' }).click()
  await page.getByRole('button', { name: '添加退货任务' }).click()
  await page.getByRole('button', { name: '添加缺货订单' }).click()
  await expect(page.getByText('只能选择14个工具')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page.getByText('有内容尚未保存')).toBeVisible()
  // Declining to leave keeps the edited tools on the page, ready to be saved below.
  await page.getByRole('button', { name: '取消' }).click()
  await app.answerLate(/getTool/)
  // Saving must make the tools be requested again. The test goes back as soon as that request is
  // out, without waiting for its answer.
  const loadedAnew = page.waitForRequest(/getTool/)
  await page.getByRole('button', { name: '完成' }).click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await loadedAnew
  await page.goBack()
  await expect(page).toHaveURL(/tab-bar\/index/)

  await page.reload()
  // Read after a reload, so the order can't come from what the page still had in memory. The tool
  // added above lands directly before 更多工具, which stays last.
  await expect.poll(async () => (await toolNames(page)).slice(0, 4)).toEqual(['库存查询', '收款情况', '采购计划', '代客开户'])
  expect((await toolNames(page)).slice(-2)).toEqual(['退货任务', '更多工具'])
})

test('of the best sellers only forty are shown, and the home says so', async ({ page, app }) => {
  await app.signIn('sales')
  await question(page).getByRole('button', { name: '取消' }).click()
  const asked: number[] = []
  // Notes the page number of each product request from here on; other requests make the condition
  // false and leave the list alone.
  page.on('request', request => request.url().includes('pageIndexProduct') && asked.push(request.postDataJSON().pageNum))
  // Each round scrolls to the last article, which may bring more goods and push the end further
  // down. The short timeout of 100 ms lets the next round start quickly.
  await expect(async () => {
    await page.getByRole('article').last().scrollIntoViewIfNeeded()
    await expect(page.getByText('最多可加载40个高销商品')).toBeInViewport({ timeout: 100 })
  }).toPass()
  expect(asked.every(pageNum => pageNum <= 2)).toBe(true)
})

test('an order changes the figures when the home is seen again', async ({ page, app }) => {
  await app.signIn('sales')
  await question(page).getByRole('button', { name: '取消' }).click()
  const orders = page.getByRole('button', { name: /^\d+\s*订单$/ }).first()
  // parseInt stops at the first character that is no digit, so a button reading 12 订单 gives 12.
  const count = async () => Number.parseInt(await orders.innerText())
  const before = await count()

  await app.operator('orders', { buyersId: 'b1001' })
  await tile(page, '更多工具').click()
  // Waiting for the editing button makes sure that the other page has opened before the test
  // returns from it.
  await expect(page.getByRole('button', { name: '编辑' })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await expect.poll(count).toBe(before + 1)
})

test('what has failed on the home is asked for again', async ({ page, app }) => {
  await app.signIn('sales')
  await question(page).getByRole('button', { name: '取消' }).click()
  await expect(tile(page, '客户列表')).toBeVisible()

  // The word boundary leaves getToolTip out, since a letter follows getTool there. Only the
  // figures and the tools fail.
  const calls = /totalBySalesman|getTool\b/
  // The failure is told in the body of an answer with status 200, so the page has to look at the
  // code and not just at the status.
  await page.route(calls, route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }))
  await page.reload()
  await question(page).getByRole('button', { name: '取消' }).click()
  const retry = page.getByRole('button', { name: '部分内容加载失败，点击重试' })
  await retry.waitFor()
  // The handler goes before the tap, so that the retry reaches the server.
  await page.unroute(calls)
  await retry.click()
  await expect(tile(page, '客户列表')).toBeVisible()
  await expect(page.getByRole('button', { name: /^\d+\s*订单$/ }).first()).toBeVisible()
  await expect(retry).toBeHidden()
})
