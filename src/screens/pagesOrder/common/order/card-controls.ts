import type { OrderOperation } from '@/components/orders/operations/order-rules'
import type { OrderActionName } from '@/core/order-stat'
import type { OrderPageVo } from '@/records/orders/order-list'

export type CardControl = '查看物流' | '取消订单' | '分享' | '去审核' | '请等待队长审核' | '发给客户支付' | '发给客户确认' | '售后'

/** What the controls do that stand for an operation under another name. */
export const operationOf: Partial<Record<CardControl, OrderOperation>> = {
  查看物流: '查看物流',
  取消订单: '取消订单',
  发给客户支付: '邀客支付',
  发给客户确认: '邀客确认',
}

interface Viewer {
  /** What the state of the order allows in his role. */
  actions: OrderActionName[]
  /** He looks at the orders of his team. */
  isTeam: boolean
  isLeader: boolean
}

type Controlled = Pick<OrderPageVo, 'processStatCode' | 'paymentWayCode' | 'smsTipVo' | 'isShowService'>

function controlsFor(action: OrderActionName, order: Controlled, isLeader: boolean): CardControl[] {
  const { processStatCode, paymentWayCode, smsTipVo, isShowService } = order
  const waitsForLeader = processStatCode === 'UNREVIEWED'
  switch (action) {
    case '取消订单':
      return waitsForLeader && isLeader ? [] : ['取消订单']
    case '去审核':
      return [isLeader ? '去审核' : '请等待队长审核']
    case '确认订单':
      return smsTipVo ? ['分享', '发给客户确认'] : ['分享']
    case '去支付':
      return smsTipVo && ['CASH', 'CORPORATE_PAYMENT'].includes(paymentWayCode) ? ['发给客户支付'] : []
    case '售后':
      return isShowService === 'Y' ? ['售后'] : []
    default:
      return []
  }
}

const ofTeam: Partial<Record<OrderPageVo['processStatCode'], CardControl>> = { UNREVIEWED: '去审核', WAIT_PAY: '取消订单' }

/** The controls below an order in the list, in their order. */
export function cardControls(order: Controlled, { actions, isTeam, isLeader }: Viewer): CardControl[] {
  const logistics: CardControl[] = ['SENDING', 'SEND', 'FINISH'].includes(order.processStatCode) ? ['查看物流'] : []
  return [
    ...logistics,
    ...isTeam ? [ofTeam[order.processStatCode] ?? []].flat() : actions.flatMap(action => controlsFor(action, order, isLeader)),
  ]
}
