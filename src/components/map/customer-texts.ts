import type { DistanceBuyer } from '@/records/customers/customer-map'

/** "999m", "12km"; nothing for a distance that is not known. */
export function distanceText(metres?: number | string): string {
  if (metres === undefined || metres === null || metres === '')
    return ''
  const whole = Math.floor(Number(metres))
  return whole < 1000 ? `${whole}m` : `${Math.floor(whole / 1000)}km`
}

/** The beginning of a text that is too long. */
export const cutText = (text = '', length = 18): string =>
  text && text.length > length ? `${text.slice(0, length)}...` : text

export const firstAddress = ({ buyersAddressList }: Pick<DistanceBuyer, 'buyersAddressList'>): string =>
  buyersAddressList?.length ? cutText(buyersAddressList[0]!.receiverAddr, 25) : '-'
