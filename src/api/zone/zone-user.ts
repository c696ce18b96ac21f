import type { LcUserInfo, ZoneAddress } from '@/records/zone/zone-user'
import { $_http } from '@/core/client'

export const getLcUserInfo = () => $_http.get<LcUserInfo>('lcWeb/transferUserRel/app/getLcUserInfo')

export const getBuyersAddressList = () =>
  $_http.get<ZoneAddress[] | null>('lcWeb/userTransferOrder/getBuyersAddressList')

/** Makes an address the one that the user receives at. */
export const selectUserAddr = (buyersReceiverAddrId: string) =>
  $_http.get('lcWeb/transferUserRel/app/selectUserAddr', { buyersReceiverAddrId })

export const updateUserAddr = (address: ZoneAddress) =>
  $_http.post('lcWeb/transferUserRel/app/updateUserAddr', address)

export const updateTransferUserInfo = (abbreviation: string) =>
  $_http.post('lcWeb/transferUserRel/updateTransferUserInfo', { abbreviation, updateType: 'MERCHANT_INFO' })
