/*
 * Checks how a scanned text is split, and where a login to the zone leads for a state of account
 * and code.
 */
import type { ScanLoginInfo } from '@/records/people/scan-login'
import { expect, test } from 'vitest'
import { readScanned, zoneLogin } from './next-step'

// What follows the second colon is dropped; without a colon the id is empty.
test.each([
  ['appScanBind:7:more', 'appScanBind', '7'],
  ['appScanBind', 'appScanBind', ''],
])('%s is a code of kind %s with the id "%s"', (text, kind, id) => {
  expect(readScanned(text)).toEqual({ kind, id })
})

// NONE and WAIT_APPROVE lead on even with an INVALID code; for an unknown account state the code's
// state makes the difference.
test.each<[string, ScanLoginInfo['statusCode'], string]>([
  ['NONE', 'INVALID', 'apply-account'],
  ['APPROVE_FAILURE', 'SCANNED', 'apply-account'],
  ['DELETED', 'SCANNED', 'apply-account'],
  ['WAIT_APPROVE', 'INVALID', 'submit-success'],
  ['APPROVE_SUCCESS', 'SCANNED', '"pageType":"LC"'],
  ['FROZEN', 'SCANNED', 'scan-login'],
  ['unheard of', 'INVALID', '二维码已失效'],
  ['unheard of', 'SCANNED', 'undefined'],
])('a login to the zone with an account in state %s and a code %s leads to %s', (openStatus, statusCode, target) => {
  const next = zoneLogin('7', { openStatus: openStatus as ScanLoginInfo['openStatus'], statusCode })
  // JSON.stringify gives undefined for undefined, so a login that leads nowhere is compared as
  // text.
  expect(JSON.stringify(next) ?? 'undefined').toContain(target)
})
