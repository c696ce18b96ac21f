/*
 * Reads and changes the zone's record of a user, his addresses and the short name of his company.
 * The addresses belong to the account, while the short name is stored for the organisation of the
 * session, so it is not tied to the user who entered it.
 */
import type { LcUserInfo, ZoneAddress } from '../../../src/records/zone/zone-user.ts'
import { ok } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { addressesOf, changeAddress, chooseAddress, nameCompany, zoneUserRecord } from '../../world/zone/zone-users.ts'

/** The user as the cloud-procurement zone knows him, and where he receives goods. */
export const zoneUsers = family()

zoneUsers.get('/lcWeb/transferUserRel/app/getLcUserInfo', (c) => {
  const { account, session } = caller(c)
  return ok(zoneUserRecord(c.get('world'), account, session.orgId))
})

zoneUsers.get('/lcWeb/userTransferOrder/getBuyersAddressList', c => ok(addressesOf(c.get('world'), caller(c).account)))

// This is a GET although it changes state: the address in the query becomes the chosen one.
zoneUsers.get('/lcWeb/transferUserRel/app/selectUserAddr', (c) => {
  chooseAddress(c.get('world'), caller(c).account, c.req.query('buyersReceiverAddrId'))
  return ok()
})

zoneUsers.post('/lcWeb/transferUserRel/app/updateUserAddr', async (c) => {
  changeAddress(c.get('world'), caller(c).account, await bodyOf<ZoneAddress>(c))
  return ok()
})

zoneUsers.post('/lcWeb/transferUserRel/updateTransferUserInfo', async (c) => {
  // Only the abbreviation is taken from the record that was sent; its other fields are ignored.
  const { abbreviation } = await bodyOf<LcUserInfo>(c)
  nameCompany(c.get('world'), caller(c).session.orgId, abbreviation)
  return ok()
})
