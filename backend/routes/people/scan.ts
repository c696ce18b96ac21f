/*
 * Lets a signed-in user scan a code shown on another screen and then decide on it, and handles
 * applications for a zone account. Scanning and deciding are separate requests, joined by the
 * scanCodes map in the world and the caller's loginId. Zone account states are kept in a second
 * map under the same loginId.
 */
import type { ScanLoginInfo } from '../../../src/records/people/scan-login.ts'
import { envelope, ok, refuse } from '../../answer.ts'
import { caller, family } from '../../caller.ts'
import { decide, scan as scanCode, scanCodes } from '../../world/people/scan-codes.ts'
import { zoneAccounts } from '../../world/people/zone-accounts.ts'

/** Codes of other screens that the salesman confirms on his phone. */
export const scan = family()

scan.get('/app/member/user/scanQrCodeImg', (c) => {
  const world = c.get('world')
  const codes = world.of(scanCodes)
  const { loginId, name, memberType } = caller(c).account
  const id = c.req.query('id') ?? ''
  // This kind is for salesmen only. The check stands before scanCode, so a refused account does
  // not take hold of the code.
  if (codes.get(id)?.kind === 'appScanLoginLHTPC_BACK' && memberType !== 'SALESMAN') refuse('1', '您的账号未授权，请联系管理员处理')
  // The answer succeeds even for a code that can't be scanned; statusCode tells the two apart.
  // Without an application, openStatus is NONE.
  return ok({
    openStatus: world.of(zoneAccounts).get(loginId) ?? 'NONE',
    statusCode: scanCode(codes, id, loginId) ? 'SCANNED' : 'INVALID',
    userInfo: { loginId, userName: name },
  } satisfies ScanLoginInfo)
})

scan.get('/app/member/user/confirmLogin', (c) => {
  const { id = '', operationType = '' } = c.req.query()
  // Nothing is returned from the decision, so a refusal has to come out of decide itself, as when
  // the code was not scanned first.
  decide(c.get('world').of(scanCodes), id, caller(c).account.loginId, operationType)
  return ok()
})

scan.post('/lcWeb/transferUserRel/commitApplication', (c) => {
  const accounts = c.get('world').of(zoneAccounts)
  const { loginId } = caller(c).account
  // An application that is waiting, approved or frozen blocks another. With any other state, or
  // none, the user may apply and is set to waiting.
  if (['WAIT_APPROVE', 'APPROVE_SUCCESS', 'FROZEN'].includes(accounts.get(loginId) ?? '')) refuse('1', '您已提交过账号申请')
  accounts.set(loginId, 'WAIT_APPROVE')
  return c.json(envelope('0', '提交成功'))
})

scan.get('/lcWeb/transferUserRel/scanLcQrCodeImg', (c) => {
  const code = scanCode(c.get('world').of(scanCodes), c.req.query('transferUserRelId') ?? '', caller(c).account.loginId)
  // Only an 'appScanBind' code counts here; a login code is reported as INVALID, just like an
  // unknown one.
  return ok({ statusCode: code?.kind === 'appScanBind' ? 'SCANNED' : 'INVALID' })
})

scan.get('/lcWeb/transferUserRel/lhtScanBindAuth', (c) => {
  const { transferUserRelId = '', operationType = '' } = c.req.query()
  decide(c.get('world').of(scanCodes), transferUserRelId, caller(c).account.loginId, operationType)
  return ok()
})
