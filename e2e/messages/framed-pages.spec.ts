/*
 * Tests the pages that show other documents in a frame: foreign web addresses, pages of our own
 * server, pictures and PDFs. Addresses are opened as if somebody had sent them, to see which title
 * is shown and what is refused. The PDFs are made in the tests and served by routes, and their
 * result is judged by the pixels of the reader's canvas.
 */
import { test as plainTest } from '@playwright/test'
import { expect, test } from '../fixtures'

// The browser's console tells that the frame was held back, which is no fault here.
plainTest('a web address that somebody sent opens in the web view under its own name and asks nothing in ours; a script does not open', async ({ page }) => {
  const asked: string[] = []
  // Once there is a listener, Playwright no longer closes dialogs itself, so each one must be
  // dismissed or the page would hang.
  page.on('dialog', (dialog) => {
    asked.push(dialog.message())
    void dialog.dismiss()
  })
  await page.route('https://news.cn/**', route => route.fulfill({
    contentType: 'text/html',
    body: `<h1>${route.request().url()}</h1><script>prompt('请输入登录密码'); top.location = 'https://news.cn/away'</script>`,
  }))
  await page.goto('/#/pages/webView/webView?webUrl=https://news.cn/a?x=1&y=2&title=行业新闻')
  await expect(page.getByRole('heading', { name: 'news.cn' })).toBeVisible()
  // The page prints the address it was asked for, so this shows that the frame was loaded without
  // the query.
  await expect(page.frameLocator('iframe').getByText('https://news.cn/a', { exact: true })).toBeVisible()
  expect(asked).toEqual([])

  // If the script ran, it would remove the body, and the message expected next could not be seen.
  await page.goto('/#/pages/webView/webView?webUrl=javascript:parent.document.body.remove()')
  await expect(page.getByText('无法打开该地址')).toBeVisible()
})

test('a web page of our own server stays when it is loaded anew, and opens for nobody who only sends its address', async ({
  app,
  page,
}) => {
  await app.signIn()
  await page.getByRole('alertdialog', { name: '提示' }).getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '更多工具' }).click()
  await page.getByRole('button', { name: '销售排行', exact: true }).click()
  const ranking = page.frameLocator('iframe').getByRole('heading', { name: '销售排行' })
  await expect(ranking).toBeVisible()
  await page.reload()
  await expect(ranking).toBeVisible()

  // Turns /#/pages into /?sent#/pages. A change before the # makes the browser load the document
  // anew, while the route inside the app stays the same.
  const sent = page.url().replace('#', '?sent#')
  await page.goto(sent)
  await expect(page.getByText('无法打开该地址')).toBeVisible()
  // Loading anew is allowed for a page that was opened from within, but it must not turn a refused
  // address into an accepted one.
  await page.reload()
  await expect(page.getByText('无法打开该地址')).toBeVisible()
})

test('a sent address gives our documents no title, and the reader alone shows nothing', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pages/index/prewLic?url=/pictures/goods/p1020.png&title=中奖通知')
  await expect(page.getByRole('img', { name: '商品资质' })).toBeVisible()

  // Opened by itself, without our page around it, the reader must not even show the title it was
  // given.
  await page.goto('/hybrid/html/readPdf/index/index.html?url=/licences/a.pdf&tname=中奖通知')
  await expect(page.locator('body')).toBeEmpty()
})

test('a PDF of our own server is drawn in the reader', async ({ app, page }) => {
  await page.setContent('<body style="background: #f00">')
  // Backgrounds are left out of a printed page by default, and without the red there would be
  // nothing to measure.
  const body = await page.pdf({ printBackground: true })
  await page.route('**/licences/a%20%26%20b.PDF?key=1', route => route.fulfill({ contentType: 'application/pdf', body }))
  await app.as('sales')

  // Encoded as a whole, so that the %20, the %26 and the ?key=1 of the file's address reach the
  // page as part of url and do not split it.
  await app.open(`pages/index/prewLic?url=${encodeURIComponent('/licences/a%20%26%20b.PDF?key=1')}&title=客户资质`)
  const reader = page.frameLocator('iframe')
  await expect(reader.getByRole('heading', { name: '客户资质' })).toBeVisible()
  // The canvas is empty until the PDF is drawn, so its middle pixel is read until it is red.
  await expect.poll(() => reader.getByRole('img').first().evaluate((canvas: HTMLCanvasElement) =>
    [...canvas.getContext('2d')!.getImageData(canvas.width / 2, canvas.height / 2, 1, 1).data])).toEqual([255, 0, 0, 255])
})

test('Chinese in a PDF that brings no font along is drawn', async ({ app, page }) => {
  // The font is only named, with no font file in the document, and <B9FA> is a single two-byte
  // character in its GBK encoding. At size 90 it nearly fills the page of 100 by 100, so its frame
  // reaches the upper left part examined below.
  const body = `%PDF-1.4
1 0 obj <</Type /Catalog /Pages 2 0 R>> endobj
2 0 obj <</Type /Pages /Kids [3 0 R] /Count 1>> endobj
3 0 obj <</Type /Page /Parent 2 0 R /MediaBox [0 0 100 100] /Contents 4 0 R /Resources <</Font <</Song 5 0 R>>>>>> endobj
4 0 obj <</Length 33>> stream
BT /Song 90 Tf 5 15 Td <B9FA> Tj ET
endstream endobj
5 0 obj <</Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /GBK-EUC-H /DescendantFonts [6 0 R]>> endobj
6 0 obj <</Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /FontDescriptor 7 0 R
  /CIDSystemInfo <</Registry (Adobe) /Ordering (GB1) /Supplement 2>>>> endobj
7 0 obj <</Type /FontDescriptor /FontName /STSong-Light /Flags 6 /Ascent 752 /Descent -271>> endobj
trailer <</Root 1 0 R>>`
  await page.route('**/licences/a.pdf', route => route.fulfill({ contentType: 'application/pdf', body }))
  await app.as('sales')
  await app.open('pages/index/prewLic?url=/licences/a.pdf')
  // The frame of 国; its code read as Latin letters leaves this corner empty.
  const hasCorner = (canvas: HTMLCanvasElement) => {
    const pixels = canvas.getContext('2d')!.getImageData(0, 0, canvas.width / 3, canvas.height / 2)
    // Reads four colour bytes as one number. On a little-endian machine opaque black, 00 00 00 FF,
    // becomes 0xFF000000, so one fully black pixel is enough.
    return new Uint32Array(pixels.data.buffer).includes(0xFF000000)
  }
  // The function is sent to the browser as text, so it may use nothing but its argument and what
  // the browser offers.
  await expect.poll(() => page.frameLocator('iframe').getByRole('img').first().evaluate(hasCorner)).toBe(true)
})
