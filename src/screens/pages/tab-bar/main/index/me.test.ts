/*
 * Checks the badge of an order count and which tools the user's tab offers in a given situation.
 */
import type { RoleIndex } from '@/records/people/user'
import { expect, test } from 'vitest'
import { badgeOf } from './orders'
import { commonTools } from './tools'

test.each([[undefined, ''], [0, ''], [99, '99'], [100, '...']])('%s orders have the badge "%s"', (count, badge) => {
  expect(badgeOf(count)).toBe(badge)
})

// Role 1 gets no posters although admitted to the zone. The empty right in the first row matches
// no tool, which leaves the posters alone.
test.each<[RoleIndex, 'Y' | 'N', string, boolean, string[]]>([
  [0, 'Y', '', false, ['我要拓客']],
  [0, 'N', 'MySalesTop', true, ['销量统计', '联系客服']],
  [1, 'Y', 'MyComplain', false, ['投诉反馈']],
])('role %i, admitted to the zone %s, with the right "%s", service login %s: %o', (role, isVisitLc, right, isServiceLogin, labels) => {
  const tools = commonTools({ role, user: { isVisitLc }, may: asked => asked === right, isServiceLogin })
  expect(tools.map(({ label }) => label)).toEqual(labels)
})
