import type { KeptName } from '../storage'
import type { UserInfo } from '@/records/people/user'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'
import { isRefusal } from '../request/answer-rules'
import { ask, change } from '../client'
import { restoreCustomer } from '../served-customer/announce'
import { afterBreak } from '../request/on-its-way'
import { storage } from '../storage'
import { store } from '../store'
import { tokenKey } from '../store/session-keys'
import { $switchTab2Index } from '../tabs'
import { clearSession } from '../session/clear'
import { $isLogin } from '../session/keys'
import { signInAnew } from '../session/log-out'
import { $getOrgId } from '../session/role'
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
    return await change.get('lht/user/changeOrg', { mOrgId })
  }
  catch (reason) {
    if (isRefusal(reason))
      storage.remove('isChangingOrg')
    throw reason
  }
}

/** Fetches who works in the organisation where the server now has the session: nothing of the former one stays. */
async function enterOrganisation() {
  clearSession(commonKeys)
  restoreCustomer(await openSession())
}

/** Whether the server has the session elsewhere than the app. Without an answer the question stays for the next start. */
async function hasMoved(): Promise<boolean> {
  try {
    const { data } = await ask.get<UserInfo>('lht/user/getFrontUserInfoVo', undefined, { needsData: true, timeout: 8000, isQuiet: true })
    storage.remove('isChangingOrg')
    return data.defaultOrg.orgId !== $getOrgId()
  }
  catch {
    return false
  }
}

/** When the app was closed during a login or a change of organisation, fetches the user and organisation that the session now has. */
export async function finishEnteringOrganisation() {
  if (!$isLogin())
    return
  const isChanging = storage.get('isChangingOrg')
  if (!store.userInfo || (isChanging && await hasMoved()))
    await behindMask(enterOrganisation()).catch(() => clearSession())
  // The change may have been on its way when the app was closed, and can still reach the server.
  else if (isChanging)
    setTimeout(async () => await hasMoved() && followSession(), afterBreak)
}

async function enterOrSignInAnew(): Promise<void> {
  if (await behindMask(enterOrganisation()).then(() => true, () => false))
    return $switchTab2Index()
  const isAgain = $isLogin()
    && await dialog({ title: '提示', content: '商家已切换，但未能加载新商家的资料', confirmText: '重试', cancelText: '重新登录', mustAnswer: true })
  return isAgain ? enterOrSignInAnew() : signInAnew()
}

let following: Promise<void> | undefined

/**
 * The server has the session elsewhere than the app, at once or after a change whose answer got lost: the app begins anew
 * there, or the user signs in anew. Several parts of a page may find out at the same time.
 */
export const followSession = (): Promise<void> =>
  following ??= enterOrSignInAnew().finally(() => { following = undefined })
