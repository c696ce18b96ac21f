/*
 * Builds the boxes for purchase and sales orders by combining two sides with one shared list of
 * states.
 */
import type { OrderNumberVo, TransferStatCode } from '@/records/zone/transfer-order'

interface Entry {
  text: string
  state: TransferStatCode
  picture: string
  /**
   * Names the field with the number, not the number itself; finished and closed orders have none.
   */
  count?: keyof OrderNumberVo
}

/**
 * `picture` is only the end of a file name: "wait" becomes "purchase-wait.png" on one side and
 * "sales-wait.png" on the other.
 */
const entries: Entry[] = [
  { text: '开票', state: 'WAIT_SEND', picture: 'wait', count: 'waitSendCount' },
  { text: '在途', state: 'SEND', picture: 'send', count: 'sendCount' },
  { text: '已完成', state: 'FINISH', picture: 'success' },
  { text: '已关闭', state: 'CLOSED', picture: 'fail' },
]

/** The ways to the company's orders, by side and state. */
export const orderBoxes = ([
  { type: 'PURCHASE', title: '采购订单', route: 'pagesLC/order/buy-order', prefix: 'purchase' },
  { type: 'SALES', title: '销售订单', route: 'pagesLC/order/sell-order', prefix: 'sales' },
] as const).map(({ prefix, ...box }) => ({
  ...box,
  entries: entries.map(({ picture, ...entry }) => ({ ...entry, icon: `/static/images/lc/main/${prefix}-${picture}.png` })),
}))
