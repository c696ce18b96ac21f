/*
 * Keeps two things for each world: the receiving addresses of its users, by loginId, and the short
 * names of companies, by orgId. Reads turn them into the records that go out, with dates written
 * as text and states worked out at that moment. Writes change the kept objects in place, so the
 * next read shows them. Input that will not do is refused before anything is written, which relies
 * on `refuse` never returning.
 */
import type { LcUserInfo, ZoneAddress } from '../../../src/records/zone/zone-user.ts'
import type { Account } from '../people/people.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { organisationOf } from '../people/organisations.ts'
import { subject } from '../subject.ts'
import { timeText } from '../time.ts'

export interface KeptAddress {
  id: string
  receiverName: string
  receiverTel: string
  receiverAddr: string
  /** Missing: without limit. */
  starts?: number
  /**
   * Compared with Date.now(), so both ends of the span are in milliseconds.
   */
  ends?: number
  /** The zone's office lets nobody choose it. */
  isBarred?: boolean
}

/** Where a user receives what his company buys. */
export interface ZoneUser {
  /** In groups, as the office has filed them. */
  addresses: KeptAddress[][]
  chosenId?: string
}

/** By loginId. */
export const zoneUsers = subject<Map<string, ZoneUser>>()

/** Short names that companies have given themselves, by orgId. */
const shortNames = subject(() => new Map<string, string>())

/**
 * A user without an entry gets a fresh object that is not put into the map, so anything written to
 * it would be lost. Write only after an address has been found, which proves that the entry
 * exists.
 */
const userOf = (world: World, { loginId }: Account): ZoneUser => world.of(zoneUsers).get(loginId) ?? { addresses: [] }

export const addressOf = (world: World, account: Account, id?: string) =>
  userOf(world, account).addresses.flat().find(address => address.id === String(id ?? ''))

/**
 * Takes the user first, so that the result can be handed to `map`. A start still ahead wins over
 * the end: with starts tomorrow and ends yesterday the type is NO_START.
 */
const recordOf = ({ chosenId }: ZoneUser) =>
  ({ id, receiverName, receiverTel, receiverAddr, starts, ends, isBarred }: KeptAddress): ZoneAddress => ({
    buyersReceiverAddrId: id,
    receiverName,
    receiverTel,
    receiverAddr,
    isCheck: isBarred ? 'N' : 'Y',
    isDefault: id === chosenId ? 'Y' : 'N',
    startTime: starts ? timeText(starts) : undefined,
    endTime: ends ? timeText(ends) : undefined,
    takeEffectType: starts && starts > Date.now() ? 'NO_START' : ends && ends < Date.now() ? 'FINISHED' : 'EFFECTIVE',
  })

export function addressesOf(world: World, account: Account): ZoneAddress[] {
  const user = userOf(world, account)
  return user.addresses.flat().map(recordOf(user))
}

export function zoneUserRecord(world: World, account: Account, orgId: string): LcUserInfo {
  const user = userOf(world, account)
  // Without a chosen address this is undefined, and so are the four receiver fields below.
  const present = addressOf(world, account, user.chosenId)
  const { merchantNm, abbreviation } = organisationOf(orgId)
  return {
    merchantNm,
    abbreviation: world.of(shortNames).get(orgId) ?? abbreviation,
    userName: account.name,
    salesMobile: account.mobile,
    buyersReceiverAddrId: present?.id,
    receiverName: present?.receiverName,
    receiverMobile: present?.receiverTel,
    detailAddr: present?.receiverAddr,
    transferAddrList: user.addresses.map(group => ({ addrVoList: group.map(recordOf(user)) })),
  }
}

export function chooseAddress(world: World, account: Account, id?: string) {
  const address = addressOf(world, account, id) ?? refuse('1', '收货地址不存在')
  if (address.isBarred) refuse('1', '该收货地址不可用')
  userOf(world, account).chosenId = address.id
}

export function changeAddress(
  world: World,
  account: Account,
  { buyersReceiverAddrId, receiverName, receiverTel, receiverAddr }: Partial<ZoneAddress>,
) {
  const address = addressOf(world, account, buyersReceiverAddrId) ?? refuse('1', '收货地址不存在')
  if (!receiverName || !receiverTel || !receiverAddr) refuse('1', '请填写完整的收货信息')
  // Only these three fields change; id, span and bar stay with the address.
  Object.assign(address, { receiverName, receiverTel, receiverAddr })
}

/**
 * The name is checked before `set` runs, so a refused empty one leaves the old name standing.
 */
export const nameCompany = (world: World, orgId: string, abbreviation?: string) =>
  world.of(shortNames).set(orgId, abbreviation || refuse('1', '请输入公司简称'))
