import type { MoneyHandling } from '@/api/orders/order-actions'
import { cancelDistribution, closeOrder } from '@/api/orders/order-actions'

export interface Answers {
  isPayed: boolean
  handling: MoneyHandling
  reason: string
}

export const moneyHandlings: { value: MoneyHandling, label: string }[] = [
  { value: 'REFUND', label: '货款已处理' },
  { value: 'NOT_REFUND', label: '无需退款' },
  { value: 'OTHER', label: '其他' },
]

const noHandling = ({ isPayed, handling }: Answers) => isPayed && !handling && '请选择货款处理方式！'

/** The two ways to stop the delivery of an order. `missing` says what has yet to be answered. */
export const stops = {
  关闭订单: {
    reasonLabel: '关闭原因',
    send: closeOrder,
    /** What is sent for an order that has not been paid. */
    unpaid: '',
    missing: (answers: Answers) => noHandling(answers) || (!answers.reason && '请输入关闭原因！'),
  },
  取消开票: {
    reasonLabel: '取消原因',
    send: cancelDistribution,
    unpaid: 'NOT_REFUND',
    missing: (answers: Answers) => (!answers.reason.trim() && '请输入取消原因！') || noHandling(answers),
  },
} as const
