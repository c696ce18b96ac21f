import { expect, test } from '../fixtures'

/** Who opens which page, what comes last there, a text that comes with it, and what stands below it. */
const pages = [
  ['sales', 'pages/tab-bar/main/index', /findTeamByLeaderId/, '管理团队', '全部订单'],
  ['sales', 'pages/search/searchCodePage', /hotKey/, '搜索发现', '加购'],
  ['sales', 'pages/index/history-price/index?productId=p1001', /getProductDetail/, '上次销价', '所有客户采购价'],
  ['sales', 'pagesSalesman/salesman/customer/customerApprovalInfo?buyersId=b1007', /license\/front\/type/, '药品经营许可证', '补充信息'],
  ['cloud', 'pagesLC/tabbar/index', /pageRenovation/, '本周推荐', '热销'],
] as const

for (const [account, address, late, text, below] of pages) {
  test(`on ${address.split('?')[0]} nothing moves that could be tapped`, async ({ app, page }) => {
    await app.signIn(account)
    let release = () => {}
    const held = new Promise<void>((resolve) => { release = resolve })
    await page.route(late, async (route) => {
      await held
      await route.continue()
    })
    await app.open(address)
    const button = page.getByText(below, { exact: true }).first()
    await expect(button).toBeAttached()
    const before = await button.isVisible() && await button.boundingBox()
    release()
    await expect(page.getByText(text).first()).toBeVisible()
    await expect(button).toBeVisible()
    if (before)
      expect((await button.boundingBox())!.y).toBeCloseTo(before.y, -1)
  })
}
