/*
 * Holds the fixed list of selling organisations and finds one by its id. All are made by one
 * helper, which derives codes and names from the id and the place.
 */
import type { DefaultOrg } from '../../../src/records/people/organisation.ts'
import type { YesNo } from '../../../src/records/app/page.ts'

/**
 * For '1001' the codes become MX1001 and m1001.
 */
const organisation = (orgId: string, place: string, company: string, isOverstockSales: YesNo, isUseMiddleground: YesNo = 'Y'): DefaultOrg =>
  ({
    orgId,
    merchantCode: `MX${orgId}`,
    orgNm: `${place}沐溪`,
    abbreviation: `${place}沐溪`,
    merchantId: `m${orgId}`,
    merchantNm: company,
    isOverstockSales,
    returnGoodsStatus: '1',
    isUseMiddleground,
    isOpenHG: 'Y',
    customerService: { type: 'tel', value: '4000000000' },
  })

export const organisations = [
  organisation('1001', '浙江', '浙江沐溪医药有限公司', 'N'),
  organisation('1002', '江西', '江西沐溪医药有限公司', 'Y', 'N'),
  organisation('1003', '宁波', '宁波沐溪医药有限公司', 'N'),
]

export function organisationOf(orgId: string) {
  const found = organisations.find(organisation => organisation.orgId === orgId)
  // Throwing lets callers read the result without checking for undefined.
  if (!found) throw new Error(`No organisation ${orgId}`)
  return found
}
