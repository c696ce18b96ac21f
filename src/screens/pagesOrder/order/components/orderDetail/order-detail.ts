/*
 * Decides which buttons stand below an order and words the facts shown about it. controlsOf goes
 * through the actions that the state allows, and drops or replaces those that this order or viewer
 * rules out. factsOf builds the rows of label and value, with carrierText wording the delivery.
 */
import type { OrderActionName } from '@/core/order-stat'
import type { OrderVo } from '@/records/orders/order-detail'
import type { OrderOperation } from '@/components/orders/operations/order-rules'
import type { ShownOrder } from '@/components/orders/one-order'
import { invitationFor } from '@/components/orders/operations/order-rules'

interface Viewer {
  /** What the state of the order allows in his role. */
  actions: OrderActionName[]
  /** He looks at it among the orders of his team. */
  isTeamView: boolean
  /**
   * Without it the action 申请退货 gets no button.
   */
  returnsGoods: boolean
}

/** The buttons below the order, in their order. */
export function controlsOf(order: ShownOrder, { actions, isTeamView, returnsGoods }: Viewer): (OrderOperation | '售后')[] {
  const { processStatCode } = order.orderVo
  // A finished order shows its logistics even to a viewer without actions; one in SENDING or SEND
  // does so only if he has some.
  const isSent = processStatCode === 'FINISH' || (actions.length > 0 && ['SENDING', 'SEND'].includes(processStatCode))
  const buttons = actions.flatMap((name): (OrderOperation | '售后')[] => {
    switch (name) {
      case '去支付':
      case '确认订单':
        // invitationFor may give nothing. Wrapping and flattening turns that into an empty list
        // and an operation into a list of one, as flatMap needs.
        return [invitationFor(order.orderVo) ?? []].flat()
      case '售后':
        return order.isShowService === 'Y' ? [name] : []
      case '申请退货':
        return returnsGoods ? [name] : []
      case '再次购买':
        return isTeamView ? [] : [name]
      case '去审核':
        return []
      // Actions without a rule of their own become buttons under the same name.
      default:
        return [name]
    }
  })
  return isSent ? ['查看物流', ...buttons] : buttons
}

/**
 * Every mode but LOGISTICS is worded as a pickup, by staff if selfPickupType is STAFF, otherwise
 * by letter of authority.
 */
export function carrierText({ carrierMode, selfPickupType, selfPickupName, selfPickupIdentityCard }: OrderVo): string {
  if (carrierMode === 'LOGISTICS')
    return '物流配送'
  return `${selfPickupType === 'STAFF' ? '员工自提' : '自提委托书'}(${selfPickupName || '-'}${selfPickupIdentityCard || '-'})`
}

/**
 * A single line with a distributionNum is enough for the order to count as invoiced.
 */
export const factsOf = ({ orderVo, orderBuyerVo, orderItemVos }: ShownOrder): [label: string, value?: string | null][] => [
  ['加急类型', orderVo.orderUrgentName || '-'],
  ['下单时间', orderVo.createDate],
  ['下单人员', `${orderBuyerVo?.userNm ?? ''}(${orderVo.orderUserType || '-'})`],
  ['承运方式', carrierText(orderVo)],
  ['支付方式', orderVo.clearingNm || '无数据'],
  ['发票信息', orderItemVos.some(line => line.distributionNum) ? '已开发票' : '未开发票'],
  ['订单来源', orderVo.orderSource],
  ['下单渠道', orderVo.orderChannel],
  ['订单类型', orderVo.orderTypeName || '-'],
  ['订单备注', orderVo.remark],
  ['销售备注', orderVo.saleRemark],
]
