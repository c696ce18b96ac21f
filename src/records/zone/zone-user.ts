import type { BuyersProxy } from '../customers/customer'
import type { YesNo } from '../app/page'

/** An address to which other companies of the group deliver. */
export interface ZoneAddress {
  buyersReceiverAddrId: string
  receiverName: string
  receiverTel: string
  receiverAddr: string
  /** "N": it cannot be chosen. */
  isCheck?: YesNo
  /** "Y": orders take it by themselves. */
  isDefault?: YesNo
  startTime?: string
  endTime?: string
  /** "NO_START": not valid yet; "FINISHED", and no code at all: over; any other: valid. */
  takeEffectType?: string
}

/** A power of attorney to buy from other companies. */
export type ZoneProxy = Pick<BuyersProxy, 'ipNum' | 'name' | 'proxyEndDate'>

/** The signed-in user as the cloud-procurement zone knows him. */
export interface LcUserInfo {
  merchantNm: string
  abbreviation: string
  userName: string
  salesMobile: string
  /** The address that he uses now, and what it says. */
  buyersReceiverAddrId?: string
  receiverName?: string
  receiverMobile?: string
  detailAddr?: string
  transferAddrList?: { addrVoList?: ZoneAddress[] | null }[] | null
}
