/*
 * Feeds orderView the queries the orders page can be opened with and compares the view it derives
 * from each. The rows cover all customers, the served customer, offline orders, a leader's review,
 * the whole team and a single member.
 */
import { expect, test } from 'vitest'
import { orderView } from './order-view'

/**
 * Having both salesmanId and salesmanType takes orderView into its member branch, which is tried
 * before the leader branches.
 */
const member = { salesmanId: 's2', salesmanType: 'SALESMAN', memberUserId: 'u2', source: 'team' }

test.each([
  ['all customers', { pageType: 'ALL' }, { isForServed: false, findsCustomers: true, scope: { leaderAudit: 'N' } }],
  ['all customers, in one state', { pageType: 'ALL', memberStatus: 'WAIT_PAY' }, { state: 'WAIT_PAY' }],
  ['the served customer', {}, { isForServed: true, startsOffline: false, state: '' }],
  ['offline orders', { pageType: 'OFFLINE' }, { isForServed: true, startsOffline: true }],
  [
    'review of the team',
    { leaderAudit: 'Y', source: 'team' },
    { isTeam: true, isForServed: false, state: 'UNREVIEWED', scope: { leaderAudit: 'Y', isTeamLeader: 'Y' } },
  ],
  ['the whole team', { isLeader: 'Y', source: 'team' }, { state: '', scope: { leaderAudit: 'Y', isTeamLeader: 'Y' } }],
  ['a member', member, { state: '', scope: { mUserId: 'u2', mSalesmanId: 's2', mUserType: 'SALESMAN', isTeamLeader: 'Y' } }],
  ['what a member still has to have reviewed', { ...member, processStatCode: 'UNREVIEWED' }, { state: 'UNREVIEWED' }],
])('%s', (_, query, view) => {
  // toMatchObject ignores what a row leaves out, so each row names just the fields it is about.
  expect(orderView(query)).toMatchObject(view)
})
