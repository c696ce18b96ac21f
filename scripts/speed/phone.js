import { chromium } from '@playwright/test'
import { preview } from 'vite'
import { findChromium } from '../find-chromium.js'

export const base = 'http://localhost:5290'

/** The stand-in draws the pictures of goods as vectors, and a browser works longer at one of those than at a photo. */
async function photoOfGoods(browser) {
  const page = await browser.newPage({ viewport: { width: 500, height: 500 } })
  await page.goto(`${base}/pictures/goods/p1001.png`)
  const photo = await page.screenshot({ type: 'jpeg' })
  await page.close()
  return photo
}

/** Serves the built app, and opens a browser that is no faster than a phone. */
export async function startPhone(outDir) {
  let photo
  const photos = (request, response, next) => {
    if (!photo || !request.url.startsWith('/pictures/goods/'))
      return next()
    response.setHeader('content-type', 'image/jpeg')
    response.setHeader('cache-control', 'max-age=3600')
    response.end(photo)
  }
  const plugin = { name: 'photos', enforce: 'pre', configurePreviewServer: ({ middlewares }) => void middlewares.use(photos) }
  const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: Number(new URL(base).port) }, plugins: [plugin] })
  const browser = await chromium.launch({ executablePath: findChromium() || undefined })
  photo = await photoOfGoods(browser)

  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'zh-CN',
    geolocation: { latitude: 30.27, longitude: 120.15 },
    permissions: ['geolocation'],
  })
  await context.addCookies([{ name: 'world', value: `speed-${Date.now()}`, url: base }])
  const page = await context.newPage()
  // The app in its phone shell has no other tabs to wait for.
  await page.addInitScript(() => { delete Navigator.prototype.locks })
  page.setDefaultTimeout(30_000)
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return {
    page,
    devtools,
    async open(address) {
      await page.goto('about:blank')
      await page.goto(`${base}/#/${address}`)
    },
    async end() {
      await browser.close()
      await server.close()
    },
  }
}
