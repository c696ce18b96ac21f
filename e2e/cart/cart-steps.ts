import type { Locator, Page } from '@playwright/test'
import type { ShoppingCart } from '../../src/records/cart/cart'

/** Chooses a customer in the list of the cart, or on the page of customers. */
export async function choose(page: Page | Locator, customer: string) {
  const search = page.getByPlaceholder('输入客户名称/编码搜索')
  await search.fill(customer)
  await search.press('Enter')
  await page.getByRole('article').filter({ hasText: customer }).getByRole('button', { name: '选择', exact: true }).click()
}

/** What the server holds, whatever the app shows. */
export async function held(page: Page): Promise<ShoppingCart> {
  const token = await page.evaluate(() => JSON.parse(localStorage.getItem('x-access-token-header')!))
  const answer = await page.request.get('/businessServiceKvrn/app/member/normalShoppingFlow/getCart', {
    headers: { 'x-access-token-header': token },
  })
  return (await answer.json()).data
}
