import type { BuyersProxy } from '@/records/customers/customer'
import { getTime } from '@/core/util/dates'

export type ProxyExpiry = '（已过期）' | '（身份证已过期）' | ''

/** Why nobody can buy with this power of attorney; empty while it is valid. Both of its dates still count on their day. */
export function proxyExpiry(
  { proxyEndDate, ipEndDate }: Partial<Pick<BuyersProxy, 'proxyEndDate' | 'ipEndDate'>>,
  { ignoresCard = false } = {},
): ProxyExpiry {
  const today = new Date().setHours(0, 0, 0, 0)
  // A date that cannot be read counts as over.
  const isOver = (date: string) => !(getTime('timeStamp-13', date) >= today)
  if (!proxyEndDate)
    return '（已过期）'
  if (!ipEndDate && !ignoresCard)
    return '（身份证已过期）'
  if (isOver(proxyEndDate))
    return '（已过期）'
  return !ignoresCard && isOver(ipEndDate!) ? '（身份证已过期）' : ''
}
