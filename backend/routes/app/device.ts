/*
 * Keeps the phone's push id and the visits to the app's pages. A visit is written by two requests
 * that share a userActiveLogKey: one opens it, the other closes it. The remaining address only
 * confirms.
 */
import type { UserActiveLog } from '../../../src/records/app/app.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { pageVisits } from '../../world/people/page-visits.ts'
import { pushClients } from '../../world/people/push-clients.ts'

/** What the app reports about itself and its phone. */
export const device = family()

device.get('/userRelevanceUid/refreshTokenExpired', () => ok())

device.get('/userRelevanceUid/saveCIdAndToken', (c) => {
  // A missing id refuses before set runs, so the one already stored for this login stays.
  c.get('world').of(pushClients).set(caller(c).account.loginId, c.req.query('cId') || refuse('1', '缺少推送标识'))
  return ok()
})

device.post('/userActiveLog/front/saveUserActiveLog', async (c) => {
  const { userActiveLogKey, logType = '' } = await bodyOf<UserActiveLog>(c)
  if (userActiveLogKey)
    c.get('world').of(pageVisits).set(userActiveLogKey, { logType, loginId: c.get('caller')?.account.loginId, opened: Date.now() })
  return ok()
})

device.get('/userActiveLog/updateUserActiveLog', (c) => {
  const visit = c.get('world').of(pageVisits).get(c.req.query('userActiveLogKey') ?? '')
  // A key without a visit is passed over and still answered with ok.
  if (visit) visit.closed = Date.now()
  return ok()
})
