import { expect, test } from '../fixtures'

test('the text of a search stands in the middle of its field, also of a low one', async ({ app, page }) => {
  await app.signIn('promoter')
  await page.getByRole('button', { name: '购物车' }).click()
  await page.getByRole('button', { name: /已有\d+款商品/ }).first().click()
  const offCentre = await page.getByRole('button', { name: '输入名称/编码等查询商品' }).evaluate((button) => {
    const text = document.createRange()
    text.selectNodeContents(button)
    const [textMiddle, fieldMiddle] = [text, button].map(part => part.getBoundingClientRect()).map(({ top, bottom }) => (top + bottom) / 2)
    return textMiddle! - fieldMiddle!
  })
  expect(offCentre).toBeCloseTo(0, 0)
})

test('values stand below each other, however long their labels are', async ({ app, page }) => {
  await app.signIn()
  const { purchaseOrderId } = await app.operator<{ purchaseOrderId: string }>('purchases', { buyersId: 'b1001', source: 'HOSPITAL' })
  await app.open(`pagesOrder/purchase-order/external-handle?purchaseOrderId=${purchaseOrderId}`)
  const values = page.locator('dl', { hasText: '采购单编号' }).getByRole('definition')
  await expect(values).toHaveCount(9)
  expect(new Set(await values.evaluateAll(all => all.map(value => value.getBoundingClientRect().x))).size).toBe(1)
})
