import type { OrderDetailVo } from '@/records/orders/order-detail'
import type { ProcessStatCode } from '@/records/orders/order'

/** What is told of the parcels of an order. */
export function parcelText(processStatCode: ProcessStatCode, { length }: OrderDetailVo['packageVos']): string {
  if (!length)
    return '暂无物流信息'
  if (length === 1)
    return '亲，订单包裹已发出，请您注意查收。'
  return `亲，订单由于特殊原因，${processStatCode === 'SENDING' ? '部分商品还未发货，' : ''}已拆成多个包裹发出，请您谅解。`
}
