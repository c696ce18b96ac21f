import { gzipSync } from 'node:zlib'
import { base } from './phone.js'

/** Opens the app at the login page, signs in and serves a customer; tells what the login page took. */
export async function login({ page }) {
  const start = Date.now()
  await page.goto(base)
  await page.getByPlaceholder('请输入账号').waitFor()
  const took = Date.now() - start
  const files = await page.evaluate(() => {
    const [{ startTime: shown }] = performance.getEntriesByType('paint')
    return performance.getEntriesByType('resource')
      .filter(({ name, responseEnd }) => /\.(?:js|css)$/.test(name) && responseEnd < shown)
      .map(({ name }) => name)
  })
  const sizes = await Promise.all(files.map(async name => gzipSync(await (await page.request.get(name)).body()).length))

  await page.getByPlaceholder('请输入账号').fill('sales')
  await page.getByPlaceholder('请输入密码').fill('123456')
  await page.getByLabel('已阅读并同意').check()
  await page.getByRole('button', { name: /^登\s+录$/ }).click()
  await page.frameLocator('iframe').getByRole('button', { name: '点击完成验证' }).click()
  await page.waitForURL(/tab-bar\/index/)
  // Most pages want to know for whom they work. This customer has 200 lines in the cart.
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('article').filter({ hasText: 'KH20003' }).getByRole('button', { name: '选择', exact: true }).click()
  await page.waitForURL(/tab-bar\/index/)
  await page.waitForTimeout(3000)
  return [`${took} ms`, `${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000)} KB script and style`]
}
