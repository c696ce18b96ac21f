import { storage } from '../storage'
import { store } from '../store'
import { tokenKey } from '../store/session-keys'
import { $switchTab2Index } from '../tabs'
import { $getOrgId } from '../session/role'

/**
 * In a browser another tab may have changed who is signed in or served. This one follows what the storage says and writes
 * nothing of its own.
 */
export function followOtherTabs() {
  const token = storage.get(tokenKey) ?? ''
  const orgId = storage.get('curOrgInfo')?.orgId ?? ''
  if (token === store.token && orgId === $getOrgId()) {
    const customer = storage.get('selectCustomer') ?? null
    if (customer?.ettleAccountId !== store.selectCustomer?.ettleAccountId)
      store.selectCustomer = customer
    return
  }
  // The other tab is still signing in; what it keeps last tells again.
  if (token && !storage.get('u-i'))
    return
  store.clearAll()
  void $switchTab2Index()
}
