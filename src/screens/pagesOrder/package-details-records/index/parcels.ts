import type { LogisticsInfoVo, LogisticsStep, WmsLogisticsVo } from '@/records/orders/logistics'
import type { OrderDetailVo } from '@/records/orders/order-detail'
import { getTime } from '@/core/util/dates'

/** The parcels of an order by how far they have come, and what no parcel holds yet. */
export const parcelsOf = ({ packageVos, orderItemVoList }: Pick<OrderDetailVo, 'packageVos' | 'orderItemVoList'>) => ({
  onTheWay: (packageVos ?? []).filter(parcel => parcel.isBuyerSigned === 'N'),
  unsent: orderItemVoList ?? [],
  received: (packageVos ?? []).filter(parcel => parcel.isBuyerSigned === 'Y'),
})

export function waybillText([first, ...others]: LogisticsInfoVo[]): string {
  if (!first)
    return '暂无物流信息'
  return others.length ? '包裹由多个物流单发出' : [first.logisticsCompanyNm, first.logisticsOrderNum].filter(Boolean).join(':') || '暂无物流信息'
}

const timeOf = (step: LogisticsStep) => getTime('timeStamp-13', step.updateTime)

/** The latest that any of a parcel's waybills tells; of equally late steps the first. */
export const newestStep = (waybills: Pick<WmsLogisticsVo, 'result'>[] = []): LogisticsStep | undefined =>
  waybills.flatMap(({ result }) => result?.slice(0, 1) ?? [])
    .reduce<LogisticsStep | undefined>((newest, step) => newest && timeOf(newest) >= timeOf(step) ? newest : step, undefined)
