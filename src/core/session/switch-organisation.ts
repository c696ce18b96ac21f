import type { KeptName } from '../storage'
import { $_http } from '../request/client'
import { tokenKey } from '../store/session-keys'
import { clearSession } from './clear'
import { setCustomerStorage } from './served-customer'
import { openSession } from './sign-in'

/** What belongs to the phone, to this run or to the login, in whichever organisation it works. */
const commonKeys: KeptName[] = [tokenKey, 'loginId', 'appVersion', 'storageDeviceInfo', 'appCycleId', 'areNotificationsEnabled', 'upgradeVersion']

/** Moves the session on the server. Nothing here has changed when it refuses. */
export const changeOrg = (mOrgId: string) => $_http.get('lht/user/changeOrg', { mOrgId })

/** Follows the session into the organisation where the server now has it: nothing of the former one stays. */
export async function enterOrganisation() {
  clearSession(commonKeys)
  setCustomerStorage(await openSession())
}
