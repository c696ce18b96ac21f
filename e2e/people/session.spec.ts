/*
 * Checks how a session ends and what outlasts it: ended by the server, by a log-out, or found
 * without its token at the next start. Storage is read after each, and one test expects the
 * customer back with the next login. Further tests pass the app between two windows and look at
 * the tabs of each role, a link into the app, and the keyboard in a dialog.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

test('the end of a session is told once and leads to the login page; the next login goes on with the customer', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/selectCustomer?type=choose')
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  await expect(page.getByText('切换客户成功')).toBeVisible()
  // Kept for the last line: the customer leaves the storage with the session, and the next login
  // has to bring back the same record.
  const served = await app.stored('selectCustomer')
  expect(served).toBeTruthy()

  await app.operator('sessions/end', {})
  const logins: string[] = []
  // Listens from before the reload and notes each arrival at the login page, so being led there
  // twice would give two entries.
  page.on('framenavigated', frame => frame.url().includes('pages/login/login') && logins.push(frame.url()))
  await page.reload()
  await expect(page).toHaveURL(/pages\/login\/login/)
  await expect.poll(() => app.stored('selectCustomer')).toBeNull()
  expect(logins).toHaveLength(1)

  await app.tryLogin('sales')
  await expect(page).toHaveURL(/pages\/tab-bar\/index/)
  expect(await app.stored('selectCustomer')).toEqual(served)
})

/**
 * Has to start at the home while its dialog is open, because the first click declines that dialog;
 * without one the click would wait until the time runs out.
 */
async function logOut(page: Page) {
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByText('我的', { exact: true }).click()
  await page.getByRole('button', { name: '设置' }).first().click()
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page).toHaveURL(/pages\/login\/login/)
}

test('after a log-out only the remembered account is left for the next login', async ({ app, page }) => {
  // Accounts are remembered in the phone shell; the next test shows that a plain browser offers
  // none.
  await playPhone(page, 'android')
  await page.goto('/')
  await app.tryLogin('sales')
  await logOut(page)
  expect(await app.stored('x-access-token-header')).toBeNull()
  expect(await app.stored('u-i')).toBeNull()

  await page.getByPlaceholder('请输入账号').click()
  await expect(page.getByRole('button', { name: '账号：sales' })).toBeVisible()
  await app.tryLogin('fresh')
  await expect(page).toHaveURL(/pages\/tab-bar\/index/)
  expect(await app.stored('u-i')).toMatchObject({ loginId: 'fresh' })
})

test('a browser offers no account to who sits at it next', async ({ app, page }) => {
  await app.signIn()
  await logOut(page)
  await page.getByPlaceholder('请输入账号').click()
  // The focus proves that the click has arrived, so the missing suggestions below mean something.
  await expect(page.getByPlaceholder('请输入账号')).toBeFocused()
  await expect(page.getByText('账号：')).toHaveCount(0)
})

test('one window of the browser has the app, until the user wants it in another', async ({ app, page, context }) => {
  await app.signIn()
  const other = await context.newPage()
  await other.goto('/#/pagesMemSetting/changeInfo/security')
  await expect(other.getByText('应用已在其他窗口打开')).toBeVisible()
  // The first window goes on working while the second is turned away.
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  await expect(page.getByRole('button', { name: '当前报计划客户' })).toContainText('宁波禾岭平价药房')

  // Taking over turns the first window away, and from here on the parts are exchanged.
  await other.getByRole('button', { name: '在此使用' }).click()
  await expect(page.getByText('应用已在其他窗口打开')).toBeVisible()
  await other.getByRole('button', { name: '退出登录' }).click()
  await other.getByRole('button', { name: '确定' }).click()
  await expect(other).toHaveURL(/pages\/login\/login/)

  // The log-out took place in the other window, yet it holds here too, so taking the app back
  // leads to the login page.
  await page.getByRole('button', { name: '在此使用' }).click()
  await expect(page).toHaveURL(/pages\/login\/login/)
  await expect(other.getByText('应用已在其他窗口打开')).toBeVisible()
  // Leaving the app in this window gives it up, so the other one starts after its reload without
  // having to take over.
  await page.goto('about:blank')
  await other.reload()
  await expect(other.getByPlaceholder('请输入账号')).toBeVisible()
})

test('a session that ended as the app was closed is forgotten at the next start', async ({ app, page }) => {
  await app.signIn()
  // Removes the token and leaves the rest, as if the app had been closed before its clearing was
  // done; the user record still lies there at the next start.
  await page.evaluate(() => localStorage.removeItem('x-access-token-header'))
  await page.reload()
  await expect(page).toHaveURL(/pages\/login\/login/)
  expect(await app.stored('u-i')).toBeNull()
})

test('nothing of the app lies behind the login page', async ({ page }) => {
  await page.goto('/#/pagesSalesman/complaint/complaint-detail?complaintId=7')
  await expect(page).toHaveURL(/pages\/login\/login/)
  // One step back reaches the blank page the tab began with, so the login page has replaced the
  // refused address in the history.
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
})

for (const [account, names] of Object.entries({
  sales: ['首页', '购物车', '我要拓客', '数据', '我的'],
  cloud: ['首页', '购物车', '', '数据', '我的'],
  promoter: ['首页', '选品', '购物车', '我的数据'],
})) {
  test(`${account} finds the tabs of his role`, async ({ app, page }) => {
    await app.signIn(account)
    // Given a list, `toHaveText` also checks the number and the order of the buttons.
    await expect(page.getByRole('navigation').getByRole('button')).toHaveText(names)
  })
}

test('a link of the app opens its page once', async ({ app, page }) => {
  // Installed before the app starts, so that its timers obey the jump made below.
  await page.clock.install()
  await app.signIn()
  // The link has a question mark of its own; encoded, it stays one value of `link`.
  await page.goto(`/?link=${encodeURIComponent('lht://pagesSalesman/complaint/complaint-detail?complaintId=7')}`)
  await expect(page).toHaveURL(/complaint-detail\?complaintId=7/)
  await page.goBack()
  // A second opening that waits on a timer of up to 1.5 seconds would come due here.
  await page.clock.fastForward(1500)
  await expect(page).toHaveURL(/pages\/tab-bar\/index/)
})

test('a dialog keeps the keyboard to itself and gives it back', async ({ app, page }) => {
  await app.as('fresh')
  await app.open('pagesMemSetting/changeInfo/security')
  const logOut = page.getByRole('button', { name: '退出登录' })
  await logOut.focus()
  await page.keyboard.press('Enter')
  // A second press right after the first must not open a second dialog, hence the count of one
  // below.
  await page.keyboard.press('Enter')
  const question = page.getByRole('alertdialog', { name: '提示' })
  await expect(question).toHaveCount(1)
  await expect(question).toBeFocused()
  await page.keyboard.press('Tab')
  await expect(question.getByRole('button', { name: '取消' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(logOut).toBeFocused()
})
