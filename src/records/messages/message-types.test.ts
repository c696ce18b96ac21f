/*
 * Checks where messages lead, how their cards are titled and which lists show them, using only
 * small messages built in memory.
 */
import type { WebsiteMsg } from './message'
import { expect, test } from 'vitest'
import { isListedUnder, messageType, messageTypes, titleOnCard } from './message-types'

/**
 * `more` is spread last, so a case can override any default; the id '7' comes back in the expected
 * queries.
 */
const message = (type: string, more: Partial<WebsiteMsg> = {}): WebsiteMsg =>
  ({ msgId: 'm', type, transactionId: '7', isRead: 'N', sendDate: '', content: '', ...more })

test.each([
  [message('AFTER_SALES_ORDERS', { transactionType: 'ORDER_REFUND' }), 'pagesOrder/check-order/detail', { id: '7', type: 'REFUND' }],
  [message('AFTER_SALES_ORDERS'), 'pagesOrder/check-order/detail', { id: '7', type: 'RETURNED' }],
  [message('PRODUCT', { productIds: ['p1', 'p2'] }), 'pagesMessage/components/supplement-product', { productIds: 'p1,p2' }],
  [message('EXTERNAL_BUYERS_CHECK_CODE'), 'pagesOrder/purchase-order/external-handle', { purchaseOrderId: '7' }],
])('$type $transactionType leads to its record', (about, route, query) => {
  expect(messageType(about.type).target?.(about)).toEqual([route, query])
})

test('a type that nobody knows leads nowhere', () => {
  // Every plain object inherits `constructor`, so a bare lookup in `messageTypes` would find a
  // function instead of falling back.
  expect(messageType('constructor').target).toBeUndefined()
  expect(titleOnCard(message('constructor', { transactionType: 'ADVENT' }))).toBe('客户资质已临期')
})

test('every type stands in one of the lists that the app asks for', () => {
  const lists = [
    'ORDER',
    'PURCHASE_ORDER',
    'EXTERNAL_PRODUCT_CHECK_CODE',
    'TERMINATION_SEND',
    'AFTER_SALES_ORDERS',
    'PRODUCT',
    'SALESMAN_INTEREST_PRODUCT',
    'QUALIFICATIONS',
  ]
  // "ALL_PRODUCT" is left out of the lists because it overlaps both product tabs; exactly one
  // match means that no type is lost or shown twice.
  for (const type of Object.keys(messageTypes))
    expect(lists.filter(list => isListedUnder(list, type)), type).toHaveLength(1)
  expect(isListedUnder('AFTER_SALES_ORDERS', 'COMPLAINT')).toBe(true)
})
