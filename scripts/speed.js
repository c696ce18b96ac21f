// Measures the built app on a phone four times slower than this machine, and prints a table. Another machine at work
// beside it spoils the figures: let it run alone.
import { gzipSync } from 'node:zlib'
import { chromium } from '@playwright/test'
import { build, preview } from 'vite'
import { findChromium } from './find-chromium.js'

const outDir = 'node_modules/.speed'
await build({ logLevel: 'error', build: { outDir, emptyOutDir: true } })
const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 5290 } })
const base = 'http://localhost:5290'
const browser = await chromium.launch({ executablePath: findChromium() || undefined })
const note = (what, ...figures) => console.log(what.padEnd(8, '　'), ...figures)

async function startPhone() {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true, locale: 'zh-CN', geolocation: { latitude: 30.27, longitude: 120.15 }, permissions: ['geolocation'] })
  await context.addCookies([{ name: 'world', value: `speed-${Date.now()}`, url: base }])
  const page = await context.newPage()
  page.setDefaultTimeout(30_000)
  const phone = await context.newCDPSession(page)
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return { page, phone }
}

/** Opens the app at the login page, and says what that took. */
async function login(page) {
  const start = Date.now()
  await page.goto(base)
  await page.getByPlaceholder('请输入账号').waitFor()
  const took = Date.now() - start
  const scripts = await page.evaluate(() => {
    const [{ startTime: shown }] = performance.getEntriesByType('paint')
    return performance.getEntriesByType('resource').filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < shown).map(({ name }) => name)
  })
  const sizes = await Promise.all(scripts.map(async name => gzipSync(await (await page.request.get(name)).body()).length))
  note('登录页', `${took} ms`, `${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000)} KB script`)
  await page.getByPlaceholder('请输入账号').fill('sales')
  await page.getByPlaceholder('请输入密码').fill('123456')
  await page.getByLabel('已阅读并同意').check()
  await page.getByRole('button', { name: /^登\s+录$/ }).click()
  await page.frameLocator('iframe').getByRole('button', { name: '点击完成验证' }).click()
  await page.waitForURL(/tab-bar\/index/)
  // Most pages want to know for whom they work.
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '选择', exact: true }).first().click()
  await page.waitForURL(/tab-bar\/index/)
}

/** Milliseconds from a tap until the page that it opens shows its first row or card. */
const timeTap = control => control.evaluate(async (element) => {
  const before = document.querySelectorAll('.page-window').length
  const start = performance.now()
  element.click()
  while (performance.now() - start < 5000) {
    await new Promise(resolve => requestAnimationFrame(resolve))
    const windows = document.querySelectorAll('.page-window')
    if (windows.length > before && windows[windows.length - 1].querySelector('.late-row > *, .card, .rows > *, tbody td, canvas, form input, [role=listitem], section li, .leaflet-marker-icon'))
      return Math.round(performance.now() - start)
  }
  return Number.NaN
})

const tools = ['采购计划', '库存查询', '收款情况', '售后审核', '客户地图', '客户列表', '品种查询', '线下订单', '全部订单', '销量统计', '商品控销', '管理团队', '团队订单审核', '消息']

/** The back key may close a popup first. */
async function backHome(page) {
  const windows = page.locator('.page-window')
  for (let count = await windows.count(); count > 1; count = await windows.count()) {
    await page.goBack()
    await page.waitForFunction(count => document.querySelectorAll('.page-window').length < count, count, { timeout: 2000 }).catch(() => {})
  }
  await page.waitForTimeout(300)
}

async function taps(page) {
  const home = page.locator('.page-window').first()
  const targets = [
    ...tools.map(name => [name, home.getByRole('button', { name }).last()]),
    ['库存详情', home.getByRole('button', { name: '查看库存详情' }).first()],
  ]
  for (const [name, control] of targets) {
    const times = []
    for (let visit = 0; visit < 3; visit++) {
      times.push(await timeTap(control))
      await backHome(page)
    }
    note(name, `${times[0]} ms`, `again ${Math.min(...times.slice(1))} ms`)
  }
}

/** Swipes through a list and back, and tells the longest frames. */
async function scroll({ page, phone }, what, address, swipes) {
  await page.goto('about:blank')
  await page.goto(`${base}/#/${address}`)
  await page.locator('.late-row > *').first().waitFor()
  await page.waitForTimeout(1000)
  await page.evaluate(() => {
    window.frames_ = []
    let last = performance.now()
    const frame = (now) => {
      window.frames_.push(now - last)
      last = now
      requestAnimationFrame(frame)
    }
    requestAnimationFrame(frame)
  })
  for (const direction of [-1, 1]) {
    for (let swipe = 0; swipe < swipes; swipe++)
      await phone.send('Input.synthesizeScrollGesture', { x: 195, y: 500, yDistance: direction * 4000, speed: 3000, gestureSourceType: 'mouse' })
  }
  const frames = await page.evaluate(() => window.frames_)
  note(what, `longest frame ${Math.round(Math.max(...frames))} ms`, `${frames.filter(time => time > 51).length} of ${frames.length} above 50 ms`)
}

async function memory({ page, phone }) {
  await phone.send('HeapProfiler.collectGarbage')
  const { usedSize } = await phone.send('Runtime.getHeapUsage')
  const { nodes } = await phone.send('Memory.getDOMCounters')
  note('内存', `${Math.round(usedSize / 1e6)} MB`, `${nodes} nodes`, `${await page.locator('.page-window').count()} page`)
}

const phone = await startPhone()
await login(phone.page)
await phone.page.waitForTimeout(3000)
await taps(phone.page)
await memory(phone)
await scroll(phone, '订单列表', 'pagesOrder/common/order?isLeader=Y&source=team&leaderAudit=Y', 20)
await browser.close()
await server.close()
process.exit(0)
