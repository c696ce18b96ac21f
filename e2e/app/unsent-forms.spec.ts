/*
 * Follows half-filled forms through everything that can interrupt them: a restart, an ended
 * session, a log-out, another account, another organisation and the way back. The tests fill in a
 * form, interrupt it, open it again and look either for the question whether to continue or for
 * empty fields. Two of them also read the stored entry unsentForms, which must be null once the
 * forms are no longer anybody's to continue. The last loop covers the warning before leaving a
 * form.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const opening = 'pagesSalesman/salesman/customer/createCustomer'
const promotersOpening = 'pageNaturalPerson/customer/create-customer/createCustomer'
const newTask = 'pagesOrder/return-task/created-task'
const login = /pages\/login\/login/
const home = /pages\/tab-bar\/index/

const name = (page: Page) => page.getByLabel('机构(企业)名称')
const address = (page: Page) => page.getByLabel('详细地址')
/**
 * Names match in part, and several buttons may fit; the last one in the document is taken.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name }).last()
const boxes = (page: Page) => button(page, '总箱数')

/**
 * The number is typed in a field that the button opens. Waiting for the button to show it makes
 * sure that the entry has been taken over before a test goes on.
 */
async function countBoxes(page: Page, count: string) {
  await boxes(page).click()
  await page.getByRole('textbox', { name: '总箱数' }).fill(count)
  await button(page, '确认').click()
  await expect(boxes(page)).toContainText(count)
}

for (const [account, form] of [['sales', opening], ['promoter', promotersOpening]] as const) {
  test(`what ${account} has filled in outlives the app and the session, not his log-out`, async ({ app, page }) => {
    test.slow()
    await app.as(account)
    await app.open(form)
    await name(page).fill('杭州云栖中医诊所')
    if (account === 'sales')
      await page.getByRole('checkbox', { name: '使用手机号' }).click()
    await page.getByPlaceholder('登录密码，必填').fill('Yunqi#2026')
    await address(page).fill('云栖路 1 号')

    // The phone ends the app without a word, also while it asks.
    await app.open(form)
    const question = page.getByRole('dialog', { name: '上次为杭州云栖中医诊所填写的资料尚未提交' })
    await expect(question).toBeVisible()
    // Opened once more with the question still unanswered: that must not count as a refusal, so
    // the data are still on offer afterwards.
    await app.open(form)
    await button(page, '继续填写').click()
    await expect(name(page)).toHaveValue('杭州云栖中医诊所')
    await expect(address(page)).toHaveValue('云栖路 1 号')
    // Spreading localStorage turns its entries into a plain object that can be searched as one
    // text. The password may be in none of them, although the other fields are kept.
    expect(JSON.stringify(await page.evaluate(() => ({ ...localStorage })))).not.toContain('Yunqi#2026')

    await app.operator('sessions/end', {})
    // This change is made when the session has already ended on the server, and yet 2 号 is what
    // must come back after the next sign-in.
    await address(page).fill('云栖路 2 号')
    await app.open('pages/tab-bar/index')
    await expect(page).toHaveURL(login)
    await app.tryLogin(account)
    await expect(page).toHaveURL(home)
    await app.open(form)
    await expect(question).toBeVisible()
    // Going back from the question decides nothing: the next visit asks again.
    await page.goBack()
    await expect(page).toHaveURL(home)
    await app.open(form)
    await button(page, '继续填写').click()
    await expect(address(page)).toHaveValue('云栖路 2 号')

    // The next customer gets nothing of his.
    await app.open(form)
    await button(page, '填写新客户').click()
    await expect(name(page)).toHaveValue('')
    await expect(address(page)).toHaveValue('')
    await app.open(form)
    // Once a new customer has been chosen the old data are gone, so the form opens without asking.
    await expect(name(page)).toBeVisible()

    // A fresh entry is needed, because the former one was discarded above and the log-out warns
    // only about something unsent.
    await name(page).fill('杭州云栖中医诊所')
    await app.open('pagesMemSetting/changeInfo/security')
    await button(page, '退出登录').click()
    await expect(page.getByRole('alertdialog')).toContainText('未提交的资料将清除')
    await button(page, '确定').click()
    await expect(page).toHaveURL(login)
    // Logging out removes the entry, unlike the ended session above, which left it in place.
    expect(await app.stored('unsentForms')).toBeNull()
    await app.tryLogin(account)
    await expect(page).toHaveURL(home)
    await app.open(form)
    await expect(name(page)).toHaveValue('')
  })
}

test('a return task waits for its salesman while the session ends, until somebody else signs in', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  await app.open(newTask)
  await button(page, '创建空白任务').click()
  await countBoxes(page, '7')
  await app.operator('sessions/end', {})
  // Choosing a customer is the step that brings the ended session to light and leads to the login.
  await button(page, '选择客户').click()
  await expect(page).toHaveURL(login)

  await app.tryLogin('sales')
  await expect(page).toHaveURL(home)
  await app.open(newTask)
  await button(page, '继续填写').click()
  await expect(boxes(page)).toContainText('7')

  await app.operator('sessions/end', {})
  await button(page, '选择客户').click()
  await expect(page).toHaveURL(login)
  // The same interruption as before, but another account signs in, and that alone must clear the
  // entry.
  await app.tryLogin('fresh')
  await expect(page).toHaveURL(home)
  expect(await app.stored('unsentForms')).toBeNull()
})

test('a return task stays in its organisation, and goes when the salesman leaves it', async ({ app, page }) => {
  test.slow()
  // Confirming the other organisation ends on the home. The URL is awaited so that the next page
  // isn't opened in the middle of the switch.
  const switchTo = async (organisation: string) => {
    await app.open('pagesMemSetting/merchant-list/index')
    await page.getByText(organisation, { exact: true }).click()
    await button(page, '确定').click()
    await expect(page).toHaveURL(home)
  }
  await app.as('twoorgs')
  await app.open(newTask)
  await countBoxes(page, '7')
  await switchTo('江西沐溪')
  await app.open(newTask)
  // The prompt in place of a number shows that the 7 entered in the other organisation isn't
  // offered here.
  await expect(boxes(page)).toContainText('请填写总箱数')
  await switchTo('浙江沐溪')
  await app.open(newTask)
  await expect(page.getByRole('dialog', { name: '上次填写的退货任务尚未提交' })).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(home)
  await app.open(newTask)
  await button(page, '继续填写').click()
  await expect(boxes(page)).toContainText('7')

  await button(page, '返回').click()
  // Leaving on purpose discards the entry, whereas going back from the question a few lines above
  // kept it.
  await button(page, '离开').click()
  await expect(page).toHaveURL(home)
  await app.open(newTask)
  await expect(boxes(page)).toContainText('请填写总箱数')
})

// Each entry brings its own way to open the form from the list and to enter one value, so that the
// test below is the same for both.
for (const [form, begin, fillIn] of [
  ['pagesMemSetting/credit-application', async (page: Page) => {
    await button(page, '发起申请').click()
    await expect(page.getByLabel('本次申请额度')).toBeVisible()
  }, (page: Page) => page.getByLabel('本次申请额度').fill('50000')],
  ['pagesOrder/return-task', async (page: Page) => {
    await button(page, '创建退货任务').click()
    await button(page, '创建空白任务').click()
    // The dialogs that led here must have closed, or going back might meet one of them instead of
    // the form.
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }, (page: Page) => countBoxes(page, '2')],
] as const) {
  test(`${form}: who goes back is asked once he has entered something`, async ({ app, page }) => {
    await app.as('sales')
    await app.open(`${form}/index`)
    const list = page.url()
    await begin(page)
    // Nothing has been entered yet, so the way back leads straight to the list.
    await page.goBack()
    await expect(page).toHaveURL(list)

    await begin(page)
    await fillIn(page)
    await page.goBack()
    const question = page.getByRole('alertdialog').filter({ hasText: '有内容尚未保存' })
    // Cancelling keeps the form open with its entry, which is why the second way back asks again.
    await question.getByRole('button', { name: '取消' }).click()
    await page.goBack()
    await question.getByRole('button', { name: '离开' }).click()
    await expect(page).toHaveURL(list)
  })
}
