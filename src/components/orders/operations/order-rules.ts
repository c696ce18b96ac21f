import type { OrderActionName } from '@/core/order-stat'
import type { OrderHead, OrderListProduct } from '@/records/orders/order-list'
import { hasRole, isPromoter } from '@/core/session/role'

/** What posters and invitations tell of an order. Records of order lists are such orders. */
export type SharedOrder = OrderHead & {
  /** Order lists don't tell. */
  buyersId?: string
  buyersNo?: string
  productVoList: Pick<OrderListProduct, 'drugNm' | 'productNm' | 'num' | 'picUrl'>[]
}

/** Enough to say whose order it is, and which. */
export type NamedOrder = Pick<OrderHead, 'orderId' | 'buyersNm' | 'orderNum'>

export type AfterSale = '关闭订单' | '发起退款' | '取消开票'

/** Everything a salesman does with an order at the touch of a button. */
export type OrderOperation = Exclude<OrderActionName, '确认订单' | '去支付' | '去审核' | '售后'> | AfterSale | '邀客确认' | '查看物流'

/** The customer can be asked to settle these himself. */
const settledByCustomer = ['CASH', 'CORPORATE_PAYMENT']

export const isSettledByCustomer = ({ paymentWayCode }: Pick<OrderHead, 'paymentWayCode'>) => settledByCustomer.includes(paymentWayCode)

/** What the customer can be invited to do about an order that waits for him. */
export function invitationFor({
  smsTipVo,
  processStatCode,
  ...order
}: Pick<OrderHead, 'processStatCode' | 'paymentWayCode' | 'smsTipVo'>): '邀客支付' | '邀客确认' | undefined {
  if (!smsTipVo || !isSettledByCustomer(order))
    return undefined
  return processStatCode === 'WAIT_PAY' ? '邀客支付' : processStatCode === 'WAIT_APPROVE' ? '邀客确认' : undefined
}

type Stoppable = Pick<OrderHead, 'processStatCode' | 'childState' | 'paymentWayCode' | 'isRefund' | 'isCancelDistribution'>

/** Nothing of it has been invoiced, and no online payment has to be returned. */
const canBeClosed = ({ processStatCode, childState, paymentWayCode }: Stoppable) =>
  processStatCode === 'WAIT_SEND' && childState === 'WAIT_DISTRIBUTION' && ['PAY_DELIVERY', 'CORPORATE_PAYMENT'].includes(paymentWayCode)

/** Promoters have no granted rights: they may do everything with their own orders. */
const may = (role: string) => isPromoter() || hasRole({ role, page: 'lhtAppOrder' })

/** The after-sales menu of an order. */
export function afterSalesOf(order: Stoppable): AfterSale[] {
  const offered: Record<AfterSale, boolean> = {
    关闭订单: canBeClosed(order) && may('CloseOrder'),
    发起退款: order.isRefund === 'Y',
    取消开票: order.isCancelDistribution === 'Y' && may('OrderCancelDistribution'),
  }
  return (Object.keys(offered) as AfterSale[]).filter(name => offered[name])
}
