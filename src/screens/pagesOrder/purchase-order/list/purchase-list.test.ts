/*
 * Checks the rules of the purchase list: which buttons an order offers, when it is overdue, how
 * credit trouble reads, which steps an exception allows and which days form a range. The functions
 * are called directly with small partial orders, so no page is needed. Each table row changes just
 * what its case is about.
 */
import type { PurchaseOrderVo } from '@/records/purchases/purchase-order'
import { expect, test } from 'vitest'
import { creditTrouble, exceptionSteps, isOverdue, offersOf } from './purchase-card'
import { isRange } from './purchase-search'

// Each row lays its changes over an order that offers both buttons, so what is missing from the
// result comes from that change or from the tab.
test.each<[string, Partial<PurchaseOrderVo>, Parameters<typeof offersOf>[1], string[]]>([
  ['waits', {}, 'WAIT_APPROVE', ['handle', 'terminate']],
  ['is being handled', { isEditing: 'Y' }, 'EDITING', ['handle']],
  ['belongs to nobody', { salesmanId: undefined }, 'WAIT_APPROVE', []],
  ['is beyond its deadline', { confirmFlag: '0' }, 'WAIT_APPROVE', []],
  ['stands among exceptions', {}, 'EXCEPTION', []],
  ['is finished', { orderStatusCode: 'SUBMIT_SUCCESS' }, '', []],
])('an order that %s', (_, more, tab, offered) => {
  const offers = offersOf({ salesmanId: 's1', orderStatusCode: 'WAIT_APPROVE', isEditing: 'N', ...more }, tab)
  // Keeps the names of the offers that are true. They come in the order in which offersOf writes
  // them, so handle has to stand before terminate.
  expect(Object.entries(offers).filter(([, is]) => is).map(([name]) => name)).toEqual(offered)
})

test('only what still waits is overdue, from the very moment on', () => {
  const expireDate = '2025-03-01 12:00:00'
  // Months count from 0 here, so 2 is March; the time is local, like the one that expireDate is
  // read as.
  const noon = new Date(2025, 2, 1, 12).getTime()
  expect(isOverdue({ expireDate, orderStatusCode: 'PART_SUCCESS' }, noon)).toBe(true)
  // One millisecond earlier is still in time, which fixes the comparison as "at or after".
  expect(isOverdue({ expireDate, orderStatusCode: 'PART_SUCCESS' }, noon - 1)).toBe(false)
  expect(isOverdue({ expireDate, orderStatusCode: 'SUBMIT_SUCCESS' }, noon)).toBe(false)
  // Without an expireDate an order is not overdue, even in a waiting state.
  expect(isOverdue({ orderStatusCode: 'WAIT_APPROVE' }, noon)).toBe(false)
})

// The second row has a creditStr that a normal state silences, the last one a creditStr that the
// failed query replaces.
test.each<[Partial<PurchaseOrderVo>, string | undefined]>([
  [{}, undefined],
  [{ buyersCreditListVo: { creditState: '资信正常' }, creditStr: '超额度' }, undefined],
  [{ buyersCreditListVo: { creditState: '异常' }, creditStr: '超额度', creditNm: '总账户' }, '[总账户]超额度'],
  [{ buyersCreditListVo: { creditState: '未评级' } }, '未评级'],
  [{ buyersCreditListVo: { creditState: '查询失败' }, creditStr: '超额度' }, '资信查询失败'],
])('the credit of %o reads %s', (order, text) => {
  expect(creditTrouble(order as PurchaseOrderVo)?.text).toBe(text)
})

test('the credit of a customer who is not known here leads nowhere', () => {
  const order = { buyersCreditListVo: { creditState: '未开户' }, licenseStatusName: '客户未建档' }
  expect(creditTrouble(order as PurchaseOrderVo)?.leadsOn).toBe(false)
})

// The same code is tried with two sources, as the source is asked before the code.
test('a failed termination is confirmed, except where the platform settles it', () => {
  expect(exceptionSteps({ orderSource: 'HIS' }, 'CANCEL_FAIL')).toEqual(['confirm'])
  expect(exceptionSteps({ orderSource: 'QX_COLLECTION_PLATFORM' }, 'CANCEL_FAIL')).toEqual(['view'])
})

// Two empty days mean no limit and pass, and so does a single day as both ends. One day alone
// fails on either side.
test.each([
  ['', '', true],
  ['2025-01-02', '2025-01-02', true],
  ['2025-01-02', '2025-01-01', false],
  ['2025-01-02', '', false],
  ['', '2025-01-02', false],
])('from "%s" to "%s" is a range: %s', (firstDay, lastDay, is) => {
  expect(isRange({ firstDay, lastDay })).toBe(is)
})
