import type { KeptName } from '../storage'
import type { UserInfo } from '@/records/people/user'
import { behindMask } from '@/platform/dialogs/loading'
import { isRefusal } from '../request/answer-rules'
import { $_http } from '../request/client'
import { storage } from '../storage'
import { store } from '../store'
import { tokenKey } from '../store/session-keys'
import { $switchTab2Index } from '../tabs'
import { clearSession } from './clear'
import { $isLogin } from './keys'
import { $getOrgId } from './role'
import { setCustomerStorage } from './served-customer'
import { openSession } from './sign-in'

/** What belongs to the phone, to this run or to the login, in whichever organisation it works. */
const commonKeys: KeptName[] = [
  tokenKey,
  'loginId',
  'appVersion',
  'storageDeviceInfo',
  'appCycleId',
  'areNotificationsEnabled',
  'upgradeVersion',
]

/** Moves the session on the server. Nothing here has changed when it refuses. */
export async function changeOrg(mOrgId: string) {
  storage.set('isChangingOrg', true)
  try {
    return await $_http.get('lht/user/changeOrg', { mOrgId })
  }
  catch (reason) {
    if (isRefusal(reason))
      storage.remove('isChangingOrg')
    throw reason
  }
}

/** Follows the session into the organisation where the server now has it: nothing of the former one stays. */
export async function enterOrganisation() {
  clearSession(commonKeys)
  setCustomerStorage(await openSession())
}

/** Whether the server has the session elsewhere than the app. Without an answer the question stays for the next start. */
async function hasMoved(): Promise<boolean> {
  try {
    const { data } = await $_http.get<UserInfo>('lht/user/getFrontUserInfoVo', undefined, { needsData: true, timeout: 8000 })
    storage.remove('isChangingOrg')
    return data.defaultOrg.orgId !== $getOrgId()
  }
  catch {
    return false
  }
}

const enterOrSignOut = () => behindMask(enterOrganisation()).catch(() => clearSession())

/** When the app was closed during a login or a change of organisation, fetches the user and organisation that the session now has. */
export async function finishEnteringOrganisation() {
  if ($isLogin() && (!store.userInfo || (storage.get('isChangingOrg') && await hasMoved())))
    await enterOrSignOut()
}

/** The server has the session elsewhere than the app, as after a change whose answer got lost: the app begins anew there. */
export async function followSession() {
  await enterOrSignOut()
  await $switchTab2Index()
}
