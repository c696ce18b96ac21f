/*
 * Looks up the words for a refund or return by its type and state. Both types share the common
 * texts and add their own; one finished return is decided before the tables are asked.
 */
import type { AfterSalesState, AfterSalesType } from '@/records/after-sales/after-sales'

/**
 * States outside `AfterSalesState` are named here so that the tables can hold texts for them as
 * well.
 */
type ShownState = AfterSalesState | 'PROCESSING' | 'NORMAL' | 'REFUND_FINISH' | 'PROCESSED'

interface CaseState {
  type: AfterSalesType
  state: ShownState
  /** Tells a refund that is shown among the returns. */
  shType?: AfterSalesType
}

interface StateText { text: string, tip?: string }

const refused: StateText = { text: '业务员驳回', tip: '业务员驳回退款/退货退款申请' }
const paying: StateText = { text: '等待退款', tip: '商品已入库，正在进行退款流程' }
const refunded: StateText = { text: '退款成功', tip: '退款已处理完成，客户已收款' }
const returned: StateText = { text: '退货成功', tip: '商品已入库，退货完成' }

const common: Partial<Record<ShownState, StateText>> = {
  WAIT_APPROVE: { text: '待业务员审核' },
  FINISH: refunded,
  CANCEL: { text: '已取消', tip: '售后订单已取消' },
  SALESMAN_APPROVE_FAILURE: refused,
  WAIT_REFUND: paying,
  PROCESSING: paying,
  APPROVE_FAILURE: { text: '拒绝退款', tip: '无需退款' },
  REFUND_FAILURE: { text: '退款失败', tip: '退款失败，待业务员重新发起退款' },
  NORMAL: { text: '未发起退款状态' },
}

const texts: Record<AfterSalesType, typeof common> = {
  REFUND: { ...common, PROCESSED: { text: '退款失败已处理' } },
  RETURNED: {
    ...common,
    WAIT_STOCK_IN: { text: '等待入库', tip: '业务员已审核通过，等待商家同意入库' },
    REFUSE: refused,
    REFUSE_STOCK_IN: { text: '拒绝入库', tip: '商品异常拒绝入库' },
    REFUND_FINISH: { text: '退款成功' },
  },
}

/** Where a refund or return stands, and what that means. A state that its type doesn't know has an empty text. */
export function getState({ type, state, shType }: CaseState): StateText {
  // With any other `shType` a finished return falls through to the common `FINISH` text, "退款成功"
  // instead of "退货成功".
  if (type === 'RETURNED' && state === 'FINISH' && shType === 'RETURNED')
    return returned
  // `WAIT_STOCK_IN`, for example, has a text for `RETURNED`, but gives an empty one for `REFUND`.
  return texts[type === 'RETURNED' ? type : 'REFUND'][state] ?? { text: '' }
}
