import { expect, test } from '../fixtures'

/** With a text that comes beside the page's own list or record, and has no button for another try. */
const pages = [
  ['pages/tab-bar/index', /未处理\d+/],
  ['pages/index/goodsDetails?productId=p1005', '历史极值'],
  ['pages/search/searchCodePage', '颗粒剂'],
] as const

test('after a broken line another try brings all that was missing', async ({ app, page }) => {
  test.slow()
  await app.signIn('sales', 'KH20001')

  let isBroken = false
  await page.route('**', route =>
    isBroken && ['fetch', 'xhr'].includes(route.request().resourceType()) ? route.abort() : route.fallback())
  for (const [address, text] of pages) {
    isBroken = true
    await app.open(address)
    const again = page.getByRole('button', { name: '重试' }).last()
    await expect(again).toBeVisible()
    await page.waitForLoadState('networkidle')
    await expect(page.getByText(text)).toHaveCount(0)
    isBroken = false
    await again.click()
    await expect(page.getByText(text).first()).toBeVisible()
  }
})
