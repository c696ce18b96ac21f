import type { ScanLoginInfo } from '@/records/scan-login'
import { expect, test } from 'vitest'
import { CallDropped } from '@/core/request/in-flight'
import { Failure } from '@/platform/failure'
import { isRefusal, readScanned, zoneLogin } from './next-step'

test.each([
  [{ code: '1', msg: '账号未授权' }, true],
  [new Failure('网络错误', 1009), false],
  [new CallDropped('session ended'), false],
  ['<h1>502 Bad Gateway</h1>', false],
])('%o refuses the login: %s', (reason, refuses) => {
  expect(isRefusal(reason)).toBe(refuses)
})

test.each([
  ['appScanBind:7:more', 'appScanBind', '7'],
  ['appScanBind', 'appScanBind', ''],
])('%s is a code of kind %s with the id "%s"', (text, kind, id) => {
  expect(readScanned(text)).toEqual({ kind, id })
})

test.each<[string, ScanLoginInfo['statusCode'], string]>([
  ['NONE', 'INVALID', 'apply-account'],
  ['APPROVE_FAILURE', 'SCANNED', 'apply-account'],
  ['DELETED', 'SCANNED', 'apply-account'],
  ['WAIT_APPROVE', 'INVALID', 'submit-success'],
  ['APPROVE_SUCCESS', 'SCANNED', 'scan-login'],
  ['FROZEN', 'SCANNED', 'scan-login'],
  ['unheard of', 'INVALID', '二维码已失效'],
  ['unheard of', 'SCANNED', 'undefined'],
])('a login to the zone with an account in state %s and a code %s leads to %s', (openStatus, statusCode, target) => {
  const next = zoneLogin('7', { openStatus: openStatus as ScanLoginInfo['openStatus'], statusCode })
  expect(JSON.stringify(next) ?? 'undefined').toContain(target)
})
