/*
 * Checks that content arriving late doesn't shift what a user may be about to tap. The table
 * drives one test per page: a request is held, the position of an element is read, the request is
 * released and the position is read again. A last test leaves requests unanswered for good and
 * expects the rest of the page to appear regardless.
 */
import { expect, test } from '../fixtures'

/** Who opens which page, what comes last there, a text that comes with it, and what stands below it. */
const pages = [
  ['sales', 'pages/tab-bar/main/index', /findTeamByLeaderId/, '管理团队', '全部订单'],
  ['sales', 'pagesMemSetting/team-management/person-detail?pageType=main&salesmanId=s1', /getLhtFrontUserInfoVo/, '身份证号', '我的团队'],
  ['sales', 'pages/search/searchCodePage', /hotKey/, '搜索发现', '加购'],
  ['sales', 'pages/index/goodsDetails?productId=p1005', /findProductTax/, '本品为拆零包装', '商品规格'],
  ['sales', 'pages/index/history-price/index?productId=p1001', /getProductDetail/, '上次销价', '所有客户采购价'],
  ['sales', 'pagesSalesman/salesman/customer/customerApprovalInfo?buyersId=b1007', /license\/front\/type/, '药品经营许可证', '补充信息'],
  ['sales', 'pagesSalesman/salesman/customer/customerDetail?buyersId=b1002', /getBuyersAllAddrList/, '有效期至', '收款情况'],
  ['sales', 'pagesMessage/messageSetting/index', /findWebsiteMsgSetting/, '订单消息', '品种补货提醒'],
  ['cloud', 'pagesLC/tabbar/index', /pageRenovation/, '本周推荐', '热销'],
] as const

for (const [account, address, late, text, below] of pages) {
  test(`on ${address.split('?')[0]} nothing moves that could be tapped`, async ({ app, page }) => {
    await app.as(account)
    // What is held back stays so, or a busy machine would look at it too late.
    const browser = await page.context().newCDPSession(page)
    await browser.send('Animation.enable')
    // Animations run at a fiftieth of their speed, so one of 300 ms takes 15 seconds.
    await browser.send('Animation.setPlaybackRate', { playbackRate: 0.02 })
    let release = () => {}
    const held = new Promise<void>((resolve) => { release = resolve })
    // The route is in place before the page opens, so that its first request is already caught.
    await page.route(late, async (route) => {
      await held
      await route.continue()
    })
    await app.open(address)
    const button = page.getByText(below, { exact: true }).first()
    // Gives false for an element that exists but isn't visible yet. It couldn't have been tapped,
    // so its position is not compared later.
    const before = await button.evaluate(element =>
      element.checkVisibility({ visibilityProperty: true }) && element.getBoundingClientRect())
    release()
    await expect(page.getByText(text).first()).toBeVisible()
    await expect(button).toBeVisible()
    // A precision of -1 allows less than 5 pixels: from 400 a move to 404 passes, one to 405
    // fails.
    if (before)
      expect((await button.boundingBox())!.y).toBeCloseTo(before.y, -1)
  })
}

test('nobody waits long for the rest of a page because one part of it does not come', async ({ app, page }) => {
  await app.as('sales')
  const [order] = await app.operator<{ orderId: string }[]>('orders')
  // A handler that neither continues, fulfils nor aborts leaves the request pending.
  await page.route(/hotKey|getOrderLogList/, () => {})
  await app.open('pages/search/searchCodePage')
  await expect(page.getByText('高销品种', { exact: true })).toBeVisible()
  await app.open(`pagesOrder/order/components/orderDetail?orderId=${order!.orderId}`)
  await expect(page.getByText('商品清单', { exact: true })).toBeVisible()
})
