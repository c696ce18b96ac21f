/*
 * Plays a salesman who creates return tasks, from the scanned label and the photos to drafts,
 * refusals and answers that get lost. `sell` gives the customer goods that can be returned, and
 * `fillIn` builds on it and stops just before the submission, so that a test can first decide what
 * happens to the requests. `submitInDoubt` goes one step further, to a task that the server has
 * and the app cannot confirm. Whether a task was sent twice is told by `countTasks`, taken before
 * and after.
 */
import type { BrowserContext, Page } from '@playwright/test'
import { showToCamera, withCamera } from '../people/camera'
import { colleague, expect, test } from '../fixtures'

test.use(withCamera)
// Long ways, and the camera's film takes much of the machine.
test.beforeEach(() => test.slow())

type App = Parameters<Parameters<typeof test>[2]>[0]['app']

/** The customer KH20001 has received ten of each. */
async function sell(app: App, productIds: string[]) {
  // Bought on credit, the order is shipped and received without a payment call. The quantity of 10
  // is the limit for a return: the first test enters 11 and is refused, then goes on with 4.
  const { orderId } = await app.operator<{ orderId: string }>('orders', {
    buyersId: 'b1001',
    lines: productIds.map(productId => ({ productId, quantity: 10 })),
    paymentWayCode: 'CREDIT',
  })
  await app.operator(`orders/${orderId}/ship`, {})
  await app.operator(`orders/${orderId}/receive`, {})
}

test('a return task with a scanned label and photos is kept as a draft, found again and submitted', async ({ page, app, context }) => {
  const label = await app.operator<{ text: string, returnCode: string }>('return-labels', {})
  const photo = await showToCamera(context, label.text)

  await sell(app, ['p1005'])
  await app.as('sales')

  // Earlier pages and sheets can stay in the document, so one name may match several buttons, and
  // the last one is taken. The locator is evaluated anew at each use, not when it is made.
  const button = (name: string) => page.getByRole('button', { name }).last()
  await app.open('pagesOrder/return-task/index')
  await page.getByRole('tab', { name: '完成' }).click() // where no new task would stand
  await button('创建退货任务').click()
  await button('创建空白任务').click()

  await button('扫码添加退货追踪码').click()
  await expect(page.getByText(label.returnCode)).toBeVisible({ timeout: 20_000 })
  await button('总箱数').click()
  await page.getByRole('textbox', { name: '总箱数' }).fill('02')
  await button('确认').click()

  await button('选择客户').click()
  await page.locator('article:visible', { hasText: 'KH20001' }).click()
  await button('选择退货商品').click()
  await page.locator('article:visible').first().click()
  await page.getByRole('textbox', { name: '退货数量' }).fill('11')
  await button('添加后返回任务').click()
  await expect(page.getByText('超过最大可退数量')).toBeVisible()
  await page.getByRole('textbox', { name: '退货数量' }).fill('4')
  await app.tapBeside()
  await button('添加后返回任务').click()

  const chooser = page.waitForEvent('filechooser')
  await button('添加图片').click()
  // Two files in one choice, of which only the first may be kept. 5242881 is one byte more than 5
  // * 1024 * 1024, so it hits the limit exactly, and the single photo tile counted later shows
  // that the refusal did not take the other photo with it.
  await (await chooser).setFiles([
    { name: 'boxes.jpg', mimeType: 'image/jpeg', buffer: photo },
    { name: 'huge.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(5242881) },
  ])
  await expect(page.getByText('图片最大不能超过5M')).toBeVisible()
  await page.goBack()
  await page.getByRole('alertdialog').filter({ hasText: '有内容尚未保存' }).getByRole('button', { name: '取消' }).click()
  await button('保存到草稿箱').click()
  await expect(page.getByText('保存草稿成功')).toBeVisible()

  await button('返回').click()
  await button('创建退货任务').click()
  await page.getByRole('button', { name: /上次保存时间/ }).first().click()
  // Holds back the customer's address until the draft is being saved. The request awaited below
  // must contain `b1001-a1` all the same, which it can only do if saving waits for the address
  // instead of going out without it.
  let letAddressesCome = () => {}
  const saveIsPressed = new Promise<void>((resolve) => { letAddressesCome = resolve })
  await page.route(/refundOrderTaskBuyersAddress/, async (route) => {
    await saveIsPressed
    await route.continue()
  })
  await button('从草稿创建任务').click()
  await expect(page.getByText(label.returnCode)).toBeVisible()
  const savedAgain = page.waitForRequest(/addOrderReturnTaskDraft/)
  await button('保存到草稿箱').click()
  letAddressesCome()
  expect((await savedAgain).postDataJSON()).toMatchObject({ deliveryAddressId: 'b1001-a1' })
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  await expect(page.locator('.photo-tile:visible')).toHaveCount(1)

  await button('提交审核').click()
  await expect(page.getByText('请选择品种退货原因')).toBeVisible()
  // The product line has a reason of its own, and so has the task as a whole; both are asked for
  // before a submission. The sheet must be gone before the next round, or its option and 确定 could
  // be hit while it closes.
  for (const open of [page.getByRole('button', { name: '选择', exact: true }), button('退货原因')]) {
    await open.click()
    await page.getByRole('option', { name: '滞销' }).click()
    await button('确定').click()
    await expect(page.getByRole('option', { name: '滞销' })).toBeHidden()
  }
  await button('提交审核').click()
  await expect(page).toHaveURL(/return-task\/index/)
  const newest = page.locator('article:visible').first()
  await expect(newest).toContainText('宁波禾岭平价药房') // the list was there before the task
  await newest.click()
  await expect(page.getByText(`任务条码号：${label.returnCode}`)).toBeVisible()
  await expect(page.getByRole('button', { name: '图片1' })).toBeVisible()
})

/** Fills in a task with two of each of these products. */
async function fillIn({ page, app, context }: { page: Page, app: App, context: BrowserContext }, productIds: string[]) {
  const label = await app.operator<{ text: string }>('return-labels', {})
  await showToCamera(context, label.text)
  await sell(app, productIds)
  await app.as('sales')
  await app.open('pagesOrder/return-task/index')
  const button = (name: string) => page.getByRole('button', { name }).last()
  const choose = async (option: string) => {
    await page.getByRole('option', { name: option }).click()
    await button('确定').click()
    await expect(page.getByRole('option', { name: option })).toBeHidden()
  }
  await button('创建退货任务').click()
  await button('创建空白任务').click()
  await button('扫码添加退货追踪码').click()
  await button('总箱数').click({ timeout: 20_000 })
  await page.getByRole('textbox', { name: '总箱数' }).fill('1')
  await button('确认').click()
  await button('选择客户').click()
  await page.locator('article:visible', { hasText: 'KH20001' }).click()
  await button('选择退货商品').click()
  // Products are taken by their place in the list, not by their id. With three of them, places 0
  // and 1 end with 确定并继续添加 and place 2 with 添加后返回任务; a single one goes straight to the latter. The
  // double click plays an impatient user, whose second tap must not disturb the way.
  for (const place of productIds.keys()) {
    await page.locator('article:visible').nth(place).click()
    await page.getByRole('textbox', { name: '退货数量' }).fill('2')
    await button(place < productIds.length - 1 ? '确定并继续添加' : '添加后返回任务').dblclick()
  }
  // Counts on a line losing the exact name 选择 once it has a reason, so that `first()` is the next
  // open line in each round.
  for (let lines = productIds.length; lines > 0; lines--) {
    await page.getByRole('button', { name: '选择', exact: true }).first().click()
    await choose('滞销')
  }
  await button('退货原因').click()
  await choose('滞销')
  return { button, choose }
}

test('a refused return task is mended', async ({ page, app, context }) => {
  const { button, choose } = await fillIn({ page, app, context }, ['p1005', 'p1006', 'p1004'])
  await button('提交审核').click()
  await expect(page.getByText('请拆分提交退货任务')).toBeVisible()
  await button('我知道了').click()
  // What was refused is there again when the phone has ended the app.
  await app.open('pagesOrder/return-task/index')
  await button('创建退货任务').click()
  await page.getByRole('dialog', { name: '上次为宁波禾岭平价药房填写的退货任务尚未提交' }).getByRole('button', { name: '继续填写' }).click()
  await expect(page.getByRole('dialog', { name: '选择草稿' })).toBeHidden()
  const recalled = page.locator('.van-swipe-cell', { hasText: '召回' })
  await expect(recalled.getByRole('button', { name: '删除' }), 'before it is moved aside').toBeHidden()
  const { x, y, width } = (await recalled.boundingBox())!
  await page.mouse.move(x + width - 80, y + 20)
  await page.mouse.down()
  await page.mouse.move(x + 20, y + 20, { steps: 8 })
  await page.mouse.up()
  await recalled.getByRole('button', { name: '删除' }).click()

  await button('提交审核').click()
  await expect(page.getByText('需重新选择采购员和转货员')).toBeVisible()
  await button('我知道了').click()
  await button('请重新选择采购员和转货员').click()
  for (const role of ['采购员', '转货员']) {
    await button(role).click()
    await choose('卢亦安')
  }
  await app.tapBeside()
  await page.getByRole('alertdialog').filter({ hasText: '有内容尚未保存' }).getByRole('button', { name: '取消' }).click()
  await button('确定').click()
  await expect(page.getByText('采购员:卢亦安')).toBeVisible()

  // The `$` keeps `addOrderReturnTaskDraft` out of the pattern, or the saving of a draft could use
  // up the loss meant for the submission. The task has arrived, so the app has to find it and go
  // on to the list without an error.
  await app.loseAnswer(/addOrderReturnTask$/)
  await button('提交审核').click()
  await expect(page).toHaveURL(/return-task\/index/)
  await expect(page.locator('article:visible').first()).toContainText('宁波禾岭平价药房')
})

test('a return task whose pickup address has not come goes out without one by the user\'s word only', async ({ page, app, context }) => {
  // With no address the submission has to ask first, and 取消 sends nothing. Once the route is gone,
  // the second submission must load the address by itself, as the request checked below contains
  // it.
  await page.route(/refundOrderTaskBuyersAddress/, route => route.abort())
  const { button } = await fillIn({ page, app, context }, ['p1005'])
  await button('提交审核').click()
  const question = page.getByRole('alertdialog').filter({ hasText: '取货地址加载失败' })
  await question.getByRole('button', { name: '取消' }).click()
  await page.unroute(/refundOrderTaskBuyersAddress/)
  const sent = page.waitForRequest(/addOrderReturnTask$/)
  await button('提交审核').click()
  expect((await sent).postDataJSON()).toMatchObject({ deliveryAddressId: 'b1001-a1' })
  await expect(page).toHaveURL(/return-task\/index/)
})

async function countTasks(app: App) {
  const tasks = await app.operator<{ state: string }[]>('return-tasks')
  // Drafts are among the server's return tasks too and would spoil the count. Callers compare with
  // a number taken before, because other tasks may be there already.
  return tasks.filter(({ state }) => state !== 'DRAFT').length
}

/** Where a task is seen that has been submitted. */
const list = /findOrderReturnTaskDetail/

/** It arrives, and nobody can say so before `list` is there again. */
async function submitInDoubt(page: Page, app: App) {
  // This route is still in place when the function returns. The caller has to take it away with
  // `page.unroute(list)` before the app can learn what became of the task.
  await page.route(list, route => route.abort())
  await app.loseAnswer(/addOrderReturnTask$/)
  await page.getByRole('button', { name: '提交审核' }).click()
  await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible({ timeout: 15_000 })
}

test('a return task whose answer is lost is looked for, at once and when the app has ended meanwhile, and never sent twice', async ({ page, app, context }) => {
  const before = await countTasks(app)
  const { button } = await fillIn({ page, app, context }, ['p1005'])
  await submitInDoubt(page, app)

  // Only 新建任务 gives it up.
  await app.open('pagesOrder/return-task/index')
  await button('创建退货任务').click()
  const question = page.getByRole('dialog', { name: /为宁波禾岭平价药房填写的退货任务可能已经提交/ })
  await expect(question).toBeVisible()
  await page.goBack()
  await expect(question).toBeHidden()
  await expect(page).toHaveURL(/return-task\/index/)
  await button('创建退货任务').click()
  await question.getByRole('button', { name: '继续填写' }).click()

  await page.unroute(list)
  // The details can be loaded again, so this tap has to find the task that arrived before instead
  // of sending another. The count of `before + 1` proves it, and the usual choice of drafts
  // afterwards shows that the doubt is settled.
  await button('提交审核').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page).toHaveURL(/return-task\/index/)
  expect(await countTasks(app)).toBe(before + 1)
  await button('创建退货任务').click()
  await expect(page.getByRole('dialog', { name: '选择草稿' })).toBeVisible()
})

test('who has changed a return task whose answer was lost hears that only the former one has arrived', async ({ page, app, context }) => {
  const before = await countTasks(app)
  const { button } = await fillIn({ page, app, context }, ['p1005'])
  await submitInDoubt(page, app)
  await page.unroute(list)

  // A second label changes the form after the first version has arrived. The app may neither send
  // the changed task as another one nor pass over the change in silence.
  const label = await app.operator<{ text: string, returnCode: string }>('return-labels', {})
  await showToCamera(context, label.text)
  await button('扫码添加退货追踪码').click()
  await expect(page.getByText(label.returnCode)).toBeVisible({ timeout: 20_000 })
  await button('提交审核').click()
  await expect(page.getByText('之后修改的内容没有提交，请核对')).toBeVisible()
  await button('知道了').click()
  await expect(page).toHaveURL(/return-task\/index/)
  expect(await countTasks(app)).toBe(before + 1)
})

test('who leaves while a return task waits for a photo, or for what became of it, loses nothing', async ({ page, app, context }) => {
  const before = await countTasks(app)
  const { button } = await fillIn({ page, app, context }, ['p1005'])
  // Two gates set the order of events. The photo is held until the user has tried to leave, and
  // the details of the task until he really has, so both waits are surely under way when he goes
  // back.
  let letPhotoCome = () => {}
  const hasTriedToLeave = new Promise<void>((resolve) => { letPhotoCome = resolve })
  await page.route(/batchRegisterUploadFile/, async (route) => {
    await hasTriedToLeave
    await route.continue()
  })
  const chooser = page.waitForEvent('filechooser')
  await button('添加图片').click()
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() })
  let letAnswerCome = () => {}
  const hasLeft = new Promise<void>((resolve) => { letAnswerCome = resolve })
  await page.route(list, async (route) => {
    await hasLeft
    await route.continue()
  })
  await app.loseAnswer(/addOrderReturnTask$/)
  const sent = page.waitForEvent('requestfailed', request => request.url().endsWith('addOrderReturnTask'))
  await button('提交审核').click()
  await expect(page.getByText('图片上传中')).toBeVisible()
  await page.waitForTimeout(600) // a second tap right after the first is taken for a double tap
  await button('返回').click({ force: true }) // under the mask, which lets it through
  // Going back during the upload ends only the waiting and leaves the form open. The submission
  // can therefore be tapped again, and this time it goes on by itself when the photo has come.
  await expect(page.getByText('图片上传中')).toBeHidden()
  await button('提交审核').click()
  await expect(page.getByText('图片上传中')).toBeVisible()
  letPhotoCome()
  // The request must have gone out before the page is left. Without this wait, going back could
  // end the submission early, as it did above, and nothing would be there to look for.
  await sent
  await page.goBack()
  await expect(button('创建退货任务')).toBeVisible()
  letAnswerCome()
  await app.says('提交成功')
  expect(await countTasks(app)).toBe(before + 1)
})

test('a draft that was deleted on another phone is saved as a new one', async ({ page, app, browser }) => {
  await app.as('sales')
  await app.open('pagesOrder/return-task/created-task')
  const button = (name: string) => page.getByRole('button', { name }).last()
  await page.getByRole('button', { name: /上次保存时间/ }).first().click()
  await button('从草稿创建任务').click()
  // 客户名称 stands there only while no customer is chosen, so its absence means that the draft has
  // been taken over. Only then may the colleague delete it.
  await expect(page.getByText('客户名称')).toBeHidden()

  const other = await colleague(browser, page, 'sales')
  await other.app.open('pagesOrder/return-task/created-task')
  await other.page.getByRole('button', { name: '删除草稿' }).first().click()
  await other.page.getByRole('button', { name: '删除', exact: true }).click()
  await expect(other.page.getByText('删除成功')).toBeVisible()

  let tries = 0
  page.on('request', request => request.url().endsWith('addOrderReturnTaskDraft') && tries++)
  await button('保存到草稿箱').click()
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  // A single request means that the app noticed the deletion before saving, and did not first send
  // the old draft and try again after a refusal. Of two drafts one was deleted and one is new,
  // which makes two again.
  expect(tries, 'nothing was refused').toBe(1)
  await other.app.open('pagesOrder/return-task/created-task')
  await expect(other.page.getByRole('button', { name: /上次保存时间/ })).toHaveCount(2)
})

test('drafts are as the server has them when an answer is lost: removed, or taken up again and not kept twice', async ({ page, app }) => {
  await app.as('sales')
  await app.open('pagesOrder/return-task/index')
  const button = (name: string) => page.getByRole('button', { name }).last()
  await button('创建退货任务').click()
  const drafts = page.getByRole('button', { name: /上次保存时间/ })
  await expect(drafts).toHaveCount(2)
  // The loss is prepared before 取消 is tapped, and is meant for the later removal. The draft is
  // gone on the server then, and the list has to show one although no answer said so.
  await app.loseAnswer(/removeOrderReturnTaskDraft/)
  await page.getByRole('button', { name: '删除草稿' }).first().click()
  await button('取消').click()
  await expect(drafts).toHaveCount(2)
  await page.getByRole('button', { name: '删除草稿' }).first().click()
  await page.getByRole('button', { name: '删除', exact: true }).click()
  await expect(drafts).toHaveCount(1)
  const countBoxes = async () => {
    await button('总箱数').click()
    await page.getByRole('textbox', { name: '总箱数' }).fill('7')
    await button('确认').click()
  }
  await button('创建空白任务').click()
  await countBoxes()
  // Proves that the app knows the draft whose answer it never got: the request must name an
  // `orderReturnTaskId`. Without it, the server would have no sign that an existing draft is
  // meant, and could keep a second one.
  const saveAgain = async () => {
    const saved = page.waitForRequest(/addOrderReturnTaskDraft/)
    await button('保存到草稿箱').click()
    expect((await saved).postDataJSON()).toMatchObject({ cases: '7', orderReturnTaskId: expect.any(String) })
    await expect(page.getByText('保存草稿成功')).toBeVisible()
  }
  await app.loseAnswer(/addOrderReturnTaskDraft/)
  await button('保存到草稿箱').click()
  await app.says('保存草稿成功')
  await saveAgain()

  // The same when nobody can look for it before the phone has ended the app.
  await button('返回').click()
  await button('创建退货任务').click()
  await button('创建空白任务').click()
  await countBoxes()
  // Drafts are looked for in this list after a lost answer. While it fails, the app can only
  // report its doubt, and has to settle it after the restart.
  await page.route(/findOrderReturnTaskDraftList/, route => route.abort())
  await app.loseAnswer(/addOrderReturnTaskDraft/)
  await button('保存到草稿箱').click()
  await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible()
  await page.unroute(/findOrderReturnTaskDraftList/)
  await app.open('pagesOrder/return-task/created-task')
  await button('继续填写').click()
  await saveAgain()
})

test('drafts that come late replace nothing without a question', async ({ page, app }) => {
  await app.as('sales')
  const button = (name: string) => page.getByRole('button', { name }).last()
  // Keeps the drafts away until the number of boxes is entered. A draft chosen afterwards would
  // overwrite the 7, so the app has to ask, and 取消 must leave both the number and the empty
  // customer as they were.
  let letDraftsCome = () => {}
  const isFilledIn = new Promise<void>((resolve) => { letDraftsCome = resolve })
  await page.route(/findOrderReturnTaskDraftList/, async (route) => {
    await isFilledIn
    await route.continue()
  })
  await app.open('pagesOrder/return-task/created-task')
  await button('总箱数').click()
  await page.getByRole('textbox', { name: '总箱数' }).fill('7')
  await button('确认').click()
  letDraftsCome()
  await page.getByRole('button', { name: /上次保存时间/ }).first().click()
  await button('从草稿创建任务').click()
  await page.getByRole('alertdialog', { name: '提示' }).getByRole('button', { name: '取消' }).click()
  await expect(button('总箱数')).toContainText('7')
  await expect(page.getByText('客户名称')).toBeVisible()
})
