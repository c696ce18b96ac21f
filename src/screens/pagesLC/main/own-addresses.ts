import type { LcUserInfo, ZoneAddress } from '@/records/zone/zone-user'

/** The user's addresses, one group after the other. */
export const ownAddresses = ({ transferAddrList }: Pick<LcUserInfo, 'transferAddrList'>): ZoneAddress[] =>
  (transferAddrList ?? []).flatMap(({ addrVoList }) => addrVoList ?? [])
