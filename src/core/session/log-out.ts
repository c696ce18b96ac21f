import { $reLaunch2Login, clearSession } from './clear'

/** Signs out on this phone. Remembered logins stay, so that the next one is quick. */
export async function logOut() {
  clearSession()
  await $reLaunch2Login()
}
