import { stopPushes } from '@/platform/phone/notifications'
import { storage } from '../storage'
import { $reLaunch2Login, clearSession } from './clear'

/** Signs out on this phone. Remembered logins stay, so that the next one is quick. */
export async function logOut() {
  storage.remove('unsentForms')
  void stopPushes().catch(() => {})
  await signInAnew()
}

/** The same for a user who signs in again at once. */
export async function signInAnew() {
  clearSession()
  await $reLaunch2Login()
}
