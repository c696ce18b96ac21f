/*
 * Checks on three order and inquiry lists that text typed into the search field, but never
 * searched for, does not slip into the request made on return. The table gives each list its
 * address, request, field and record, and one test is made from each row. A test types, opens the
 * first record, goes back and reads the body of the new request.
 */
import { expect, test } from '../fixtures'

const typed = '没有这样的'

const lists = [
  {
    name: '全部订单',
    address: 'pagesOrder/common/order?pageType=ALL',
    request: /queryOrder$/,
    field: '输入订单编码搜索',
    isInSheet: true,
    record: '.order-card .number',
    detail: '商品清单',
  },
  {
    name: '推广订单',
    account: 'promoter',
    address: 'pageNaturalPerson/my-data/order/index',
    request: /myPageOrder$/,
    field: '输入订单编号或商品搜索',
    record: '.order-card .number',
    detail: '商品清单',
  },
  {
    name: '询价信息',
    account: 'cloud',
    address: 'pagesLC/inquiryInformation/index',
    request: /pageInquirePriceToApp$/,
    field: '请输入商品名称/编码搜索询价信息',
    record: 'article',
    detail: '询价商家',
  },
]

for (const { name, account, address, request, field, isInSheet, record, detail } of lists) {
  test(`what was typed but not searched for leaves ${name} as it is`, async ({ app, page }) => {
    await app.as(account ?? 'sales')
    await app.open(address)
    await expect(page.locator(record).first()).toBeVisible()
    // Where the field lies in a sheet, the sheet is opened first and closed by Escape, without a
    // search.
    if (isInSheet)
      await page.getByRole('button', { name: '搜索' }).click()
    await page.getByPlaceholder(field).fill(typed)
    if (isInSheet)
      await page.keyboard.press('Escape')
    await page.locator(record).first().click()
    await expect(page.getByRole('heading', { name: detail })).toBeVisible()

    // The wait begins before going back, or a quick request could pass unseen.
    const again = page.waitForRequest(request)
    await page.goBack()
    expect((await again).postData()).not.toContain(typed)
    await expect(page.locator(record).first()).toBeVisible()
  })
}
