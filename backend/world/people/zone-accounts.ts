import type { ScanLoginInfo } from '../../../src/records/people/scan-login.ts'
import { subject } from '../subject.ts'

/** How far the salesmen's accounts for the cloud-procurement web pages are, by loginId. */
export const zoneAccounts = subject<Map<string, ScanLoginInfo['openStatus']>>()
