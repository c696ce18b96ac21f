/*
 * Tests which customer the user serves: the choice, its check, its announcement to the server and
 * its survival through reloads, logins and lost answers. Most of the tests sign in, answer the
 * first question and take the top row, and then disturb a second choice. The choice goes through
 * two requests, checkBuyersInfo and then selectBranch, and the tests step in at one or the other.
 * Where a phone is played, its links and messages open pages in the middle of that course.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

const list = /selectCustomer/
const served = (page: Page) => page.getByRole('button', { name: '当前报计划客户' })
const rows = (page: Page) => page.getByRole('article')
/**
 * Takes the uppermost row, so what it chooses depends on the list: the first customer at the
 * start, the one found after a search.
 */
const choose = (page: Page) => page.getByRole('button', { name: '选择', exact: true }).first().click()

/** Whoever serves nobody yet is led to the list. */
const toFirstChoice = (page: Page) => page.getByRole('alertdialog', { name: '提示' }).getByRole('button', { name: '确定' }).click()

async function search(page: Page, text: string) {
  await page.locator('.nav-title').getByRole('button', { name: '搜索' }).click()
  await page.getByPlaceholder('输入客户名称/编码搜索').fill(text)
  await page.keyboard.press('Enter')
  // Waits until the list has shrunk to the one found. A choice made sooner would take the top row
  // of the former list.
  await expect(rows(page)).toHaveCount(1)
}

test('the customer switched to is served on after a reload and after a new login', async ({ app, page }) => {
  await app.signIn()
  await toFirstChoice(page)
  await choose(page)
  await expect(served(page)).toContainText('宁波禾岭平价药房')

  await served(page).click()
  await search(page, 'KH20004')
  await choose(page)
  await expect(served(page)).toContainText('杭州杏陌大药房')
  await page.reload()
  await expect(served(page)).toContainText('杭州杏陌大药房')

  await app.open('pagesMemSetting/changeInfo/security')
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  // Set up before the login, which has to tell the server again whom the user serves.
  const announced = page.waitForResponse(/selectBranch/)
  await app.tryLogin('sales')
  expect(String((await (await announced).json()).code)).toBe('0')
  await expect(served(page)).toContainText('杭州杏陌大药房')
})

test('a refused switch leaves the former customer in force', async ({ app, page }) => {
  await app.signIn()
  await toFirstChoice(page)
  await choose(page)
  await served(page).click()
  await search(page, 'KH20012')
  await choose(page)
  await expect(page.getByText('该客户的结算账户已冻结')).toBeVisible()
  // After the refusal the list stays open, so another customer could be chosen right away.
  await expect(page).toHaveURL(list)
  await page.getByRole('button', { name: '返回' }).click()
  await expect(served(page)).toContainText('宁波禾岭平价药房')
})

test('a switch whose answer is lost is followed to its end before anything is read for the customer', async ({ app, page }) => {
  // Triples the time limit, as the page tries several times before it gives up.
  test.slow()
  await app.signIn()
  await toFirstChoice(page)
  await choose(page)
  await served(page).click()
  await search(page, 'KH20004')
  // The server hears every try, the phone no answer.
  await page.route(/selectBranch/, async (route) => {
    // The request is really made, so the server switches, and only the phone's side is cut off.
    await route.fetch()
    await route.abort()
  })
  await choose(page)
  await app.says('网络异常，客户切换尚未确认')

  await page.unroute(/selectBranch/)
  const asked: string[] = []
  // Notes the three addresses of interest in the order of their answers, with an empty text for
  // the others. From '', selectBranch, getCart the first that counts is selectBranch.
  page.on('response', response => asked.push(response.url().match(/selectBranch|pageIndexProduct|getCart/)?.[0] ?? ''))
  await page.reload()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(served(page)).toContainText('杭州杏陌大药房')
  await expect.poll(() => asked.filter(Boolean)).toEqual(expect.arrayContaining(['pageIndexProduct', 'getCart']))
  // Goods and cart may be read only after the switch is settled, or they would belong to the wrong
  // customer.
  expect(asked.find(Boolean)).toBe('selectBranch')
})

test('who goes back before a customer has been checked keeps his own; a missing licence is named', async ({ app, page }) => {
  await app.signIn()
  await toFirstChoice(page)
  await choose(page)
  await served(page).click()
  await search(page, 'KH20004')
  let asked = 0
  page.on('request', request => request.url().includes('selectBranch') && asked++)
  // Goes back while the check is held, then lets it through, so a good answer arrives for a choice
  // the user has left.
  await page.route(/checkBuyersInfo/, async (route) => {
    await page.goBack()
    await route.fallback()
  }, { times: 1 })
  await choose(page)
  await app.says('客户未切换')
  await page.goBack()
  await expect(served(page)).toContainText('宁波禾岭平价药房')
  // The server must not hear of the switch either, or phone and server would serve different
  // customers.
  expect(asked).toBe(0)

  // The refusal names the licence in its message, and the page has to pick that name out for its
  // own text.
  await page.route(/checkBuyersInfo/, route => route.fulfill({ json: { code: '8', msg: '客户缺少药品经营许可证，暂无法加购' } }))
  await served(page).click()
  await choose(page)
  await expect(page.getByText('该客户资质不全：药品经营许可证')).toBeVisible()
})

test('a customer is served all the same when a message is opened right after he was chosen', async ({ app, page }) => {
  const phone = await playPhone(page, 'android')
  await app.signIn()
  await toFirstChoice(page)
  // The message is opened while the check is held, and the check goes on only when the complaint
  // is on the screen. So the answer meets a page other than the one that asked.
  await page.route(/checkBuyersInfo/, async (route) => {
    await phone.emit('PushNotifications.pushNotificationActionPerformed', {
      notification: { data: { forwardType: 'COMPLAINT', forwardObjectId: 'ts1001' } },
    })
    await expect(page).toHaveURL(/complaint-detail/)
    await route.continue()
  })
  await choose(page)
  await app.says('切换客户成功')
  await expect(page).toHaveURL(/complaint-detail/)
  // The back button of the phone leads from the complaint to the start page, where the choice has
  // taken effect.
  await phone.emit('App.backButton')
  await expect(served(page)).toContainText('宁波禾岭平价药房')
})

test('who is chosen while another customer is still being checked stays served', async ({ app, page }) => {
  const phone = await playPhone(page, 'android')
  await app.signIn()
  await toFirstChoice(page)
  // Covered pages stay in the document, and two lists are open here, so the rows must come from
  // the uppermost.
  const front = page.locator('.page-window:not(.covered)')
  // Holds the first choice and makes the second one meanwhile. The handler is spent on its first
  // use, so the check of the second customer passes and doesn't wait for itself.
  await page.route(/checkBuyersInfo/, async (route) => {
    await phone.emit('App.appUrlOpen', { url: 'lht://pagesSalesman/salesman/customer/selectCustomer?entry=Y&type=choose' })
    await phone.emit('App.appStateChange', { isActive: true })
    await expect(page).toHaveURL(/entry=Y/)
    await front.getByRole('article').filter({ hasText: 'KH20004' }).getByRole('button', { name: '选择' }).click()
    await expect(page).not.toHaveURL(/entry=Y/)
    await route.continue()
  }, { times: 1 })
  // Waits for the late answer about the first customer, told by the missing id of the second.
  // Without it the test might end before that answer could do harm.
  const checked = page.waitForResponse(answer =>
    answer.url().includes('checkBuyersInfo') && !answer.url().includes('b1004'))
  await choose(page)
  await checked
  await expect(page.getByText('加载中')).toBeHidden()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(served(page)).toContainText('杭州杏陌大药房')
})

test('a page that a link opens over the question for a customer asks for one itself', async ({ app, page }) => {
  const phone = await playPhone(page, 'android')
  await app.signIn()
  const question = page.getByRole('alertdialog', { name: '提示' })
  await expect(question).toBeVisible()
  // The link opens over the question still standing, which therefore can't be answered there;
  // putting goods into the cart has to raise one anew.
  await phone.emit('App.appUrlOpen', { url: 'lht://pages/index/goodsDetails?productId=p1016' })
  await phone.emit('App.appStateChange', { isActive: true })
  await page.getByRole('button', { name: '加入购物车' }).click()
  await page.getByRole('button', { name: '加车并结算' }).click()
  await question.getByRole('button', { name: '确定' }).click()
  await choose(page)
  await expect(page).toHaveURL(/addCart/)
  // His own prices come first.
  await expect(page.getByText('选择客户后显示')).toBeHidden()
  await expect(page.getByText('采购客户：').locator('..')).toContainText('宁波禾岭平价药房')
})

test('a page of the list that has failed is asked for again, and no customer is skipped', async ({ app, page }) => {
  await page.route(/pageSelectEttleAccount/, (route) => {
    // Only the second page fails; the first must load, as its answer gives the total used at the
    // end.
    const isSecond = route.request().postDataJSON().pageNum === 2
    return isSecond ? route.fulfill({ json: { code: '1', msg: '服务繁忙' } }) : route.fallback()
  })
  await app.signIn()
  const first = page.waitForResponse(/pageSelectEttleAccount/)
  await toFirstChoice(page)
  const { data: { total } } = await (await first).json()
  const rows = page.locator('.page-window:not(.covered) .lazy-row')
  const last = rows.last()
  await last.scrollIntoViewIfNeeded()
  const retry = page.getByRole('button', { name: '加载失败，点击重试' })
  await retry.waitFor()
  await page.unroute(/pageSelectEttleAccount/)
  const again = page.waitForRequest(/pageSelectEttleAccount/)
  await retry.click()
  // Must be 2 again. Had the counter moved on to 3, the customers of the second page would be
  // missing without a sign.
  expect((await again).postDataJSON().pageNum).toBe(2)

  // Each round scrolls to what is then the last row and so loads a further page; the short wait
  // inside lets the rounds follow quickly until the end is reached.
  await expect(async () => {
    await last.scrollIntoViewIfNeeded()
    await expect(page.getByText('没有更多了')).toBeVisible({ timeout: 300 })
  }).toPass()
  // Counts different codes and not rows, so a customer shown twice can't hide one that is missing.
  const codes = async () => new Set((await rows.allTextContents()).flatMap(text => text.match(/KH\d+/g) ?? []))
  await expect.poll(async () => (await codes()).size).toBe(Number(total))
})

test('what has failed beside a record or a list is not missing after the next try', async ({ app, page }) => {
  await app.signIn()
  const retry = page.getByRole('button', { name: '重试' })
  // Breaks the first request to each of the paths, opens the page and taps retry once. That one
  // tap has to fetch again everything that failed.
  const openOnBrokenLine = async (address: string, ...paths: RegExp[]) => {
    for (const path of paths)
      await page.route(path, route => route.abort('failed'), { times: 1 })
    await app.open(address)
    await retry.click()
  }
  const own = 'pagesMemSetting/team-management/person-detail?pageType=main&salesmanId=s1&salesmanType=SALESMAN'
  await openOnBrokenLine(own, /findTeamUserBasicInfo/, /findTeamSalesmanPayMentRel/)
  await expect(page.getByText(/货到付款/)).toBeVisible()
  await openOnBrokenLine('pagesMemSetting/credit-application/index', /create-list/, /myapply/)
  await expect(page.getByRole('button', { name: '发起申请' })).toBeVisible()
  // The $ keeps the first pattern off the second address, which begins with the same words;
  // otherwise one request could use up both failures.
  await openOnBrokenLine('pagesMemSetting/today-data/index?pageType=month', /todayOrderDetails$/, /todayOrderDetailsStateNumber/)
  await expect(page.getByText(/^\s*未开票\s*\d/)).toBeVisible()
  await openOnBrokenLine('pagesSalesman/salesman/customer/selectCustomer', /license\/type\/value/, /pageSelectEttleAccount/)
  await page.getByRole('button', { name: '筛选' }).click()
  // The filter has a retry of its own, because the types of licence are loaded apart from the
  // list.
  await retry.click()
  await expect(page.getByRole('button', { name: '连锁公司' })).toBeVisible()
})
