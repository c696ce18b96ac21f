import type { RoleIndex } from '@/records/people/user'
import { salesmanMemberTypes } from '@/records/people/user'
import { store } from '../store'

// All of these may stand in templates and computed values: they follow the store.

export const roleOf = (memberType?: string): RoleIndex =>
  salesmanMemberTypes.findIndex(type => type === memberType) as RoleIndex

/** 0 salesman, 1 manufacturer's salesman, 2 and 3 promoters, -1 nobody the app is made for. */
export const $getRoleIndex = (): RoleIndex => roleOf(store.userType)

export const isPromoter = () => $getRoleIndex() >= 2

export const $getOrgId = (): string => store.organisation?.orgId ?? ''

/** Whether the user may press one of these buttons on that page. Nothing asked for is always allowed. */
export function hasRole({ role, page }: { role: string | string[], page: string }): boolean {
  if (!role?.length || !page)
    return true
  const node = store.rights?.find(node => node.permissionResCode === page)
  const granted = node?.btnList?.map(button => button.permissionResCode.replace('lhtApp', '')) ?? []
  return [role].flat().some(code => granted.includes(code))
}
