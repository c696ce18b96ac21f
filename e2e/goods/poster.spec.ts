/*
 * Saves posters as a salesman does and examines the picture itself, by decoding the codes in the
 * file or looking at one of its pixels. Every test starts signed in, with the question about the
 * customer dismissed. The expected links are built from the base address and, for sign-ups, from
 * the very answer the page got, so they follow the data of the server.
 */
import type { Page } from '@playwright/test'
import { readFile } from 'node:fs/promises'
import { expect, test } from '../fixtures'
import { codesIn } from '../../backend/files/read-codes'

async function savePoster(page: Page): Promise<Buffer> {
  // Listened for before the click, since the download may begin at once; path() resolves when the
  // file is complete.
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: '保存海报' }).click()
  return readFile(await (await download).path())
}

test.beforeEach(async ({ app, page }) => {
  await app.signIn('sales')
  // Whom he wants to serve.
  await page.getByRole('button', { name: '取消' }).click()
})

const openPosters = (page: Page) => page.getByRole('navigation').getByRole('button', { name: '我要拓客' }).click()

test('the saved poster carries the code that signs customers up with the salesman', async ({ app, page, baseURL }) => {
  const answer = page.waitForResponse(/getShareData/)
  await openPosters(page)
  await expect(page.getByText('我的邀请码：MX0001')).toBeVisible()
  const { data: { orgId, orgNm, salesmanId } } = await (await answer).json()
  const poster = await savePoster(page)
  await app.says('保存成功')
  expect(await codesIn(poster)).toEqual([`${baseURL}/quick-create/index.html#/?orgId=${orgId}&orgNm=${orgNm}&id=${salesmanId}`])
  expect(await app.stored('albumPermisson')).toBe(1)

  // Who has chosen another one while they come anew goes on with it.
  await app.toTab('首页')
  // The pick of the second poster has to fall before this late answer, or there would be no choice
  // to lose.
  await app.answerLate(/getShareData/)
  const anew = page.waitForResponse(/getShareData/)
  await app.toTab('我要拓客')
  const second = page.getByRole('button', { name: '海报2' })
  await second.click({ position: { x: 245, y: 200 } })
  await anew
  // The second poster may already be marked before the late answer is worked in, so the check
  // could pass too early; the pause gives the page time for that.
  await page.waitForTimeout(200)
  await expect(second).toHaveAttribute('aria-current', 'true')
})

test('a picture of another host can be drawn', async ({ page }) => {
  await page.route('https://pictures.example/red.svg', async route => route.fulfill({
    contentType: 'image/svg+xml',
    // Such hosts give leave to read only to those who ask for it.
    headers: await route.request().headerValue('origin') ? { 'access-control-allow-origin': '*' } : {},
    body: '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="600"><rect width="400" height="600" fill="red"/></svg>',
  }))
  await page.route('**/getShareData?type=SHARE', async (route) => {
    const json = await (await route.fetch()).json()
    json.data.shareImageUrl = 'https://pictures.example/red.svg'
    await route.fulfill({ json })
  })
  await openPosters(page)
  await expect(page.getByRole('button', { name: '海报1' })).toBeVisible()

  const poster = (await savePoster(page)).toString('base64')
  // The browser decodes the PNG, as Node has no canvas of its own. A data address does not taint
  // the canvas, and its default size of 300 by 150 holds the pixel at 5, 5, whose four bytes are
  // red, green, blue and opacity.
  const corner = await page.evaluate(async (poster) => {
    const picture = new Image()
    picture.src = `data:image/png;base64,${poster}`
    await picture.decode()
    const pen = document.createElement('canvas').getContext('2d')!
    pen.drawImage(picture, 0, 0)
    return [...pen.getImageData(5, 5, 1, 1).data]
  }, poster)
  expect(corner).toEqual([255, 0, 0, 255])
})

test('the poster of a product leads customers to it, also when its code comes only the second time', async ({ app, page, baseURL }) => {
  test.slow()
  await app.open('pages/index/goodsDetails?productId=p1001')
  // Fails just once, so the retry reaches the server.
  await page.route(/front\/getShareData/, route => route.fulfill({ json: { code: '1', msg: '服务繁忙' } }), { times: 1 })
  await page.getByRole('button', { name: '分享' }).click()
  await page.getByRole('button', { name: '加载失败，点击重试' }).click()
  expect(await codesIn(await savePoster(page))).toEqual([`${baseURL}/pagesCart/goodsDetail/goodsDetails?productId=p1001`])
})
