/*
 * Words the question to ask before an order on credit is submitted, or gives undefined if there is
 * none.
 */
import type { BuyersCreditInfo } from '@/records/customers/credit'
import type { Settlement } from '@/records/cart/settlement'
import { $parseFloat } from '@/core/util/amount'

export const queryFailed = '查询失败'

const states: Record<string, string> = {
  [queryFailed]: '客户资信查询失败，你可以重新查询资信状态或者继续提交订单',
  资信待评价: '客户资信待评价，是否确定提交订单？',
  未开户: '客户资信未开户，是否确定提交订单？',
}

type Credit = Pick<BuyersCreditInfo, 'creditState' | 'canUseCredit' | 'canUseCreditDays'>

/** What speaks against giving the customer credit for this order. Online payment needs none. */
export function creditDoubt(
  { paymentWayCode, originalTotalPrice }: Pick<Settlement, 'paymentWayCode' | 'originalTotalPrice'>,
  credit?: Credit,
): string | undefined {
  if (paymentWayCode === 'CASH' || !credit?.creditState)
    return
  // A state listed above settles the matter, so amounts and days are not compared after a failed
  // query.
  if (credit.creditState in states)
    return states[credit.creditState]
  // An order of exactly the remaining credit is not over it: 1,200.00 against 1,200.00 passes.
  const isOverLimit = $parseFloat(originalTotalPrice) > $parseFloat(credit.canUseCredit)
  // Zero days left already counts as overdue.
  const isOverdue = $parseFloat(credit.canUseCreditDays) <= 0
  if (isOverLimit)
    return isOverdue ? '客户资信额度不足且资信占用超过天数，是否确定提交订单？' : '客户订单金额超过资信剩余额度，是否确定提交订单？'
  return isOverdue ? '客户资信占用天数已超过最长天数，是否确定提交订单？' : undefined
}
