/*
 * Checks which organisation, company and salesman id stand for a user, depending on whether he
 * works for a maker.
 */
import type { UserInfo } from '@/records/people/user'
import { expect, test } from 'vitest'
import { identityOf } from './identity'

// The company fills in when a salesman's organisation has no name; a maker's salesman shows it
// always, beside the abbreviation.
test.each([
  ['SALESMAN', '杭州分公司', { organisation: '杭州分公司', company: '', salesmanId: 's1' }],
  ['SALESMAN', '', { organisation: '', company: '沐溪', salesmanId: 's1' }],
  ['MANUFACTURER_SALESMAN', '杭州分公司', { organisation: '杭分', company: '沐溪', salesmanId: 'm1' }],
] as const)('a %s of "%s" is introduced as %o', (memberType, orgNm, shown) => {
  const user = {
    orgName: '沐溪',
    defaultOrg: { orgNm, abbreviation: '杭分' },
    memberDetailsVo: { memberType },
    orgSalesmanVo: { salesmanId: 's1' },
    manufacturerSalesmanVo: { manufacturerSalesmanId: 'm1' },
  } as unknown as UserInfo
  // Compares just the listed fields, so name and mobile may be absent above.
  expect(identityOf(user)).toMatchObject(shown)
})
