/*
 * Operator calls on accounts: ending sessions, reading the last text-message code, and deciding on
 * an account for the zone. They act on the request's own world.
 */
import type { ScanLoginInfo } from '../../src/records/people/scan-login.ts'
import { ok, refuse } from '../answer.ts'
import { family } from '../caller.ts'
import { zoneAccounts } from '../world/people/zone-accounts.ts'

export const accounts = family()

accounts.post('/sessions/end', (c) => {
  // Everybody in this world is logged out; their next request that needs a session gets 401.
  c.get('world').door.sessions.clear()
  return ok()
})

accounts.get('/sms/:mobile', c => ok({ code: c.get('world').door.lastSms(c.req.param('mobile')) ?? refuse('1', '没有有效的验证码') }))

const zoneStates: Record<string, ScanLoginInfo['openStatus']> = {
  approve: 'APPROVE_SUCCESS',
  refuse: 'APPROVE_FAILURE',
  freeze: 'FROZEN',
  delete: 'DELETED',
}

// The pattern is built from the keys of `zoneStates`, so the lookups below find a state.
accounts.post(`/zone-accounts/:loginId/:verdict{${Object.keys(zoneStates).join('|')}}`, (c) => {
  const { loginId, verdict } = c.req.param()
  const world = c.get('world')
  if (!world.accounts.some(account => account.loginId === loginId)) refuse('1', '没有这个账号')
  world.of(zoneAccounts).set(loginId, zoneStates[verdict]!)
  return ok({ loginId, openStatus: zoneStates[verdict] })
})
