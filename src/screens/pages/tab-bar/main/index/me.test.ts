import type { RoleIndex, UserInfo } from '@/records/user'
import { expect, test } from 'vitest'
import { identityOf } from './identity'
import { badgeOf } from './orders'
import { commonTools } from './tools'

test.each([[undefined, ''], [0, ''], [99, '99'], [100, '...']])('%s orders have the badge "%s"', (count, badge) => {
  expect(badgeOf(count)).toBe(badge)
})

test.each([
  ['SALESMAN', 0, '杭州分公司', { organisation: '杭州分公司', company: '', salesmanId: 's1' }],
  ['SALESMAN', 0, '', { organisation: '', company: '沐溪', salesmanId: 's1' }],
  ['MANUFACTURER_SALESMAN', 1, '杭州分公司', { organisation: '杭分', company: '沐溪', salesmanId: 'm1' }],
] as const)('a %s (role %i) of "%s" is introduced as %o', (memberType, role, orgNm, shown) => {
  const user = {
    orgName: '沐溪',
    defaultOrg: { orgNm, abbreviation: '杭分' },
    memberDetailsVo: { memberType },
    orgSalesmanVo: { salesmanId: 's1' },
    manufacturerSalesmanVo: { manufacturerSalesmanId: 'm1' },
  } as unknown as UserInfo
  expect(identityOf(user, role)).toMatchObject(shown)
})

test.each<[RoleIndex, 'Y' | 'N', string, boolean, string[]]>([
  [0, 'Y', '', false, ['我要拓客']],
  [0, 'N', 'MySalesTop', true, ['销量统计', '联系客服']],
  [1, 'Y', 'MyComplain', false, ['投诉反馈']],
])('role %i, admitted to the zone %s, with the right "%s", service login %s: %o', (role, isVisitLc, right, isServiceLogin, labels) => {
  const tools = commonTools({ role, user: { isVisitLc }, may: asked => asked === right, isServiceLogin })
  expect(tools.map(({ label }) => label)).toEqual(labels)
})
