/*
 * Drives the customer map and the map of distributed goods in a browser as the sales user, with a
 * position faked near the centre. Markers on the map, rows in the list and cards below name the
 * same customers, so a test taps one of them and checks the others. Requests for customers near a
 * point are recorded, which shows whether a move has asked the server anything. That recorder
 * hears only what is sent after it is attached, so the place where a test attaches it decides what
 * counts.
 */
import type { Locator, Page } from '@playwright/test'
import type { DistanceCondition } from '../../src/records/customers/customer-map'
import { expect, test } from '../fixtures'

const maps = 'pagesSalesman/salesman/customer-map'
/** About the centre of the map as satellites name it; some customers are next door. */
const centre = { latitude: 30.2766, longitude: 120.1504 }

test.use({ permissions: ['geolocation'], geolocation: centre })

/**
 * Both conditions are needed: a row of the list is also a button with the customer's name, and
 * only the class tells the marker from it.
 */
const marker = (page: Page, name: string) => page.locator('.map-marker').and(page.getByRole('button', { name }))
const list = (page: Page) => page.getByRole('region', { name: '客户列表' })
/**
 * Anchored at the start, because the name of a row may go on after the customer's name. The name
 * goes into the pattern unescaped, so it must hold no signs that are special there.
 */
const row = (page: Page, name: string) => list(page).getByRole('button', { name: new RegExp(`^${name}`) })

/** Takes hold of something near its upper edge and lets it go elsewhere. */
async function drag(page: Page, held: Locator, across: number, down: number) {
  // A locator that isn't visible has no box, so what is held must be on the screen already. For a
  // box at x 0, y 100 and 390 wide the drag starts at 195, 130.
  const { x, y, width } = (await held.boundingBox())!
  const [startX, startY] = [x + width / 2, y + 30]
  await page.mouse.move(startX, startY)
  await page.mouse.down()
  // Five moves in between instead of one jump, so that the page sees a drag with a course.
  await page.mouse.move(startX + across, startY + down, { steps: 5 })
  // Without a rest the map would glide on.
  await page.waitForTimeout(100)
  await page.mouse.up()
}

/** What the list has been asked for since. */
function heardQuestions(page: Page) {
  // The same array is handed out and goes on filling, so a test can read it again after later
  // steps.
  const asked: DistanceCondition[] = []
  page.on('request', request => request.url().includes('pageDistanceBuyersIndex') && asked.push(request.postDataJSON().condition))
  return asked
}

test('a marker tells whether its customer has bought the goods', async ({ app, page }) => {
  await app.as('sales')
  // These 30 pieces are what the marker has to report further down as the quantity bought.
  await app.operator('orders', { buyersId: 'b1021', lines: [{ productId: 'p1002', quantity: 30 }] })
  await app.open(`${maps}/distribution-map`)

  const choose = async (code: string, time: string) => {
    // Matches the button by its general label or by a code in brackets, so these steps also work
    // when goods have been chosen before.
    await page.getByRole('button', { name: /商品名称|\(SP/ }).click()
    await page.getByPlaceholder('输入商品名称/编码').fill(code)
    await page.getByRole('button', { name: `(${code})` }).click()
    await page.getByRole('button', { name: time }).click()
    await page.getByRole('button', { name: '确定' }).click()
  }
  const customer = marker(page, '杭州禾岭医药连锁有限公司')
  // Confirming without goods is refused and leaves the panel open, which is why the first choice
  // can follow without opening it again.
  await page.getByRole('button', { name: '确定' }).click()
  await app.says('请选择商品！')
  await choose('SP100002', '三月内')
  await expect(customer.locator('img')).toHaveAttribute('src', /distribution-active/)
  await customer.click()
  await expect(page.getByText('采购数量：30')).toBeVisible()

  // Without an answer for other goods the map tells nothing of the former ones.
  await page.route(/pageDistanceBuyersIndex/, route => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '铺货筛选' }).click()
  await choose('SP100257', '三月内')
  await expect(customer).toHaveCount(0)

  // Only one request was cut off. Confirming once more, with the goods chosen before, gets a real
  // answer: no purchase, so the marker is back with the other picture.
  await page.getByRole('button', { name: '铺货筛选' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('筛选条件内无采购记录')).toBeVisible()
  await expect(customer.locator('img')).toHaveAttribute('src', /distribution-dis/)
})

test('the card shows what has just been noted of the customer', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${maps}/index`)
  await marker(page, '杭州杏陌大药房').click()
  const card = page.getByRole('listitem').filter({ hasText: '杭州杏陌大药房' })
  await expect(card).toContainText(/历史采购品种数:\s\d+种.*近3月订单数: \d/)
  await card.getByRole('button').click()
  const block = page.locator('section.card').filter({ has: page.getByRole('heading', { name: '客户画像' }) })
  await block.getByRole('button', { name: '编辑' }).click()
  const label = page.getByRole('dialog').getByRole('button', { name: '配送较远', exact: true })
  // The list of pressed labels below is taken at once, without waiting, so the dialog must have
  // its labels first.
  await label.waitFor()
  // Each locator stands for a place among the buttons still pressed, and a click takes one out of
  // that set. With three pressed, going 2, 1, 0 finds each of them; going 0, 1, 2 would find
  // nothing at place 2.
  for (const chosen of await page.getByRole('dialog').getByRole('button', { pressed: true }).all().then(all => all.reverse()))
    await chosen.click()
  await label.click()
  await page.getByRole('button', { name: '保存' }).click()
  await expect(block.locator('.tag')).toHaveText(['配送较远'])
  await page.goBack()
  await marker(page, '杭州杏陌大药房').click()
  await expect(card.locator('i')).toHaveText(['配送较远'])
})

test('only the user’s own moves bring other customers, and close card and list', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${maps}/index`)
  await expect(row(page, '杭州杏陌大药房')).toBeVisible()
  // Attached after the first customers have come, so their own request isn't counted.
  const asked = heardQuestions(page)
  await row(page, '杭州半夏诊所').click()
  await expect(marker(page, '杭州半夏诊所')).toBeInViewport()
  await expect(page.getByRole('listitem').filter({ hasText: '杭州半夏诊所' })).toContainText('近3月订单数')
  // To the card of the next one.
  await page.locator('.customer-cards').evaluate(strip => strip.scrollBy({ left: strip.clientWidth, behavior: 'smooth' }))
  await expect(marker(page, '杭州半夏诊所')).toHaveAttribute('aria-pressed', 'false')
  // The slide has pressed another marker, and the map has followed to it. The empty record below
  // shows that neither this nor the tap on a row asked for customers.
  await expect(page.locator('.map-marker[aria-pressed=true]')).toBeInViewport()
  expect(asked).toEqual([])

  const chips = page.getByRole('group', { name: '客户类型' })
  // The chips move with the edge of the list, so their height on the screen tells how far it is
  // open: a greater y means a lower list.
  const before = (await chips.boundingBox())!.y
  // In the first two seconds the list stays open, whatever is done to the map.
  await page.waitForTimeout(2000)
  await drag(page, page.locator('.map-view'), -60, 0)
  await expect.poll(() => asked.length).toBe(1)
  await expect(page.getByRole('listitem')).toHaveCount(0)
  await expect.poll(async () => (await chips.boundingBox())!.y).toBeGreaterThan(before + 200)
  await drag(page, list(page).locator('.customer-line').first(), 0, -50)
  // With 0 digits the position may differ by less than half a pixel from where it was before.
  await expect.poll(async () => (await chips.boundingBox())!.y).toBeCloseTo(before, 0)
})

test('a customer on no map is found, and has a card until the map is moved', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${maps}/index`)
  await expect(row(page, '杭州杏陌大药房')).toBeVisible()
  await page.getByRole('button', { name: '搜索客户' }).click()
  await page.getByPlaceholder('请输入客户名称/编码搜索').fill('KH20022')
  // The results lie outside the search element itself, so the search goes one level up.
  await page.getByRole('search').locator('..').getByRole('button', { name: /宁波云渡诊所/ }).click()
  await expect(page.getByText('该客户无经纬度数据')).toBeVisible()
  await expect(page.getByRole('listitem').filter({ hasText: '宁波云渡诊所' })).toContainText('近3月订单数')
  // Without coordinates there is nowhere to lead a map app, so the card stands without that
  // button.
  await expect(page.getByRole('button', { name: '在地图应用中打开宁波云渡诊所' })).toHaveCount(0)

  // Who leaves the search at once is not followed by what it finds.
  await page.getByRole('button', { name: '清空' }).click()
  await page.getByRole('button', { name: '关闭搜索' }).click()
  // An absence is true at once, so the test first gives a late answer time to appear.
  await page.waitForTimeout(400)
  await expect(page.locator('.customer-search .results')).toHaveCount(0)
})

test.describe('without a position', () => {
  test.use({ permissions: [] })

  test('the map shows customers where the user brings it', async ({ app, page }) => {
    await app.as('sales')
    // Attached before the page opens, so that even its first request would be noticed.
    const asked = heardQuestions(page)
    await app.open(`${maps}/index`)
    await app.says('请检查是否开启定位权限')
    await expect(page.getByText('周边无客户数据')).toBeVisible()
    expect(asked).toEqual([])
    await page.getByRole('button', { name: '药店' }).click()
    await expect(row(page, '杭州杏陌大药房')).toBeVisible()
    // The place asked about differs from the faked position, so it comes from the map and not from
    // the device.
    expect(asked[0]).toMatchObject({ lat: 30.2741, lon: 120.1551, buyerTypeCodes: ['2'] })
    await marker(page, '杭州杏陌大药房').click()
    const card = page.getByRole('listitem').filter({ hasText: '杭州杏陌大药房' })
    await expect(card).toContainText('近3月订单数')
    // Without a position the card must not end in a distance such as 500m or 3km.
    await expect(card).not.toContainText(/\dk?m$/)
  })
})

test('on a phone that lies on its side the list can be read, and the search covers no other button', async ({ app, page }) => {
  await page.setViewportSize({ width: 667, height: 375 })
  await app.as('sales')
  await app.open(`${maps}/index`)
  await expect(list(page).locator('.customer-line').first()).toBeInViewport({ ratio: 1 })
  await page.setViewportSize({ width: 844, height: 390 })
  // The tap goes close to the upper edge of the button. Playwright waits until the button itself
  // would receive it there, so a search field lying over that edge fails the test.
  await page.getByRole('button', { name: '查看铺货' }).click({ position: { x: 25, y: 5 } })
  await expect(page).toHaveURL(/distribution-map/)
})

test('who has no map app hears so', async ({ app, page }) => {
  await app.as('sales')
  await app.open(`${maps}/index`)
  await page.getByRole('button', { name: '在地图应用中打开杭州杏陌大药房' }).click()
  await page.getByRole('dialog', { name: '选择地图应用' }).getByRole('button', { name: '百度地图' }).click()
  await expect(page.getByText('本机未安装指定的地图应用')).toBeVisible()
})
