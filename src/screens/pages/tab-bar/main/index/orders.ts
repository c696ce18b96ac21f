/*
 * Lists the order states that can be opened from the user's tab and turns a count into the text of
 * its badge.
 */
import type { OrderNumberVo } from '@/records/orders/order-list'

interface OrderShortcut {
  label: string
  src: string
  /** The tab on which the order list opens. */
  status: string
  /**
   * Names the field of the counts that feeds the badge; finished orders have none.
   */
  count?: keyof OrderNumberVo
}

const picture = (name: string) => `/static/images/main/order-${name}.png`

export const orderShortcuts: OrderShortcut[] = [
  { label: '待确认', src: picture('wait-sure'), status: 'WAIT_APPROVE', count: 'waitApproveCount' },
  { label: '待支付', src: picture('wait-send'), status: 'WAIT_PAY', count: 'waitPayCount' },
  { label: '待发货', src: picture('wait-pay'), status: 'WAIT_SEND', count: 'waitSendCount' },
  { label: '待收货', src: picture('wait-get'), status: 'SEND', count: 'sendCount' },
  { label: '已完成', src: picture('finish'), status: 'FINISH' },
]

/**
 * A missing count is taken as 0 and gives no badge; 99 is written out, 100 becomes three dots.
 */
export const badgeOf = (count = 0) => count < 100 ? count > 0 ? String(count) : '' : '...'
