import type { OrgNameItem } from '@/records/people/organisation'
import type { PersonalData } from '@/records/people/personal-data'
import type { PermissionResource, UserInfo } from '@/records/people/user'
import { ask, change } from '@/core/client'

export const getFrontUserInfoVoRequest = () =>
  ask.get<UserInfo>('lht/user/getFrontUserInfoVo', undefined, { needsData: true })

/** The bound phone number among others; empty or missing when none is bound. */
export const userInfo = () => ask.get<Pick<UserInfo, 'userId' | 'loginMobileId'>>('app/member/user/userInfo')

export const getUserInfo = () => ask.get<PersonalData>('lht/user/getLhtFrontUserInfoVo')

/** The permission tree lies below the first entry; a user without rights has none. */
export const findResourceByLoginUser = () =>
  ask.get<PermissionResource[]>('lht/user/findResourceByLoginUser?roleType=SALESMAN')

export const getOrgNameList = (query = { isLogin: 'Y' }) =>
  ask.get<OrgNameItem[]>('lht/user/getOrgNameList', query)

/** Binds a mobile number to the user's own account. */
export const bindMobile = (binding: { userId: string, loginMobileId: string }) =>
  change.post('app/front/user/bindMobile', binding)
