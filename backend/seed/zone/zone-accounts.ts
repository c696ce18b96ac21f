/*
 * Starts each account that has `isVisitLc` set as `APPROVE_SUCCESS`, by its login.
 */
import { zoneAccounts } from '../../world/people/zone-accounts.ts'
import { starts } from '../../world/subject.ts'

starts(zoneAccounts, ({ accounts }) =>
  new Map(accounts.filter(account => account.isVisitLc).map(({ loginId }) => [loginId, 'APPROVE_SUCCESS'])))
