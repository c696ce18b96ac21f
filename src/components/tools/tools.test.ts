/*
 * Checks where tools lead and which of them a user's rights leave over. Both tests take their
 * tools from the real tool table, so a changed path or right there can fail them. The situation is
 * passed in whole, while the last check on rights falls back to the store.
 */
import type { ToolSituation } from './tool-address'
import type { ToolKey } from '@/records/people/tool'
import { expect, test } from 'vitest'
import { toolTable } from '@/records/people/tool'
import { allowedTools } from './rights'
import { toolAddress } from './tool-address'

/**
 * The & in the name must arrive as %26, or it would cut the query in two.
 */
const served = { buyersId: 'b1', buyersNm: '仁和&药房' }
const situation: ToolSituation = { customer: null, teamId: 't1', teamNm: '华东 一组', orgId: '1001', fromHome: true }
/**
 * The key must stand in the table, since a missing one fails at the destructuring.
 */
const toolOf = (key: ToolKey) => {
  const [value, , , path, auth] = toolTable.find(([value]) => value === key)!
  // A tool without a path gets a web address, which shows that the query is appended to those as
  // well.
  return { value, path: path || 'https://office.cn/indicators/index.html' as const, auth }
}

// Values that are undefined leave no trace in the query: without a customer `waitPaymentDetails`
// keeps just entry=Y. Where the path already has a query, as for `customer`, the rest follows with
// &.
test.each<[ToolKey, Partial<ToolSituation>, string | undefined]>([
  ['stock', {}, '/pagesMember/stock/index?entry=Y'],
  ['customer', {}, '/pagesSalesman/salesman/customer/selectCustomer?type=choose&entry=Y'],
  ['outOfStockOrder', {}, '/pagesOrder/out-of-stock-order/index'],
  ['allOrder', { customer: served }, '/pagesOrder/common/order?pageType=ALL'],
  ['waitPaymentDetails', {}, '/pagesSalesman/salesman/customer/waitPaymentRecords?entry=Y'],
  [
    'waitPaymentDetails',
    { customer: served },
    '/pagesSalesman/salesman/customer/waitPaymentRecords?buyersId=b1&buyersNm=%E4%BB%81%E5%92%8C%26%E8%8D%AF%E6%88%BF&entry=Y',
  ],
  ['waitPaymentDetails', { fromHome: false }, '/pagesSalesman/salesman/customer/waitPaymentRecords'],
  ['team', { teamNm: 'A' }, '/pagesMemSetting/team-management/my-team?teamId=t1&entry=Y&navTitle=A'],
  ['team', { teamId: undefined }, undefined],
  [
    'salesRanking',
    {},
    'https://office.cn/indicators/index.html?orgId=1001&entry=Y&page=SalesRanking&logTypeName=%E9%94%80%E5%94%AE%E6%8E%92%E8%A1%8C',
  ],
])('the tool %s opens its page, %o', (key, given, address) => {
  expect(toolAddress(toolOf(key), { ...situation, ...given })).toBe(address)
})

test('a tool needs its right, from whichever page of the tree', () => {
  const tools = (['purchase', 'stock', 'teamOrder', 'complain'] as const).map(toolOf)
  // Codes are compared without "lhtApp", so the first button grants "IndexPurchase". The last page
  // has no buttons and must not break the search.
  const tree = [
    { permissionResCode: 'lhtAppIndex', btnList: [{ permissionResCode: 'lhtAppIndexPurchase' }] },
    { permissionResCode: 'lhtAppMy', btnList: [{ permissionResCode: 'lhtAppMyComplain' }] },
    { permissionResCode: 'lhtAppOrder' },
  ]
  // `stock` drops out because no button grants its right; `teamOrder` stays because it has none.
  expect(allowedTools(tools, tree).map(tool => tool.value)).toEqual(['purchase', 'teamOrder', 'complain'])
  expect(allowedTools(tools).map(tool => tool.value)).toEqual(['teamOrder'])
})
