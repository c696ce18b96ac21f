import type { Route } from '@/pages'
import { useDebounceFn } from '@vueuse/core'
import { pageStack } from '@/platform/pages'
import type { KeptName } from '../storage'
import { storage } from '../storage'
import { store } from '../store'
import { $global } from '../globals'
import { $isLogin } from './keys'

export const loginRoute = 'pages/login/login' satisfies Route

/** What outlives a session. Unsent forms wait for the same user alone: his log-out and the next user's login forget them. */
const lastingKeys: KeptName[] = ['logins', 'newLoginList', 'alerdeayLogin', 'unsentForms']

/** Signs out on this phone; the server is not told. More keys than the lasting ones can be kept. */
export function clearSession(alsoKept: KeptName[] = []) {
  storage.clear([...lastingKeys, ...alsoKept])
  store.clearAll()
  Object.assign($global, { appFromBackground: false, lastPageLength: 0 })
}

/** A session may have ended without its data being forgotten, such as when the app was closed just then. */
export function forgetEndedSession() {
  if (!$isLogin() && store.userInfo)
    clearSession()
}

/** Opens the login page and forgets the session; a burst of calls ends in one return. */
export const returnToLogin = useDebounceFn(async () => {
  // He may have signed in meanwhile.
  if ($isLogin())
    return
  if (pageStack.top.value?.route === loginRoute)
    return forgetEndedSession()
  await pageStack.relaunch(loginRoute)
  clearSession()
}, 300)

export const $reLaunch2Login = () => pageStack.relaunch(loginRoute)
