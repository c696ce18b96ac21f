/*
 * Reads the zone's data of the user and his addresses, and changes them. Reading goes through
 * `ask` and changing through `change`.
 */
import type { LcUserInfo, ZoneAddress } from '@/records/zone/zone-user'
import { ask, change } from '@/core/client'

export const getLcUserInfo = () => ask.get<LcUserInfo>('lcWeb/transferUserRel/app/getLcUserInfo')

export const getBuyersAddressList = () =>
  ask.get<ZoneAddress[] | null>('lcWeb/userTransferOrder/getBuyersAddressList')

/** Makes an address the one that the user receives at. */
export const selectUserAddr = (buyersReceiverAddrId: string) =>
  change.get('lcWeb/transferUserRel/app/selectUserAddr', { buyersReceiverAddrId })

/**
 * Sends the whole address, where `selectUserAddr` sends only an id.
 */
export const updateUserAddr = (address: ZoneAddress) =>
  change.post('lcWeb/transferUserRel/app/updateUserAddr', address)

/**
 * The fixed `updateType` goes along with the abbreviation, so callers cannot choose another.
 */
export const updateTransferUserInfo = (abbreviation: string) =>
  change.post('lcWeb/transferUserRel/updateTransferUserInfo', { abbreviation, updateType: 'MERCHANT_INFO' })
