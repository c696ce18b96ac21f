/*
 * Builds the address of an activity's share page, with the activity and the seller's details as
 * parameters; details that the user lacks become empty strings.
 */
import type { UserInfo } from '@/records/people/user'
import { roleOf } from '@/core/session/role'
import { pageAddress } from '@/platform/pages/address'
import { settings } from '@/settings'

/** Where customers see an activity's goods and who sells them. */
export function shareLink(activeId: string, user: UserInfo | null, salesmanType = ''): string {
  // The order matters: roleOf(salesmanType) is the index into this pair.
  const salesmanIds = [user?.orgSalesmanVo?.salesmanId, user?.manufacturerSalesmanVo?.manufacturerSalesmanId]
  return (settings.adminUrl || location.origin) + pageAddress('share-active/index.html', {
    activeId,
    company: user?.defaultOrg.merchantNm ?? '',
    salemName: user?.name ?? '',
    phone: user?.userMobile ?? '',
    userId: user?.userId ?? '',
    salesmanType,
    salesmanId: salesmanIds[roleOf(salesmanType)] ?? '',
  })
}
