/*
 * Opens a row of pages while fields of the server's answers are replaced by null, once the plain
 * values and once the nested lists and records. `answerWith` stands between page and server and
 * passes the data of each answer through `change`, which spares the names that `isKey` knows. A
 * page passes when its fixed text is there and no trace of a missing value is.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

/** What a page needs to find its records; these the server always has. */
const isKey = (name: string) => /id$|code$|type$|status$|state$|stat$|^records$|^total$|^pages$/i.test(name)

const withoutValues = (data: unknown): unknown => change(data, (_, value) => typeof value !== 'object')
/**
 * Top-level fields keep their lists, or the page would have nothing to show. In `{ records: [{ id:
 * 1, tags: [] }] }`, `records` is a key and stays, its entries are at depth 1, and so `tags`
 * becomes null.
 */
const withoutLists = (data: unknown): unknown => change(data, (_, value, depth) => typeof value === 'object' && depth > 0)

/** Makes null of the fields that are to be missing. */
function change(data: unknown, isMissing: (name: string, value: unknown, depth: number) => boolean, depth = 0): unknown {
  if (Array.isArray(data))
    return data.map(entry => change(entry, isMissing, depth + 1))
  if (!(data instanceof Object))
    return data
  return Object.fromEntries(Object.entries(data).map(([name, value]) =>
    [name, !isKey(name) && isMissing(name, value, depth) ? null : change(value, isMissing, isKey(name) ? depth : depth + 1)]))
}

async function answerWith(page: Page, change: (data: unknown) => unknown) {
  await page.route(url => !url.pathname.startsWith('/operator'), async (route) => {
    if (!['fetch', 'xhr'].includes(route.request().resourceType()))
      return route.fallback()
    const response = await route.fetch()
    const body = await response.json().catch(() => undefined)
    await route.fulfill(body?.data ? { response, json: { ...body, data: change(body.data) } } : { response })
  })
}

/** With a text that stands there, whatever is missing. */
const pages = [
  ['pages/index/goods-pk/index?productId=p1001', '基础信息'],
  ['pagesMember/refund/refund', '订单编号'],
  ['pagesSalesman/salesman/customer/consumption-details/index?buyersId=b1005', '支付'],
  ['pagesSalesman/salesman/customer/createCustomer', '用户账号设置'],
  ['pagesSalesman/salesman/customer/quick-create/index', '客户手机号'],
  ['pagesOrder/check-order/index?entry=Y', '退款总金额'],
  ['pagesSalesman/complaint/complaint-detail?complaintId=ts1002', '问题类型'],
  ['pages/index/history-price/index?productId=p1001', '价格走势'],
] as const

for (const [missing, change] of [['values', withoutValues], ['lists and inner records', withoutLists]] as const) {
  test(`pages are read also when ${missing} of their records are missing`, async ({ page, app }) => {
    test.slow()
    await app.as('sales', 'KH20001')
    await answerWith(page, change)
    for (const [address, text] of pages) {
      await app.open(address)
      await expect(page.getByText(text).first()).toBeVisible()
      // The check below passes as soon as the words are absent, so late answers have to be in
      // first.
      await page.waitForLoadState('networkidle')
      await expect(page.locator('body')).not.toContainText(/undefined|NaN|Invalid Date|\[object/)
    }
  })
}
