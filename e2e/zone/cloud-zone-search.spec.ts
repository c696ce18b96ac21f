/*
 * Narrows searches in the zone by quick filters, labels, price and maker, and checks that a choice
 * reaches the list only on confirmation. The first test collects the bodies of the list requests
 * to tell a filter merely touched from one in force. The others let the count or the loading of
 * data fail and expect the page to stay usable, and one opens an article.
 */
import { expect, test } from '../fixtures'

test('a search in the zone is narrowed step by step, and only what is confirmed counts', async ({ app, page }) => {
  test.slow()
  await app.as('cloud')
  await app.open('pagesLC/search/index')
  await page.getByPlaceholder('请输入商品名称/商品编码/厂家名称').fill('片')
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  await expect(page).toHaveURL(/search-result/)

  const goods = page.getByRole('article')
  await expect(goods.first()).toContainText('片')
  // Filled from here on, after the first results are shown, so the search itself is not counted.
  const lists: string[] = []
  page.on('request', request => request.url().includes('product/pageList') && lists.push(request.postData() ?? ''))

  // A look at the areas takes the order back, so that a tap on it chooses it again.
  const usual = page.getByRole('button', { name: '综合排序' })
  await page.getByRole('button', { name: '可调货地区' }).click()
  await expect(usual).toHaveAttribute('aria-pressed', 'false')
  await usual.click()
  await expect(usual).toHaveAttribute('aria-pressed', 'true')
  await expect.poll(() => lists.length).toBe(1)
  // Emptied in place, because the listener keeps pushing into this same array.
  lists.length = 0

  await page.getByRole('button', { name: '适用人群' }).click()
  await page.getByRole('button', { name: '儿童' }).click()
  // Fits a button that carries a count, such as 确定(12件商品) or 确定(99+件商品).
  const confirm = page.getByRole('button', { name: /^确定\(\d+\+?件商品\)$/ })
  await expect(confirm).toBeEnabled()
  // Choosing a label has changed the count on the button but must not have asked for a new list.
  expect(lists).toEqual([])
  await confirm.click()
  await expect.poll(() => lists.length).toBe(1)
  expect(JSON.parse(lists[0]!).condition).toMatchObject({ searchName: '片', labelCodes: [[expect.any(String)]] })
  await expect(goods.first()).toContainText('儿童')

  await page.getByRole('button', { name: '筛选' }).click()
  const drawer = page.getByRole('dialog', { name: '筛选' })
  await drawer.getByPlaceholder('最低价').fill('50')
  // A highest price of 2 under a lowest of 50 is refused. Both fields are then cleared, so that
  // only the maker narrows the list below.
  await drawer.getByPlaceholder('最高价').fill('2')
  await expect(page.getByText('请输入正确的价格')).toBeVisible()
  await drawer.getByPlaceholder('最高价').fill('')
  await drawer.getByPlaceholder('最低价').fill('')
  await drawer.getByRole('button', { name: '更多' }).last().click()
  const makers = page.getByRole('dialog', { name: '厂牌' })
  await makers.getByPlaceholder('请输入厂牌名称搜索').fill('制药')
  await makers.getByRole('button', { name: '搜索', exact: true }).click()
  const maker = makers.locator('.value-chips button').last()
  // Read while the dialog is open, since the maker is whichever stands last among those found; the
  // goods are checked against it later.
  const name = await maker.innerText()
  await maker.click()
  await makers.getByRole('button', { name: '确定' }).click()
  await expect(makers).toBeHidden()
  await expect(drawer).toContainText('(已选：1)')
  await drawer.getByRole('button', { name: /^确定\(/ }).click()
  await expect(goods.first()).toContainText(name)

  await page.getByRole('button', { name: '返回', exact: true }).click()
  await expect(page.getByRole('heading', { name: '搜索历史' })).toBeVisible()
  await expect(page.getByRole('button', { name: '片', exact: true })).toBeVisible()
})

test('a quick filter is in force at once and can be taken back, also when nothing can be counted', async ({ app, page }) => {
  await app.as('cloud')
  await app.open('pagesLC/search/index')
  await page.getByRole('button', { name: '甲OTC' }).click()
  const type = page.getByRole('button', { name: '处方类型' })
  await expect(type).toHaveAttribute('aria-pressed', 'true')
  await expect(page.getByRole('article').first()).toContainText('甲OTC')
  // Without a count the button reads plain 确定, which is why it is looked for by its exact name
  // below.
  await page.route(/product\/pageCount/, route => route.abort())
  await type.click()
  await page.getByRole('button', { name: '重置' }).click()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await expect(type).toHaveAttribute('aria-pressed', 'false')
})

test('an article of the zone\'s office', async ({ app, page }) => {
  await app.as('cloud')
  await app.open('pagesLC/customize-info/index?id=za1&title=调货流程')
  await expect(page.getByRole('heading', { name: '集团内部调货流程' })).toBeVisible()
})

test.describe('after a broken line', () => {
  // Each row gives a name for the title, the address to open, the requests to break and a text
  // that only shows once they have succeeded.
  for (const [name, address, path, missing] of [
    ['the filters of a search', 'pagesLC/search/index', /labelQuery|product\/pageList/, '剂型'],
    ['the prices of the others', 'pagesLC/price-comparison/index?productCode=SP100001', /getInfoByCode|findByParamNm/, 'ERP批发价'],
  ] as const) {
    test(`another try also brings ${name}`, async ({ app, page }) => {
      await app.as('cloud')
      await page.route(path, route => route.abort())
      await app.open(address)
      const again = page.getByRole('button', { name: '重试' })
      await expect(again).toBeVisible()
      // The line must be whole again before the button is pressed, or the second try would be
      // aborted too.
      await page.unroute(path)
      await again.click()
      await expect(page.getByText(missing).first()).toBeVisible()
    })
  }
})
