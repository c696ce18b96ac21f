import type { OrderDetailVo, OrderVo } from '@/records/order-detail'
import type { ProcessStatCode } from '@/records/order'

const received: Record<string, string> = {
  PART_SEND: '（订单部分商品已发货）',
  PART_SIGN: '（客户已部分收货）',
  FINISH_SIGN: '（客户已全部收货）',
}

/** How much has been sent or has arrived, after the name of the state. */
export const deliveryText = (stateName: string, { signState, childState }: Pick<OrderVo, 'signState' | 'childState'>) =>
  stateName === '待收货' ? received[signState || childState] ?? '' : ''

/** What is told of the parcels of an order. */
export function parcelText(processStatCode: ProcessStatCode, { length }: OrderDetailVo['packageVos']): string {
  if (!length)
    return '暂无物流信息'
  if (length === 1)
    return '亲，订单包裹已发出，请您注意查收。'
  return `亲，订单由于特殊原因，${processStatCode === 'SENDING' ? '部分商品还未发货，' : ''}已拆成多个包裹发出，请您谅解。`
}
