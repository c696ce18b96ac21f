const tools = ['采购计划', '库存查询', '收款情况', '售后审核', '客户地图', '客户列表', '品种查询', '线下订单', '全部订单', '销量统计', '商品控销', '管理团队', '团队订单审核', '消息']

/** Milliseconds from a tap until the page that it opens shows its first row or card. */
const timeTap = control => control.evaluate(async (element) => {
  const before = document.querySelectorAll('.page-window').length
  const start = performance.now()
  element.click()
  while (performance.now() - start < 5000) {
    await new Promise(resolve => requestAnimationFrame(resolve))
    const windows = document.querySelectorAll('.page-window')
    if (windows.length > before && windows[windows.length - 1].querySelector('.lazy-row > *, .default-page, .card, .rows > *, tbody td, canvas, form input, [role=listitem], section li, .leaflet-marker-icon'))
      return Math.round(performance.now() - start)
  }
  return Number.NaN
})

/** The back key may close a popup first. */
async function backHome(page) {
  const windows = page.locator('.page-window')
  for (let count = await windows.count(); count > 1; count = await windows.count()) {
    await page.goBack()
    await page.waitForFunction(count => document.querySelectorAll('.page-window').length < count, count, { timeout: 2000 }).catch(() => {})
  }
  await page.waitForTimeout(300)
}

/** Opens each page three times from the home tab: the first tap also brings its file. */
export async function* taps({ page }) {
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
    yield [name, `${times[0]} ms`, `again ${Math.min(...times.slice(1))} ms`]
  }
}

/** What the app holds after more than 50 opened pages. */
export async function memory({ page, devtools }) {
  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  const { nodes } = await devtools.send('Memory.getDOMCounters')
  return [`${Math.round(usedSize / 1e6)} MB`, `${nodes} nodes`, `${await page.locator('.page-window').count()} page`]
}
