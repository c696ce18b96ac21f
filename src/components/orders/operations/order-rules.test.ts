/*
 * Runs afterSalesOf on an unsent, uninvoiced order under different button rights in the shared
 * store, and compares the entries it offers.
 */
import { beforeEach, expect, test } from 'vitest'
import { store } from '@/core/store'
import { afterSalesOf } from './order-rules'

/**
 * Fulfils the order's own conditions for closing and for cancelling the invoicing, so the rights
 * decide about these two; isRefund 'N' keeps 发起退款 out of the expected lists.
 */
const order = {
  processStatCode: 'WAIT_SEND',
  childState: 'WAIT_DISTRIBUTION',
  paymentWayCode: 'PAY_DELIVERY',
  isRefund: 'N',
  isCancelDistribution: 'Y',
} as const

beforeEach(() => {
  store.userType = 'SALESMAN'
})

test.each([
  [['CloseOrder', 'OrderCancelDistribution'], ['关闭订单', '取消开票']],
  [['OrderCancelDistribution'], ['取消开票']],
  [[], []],
])('who may %j is offered %j', (rights, offered) => {
  store.rights = [{ permissionResCode: 'lhtAppOrder', btnList: rights.map(right => ({ permissionResCode: `lhtApp${right}` })) }]
  expect(afterSalesOf(order)).toEqual(offered)
})

test('what has been paid online is not closed', () => {
  expect(afterSalesOf({ ...order, paymentWayCode: 'CASH' })).not.toContain('关闭订单')
})
