/*
 * Measures layout in the browser instead of comparing pictures: centres, left edges, font sizes
 * and the distance between a message and a button. Each test opens a page, reads boxes or computed
 * styles there and compares numbers. Viewports are set where the size of the device matters.
 */
import { expect, test } from '../fixtures'

test('the text of a search stands in the middle of its field, also of a low one', async ({ app, page }) => {
  await app.signIn('promoter')
  await page.getByRole('button', { name: '购物车' }).click()
  await page.getByRole('button', { name: /已有\d+款商品/ }).first().click()
  const offCentre = await page.getByRole('button', { name: '输入名称/编码等查询商品' }).evaluate((button) => {
    // A range measures the text alone, while the box of the button includes its padding. A text
    // from 10 to 30 has its middle at 20, and the field's should be the same.
    const text = document.createRange()
    text.selectNodeContents(button)
    const [textMiddle, fieldMiddle] = [text, button].map(part => part.getBoundingClientRect()).map(({ top, bottom }) => (top + bottom) / 2)
    return textMiddle! - fieldMiddle!
  })
  // With zero digits the difference must stay below half a pixel.
  expect(offCentre).toBeCloseTo(0, 0)
})

test('values stand below each other, however long their labels are', async ({ app, page }) => {
  await app.as('sales')
  const { purchaseOrderId } = await app.operator<{ purchaseOrderId: string }>('purchases', { buyersId: 'b1001', source: 'HOSPITAL' })
  await app.open(`pagesOrder/purchase-order/external-handle?purchaseOrderId=${purchaseOrderId}`)
  const values = page.locator('dl', { hasText: '采购单编号' }).getByRole('definition')
  await expect(values).toHaveCount(9)
  // Nine values with one common left edge leave a single entry in the set.
  expect(new Set(await values.evaluateAll(all => all.map(value => value.getBoundingClientRect().x))).size).toBe(1)
})

test('text has the size of what stands beside it on the largest phones too, whoever has drawn it', async ({ app, page }) => {
  await page.setViewportSize({ width: 430, height: 932 })
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/createCustomer')
  const sizeOf = (text: string) => page.getByText(text, { exact: true }).evaluate(element => getComputedStyle(element).fontSize)
  await expect(page.getByText('医疗机构执业许可证', { exact: true })).toBeVisible()
  expect(await sizeOf('详细地址')).toBe(await sizeOf('医疗机构执业许可证'))
})

test('what is said of a failure leaves the button for another try free, on small phones and on tablets', async ({ app, page }) => {
  await app.as('sales')
  await page.route(/lht\/purchase\/pageList/, route => route.fulfill({ json: { code: '1', msg: '服务繁忙，请稍后再试' } }))
  await app.open('pagesOrder/purchase-order/list')
  const again = page.getByRole('button', { name: '重试' })
  for (const [width, height] of [[375, 667], [390, 844], [820, 1180]] as const) {
    await page.setViewportSize({ width, height })
    const button = (await again.boundingBox())!
    // The message of the former size must be gone, or its box would be measured for this one.
    await expect(page.getByText('服务繁忙')).toBeHidden()
    // Started before the tap and awaited after it: boundingBox waits for the message to appear, so
    // it is measured as soon as it comes.
    const said = page.getByText('服务繁忙').boundingBox()
    await again.click()
    // A button that ends at 440 needs the message to begin below 460.
    expect(button.y + button.height, `${width} × ${height}`).toBeLessThan((await said)!.y - 20)
  }
})
