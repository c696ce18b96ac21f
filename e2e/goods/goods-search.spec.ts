/*
 * Follows the salesman through the search for goods: suggestions and history, filters, sort
 * orders, the way back from a product, and varieties not on file. Each test begins signed in, with
 * the question of whom to serve dismissed, and then opens its own list. Several tests hold back,
 * cut off or change an answer of the server, to tell what the app shows from its own memory from
 * what it has asked for anew.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const goods = (page: Page) => page.getByRole('article')
/**
 * If more than one page has such a field in the document, the last one is meant.
 */
const box = (page: Page) => page.getByPlaceholder('输入商品名称/商品编号/厂家/功效').last()
/**
 * Unlike the two above, this one acts at once and returns a promise, so it has to be awaited.
 */
const search = (page: Page) => page.getByRole('button', { name: '搜索', exact: true }).click()

test.beforeEach(async ({ app, page }) => {
  await app.signIn()
  // Whom he wants to serve.
  await page.getByRole('button', { name: '取消' }).click()
})

test('a search answers while the salesman types, and is remembered', async ({ app, page }) => {
  await app.open('pages/search/searchCodePage?entry=search')
  await expect(box(page)).toBeFocused()
  // Typed key by key, as suggestions come while he types; the letters are the initials of 阿莫西林.
  await box(page).pressSequentially('amxl 0.5')
  await page.getByRole('button', { name: '0.5g*20粒' }).click()

  await expect(page).toHaveURL(/goodsList/)
  await expect(box(page)).toHaveValue('阿莫西林胶囊 0.5g*20粒')
  await expect(goods(page).first()).toContainText('阿莫西林胶囊')
  // Begun before the search, or the answer could slip by. It waits for a history that already
  // holds the new word, not just for any history.
  const kept = page.waitForResponse(async answer =>
    answer.url().includes('pageUserProductHistory') && (await answer.text()).includes('维生素'))
  await box(page).fill('维生素')
  await page.keyboard.press('Enter')
  await expect(goods(page).first()).toContainText('维生素')

  // It stands there before it is asked for again, and moves no other one under the finger.
  await kept
  // The next request for the history fails, so the entry seen after the step back can't come from
  // that request.
  await page.route(/pageUserProductHistory/, route => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page.getByRole('button', { name: /^维生素/ })).toBeVisible()
  await page.getByRole('button', { name: '阿莫西林胶囊 0.5g*20粒' }).click()
  await expect(page).toHaveURL(/goodsList/)
  await expect(goods(page).first()).toContainText('阿莫西林胶囊')
  await page.getByRole('button', { name: '返回' }).click()

  await page.getByRole('button', { name: '删除搜索历史' }).click()
  // While deleting, a tap on an entry removes it instead of searching for it.
  await page.getByRole('button', { name: /^维生素/ }).click()
  await expect(page.getByRole('button', { name: /^维生素/ })).toBeHidden()
  await page.getByRole('button', { name: '删除全部' }).click()
  await expect(page.getByText('搜索历史')).toBeHidden()
})

test('filters stay in force and marked; their count is what the list then holds', async ({ app, page }) => {
  await app.open('pages/search/searchCodePage')
  await page.getByRole('button', { name: '处方RX' }).click()
  const filter = page.getByRole('button', { name: /^筛选/ })
  await expect(filter).toHaveAttribute('aria-pressed', 'true')
  await box(page).fill('片')
  await search(page)
  await expect(filter).toHaveAttribute('aria-pressed', 'true')

  await filter.click()
  const drawer = page.getByRole('dialog')
  await expect(drawer.getByRole('button', { name: '处方RX' })).toHaveAttribute('aria-pressed', 'true')
  await drawer.getByRole('button', { name: '大于一年' }).click()
  const counted = drawer.getByRole('button', { name: /共\d+个商品/ })
  await expect(counted).toBeVisible()
  // Listens before the tap that asks for the list. The total in the answer is compared, not the
  // number of cards on the screen.
  const answer = page.waitForResponse(/pageIndexProduct/)
  const promised = Number((await counted.innerText()).match(/\d+/)![0])
  await counted.click()
  expect(Number((await (await answer).json()).data.total)).toBe(promised)

  // Leaving the drawer by its side applies nothing.
  await filter.click()
  await drawer.getByRole('button', { name: '重置' }).click()
  // The back key closes only the drawer. The reset was not confirmed, so the filter button stays
  // pressed.
  await page.goBack()
  await expect(drawer).toBeHidden()
  await expect(filter).toHaveAttribute('aria-pressed', 'true')
})

test('a maker found by name gives way to another', async ({ app, page }) => {
  await app.open('pagesOrder/goodsList')
  await box(page).fill('云栖渡')
  await page.getByRole('button', { name: '云栖渡制药' }).click()
  await expect(goods(page).first()).toContainText('云栖渡制药')
  await page.getByRole('button', { name: /^筛选/ }).click()
  const drawer = page.getByRole('dialog')
  await expect(drawer.getByRole('button', { name: '云栖渡制药' })).toHaveAttribute('aria-pressed', 'true')
  await drawer.getByRole('button', { name: '云栖渡制药' }).click()
  // Waits for a count of three digits or more: 共12个商品 doesn't match, 共100个商品 does. So the drawer
  // has counted without the maker before the button is tapped.
  await expect(drawer.getByRole('button', { name: /共\d{3,}个商品/ })).toBeVisible()
  await drawer.getByRole('button', { name: /个商品/ }).click()
  await expect(box(page)).toHaveValue('')
  await expect(goods(page).first()).not.toContainText('云栖渡制药')
})

test('each order begins anew, and a late answer to the former question is left out', async ({ app, page }) => {
  await app.open('pagesOrder/goodsList')
  await goods(page).first().waitFor()
  let release = () => {}
  // Holds only the first question, the one by sales, until `release` is called. That function does
  // nothing before the request has arrived here, as only then is it replaced.
  await page.route('**/pageIndexProduct', async (route) => {
    await new Promise<void>((resolve) => { release = resolve })
    await route.fallback()
  }, { times: 1 })
  await page.getByRole('tab', { name: '销量' }).click()
  await expect(goods(page)).toHaveCount(0)
  await page.getByRole('tab', { name: '价格' }).click()
  const asked: object[] = []
  page.on('request', request => request.url().includes('pageIndexProduct') && asked.push(request.postDataJSON().condition))
  await page.getByRole('button', { name: '价格从低到高' }).click()
  // Let go only after the order by price has been chosen, so that the answer to the former
  // question comes late.
  release()
  await expect(goods(page)).not.toHaveCount(0)
  expect(asked[0]).toMatchObject({ priceSort: 'ASC' })
  expect(asked[0]).not.toHaveProperty('salesVolumeSort')

  await page.getByRole('tab', { name: '默认' }).click()
  await page.getByRole('tab', { name: '默认' }).click()
  await page.getByRole('option', { name: '按库存数量升序' }).click()
  await expect(page.getByRole('tab', { name: '按库存升序' })).toBeVisible()
  // Ascending by stock, so goods without any must come first.
  await expect(goods(page).first()).toContainText(/总库存：0|零库存品种/)
})

for (const list of ['pagesOrder/goodsList', 'pagesSalesman/salesman/customer/customerOrderUp']) {
  test(`who comes back to ${list} from a product finds his place, and goods as they are now`, async ({ app, page }) => {
    await app.open(list)
    // The slash and the dot belong to the pattern: without the dot, p10450 would fit too.
    const place = goods(page).filter({ has: page.locator('img[src*="/p1045."]') })
    // Scrolls to the last card again and again, so that the list loads on until the product is
    // there. The short timeout makes each round give up quickly and scroll once more.
    await expect(async () => {
      await goods(page).last().scrollIntoViewIfNeeded()
      await expect(place).toBeVisible({ timeout: 100 })
    }).toPass()
    await place.scrollIntoViewIfNeeded()
    const top = async () => (await place.boundingBox())?.y
    const before = await top()
    await place.getByRole('heading').click()
    await expect(page.getByRole('button', { name: '加入购物车' })).toBeVisible()

    // Set only when the product is open, and for every answer from then on: the new spec on the
    // card proves that the goods were asked for again on the way back.
    await page.route('**/pageIndexProduct', async (route) => {
      const answer = await (await route.fetch()).json()
      for (const record of answer.data.records)
        record.spec = '新包装'
      await route.fulfill({ json: answer })
    })
    await page.goBack()
    await expect(place).toContainText('新包装')
    // A precision of -1 allows less than 5 pixels of difference: from 300, 304 passes and 306
    // fails.
    expect(await top()).toBeCloseTo(before!, -1)
  })
}

test('varieties that are not on file are found, but lead nowhere', async ({ app, page }) => {
  await app.open('pagesOrder/variety-inquiry/index')
  const find = page.getByRole('button', { name: '搜索' }).first()
  await find.click()
  const form = page.getByRole('dialog')
  await form.getByPlaceholder('输入商品编码/名称搜索').fill('SP100031')
  await page.keyboard.press('Enter')
  await expect(form).toBeHidden()
  await expect(goods(page)).toHaveCount(1)
  await page.getByRole('img', { name: '未建档' }).waitFor()
  await goods(page).getByRole('heading').click()

  // This tap also proves that the one on the heading led nowhere, for the search button and its
  // form must still be here.
  await find.click()
  await form.getByText('仅查看已建档品种').click()
  await form.getByRole('button', { name: '搜索' }).click()
  await expect(page.getByText('很遗憾没有查找到您输入的信息')).toBeVisible()
  await find.click()
  await form.getByRole('button', { name: '重置' }).click()
  // A second card shows that the reset has lifted the search for a single number.
  await expect(goods(page).nth(1)).toBeVisible()
})
