import type { ResponseBody } from '@/records/app/page'
import type { UserInfo } from '@/records/people/user'
import type { CallConfig } from '../client'
import { ask, change } from '../client'
import { restoreCustomer } from '../served-customer/announce'
import { storage } from '../storage'
import { store } from '../store'
import { tokenKey } from '../store/session-keys'
import { clearSession } from '../session/clear'
import { bindPushClient } from './push-binding'
import { roleOf } from '../session/role'

export const notSalesman = '请使用业务员身份登录'

/** Sends a login; resolves with the user once the session stands. Of a login that fails on the way nothing stays. */
export async function signIn(path: string, data: unknown, config?: CallConfig): Promise<UserInfo> {
  const { header } = await change.Api(path, data, 'POST', config)
  store.changeToken(header.get(tokenKey) ?? '')
  try {
    // A code can be used for one login only. When the line breaks after it, this is tried again, or the user would need a
    // new code.
    const user = await openSession({ isPersistent: true })
    restoreCustomer(user)
    return user
  }
  catch (reason) {
    clearSession()
    throw reason
  }
}

/** Fetches who the token belongs to and in which organisation, and keeps it. The served customer is the caller's to restore. */
export async function openSession(config?: CallConfig): Promise<UserInfo> {
  const { data: first } = await ask.get<UserInfo>('lht/user/getFrontUserInfoVo', undefined, { ...config, needsData: true })
  const { data: second } = await ask.get<Partial<UserInfo>>('app/member/user/userInfo', undefined, config)
  const user: UserInfo = { ...first, ...second }
  if (roleOf(user.memberDetailsVo?.memberType) < 0)
    throw { code: '-1', msg: notSalesman } satisfies Partial<ResponseBody>

  if (storage.get('unsentForms')?.loginId !== user.loginId)
    storage.remove('unsentForms')
  store.changeOrganisation(first.defaultOrg)
  store.changeUserInfo(user)
  if (user.uId)
    void bindPushClient(user.loginId)
  return user
}
