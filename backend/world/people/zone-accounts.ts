import type { ScanLoginInfo } from '../../../src/records/scan-login.ts'
import { accountSeeds } from '../../seed/accounts.ts'
import { subject } from '../subject.ts'

/** How far the salesmen's accounts for the cloud-procurement web pages are, by loginId. */
export const zoneAccounts = subject(() =>
  new Map(accountSeeds.filter(seed => seed.isVisitLc).map(({ loginId }): [string, ScanLoginInfo['openStatus']] => [loginId, 'APPROVE_SUCCESS'])))
