import type { OrderVo } from '@/records/orders/order-detail'
import type { ChildState, ProcessStatCode, SignState } from '@/records/orders/order'
import type { OrderNumberVo, OrderQueryCondition } from '@/records/orders/order-list'
import type { PromoterOrderNumberVo } from '@/records/promoters/promoter-earnings'
import { waitsForGroup } from './order-card'

/** The state whose orders a list shows; empty for all. */
export type StateChoice = ProcessStatCode | ''

/** How far the orders of a state have come; empty for all of them. */
export type Progress = ChildState | SignState | ''

/** The numbers of one user's orders: salesmen and promoters have their own. */
export type OrderCounts = Partial<OrderNumberVo & PromoterOrderNumberVo>

interface ProgressOption { label: string, value: Progress }

export interface OrderTab<State extends string = StateChoice> {
  name: string
  state: State
  /** Where the tab's number stands; without it the tab has none. */
  count?: keyof OrderCounts
  /** The tab opens these instead of its list. */
  options?: ProgressOption[]
}

const invoiced: ProgressOption[] = [
  { label: '全部待发货', value: '' },
  { label: '未开票', value: 'WAIT_DISTRIBUTION' },
  { label: '部分开票', value: 'PART_DISTRIBUTION' },
  { label: '全部开票', value: 'FINISH_DISTRIBUTION' },
]

const sent: ProgressOption[] = [
  { label: '全部已发货', value: '' },
  { label: '仅看已发货', value: 'FINISH_SEND' },
  { label: '仅看部分发货', value: 'PART_SEND' },
  { label: '仅看部分收货', value: 'PART_SIGN' },
  { label: '仅看全部收货', value: 'FINISH_SIGN' },
]

/** Lists that know fewer states leave some of them out. */
export const orderTabs: OrderTab[] = [
  { name: '全部', state: '' },
  { name: '待审核', state: 'UNREVIEWED', count: 'unreviewedCount' },
  { name: '待确认', state: 'WAIT_APPROVE', count: 'waitApproveCount' },
  { name: '待付款', state: 'WAIT_PAY', count: 'waitPayCount' },
  { name: '待发货', state: 'WAIT_SEND', count: 'waitSendCount', options: invoiced },
  { name: '已发货', state: 'SEND', count: 'sendCount', options: sent },
  { name: '已完成', state: 'FINISH' },
  { name: '已关闭', state: 'CLOSED' },
  { name: '已取消', state: 'CANCEL' },
]

const isReceipt = (progress: Progress): progress is SignState => progress.includes('SIGN')

/** What a list asks the server for when this is chosen. */
export function stateCondition(state: StateChoice, progress: Progress | null): OrderQueryCondition {
  if (!progress)
    return { processStatCode: state }
  if (isReceipt(progress))
    return { processStatCode: state, childState: '', isViewSign: '', signState: progress }
  return { processStatCode: state, childState: progress, isViewSign: state === 'SEND' ? 'N' : '', signState: '' }
}

/** What stands there in place of a greater number may be another text. */
export const badgeText = (count = 0, most = 99, more = `${most}+`) => count > most ? more : count > 0 ? String(count) : ''

const received: Record<string, string> = {
  PART_SEND: '（订单部分商品已发货）',
  PART_SIGN: '（客户已部分收货）',
  FINISH_SIGN: '（客户已全部收货）',
}

/** What follows the name of the state: how much has been sent or has arrived, or that a group buy still waits for others. */
export const stateNote = (stateName: string, order: OrderVo): string =>
  (stateName === '待收货' ? received[order.signState || order.childState] ?? '' : '') + (waitsForGroup(order) ? ' (待成团)' : '')
