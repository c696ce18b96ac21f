import type { Locator, Page } from '@playwright/test'
import type { ShoppingCart } from '../../src/records/cart/cart'
import { expect } from '../fixtures'

/** Chooses a customer in the list of the cart, or on the page of customers. */
export async function choose(page: Page | Locator, customer: string) {
  const search = page.getByPlaceholder('输入客户名称/编码搜索')
  await search.fill(customer)
  await search.press('Enter')
  await page.getByRole('article').filter({ hasText: customer }).getByRole('button', { name: '选择', exact: true }).click()
}

/** 提交订单 rests for a while after a tap: taps until something comes of it. What goes by itself must come of every tap. */
export const submitAgain = (page: Page, result: Locator) => expect(async () => {
  if (!await result.isVisible())
    await page.getByRole('button', { name: '提交订单' }).click({ timeout: 1000 })
  await expect(result).toBeVisible({ timeout: 1000 })
}).toPass()

/** What the server holds, whatever the app shows. */
export async function held(page: Page): Promise<ShoppingCart> {
  const token = await page.evaluate(() => JSON.parse(localStorage.getItem('x-access-token-header')!))
  const answer = await page.request.get('/businessServiceKvrn/app/member/normalShoppingFlow/getCart', {
    headers: { 'x-access-token-header': token },
  })
  return (await answer.json()).data
}
