// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { messageTarget } from './message-links'

// The expected addresses fix the order of the query parameters too: a refund has id before type, a
// purchase order orderType before orderId.
test.each([
  ['REFUND_ORDER', '/pagesOrder/check-order/detail?id=7&type=REFUND'],
  ['ORDER_SEND', '/pagesOrder/order/components/orderDetail?orderId=7'],
  ['SALESMAN_INTEREST_PRODUCT', '/pagesMember/variety-subscription/watch-subsciption?ontice=true&salesmanInterestProductId=7'],
  ['INQUIRE_PRICEC_PURCHASE_ORDER', '/pagesLC/order/detail-order?orderType=PURCHASE&orderId=7'],
  ['ORDER_MESSAGE_LIST', '/pagesMessage/messageOrder/index'],
  ['RETURN', '/pagesOrder/return-task/detail?orderReturnTaskId=7'],
])('a message about %s leads to %s', (forwardType, address) => {
  expect(messageTarget({ forwardType, forwardObjectId: '7' })).toBe(address)
})

test('other messages lead nowhere', () => {
  // Every plain object inherits a property of this name, so a bare lookup in the table would find
  // a function here instead of nothing.
  expect(messageTarget({ forwardType: 'constructor', forwardObjectId: '7' })).toBeUndefined()
})
