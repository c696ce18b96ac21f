import type { TransferPackage, TransferTransport } from '@/records/zone/transfer-order'

/** "3月5日" for "2024-03-05 08:05:00". */
export function monthDay(time?: string): string {
  const [, month, day] = /^\d+-(\d+)-(\d+)/.exec(time ?? '') ?? []
  return month ? `${Number(month)}月${Number(day)}日` : '-'
}

const joined = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('，')

const carriedBy = (carrier?: string) => carrier && `由${carrier}配送`

/** How an order's newest parcel travels, as its card tells it. */
export function transportText({ logisticsCompanyNm, isBuyerSigned, sendTime, signedTime }: TransferTransport): string {
  const time = isBuyerSigned === 'Y' ? signedTime && `送达时间${monthDay(signedTime)}` : sendTime && `发出时间${monthDay(sendTime)}`
  return joined(carriedBy(logisticsCompanyNm), time) || '无物流信息'
}

/** The same in front of a folded list of parcels. */
export const newestText = (newest: TransferTransport): string => {
  const text = transportText(newest)
  return newest.logisticsCompanyNm || text === '无物流信息' ? `最新：${text}` : text
}

/** When a parcel was sent and arrived, by whom. */
export function timesText({ logisticsCompanyNm, isBuyerSigned, isAutomatic, sendTime, signedTime }: TransferPackage): string {
  if (isAutomatic === 'Y')
    return joined(carriedBy(logisticsCompanyNm), `自动送达时间${monthDay(signedTime)}`)
  return joined(
    carriedBy(logisticsCompanyNm),
    sendTime && `发出时间${monthDay(sendTime)}`,
    isBuyerSigned === 'Y' && signedTime && `送达时间${monthDay(signedTime)}`,
  )
}

/** Nobody has said anything about how the parcel travels. */
export const isUntold = ({ logisticsOrderNum, logisticsCompanyNm, signedTime, sendTime }: TransferPackage) =>
  !logisticsOrderNum && !logisticsCompanyNm && !signedTime && !sendTime
