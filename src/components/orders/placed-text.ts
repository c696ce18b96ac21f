import type { ProcessStatCode } from '@/records/orders/order'
import { $orderStat } from '@/core/order-stat'
import { $getRoleIndex } from '@/core/session/role'

/** Says that an order has been placed and what it waits for, such as its payment, without which it is cancelled. */
export const placedText = (state?: ProcessStatCode) =>
  ['订单已提交', state && $orderStat[$getRoleIndex()]?.[state]?.desc, '请在订单列表中查看'].filter(Boolean).join('，')
