import type { HttpAnswer } from '@/platform/http'
import type { ResponseBody } from '@/records/page'
import type { UserInfo } from '@/records/user'
import type { CallConfig } from '../request/client'
import { storage } from '@/platform/storage'
import { $_api } from '../api-paths'
import { $_http } from '../request/client'
import { store } from '../store'
import { merchantKey, orgKey, tokenKey } from './keys'
import { bindPushClient } from './push-binding'
import { roleOf } from './role'
import { setCustomerStorage } from './served-customer'

export const notSalesman = '请使用业务员身份登录'

/** Sends a login; resolves with the user once the session stands. */
export const signIn = async (path: string, data: unknown, config?: CallConfig): Promise<UserInfo> =>
  loginFollowUp(await $_http.Api(path, data, 'POST', config))

async function loginFollowUp({ header }: HttpAnswer<ResponseBody>): Promise<UserInfo> {
  storage.set(tokenKey, header.get(tokenKey) ?? '')
  const user = await openSession()
  void setCustomerStorage(user)
  return user
}

/** Fetches who the token belongs to and in which organisation, and keeps it. The served customer is the caller's to restore. */
export async function openSession(): Promise<UserInfo> {
  const { data: first } = await $_http.get<UserInfo>($_api.getFrontUserInfoVo)
  const { data: second } = await $_http.get<Partial<UserInfo>>($_api.userInfo)
  const user: UserInfo = { ...first, ...second }
  const organisation = first.defaultOrg

  if (roleOf(user.memberDetailsVo?.memberType) < 0) {
    storage.remove(tokenKey)
    throw { data: { code: '-1', msg: notSalesman } satisfies Partial<ResponseBody> }
  }
  store.setisOverstockSales(organisation.isOverstockSales)
  if (user.uId)
    void bindPushClient(user.loginId)

  storage.set('curOrgInfo', organisation)
  store.changeUserInfo(user)
  store.changeLoginStatus(true)
  storage.set(orgKey, organisation.orgId)
  storage.set(merchantKey, organisation.merchantCode)
  return user
}
