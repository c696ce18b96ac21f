/*
 * Checks when creditDoubt warns before an order is submitted, and with which message.
 */
import type { PaymentWayCode } from '@/records/orders/order'
import { expect, test } from 'vitest'
import { creditDoubt } from './credit-doubt'

/**
 * The default price has a thousands separator: read only up to the comma it would be 1, and the
 * row with a limit of '1000' would raise no doubt.
 */
const order = (paymentWayCode: PaymentWayCode, originalTotalPrice = '1,200.00') => ({ paymentWayCode, originalTotalPrice })
const credit = (creditState: string, canUseCredit: string | number = 5000, canUseCreditDays = 3) =>
  ({ creditState, canUseCredit, canUseCreditDays })

// A regular expression names the expected message by its part; undefined means that nothing speaks
// against the order.
test.each([
  ['online payment', order('CASH'), credit('查询失败'), undefined],
  ['a failed query', order('CORPORATE_PAYMENT'), credit('查询失败'), /重新查询/],
  ['no answer at all', order('CREDIT'), undefined, undefined],
  ['enough credit', order('CREDIT'), credit('正常', '5,000.00'), undefined],
  ['an order over the limit', order('CREDIT'), credit('正常', '1000'), /^客户订单金额超过资信剩余额度/],
  ['too many days', order('PAY_DELIVERY'), credit('正常', 5000, 0), /^客户资信占用天数/],
  ['both', order('PAY_DELIVERY'), credit('正常', -20, -1), /^客户资信额度不足且/],
])('%s', (_, settlement, info, doubt) => {
  const text = creditDoubt(settlement, info)
  if (doubt)
    expect(text).toMatch(doubt)
  else
    expect(text).toBeUndefined()
})
