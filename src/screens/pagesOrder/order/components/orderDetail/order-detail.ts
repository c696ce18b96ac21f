import type { OrderActionName } from '@/core/order-stat'
import type { OrderVo } from '@/records/order-detail'
import type { OrderOperation } from '@/components/orders/order-rules'
import type { ShownOrder } from '@/components/orders/one-order'
import { invitationFor } from '@/components/orders/order-rules'

interface Viewer {
  /** What the state of the order allows in his role. */
  actions: OrderActionName[]
  /** He looks at it among the orders of his team. */
  isTeamView: boolean
  returnsGoods: boolean
}

/** The buttons below the order, in their order. */
export function controlsOf(order: ShownOrder, { actions, isTeamView, returnsGoods }: Viewer): (OrderOperation | '售后')[] {
  const { processStatCode } = order.orderVo
  const isSent = processStatCode === 'FINISH' || (actions.length > 0 && ['SENDING', 'SEND'].includes(processStatCode))
  const buttons = actions.flatMap((name): (OrderOperation | '售后')[] => {
    switch (name) {
      case '去支付':
      case '确认订单':
        return [invitationFor(order.orderVo) ?? []].flat()
      case '售后':
        return order.isShowService === 'Y' ? [name] : []
      case '申请退货':
        return returnsGoods ? [name] : []
      case '再次购买':
        return isTeamView ? [] : [name]
      case '去审核':
        return []
      default:
        return [name]
    }
  })
  return isSent ? ['查看物流', ...buttons] : buttons
}

const signTexts: Record<string, string> = {
  PART_SEND: '（订单部分商品已发货）',
  PART_SIGN: '（客户已部分收货）',
  FINISH_SIGN: '（客户已全部收货）',
}

/** What follows the name of the state: how much has arrived, or that a group buy still waits for others. */
export function stateNote(stateName: string, { signState, childState, orderStatus, orderType, groupIsWaitSuccess }: OrderVo): string {
  const received = stateName === '待收货' ? signTexts[signState || childState] ?? '' : ''
  const waitsForGroup = orderStatus === '待发货' && orderType === 'GROUP_ACTIVITY' && groupIsWaitSuccess === 'Y'
  return received + (waitsForGroup ? ' (待成团)' : '')
}

export function carrierText({ carrierMode, selfPickupType, selfPickupName, selfPickupIdentityCard }: OrderVo): string {
  if (carrierMode === 'LOGISTICS')
    return '物流配送'
  return `${selfPickupType === 'STAFF' ? '员工自提' : '自提委托书'}(${selfPickupName || '-'}${selfPickupIdentityCard || '-'})`
}
