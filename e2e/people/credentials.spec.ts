/*
 * Walks through what a user does with password and phone number: resetting, changing, remembering
 * and binding them. Codes sent by SMS are read back from the server's operator side, and a played
 * Android phone stands in where a password is remembered. Several tests cut a request or its
 * answer, to see what the app says and keeps when it cannot know the outcome. Whether a login
 * works is judged by the address of the tab bar, and the order of the steps matters, since codes
 * are used up and passwords change on the way.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

const tabs = /pages\/tab-bar\/index/
const mobile = '19900000001'

/**
 * Stands in for looking at the phone: the code can be read only after 获取验证码 has been tapped and
 * the verification passed.
 */
async function readCode(page: Page, mobile: string) {
  const answer = await page.request.get(`/operator/sms/${mobile}`)
  return (await answer.json()).data.code as string
}

test('who forgot his password gets in with a new one by SMS; nothing of the way there works again', async ({ app, page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '忘记密码' }).click()
  await page.getByPlaceholder('输入登录账号').fill('sales')
  await page.getByPlaceholder('输入手机号').fill(mobile)
  await page.getByRole('button', { name: '获取验证码' }).click()
  await app.passVerification()
  // Matches 50 to 59 seconds, so the countdown must be seen within its first ten seconds.
  await expect(page.getByRole('button', { name: /^5\ds后重新获取$/ })).toBeDisabled()
  await page.getByPlaceholder('输入验证码').fill(await readCode(page, mobile))
  await page.getByRole('button', { name: '下一步' }).click()

  await expect(page).toHaveURL(/register\/newPassword\?loginId=sales$/)
  const reset = page.waitForRequest(/updatePcFrontPassword/)
  await page.getByPlaceholder('输入密码，6-13位英文或数字').fill('forgetful')
  await page.getByPlaceholder('再次输入密码').fill('forgetful')
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '去登录' }).click()

  // The body of the successful reset is sent once more as it was. Code 1 means that the server
  // refuses it, so what proved the phone is good for one reset. `String` lets the code be a number
  // or a text.
  const used = (await reset).postDataJSON()
  const again = await page.request.post((await reset).url(), { data: used })
  expect(String((await again.json()).code)).toBe('1')
  // Opened by its address after the reset, the page for the new password leads back to the start
  // of the way.
  await app.open('pagesMemSetting/register/newPassword?loginId=sales')
  await expect(page).toHaveURL(/register\/getPassword/)

  await app.open('pages/login/login')
  // The old password is tried first and must fail, which shows that the reset has replaced it and
  // not added a second one.
  await app.tryLogin('sales')
  await expect(page.getByText('账号或密码错误')).toBeVisible()
  await app.tryLogin('sales', 'forgetful')
  await expect(page).toHaveURL(tabs)
})

test('a server that keeps the proof of the phone to itself takes the new password without it', async ({ page }) => {
  // `data: null` is an answer without any proof. Both calls are answered here, so the server's
  // password stays as it is and any code will do.
  const accepted = { json: { code: '0', msg: '', data: null } }
  await page.route(/appFrontVerification|updatePcFrontPassword/, route => route.fulfill(accepted))
  await page.goto('/#/pagesMemSetting/register/getPassword')
  await page.getByPlaceholder('输入登录账号').fill('sales')
  await page.getByPlaceholder('输入手机号').fill(mobile)
  await page.getByPlaceholder('输入验证码').fill('123456')
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByPlaceholder('输入密码，6-13位英文或数字').fill('forgetful')
  await page.getByPlaceholder('再次输入密码').fill('forgetful')
  const reset = page.waitForRequest(/updatePcFrontPassword/)
  await page.getByRole('button', { name: '确定' }).click()
  // The body holds these two keys and no empty one for the missing proof.
  expect(Object.keys((await reset).postDataJSON())).toEqual(['loginId', 'password'])
  await expect(page.getByRole('button', { name: '去登录' })).toBeVisible()
})

/** The played phone's memory lasts as long as the page. */
async function typeNewPassword(page: Page, password: string) {
  // The dialog after the login is cancelled first, as it lies over the tabs that are tapped next.
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '我的', exact: true }).click()
  await page.getByRole('button', { name: '设置' }).first().click()
  await page.getByText('安全中心').click()
  await page.getByText('重设密码').click()
  await page.getByPlaceholder('输入密码', { exact: true }).fill(password)
  await page.getByPlaceholder('再次输入密码').fill(password)
  await page.getByPlaceholder('再次输入密码').press('Enter')
}

async function logOut(page: Page, account: string) {
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  // Ends on the login form with the account chosen from the offered ones, so a test can read at
  // once which password was filled in.
  await page.getByPlaceholder('请输入账号').click()
  await page.getByRole('button', { name: `账号：${account}` }).click()
}

test('a changed password is the one that the phone remembers, and shows to nobody', async ({ app, page }) => {
  await playPhone(page, 'android')
  await page.goto('/')
  await app.tryLogin('fresh')
  await typeNewPassword(page, 'Much-better1')
  await expect(page).toHaveURL(/changeInfo\/changeInfo/)

  await page.goBack()
  await logOut(page, 'fresh')
  const password = page.getByPlaceholder('请输入密码')
  await expect(password).toHaveValue('Much-better1')
  const eye = page.getByRole('button', { name: '显示密码' })
  await expect(eye).toHaveCount(0)
  // Neither does another way to log in and back.
  await page.getByRole('button', { name: '手机验证码登录' }).click()
  await page.getByRole('button', { name: '账号密码登录' }).click()
  await expect(eye).toHaveCount(0)
  // One key replaces the whole remembered password instead of adding to it. What is left was typed
  // by the user, so the eye may now appear.
  await password.press('x')
  await expect(password).toHaveValue('x')
  await eye.click()
  const account = page.getByPlaceholder('请输入账号')
  const choose = async () => {
    // The field is emptied so that the remembered accounts are offered again.
    await account.fill('')
    await page.getByRole('button', { name: '账号：fresh' }).click()
  }
  await choose()
  // It is not another account's.
  await account.fill('sales')
  await expect(password).toHaveValue('')
  await choose()
  // The eye was opened for the typed `x`. Choosing the account fills in the remembered password,
  // so the field must hide its text again.
  await expect(password).toHaveAttribute('type', 'password')
  // Logging in with what was filled in shows that the remembered password is the changed one.
  await password.press('Enter')
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await app.passVerification()
  await expect(page).toHaveURL(tabs)
})

test('while a new password may hold or not, the phone remembers none', async ({ app, page }) => {
  await playPhone(page, 'android')
  await page.goto('/')
  await app.tryLogin('fresh')
  // The server takes the change but the app gets no answer, as the login with the new password at
  // the end shows. The app can then trust neither password and has to forget the old one.
  await app.loseAnswer(/updateUserPassword/)
  await typeNewPassword(page, 'Much-better1')
  await expect(page.getByText('新密码可能已经生效')).toBeVisible()
  await page.getByRole('button', { name: '知道了' }).click()

  await page.goBack()
  await expect(page).toHaveURL(/changeInfo\/changeInfo/)
  await page.goBack()
  await logOut(page, 'fresh')
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('')
  await app.tryLogin('fresh', 'Much-better1')
  await expect(page).toHaveURL(tabs)
})

test('who changed his phone signs in by SMS with the new number only', async ({ app, page }) => {
  // Triples the time limit, as this test asks for three codes and signs in anew.
  test.slow()
  const newMobile = '13900001234'
  await app.as('sales')
  await app.open('pagesMemSetting/changeInfo/changeInfo')
  // The middle four digits are masked: 19900000001 is shown as 199****0001.
  await page.getByText('199****0001').click()
  await page.getByRole('button', { name: '获取验证码' }).click()
  await app.passVerification()
  await expect(page.getByText('发送短信成功')).toBeVisible()
  await page.getByPlaceholder('输入验证码').fill(await readCode(page, mobile))
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByPlaceholder('输入11位手机号码').fill(newMobile)
  // The number is bound though the app never hears of it.
  await app.loseAnswer(/bindMobile/)
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('139****1234')).toBeVisible()

  // Ends the session, so that the login page opens below.
  await page.evaluate(() => localStorage.clear())
  // The old number goes first, because it must fail and so leaves the login page in reach. The new
  // one has no message to wait for; its success is the address after the loop.
  for (const [number, outcome] of [[mobile, '该手机号未绑定账号'], [newMobile, '']] as const) {
    await app.open('pages/login/login')
    await page.getByRole('button', { name: '手机验证码登录' }).click()
    await page.getByLabel('已阅读并同意').check()
    await page.getByPlaceholder('请输入手机号').fill(number)
    await page.getByRole('button', { name: '获取验证码' }).click()
    await app.passVerification()
    await expect(page.getByText('发送短信成功')).toBeVisible()
    await page.getByPlaceholder('请输入验证码').fill(await readCode(page, number))
    // The line breaks once the code has been used up.
    await page.route(/getFrontUserInfoVo/, route => route.abort(), { times: 1 })
    // Signing in has to get past the one broken request without a new code, since this one cannot
    // be used again.
    await page.getByPlaceholder('请输入验证码').press('Enter')
    if (outcome)
      await expect(page.getByText(outcome)).toBeVisible()
  }
  await expect(page).toHaveURL(tabs)
})

test('a first phone is bound with a code sent to it', async ({ app, page }) => {
  await app.as('twoorgs')
  await app.open('pagesMemSetting/changeInfo/changeInfo')
  await page.getByText('未绑定').click()
  await page.getByPlaceholder('输入手机号').fill('13900005678')
  // Found by a part of its label, because the label changes from asking to counting down and the
  // same button is needed afterwards.
  const send = page.getByRole('button', { name: /获取/ })
  await send.click()
  await expect(send).toHaveText(/重新获取5\ds/)
  await send.click()
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await page.getByPlaceholder('输入验证码').fill(await readCode(page, '13900005678'))
  // Here the request is cut before it reaches the server, so nothing is bound and the code is
  // still unused. The second tap can therefore succeed with the same code.
  await page.route('**/bindMobile', route => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '确定' }).click()
  await app.says('提交未成功，请重试')
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('手机号绑定成功'), 'the code is good once').toBeVisible()
  await page.getByRole('button', { name: '返回首页' }).click()
  await expect(page).toHaveURL(tabs)
})
