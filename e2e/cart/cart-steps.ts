import type { Locator, Page } from '@playwright/test'
import type { ShoppingCart } from '../../src/records/cart/cart'
import type { playPhone } from '../phone/shell'
import { expect } from '../fixtures'

type Phone = Awaited<ReturnType<typeof playPhone>>

/** Chooses a customer in the list of the cart, or on the page of customers. */
export async function choose(page: Page | Locator, customer: string) {
  const search = page.getByPlaceholder('输入客户名称/编码搜索')
  await search.fill(customer)
  await search.press('Enter')
  await page.getByRole('article').filter({ hasText: customer }).getByRole('button', { name: '选择', exact: true }).click()
}

/** Serves another customer on a page that lies over the one in front, and comes back. */
export async function serveElsewhere(page: Page, phone: Phone, customer: string) {
  const front = page.locator('.page-window:not(.covered)')
  await phone.openLink('pagesSalesman/salesman/customer/selectCustomer?type=choose')
  await front.locator('.nav-title').getByRole('button', { name: '搜索' }).click()
  await choose(front, customer)
  // The page closes once he is served. The word of it is not said while something else is.
  await expect(page.getByPlaceholder('输入客户名称/编码搜索')).toBeHidden()
}

/** 提交订单 rests for a while after a tap: taps until something comes of it. What goes by itself must come of every tap. */
export const submitAgain = (page: Page, result: Locator) => expect(async () => {
  if (!await result.isVisible())
    await page.getByRole('button', { name: '提交订单' }).click({ timeout: 1000 })
  await expect(result).toBeVisible({ timeout: 1000 })
}).toPass()

/** Asks the server as another phone of the same user. */
async function askElsewhere(page: Page, operation: string, data?: object) {
  const token = await page.evaluate(() => JSON.parse(localStorage.getItem('x-access-token-header')!))
  const answer = await page.request.fetch(`/businessServiceKvrn/app/member/normalShoppingFlow/${operation}`, {
    method: data ? 'POST' : 'GET',
    headers: { 'x-access-token-header': token },
    data,
  })
  return (await answer.json()).data
}

/** What the server holds, whatever the app shows. */
export const held = (page: Page): Promise<ShoppingCart> => askElsewhere(page, 'getCart')

/** Takes everything out of the cart, as an order does. */
export const emptyElsewhere = async (page: Page) =>
  askElsewhere(page, 'removeItem', { itemKeyList: (await held(page)).itemList.map(({ itemKey }) => itemKey) })
