import type { SelectCustomer } from '@/records/customer'
import type { UserInfo } from '@/records/user'
import { storage } from '@/platform/storage'
import { $_api } from '../api-paths'
import { $_http } from '../request/client'
import { store } from '../store'
import { keptOf } from '../store/kept-customer'

/** The customer last served, by login and organisation. */
type ServedBefore = Record<string, Record<string, SelectCustomer>>

const servedKey = 'newLoginList'

/** Tells the server for whom this session buys. */
export const selectBranch = ({ ettleAccountId, userId }: Pick<SelectCustomer, 'ettleAccountId' | 'userId'>) =>
  $_http.get($_api.selectBranch, { ettleAccountId, buyersUserId: userId })

/** After a login the salesman goes on with the customer he last served in this organisation. */
export async function setCustomerStorage(user: UserInfo) {
  const customer = storage.get<ServedBefore>(servedKey)?.[user.loginId]?.[user.defaultOrg.orgId]
  if (!customer)
    return store.clearSelectCustomer()
  store.changeSelectCustomer(customer)
  await selectBranch(customer).catch(store.clearSelectCustomer)
}

/** Keeps the customer for the next login of this user in this organisation. */
export function rememberServed({ loginId, defaultOrg }: UserInfo, customer: SelectCustomer) {
  const served = storage.get<ServedBefore>(servedKey) ?? {}
  storage.set(servedKey, { ...served, [loginId]: { ...served[loginId], [defaultOrg.orgId]: keptOf(customer) } })
}
