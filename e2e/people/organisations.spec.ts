/*
 * Follows a user of two organisations who switches between them while answers fail or get lost,
 * the app is reloaded midway or the page is left early. `switchTo` picks and confirms; routes set
 * beforehand spoil `changeOrg` or the questions that follow it. The outcome is read from the
 * organisation header, 1001 for 浙江沐溪 and 1002 for 江西沐溪: once the server has switched, the app has
 * to end up there too.
 */
import type { Page } from '@playwright/test'
import type { SelectCustomer } from '../../src/records/customers/customer'
import { expect, test } from '../fixtures'

const tabs = /pages\/tab-bar\/index/
const orgHeader = 'x-front-org-id-header'

async function switchTo(page: Page, organisation: string) {
  await page.getByText(organisation, { exact: true }).click()
  await page.getByRole('button', { name: '确定' }).click()
}

test('a switch leaves nothing of the former organisation, and the way back restores its customer', async ({ app, page }) => {
  await app.signIn('twoorgs', 'KH20043')
  const served = await app.stored('selectCustomer') as SelectCustomer
  await expect(page.getByText(served.buyersNm, { exact: true })).toBeVisible()

  // The header picks out the first request made for the new organisation; its merchant code must
  // have changed along with it, so that no request mixes the two.
  const first = page.waitForRequest(request => request.headers()[orgHeader] === '1002')
  await page.getByRole('button', { name: '浙江沐溪' }).click()
  await switchTo(page, '江西沐溪')
  expect((await first).headers()).toMatchObject({ 'x-merchant-code-header': 'MX1002' })
  await expect(page.getByText('请选择您要服务的客户')).toBeVisible()
  await expect(page.getByText(served.buyersNm)).toBeHidden()
  expect(await app.stored('selectCustomer')).toBeNull()
  await page.getByRole('button', { name: '取消' }).click()

  const announced = page.waitForRequest(/selectBranch/)
  await page.getByRole('button', { name: '江西沐溪' }).click()
  // The way back also loses its answer, so the customer has to return even though the app must
  // learn of the switch by another request.
  await app.loseAnswer(/changeOrg/)
  await switchTo(page, '浙江沐溪')
  expect((await announced).url()).toContain(served.ettleAccountId)
  expect((await announced).headers()[orgHeader]).toBe('1001')
  await expect(page).toHaveURL(tabs)
  await expect(page.getByText(served.buyersNm)).toBeVisible()
})

test('a switch whose new data does not arrive can be finished', async ({ app, page }) => {
  await app.as('twoorgs')
  await app.open('pagesMemSetting/merchant-list/index')
  // The home asks for the same record: only the question after the switch fails.
  const fail = () => page.route('**/getFrontUserInfoVo', route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
  await page.route('**/changeOrg*', async (route) => {
    // The order counts: the switch is done on the server, then the failure is armed, then the app
    // gets its answer. Armed sooner, the failure could be spent on another request for the record;
    // later, the app might already have asked.
    const response = await route.fetch()
    await fail()
    await route.fulfill({ response })
  })
  await switchTo(page, '江西沐溪')
  // The failing route was good for one request, so the repeated question reaches the server.
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page).toHaveURL(tabs)
  expect(await app.stored(orgHeader)).toBe('1002')
})

test('a switch that nobody could confirm is followed once the home is there again', async ({ app, page }) => {
  await app.signIn('twoorgs')
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '浙江沐溪' }).click()
  // The page has to be filled before `getOrgNameList` is cut off below.
  await expect(page.locator('.van-cell').filter({ hasText: '当前登录' })).toContainText('浙江沐溪')
  await app.loseAnswer(/changeOrg/)
  await page.route(/getOrgNameList/, route => route.abort())
  await switchTo(page, '江西沐溪')
  await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible({ timeout: 20_000 })
  await page.unroute(/getOrgNameList/)
  // The home learns of it by the first answer; the next one, with the new data, is lost.
  let asked = 0
  // Counts the requests: the first passes, the second is aborted, and from the third on they pass
  // again, so the retry can succeed.
  await page.route('**/getFrontUserInfoVo', route => ++asked === 2 ? route.abort() : route.continue())
  await page.goBack()
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByRole('button', { name: '江西沐溪' })).toBeVisible()
  expect(await app.stored(orgHeader)).toBe('1002')
})

test('who has left before a switch is confirmed is led into the new organisation', async ({ app, page }) => {
  await app.signIn('twoorgs')
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '浙江沐溪' }).click()
  await app.loseAnswer(/changeOrg/)
  const questions = /getOrgNameList|getFrontUserInfoVo/
  await expect(page.locator('.van-cell').filter({ hasText: '当前登录' })).toContainText('浙江沐溪')
  await page.route(questions, route => route.abort())
  // Set up after the page has shown the current organisation, so it catches the question about the
  // switch and not the one that filled the page.
  const isLookedFor = page.waitForRequest(/getOrgNameList/)
  await switchTo(page, '江西沐溪')
  await isLookedFor
  const isBack = page.waitForRequest(/getFrontUserInfoVo/)
  await page.goBack()
  // The connection comes back after the home has asked in vain, so the app has to recover from
  // that failure by itself.
  await isBack
  await page.unroute(questions)
  await expect(page.getByRole('button', { name: '江西沐溪' })).toBeVisible()
  expect(await app.stored(orgHeader)).toBe('1002')
})

test('whoever starts the app anew before his switch has reached the server is led into the new organisation once it has', async ({ app, page }) => {
  await app.as('twoorgs')
  await app.open('pagesMemSetting/merchant-list/index')
  const current = page.locator('.van-cell').filter({ hasText: '当前登录' })
  // Holds the request back while the page reloads and shows the old organisation, and then sends
  // it on. The app has thus started anew before the server hears of the switch, and no answer to
  // it comes.
  await page.route('**/changeOrg*', async (route) => {
    await page.reload()
    await expect(current).toContainText('浙江沐溪')
    await route.fetch()
  }, { times: 1 })
  await switchTo(page, '江西沐溪')
  // The app gives it seven seconds to arrive.
  await expect(page).toHaveURL(tabs, { timeout: 30_000 })
  expect(await app.stored(orgHeader)).toBe('1002')
})

for (const step of ['changeOrg', 'getFrontUserInfoVo']) {
  test(`whoever starts the app anew while it waits for ${step} is in the new organisation`, async ({ app, page }) => {
    await app.as('twoorgs')
    await app.open('pagesMemSetting/merchant-list/index')
    // The server does its work, but the route is not fulfilled, so the app goes on waiting.
    // `asked` resolves when the server has answered, which puts the reload after the switch on the
    // server and before the app knows the outcome.
    const asked = new Promise<void>(resolve =>
      void page.route(`**/${step}*`, route => void route.fetch().then(() => resolve()), { times: 1 }))
    await switchTo(page, '江西沐溪')
    await asked
    await page.reload()
    await expect(page.locator('.van-cell').filter({ hasText: '当前登录' })).toContainText('江西沐溪')
    expect(await app.stored(orgHeader)).toBe('1002')
  })
}
