/*
 * Opens the customers or the goods of the salesman whose profile is shown.
 */
import type { MemberProfile } from '@/records/people/team-member'
import { usePage } from '@/core/navigation'

/** What both views of a profile lead to. */
export function useProfileLinks(profile: () => MemberProfile) {
  const { open } = usePage()
  // Reads the profile at each call, so a link opened after a reload carries the current ids.
  const salesman = () => ({ salesmanId: profile().salesmanId, salesmanType: profile().salesmanType })
  return {
    salesman,
    openCustomers: () => open('pagesMemSetting/team-management/person-detail-customer', salesman()),
    openGoods: () => open('pagesMemSetting/team-management/sale-category', salesman()),
  }
}
