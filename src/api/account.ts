import type { PersonalData } from '@/records/personal-data'
import type { UserInfo } from '@/records/user'
import { $_api } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export const getUserInfo = () => $_http.get<PersonalData>($_api.getUserInfo)

/** The bound phone number among others; empty or missing when none is bound. */
export const userInfo = () => $_http.get<Pick<UserInfo, 'userId' | 'loginMobileId'>>($_api.userInfo)

/** An agreement as markup; needs no session. */
export const getAgreement = (categoryCode: string) =>
  $_http.get<{ articleCont: string }>($_api.getAgreement, { categoryCode })
