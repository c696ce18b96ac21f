import type { UserInfo } from '@/records/people/user'
import { maskedPhone } from '@/core/util/masked-phone'

/** How the user is shown, and by what the server knows him as a salesman. */
export function identityOf(user: UserInfo) {
  const { orgNm, abbreviation } = user.defaultOrg
  const salesmanType = user.memberDetailsVo.memberType
  const worksForMaker = salesmanType === 'MANUFACTURER_SALESMAN'
  const organisation = worksForMaker ? abbreviation : orgNm
  return {
    name: user.name,
    mobile: maskedPhone(user.userMobile) || '-',
    organisation,
    /** Only where the organisation does not say it already. */
    company: worksForMaker || !organisation ? user.orgName || '-' : '',
    salesmanId: worksForMaker ? user.manufacturerSalesmanVo?.manufacturerSalesmanId : user.orgSalesmanVo?.salesmanId,
    salesmanType,
  }
}
