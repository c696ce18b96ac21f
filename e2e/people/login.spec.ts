/*
 * Takes the login page through password logins, a code sent to the phone, a move to another
 * company, and answers that refuse, fail or never come. The `app` fixture fills in the form, reads
 * what is stored and steers the back end, while routes on `page` spoil single answers. Arriving at
 * the address in `tabs` means success; a refusal is judged by its message and by a token absent
 * from storage.
 */
import { expect, test } from '../fixtures'

const tabs = /pages\/tab-bar\/index/

test('a password login opens the tabs, and the requests after it speak for the user', async ({ app, page }) => {
  // Begun before the page opens and awaited after the login, so that a request sent while the tabs
  // are still loading is not missed.
  const next = page.waitForRequest(/findResourceByLoginUser/)
  await page.goto('/')
  // Blanks around the password are no part of it.
  await app.tryLogin('sales', ' 123456 ')
  expect((await next).headers()).toMatchObject({
    'x-access-token-header': expect.stringMatching(/./),
    'x-front-org-id-header': '1001',
    'x-merchant-code-header': 'MX1001',
  })
  await expect(page).toHaveURL(tabs)
  expect(await app.stored('role')).not.toHaveLength(0)
  // The whole storage is searched as one string, so the password is found under whichever key it
  // might lie.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('123456')
})

test('the icons have a font file of their own, for which the login need not wait; a lost answer does not keep it away', async ({ page }) => {
  await page.route(/\.woff2/, route => route.abort(), { times: 1 })
  // An aborted request has no response, so this resolves with the answer to a later attempt, not
  // with the one cut off above.
  const font = page.waitForResponse(/\.woff2/)
  await page.goto('/')
  expect((await font).ok()).toBe(true)
  // Until a face of the family is listed the expression gives undefined, and its status changes
  // some time after the file has come; the poll bridges both.
  await expect.poll(() => page.evaluate(() => [...document.fonts].find(({ family }) => family === 'vant-icon')?.status)).toBe('loaded')
})

test('a code sent to the phone opens the tabs', async ({ app, page }) => {
  const mobile = '19900000001'
  await page.goto('/')
  await page.getByRole('button', { name: '手机验证码登录' }).click()
  await page.getByPlaceholder('请输入手机号').fill(mobile)
  await page.getByRole('button', { name: '获取验证码' }).click()
  // The agreements are still open: agreeing goes on with the code, not with a login.
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await app.passVerification()
  await expect(page.getByText('发送短信成功')).toBeVisible()
  await expect(page.getByRole('button', { name: /重新获取5\ds/ })).toBeDisabled()

  const { code } = await app.operator<{ code: string }>(`sms/${mobile}`)
  await page.getByPlaceholder('请输入验证码').fill(code)
  await page.getByPlaceholder('请输入验证码').press('Enter')
  await expect(page).toHaveURL(tabs)
  expect(await app.stored('loginId')).toBeNull()
})

test('who has been taken on by another company confirms it and works there', async ({ app, page }) => {
  await page.goto('/')
  // Needed at both attempts: even with a wrong password the question comes first, and the refusal
  // follows the confirmation.
  const confirm = async () => {
    await expect(page.getByText('您当前已入职 “宁波沐溪医药有限公司”，是否登录该公司？')).toBeVisible()
    await page.getByRole('button', { name: '确认登录' }).click()
  }
  await app.tryLogin('joining', 'a wrong one')
  await confirm()
  await expect(page.getByText('账号或密码错误')).toBeVisible()
  await app.tryLogin('joining')
  await confirm()
  await expect(page).toHaveURL(tabs)
  expect(await app.stored('x-front-org-id-header')).toBe('1003')
})

const refused = {
  buyer: '请使用业务员身份登录',
  expired: '您的澜禾通账号已超过服务期限',
  nobody: '账号或密码错误',
}
for (const [account, reason] of Object.entries(refused)) {
  test(`the account "${account}" is told why it may not enter`, async ({ app, page }) => {
    await page.goto('/')
    await app.tryLogin(account)
    await expect(page.getByText(reason)).toBeVisible()
    // Storage is read once, without retrying, so the message has to be awaited first; before the
    // answer both keys would be empty anyway.
    expect(await app.stored('x-access-token-header')).toBeNull()
    expect(await app.stored('u-i')).toBeNull()
  })
}

/**
 * Each key completes a test title; its value holds the piece of path to intercept, the answer
 * given instead and the text to be shown. `as const` keeps these as tuples, so each position has
 * its own type when taken apart below.
 */
const broken = {
  'a user whom the server no longer knows': ['getFrontUserInfoVo', { json: { code: '1', msg: '无该用户信息' } }, '无该用户信息'],
  'an account past its term': ['front/checkLogin', { json: { code: '3', msg: '您的账号已超过服务期限，请联系管理员' } }, '您的澜禾通账号已超过服务期限'],
  'a record that is missing': ['getFrontUserInfoVo', { json: { code: '0', msg: '', data: null } }, '服务繁忙，请稍后再试'],
  'a web page in place of an answer': ['front/checkLogin', { contentType: 'text/html', body: '<h1>GENERAL</h1>' }, '服务繁忙，请稍后再试'],
} as const
for (const [trouble, [path, answer, told]] of Object.entries(broken)) {
  test(`a login that ends in ${trouble} is told, and nothing of it stays`, async ({ app, page }) => {
    await page.route(`**/${path}*`, route => route.fulfill(answer))
    await page.goto('/')
    await app.tryLogin('sales')
    await expect(page.getByText(told)).toBeVisible()
    expect(await app.stored('x-access-token-header')).toBeNull()
  })
}

test('closing the verification sends nothing, and the next attempt asks again', async ({ app, page }) => {
  const sent: string[] = []
  page.on('request', request => request.url().includes('/front/') && sent.push(request.url()))
  await page.goto('/')
  await app.submitLogin('sales')
  await page.frameLocator('iframe').getByRole('button', { name: '关闭' }).click()
  await expect(page.locator('iframe')).toHaveCount(0)
  // Checked before the second attempt, whose requests would land in the same array.
  expect(sent).toEqual([])
  await app.tryLogin('sales')
  await expect(page).toHaveURL(tabs)
})

test('a verification service that is down leaves the decision to the back end', async ({ app, page }) => {
  await app.operator('settings', { acceptCaptchaFallback: true })
  // An empty script arrives without an error but defines nothing, so the page has no verification
  // to show.
  await page.route('**/captcha/verify.js', route => route.fulfill({ contentType: 'text/javascript', body: '' }))
  const login = page.waitForRequest(/front\/login$/)
  await page.goto('/')
  await app.submitLogin('sales')
  expect((await login).headers()['x-validate-ticket']).toMatch(/^terror_1001_\d{10}$/)
  await expect(page).toHaveURL(tabs)
})
