import type { PermissionResource, RoleIndex, UserInfo } from '@/records/user'
import { storage } from '@/platform/storage'
import { salesmanMemberTypes } from '@/records/user'
import { orgKey } from './keys'

export const roleOf = (memberType?: string): RoleIndex =>
  salesmanMemberTypes.findIndex(type => type === memberType) as RoleIndex

/** 0 salesman, 1 manufacturer's salesman, 2 and 3 promoters, -1 nobody the app is made for. */
export const $getRoleIndex = (): RoleIndex => roleOf(storage.get<UserInfo>('u-i')?.memberDetailsVo?.memberType)

export const isPromoter = () => $getRoleIndex() >= 2

export const $getOrgId = (): string =>
  storage.get<{ orgId?: string }>('curOrgInfo')?.orgId || storage.get<string>(orgKey) || ''

/** Whether the user may press one of these buttons on that page. Nothing asked for is always allowed. */
export function hasRole({ role, page }: { role: string | string[], page: string }): boolean {
  if (!role?.length || !page)
    return true
  const node = storage.get<PermissionResource[]>('role')?.find(node => node.permissionResCode === page)
  const granted = node?.btnList?.map(button => button.permissionResCode.replace('lhtApp', '')) ?? []
  return [role].flat().some(code => granted.includes(code))
}
