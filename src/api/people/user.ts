import type { OrgNameItem } from '@/records/people/organisation'
import type { PersonalData } from '@/records/people/personal-data'
import type { PermissionResource, UserInfo } from '@/records/people/user'
import { $_http } from '@/core/client'

export const getFrontUserInfoVoRequest = () =>
  $_http.get<UserInfo>('lht/user/getFrontUserInfoVo', undefined, { needsData: true })

/** The bound phone number among others; empty or missing when none is bound. */
export const userInfo = () => $_http.get<Pick<UserInfo, 'userId' | 'loginMobileId'>>('app/member/user/userInfo')

export const getUserInfo = () => $_http.get<PersonalData>('lht/user/getLhtFrontUserInfoVo')

/** The permission tree lies below the first entry; a user without rights has none. */
export const findResourceByLoginUser = () =>
  $_http.get<PermissionResource[]>('lht/user/findResourceByLoginUser?roleType=SALESMAN')

export const getOrgNameList = (query = { isLogin: 'Y' }) =>
  $_http.get<OrgNameItem[]>('lht/user/getOrgNameList', query)

/** Binds a mobile number to the user's own account. */
export const bindMobile = (binding: { userId: string, loginMobileId: string }) =>
  $_http.post('app/front/user/bindMobile', binding)
