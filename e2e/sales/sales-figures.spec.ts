import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

/** A real finger: a mouse neither scrolls the page nor is stopped from it. */
async function swipe(page: Page, [x, y]: [number, number], [byX, byY]: [number, number]) {
  const client = await page.context().newCDPSession(page)
  const steps = 10
  await client.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] })
  for (let step = 1; step <= steps; step++)
    await client.send('Input.dispatchTouchEvent', {
      type: 'touchMove',
      touchPoints: [{ x: x + byX * step / steps, y: y + byY * step / steps }],
    })
  // At rest, so that the page is not thrown on.
  await page.waitForTimeout(100)
  await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('the figures stand before the charts can be drawn, and a new target moves the gauge', async ({ page, app }) => {
  let letGo = () => {}
  const held = new Promise<void>((resolve) => { letGo = resolve })
  await page.route(/echarts/, async (route) => {
    await held
    await route.continue()
  })
  await app.signIn('sales')
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '数据', exact: true }).click()
  await expect(page.getByText('完成率0%')).toBeVisible()
  await expect(page.getByRole('article').filter({ hasText: '本年销售客户数' })).toContainText(/\d+ 家/)
  await expect(page.locator('canvas')).toHaveCount(0)
  letGo()
  await expect(page.locator('canvas')).toBeVisible()

  await page.getByRole('button', { name: '请设置本月任务' }).click()
  const target = page.getByRole('alertdialog', { name: '本月任务' })
  await target.getByRole('textbox').pressSequentially('12.345')
  await expect(target.getByRole('textbox')).toHaveValue('12.34')
  const sales = Number(await page.locator('.progress-gauge strong').innerText())
  await target.getByRole('textbox').fill(String(Math.round(sales * 2)))
  await target.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText(/完成率(?:50|49\.99|50\.01)%/)).toBeVisible()
  await expect(target).toBeHidden()
})

test('who may no longer see the report finds his own figures in its place', async ({ page, app }) => {
  await app.signIn('sales')
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '数据', exact: true }).click()
  await page.getByRole('tab', { name: '销售数据' }).click()
  await page.route(/findResourceByLoginUser/, async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replace(/AnalysisOrder|AnalysisTeam/g, 'Withdrawn') })
  })
  await app.toTab('首页')
  await app.toTab('数据')
  await expect(page.getByRole('heading', { name: '个人业绩' })).toBeVisible()
  await expect(page.getByRole('article').filter({ hasText: '本年销售客户数' })).toContainText(/\d+ 家/)
})

test('a leader follows what his teams sell', async ({ page, app }) => {
  await app.signIn('sales')
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '数据', exact: true }).click()
  await page.getByRole('tab', { name: '团队数据' }).click()
  await page.getByRole('button', { name: '人员' }).click()
  const own = page.getByRole('row', { name: '沈知夏' })
  const orders = async () => Number(await own.getByRole('cell').nth(3).innerText())
  const before = await orders()
  await app.operator('orders', { buyersId: 'b1001', lines: [{ productId: 'p1001', quantity: 1 }] })
  await page.getByRole('button', { name: '今日' }).click()
  await expect.poll(orders).toBe(before + 1)

  await page.getByRole('button', { name: '概况' }).click()
  await page.getByRole('button', { name: '切换团队' }).click()
  await page.getByRole('option', { name: '杭州二组' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByRole('heading', { name: '杭州二组' })).toBeVisible()
  await expect(page.getByText('3人', { exact: true })).toBeVisible()
})

test('the page of a team leads to its figures, and they lead back', async ({ page, app }) => {
  await app.as('sales')
  await app.open('pagesMemSetting/team-management/my-team?teamId=t1&navTitle=杭州一组')
  await page.getByRole('button', { name: '团队数据' }).click()
  await expect(page.getByRole('tab', { name: '团队数据' })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByRole('heading', { name: '杭州一组' })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(/my-team\?teamId=t1/)
})

test('a month without figures can be touched in the chart of the year', async ({ page, app }) => {
  const months = Array.from({ length: 12 }, (_, month) =>
    ({ countTime: `2024-${String(month + 1).padStart(2, '0')}`, orderAmount: '9000.00', monthOnMonthGrowth: '-', yearOnYearGrowth: '-' }))
  await page.route(/salesmanAnalysisOrderYear(\?|$)/, route =>
    route.fulfill({ json: { code: '0', data: route.request().postDataJSON().isYear === 'Y' ? months.slice(0, 1) : months } }))
  await app.signIn('sales')
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '数据', exact: true }).click()
  await page.getByRole('tab', { name: '销售数据' }).click()
  const chart = page.locator('canvas').first()
  const picture = () => chart.evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL())
  await expect(chart).toBeVisible()
  const box = (await chart.boundingBox())!
  const before = await picture()
  await page.mouse.move(box.x + box.width * 0.6, box.y + box.height / 2)
  await expect.poll(picture).not.toBe(before)
})

test('over a chart a finger scrolls the page up and down, and moves the months sideways', async ({ page, app }) => {
  await page.addInitScript(() => {
    const write = CanvasRenderingContext2D.prototype.fillText
    CanvasRenderingContext2D.prototype.fillText = function (text, ...place) {
      if (/^(0\d|1[12])$/.test(text))
        this.canvas.dataset.lastMonth = text
      write.call(this, text, ...place)
    }
  })
  await app.signIn('sales')
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '数据', exact: true }).click()
  await page.getByRole('tab', { name: '销售数据' }).click()
  const chart = page.locator('canvas').first()
  const place = async () => (await chart.boundingBox())!
  await expect(chart).toHaveAttribute('data-last-month', '04')
  const { x, y } = await place()

  await swipe(page, [x + 250, y + 150], [0, -100])
  await expect.poll(async () => (await place()).y).toBeLessThan(y - 50)
  await expect(chart).toHaveAttribute('data-last-month', '04')

  const { y: scrolledY } = await place()
  await swipe(page, [x + 250, scrolledY + 100], [-150, 0])
  await expect(chart).toHaveAttribute('data-last-month', '06')
  expect((await place()).y).toBe(scrolledY)
})
