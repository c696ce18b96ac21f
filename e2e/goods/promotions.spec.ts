/*
 * Follows promotions from where a salesman finds them to the cart, the order or the poster: flash
 * sales, combinations, group buys and zones. Each test begins signed in and serving KH20001, and
 * goes on through the activity centre or straight to the address of a promotion. What was bought
 * is checked against the request sent or against the cart as the server reports it, not just
 * against messages on the screen.
 */
import type { Page } from '@playwright/test'
import { readFile } from 'node:fs/promises'
import { serveElsewhere } from '../cart/cart-steps'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'
import { codesIn } from '../../backend/files/read-codes'

interface CartLine { drugNm?: string, shoppingCartItemType: string, quantity: number, originalUnitPrice?: string }

test.beforeEach(async ({ app }) => {
  // Triples the time limit of each test here, as the hook runs for every one of them.
  test.slow()
  await app.signIn('sales', 'KH20001')
})

async function openCentre(page: Page) {
  await page.getByRole('button', { name: '更多工具' }).click()
  await page.getByRole('button', { name: '活动中心' }).click()
}

/** What the server has put into the cart, as the cart page is told. */
async function cartLines(page: Page): Promise<CartLine[]> {
  // The blank page ends the running app before the wait is set up, so the answer caught below
  // belongs to the freshly loaded one. The caller is left on the start page and has to find its
  // way back if it wants to go on.
  await page.goto('about:blank')
  const answer = page.waitForResponse(/normalShoppingFlow\/getCart/)
  await page.goto('/')
  return (await (await answer).json()).data.itemList
}

test('from the activity centre through a flash sale into the cart, at the price that was offered', async ({ page }) => {
  await openCentre(page)
  await expect(page.getByRole('heading', { name: '限时折扣' }).first()).toBeVisible()
  await page.getByRole('tab', { name: '限时秒杀' }).click()
  await expect(page.getByRole('heading', { name: '限时折扣' })).toHaveCount(0)
  await page.getByText('最后两小时').click()

  const rows = page.getByRole('article')
  await page.getByRole('button', { name: '筛选' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '抗感染' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  // Once a single row is left, the locator can be used below without first(); with more rows
  // Playwright would refuse to act on it.
  await expect(rows).toHaveCount(1)
  // The heading puts the kind of medicine before the name, so RX 某药 becomes 某药.
  const name = (await rows.getByRole('heading').innerText()).replace(/^(RX|甲OTC|乙OTC)\s*/, '')
  await rows.getByRole('button', { name: '加购' }).click()
  // Taken before the goods go into the cart, as this is the offer that the cart has to keep.
  const price = await page.getByRole('button', { name: /活动价/ }).innerText()
  await page.getByRole('button', { name: '加入购物车' }).click()
  await expect(page.getByText('添加成功')).toBeVisible()

  const [line] = await cartLines(page)
  // Checked this way round because the heading may hold more than the bare name in the cart.
  expect(name).toContain(line!.drugNm)
  expect(price).toContain(`¥${line!.originalUnitPrice}`)
})

test('two sets of a combination without one of its goods', async ({ page }) => {
  await openCentre(page)
  await page.getByRole('tab', { name: '优惠套餐' }).click()
  await page.getByRole('tab', { name: '慢病搭配套餐' }).click()
  const sum = page.getByText('组合价：')
  const whole = await sum.innerText()
  await page.getByRole('checkbox').first().click()
  await expect(sum).not.toHaveText(whole)
  await page.getByRole('button', { name: '加购' }).click()
  // Raises the number of sets from 1 to 2.
  await page.getByRole('button', { name: '增加' }).click()

  const added = page.waitForRequest(/addItem/)
  await page.getByRole('button', { name: '确认' }).click()
  const { skuIdList, quantity } = (await added).postDataJSON()
  // Three different SKUs remain after one was unticked, and the 2 counts sets, not single goods.
  expect([new Set(skuIdList).size, quantity]).toEqual([3, 2])
  await expect(page.getByText('加入购物车成功')).toBeVisible()
  await expect(page.getByRole('alertdialog')).toBeHidden()
  const lines = await cartLines(page)
  // The whole set is one line of the cart. Comparing the full list also proves that its goods were
  // not added as separate lines.
  expect(lines.map(line => [line.shoppingCartItemType, Number(line.quantity)])).toEqual([['COLLOCATE_DISCOUNT_PACKAGE', 2]])
})

test('sets that one customer wanted are not asked about once another is served, who is shown the same', async ({ page }) => {
  const phone = await playPhone(page, 'android')
  // Loaded again so that the app starts with the phone already in place; the same phone later
  // carries the change of customer.
  await page.reload()
  await openCentre(page)
  await page.getByRole('tab', { name: '优惠套餐' }).click()
  await page.getByRole('tab', { name: '慢病搭配套餐' }).click()
  await page.getByRole('button', { name: '加购' }).click()
  await expect(page.getByRole('alertdialog')).toContainText('采购客户：宁波禾岭平价药房')
  await serveElsewhere(page, phone, 'KH20004')
  // The dialog names the customer it was opened for, so it may not outlive him. The tab that was
  // chosen has nothing to do with the customer and stays.
  await expect(page.getByRole('alertdialog')).toBeHidden()
  await expect(page.getByRole('heading', { name: '慢病搭配套餐' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '慢病搭配套餐', selected: true })).toBeVisible()
})

test('a group buy that is settled at once leads on to its order; what is out of stock is noted for the customer', async ({ app, page }) => {
  await page.route('**/findGroupProductRelDetailList', async (route) => {
    const body = await (await route.fetch()).json()
    // Takes the stock from the second product only, so that one can be noted as missing while
    // another can still be joined.
    body.data.records[1].stockQuantity = 0
    await route.fulfill({ json: body })
  })
  await app.open('pagesCart/superAggregate/groupActivities?discountRuleId=a107')
  await expect(page.getByRole('timer').first()).toHaveText(/^\d\d天\d\d:\d\d:\d\d$/)
  await expect(page.getByText('采购客户：宁波禾岭平价药房')).toBeVisible()
  const registered = page.waitForRequest(/saveOutStockRegistration/)
  await page.getByRole('button', { name: '缺货登记' }).click()
  expect((await registered).postDataJSON()).toMatchObject({ buyersName: '宁波禾岭平价药房' })

  await page.getByRole('button', { name: /参团/ }).first().click()
  // The first settlement is never answered: the handler waits 2.5 seconds, goes back and ends
  // without fulfilling the request. The empty then drops the result of goBack, since a handler
  // returns nothing. With times: 1 the second press below gets through to the server.
  await page.route(/checkSettlement/, () => page.waitForTimeout(2500).then(() => page.goBack()).then(() => {}), { times: 1 })
  await page.getByRole('button', { name: '加入购物车' }).click()
  await app.says('拼团订单未提交')
  await page.getByRole('button', { name: '加入购物车' }).click()
  await expect(page).toHaveURL(/submitShopOrderUp\?shoppingCartType=GROUP_ACTIVITY_CART/)
})

test('what exceeds the customer\'s share of a group buy is named with its price before it can be ordered', async ({ app, page }) => {
  await app.open('pagesCart/superAggregate/groupActivities?discountRuleId=a107')
  await page.getByRole('article').filter({ hasText: '¥12.30' }).getByRole('button', { name: /参团/ }).click()
  await page.getByRole('textbox', { name: '数量' }).fill('40')
  // Leaving the field hands the typed number over before the button is pressed.
  await page.getByRole('textbox', { name: '数量' }).blur()
  await page.getByRole('button', { name: '加入购物车' }).click()
  const told = page.getByRole('alertdialog')
  // The 40 pieces are split: 20 keep the group price of ¥12.30, and the 20 beyond the customer's
  // share cost ¥17.57.
  await expect(told).toContainText(/¥17\.57 x20\s*¥12\.30 x20/)
  await told.getByRole('button', { name: '不调整' }).click()
  await expect(told).toBeHidden()
  await expect(page).toHaveURL(/addCart/)

  await page.getByRole('button', { name: '加入购物车' }).click()
  // Here exact matters, as 不调整 contains 调整 and would match as well.
  await told.getByRole('button', { name: '调整', exact: true }).click()
  await expect(page).toHaveURL(/submitShopOrderUp\?shoppingCartType=GROUP_ACTIVITY_CART/)
})

test('nobody is offered to join a group buy that has ended', async ({ app, page }) => {
  // The end lies 12 seconds ahead, so the page can be opened while the group buy still runs and
  // has to notice the end by itself. The 30 seconds allowed below must stay longer than that.
  await app.operator('promotions/a107/end', { seconds: 12 })
  await app.open('pagesCart/superAggregate/groupActivities?discountRuleId=a107')
  await expect(page.getByText('暂无活动商品，去逛逛其他商品吧')).toBeVisible({ timeout: 30_000 })
  await expect(page.getByRole('button', { name: /参团/ })).toHaveCount(0)
})

test('the poster of a zone leads customers to its goods and names who sells them', async ({ app, page, baseURL }) => {
  await app.open('pagesCart/superAggregate/activetyIndex?activityId=a101&activityType=DISCOUNT')
  await page.getByRole('button', { name: '分享' }).click()
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: '下载图片' }).click()
  const [code] = await codesIn(await readFile(await (await download).path()))
  const link = new URL(code!)
  // The closing & fixes activeId as the first parameter and a101 as its whole value. The names are
  // compared through searchParams, which undoes the percent encoding of the Chinese.
  expect(link.href).toContain(`${baseURL}/share-active/index.html?activeId=a101&`)
  expect(Object.fromEntries(link.searchParams)).toMatchObject({ company: '浙江沐溪医药有限公司', salemName: '沈知夏', salesmanType: 'SALESMAN' })
})
