import type { LogisticsStep, WmsLogisticsVo } from '../../../src/records/orders/logistics.ts'
import { timeText } from '../time.ts'

export interface Parcel {
  packageId: string
  sent: number
  /** When the customer received it. */
  signed?: number
  /** In the order of the order's lines. */
  quantities: number[]
  /** How many waybills it travels under. */
  waybills: number
}

/** Names by the code of the logistics system that issues the waybills. */
export const carriers = { MXWL: '沐溪物流', QTKY: '青途快运' }

interface Waybill {
  number: string
  carrier: keyof typeof carriers
}

export const waybillsOf = ({ packageId, waybills }: Parcel): Waybill[] =>
  Array.from({ length: waybills }, (_, index) =>
    ({ number: `98${packageId.replace(/\D/g, '')}${80 + index}`, carrier: index % 2 ? 'QTKY' : 'MXWL' }))

const hour = 3_600_000

/** The usual way of a parcel: hours after it was sent, and what happens. */
const stations: [hours: number, logisticsStat: string, remark: string][] = [
  [0, '已揽收', '仓库已交付承运商，快件已揽收'],
  [5, '运输中', '快件已到达【杭州分拨中心】'],
  [9, '运输中', '快件已从【杭州分拨中心】发出'],
  [20, '派送中', '快件正在派送，请保持电话畅通'],
]

/** How far a parcel has come by now. */
export function trace(parcel: Parcel): WmsLogisticsVo[] {
  const { sent, signed } = parcel
  const now = Date.now()
  const passed = stations.map(([hours, logisticsStat, remark]) => ({ time: sent + hours * hour, logisticsStat, remark }))
    .filter(station => station.time <= Math.min(now, signed ?? now))
  if (signed) passed.push({ time: signed, logisticsStat: '已签收', remark: '客户已签收，感谢使用' })
  const result: LogisticsStep[] = passed.reverse().map(({ time, ...step }) => ({ updateTime: timeText(time), ...step }))
  return waybillsOf(parcel).map(({ number, carrier }) => ({ logisticsOrderNum: number, logisticsCompanyNm: carriers[carrier], result }))
}
