import type { OrderPageVo } from '@/records/orders/order-list'

const received = { PART_SIGN: '部分收货', FINISH_SIGN: '全部收货' }

type Shown = Pick<OrderPageVo, 'orderStatus' | 'signState' | 'processStatCode' | 'isSinglePackage' | 'orderType' | 'groupIsWaitSuccess'>

/** The state in the words of a list, and how much of the goods has arrived. */
export function stateText({ orderStatus, signState }: Pick<Shown, 'orderStatus' | 'signState'>): { state: string, detail: string } {
  const [state = '', detail = ''] = (orderStatus === '已发货' ? '待收货' : orderStatus).split('/')
  return { state, detail: state === '待收货' && signState ? received[signState] : detail }
}

/** Tells that the goods do not come all at once; empty when they do. */
export function parcelNotice(order: Shown): string {
  if (stateText(order).state !== '待收货' || order.isSinglePackage !== 'N')
    return ''
  return `亲，订单由于特殊原因，${order.processStatCode === 'SENDING' ? '部分商品还未发货' : '已经拆分多个包裹'}，请你谅解。`
}

export const waitsForGroup = ({ orderStatus, orderType, groupIsWaitSuccess }: Omit<Shown, 'isSinglePackage'>) =>
  orderStatus === '待发货' && orderType === 'GROUP_ACTIVITY' && groupIsWaitSuccess === 'Y'
