import type { SelectCustomer } from '@/records/customers/customer'
import type { UserInfo } from '@/records/people/user'
import { promiseTimeout } from '@vueuse/core'
import { watch } from 'vue'
import { Failure } from '@/platform/failure'
import { $_api } from '../api-paths'
import { isRefusal } from '../request/answer-rules'
import { sendCall } from '../request/call'
import { customerKey } from '../request/for-whom'
import { CallDropped } from '../request/in-flight'
import { bindManner } from '../request/manner'
import { $isLogin } from '../session/keys'
import { storage } from '../storage'
import { store } from '../store'
import { withoutAttorneys } from '../store/kept-customer'
import { isAnnouncementOnItsWay, withTabLock } from './on-its-way'
import { followOtherTabs } from './other-tabs'

/** Whether the server is known to serve the customer that the app shows. */
let isConfirmed = false
watch(customerKey, () => { isConfirmed = false }, { flush: 'sync' })

/** "unknown": no answer came, so the server may serve either customer. */
type Outcome = 'confirmed' | 'refused' | 'unknown'

/** The last announcement, until it has ended. */
let announcing: Promise<Outcome> | undefined

const oneTabAtATime = 'served customer'

export const isServed = ({ ettleAccountId }: SelectCustomer) => ettleAccountId === store.selectCustomer?.ettleAccountId

/** The phone has noted him as the last one of whom the server was told. */
export const isLastAnnounced = (customer: SelectCustomer | null) =>
  customer?.ettleAccountId === storage.get('selectCustomer')?.ettleAccountId

/** Tells the server for whom this session buys. Everything waits for it, so it is not given the usual minute. */
async function selectBranch({ ettleAccountId, userId }: SelectCustomer): Promise<Outcome> {
  try {
    await sendCall($_api.selectBranch, { ettleAccountId, buyersUserId: userId }, 'GET', { isPersistent: true })
    return 'confirmed'
  }
  catch (reason) {
    if (reason instanceof CallDropped)
      throw reason
    return isRefusal(reason) ? 'refused' : 'unknown'
  }
}

async function tellServer(customer: SelectCustomer, isStillWanted: () => boolean): Promise<Outcome> {
  while (isStillWanted() && !isLastAnnounced(customer) && isAnnouncementOnItsWay())
    await promiseTimeout(100) // a late try would put another one in his place
  if (!isStillWanted())
    throw new CallDropped('outdated')
  isConfirmed = false
  // From now on the server may serve him at any time. If the app ends meanwhile, it goes on with him, as other tabs do.
  storage.set('selectCustomer', withoutAttorneys(customer))
  const outcome = await selectBranch(customer)
  if (!isServed(customer) && !isStillWanted()) {
    // Within the same turn the former one is served again, before anything is asked or done for him in whichever tab.
    const former = store.selectCustomer
    if (former)
      await tellServer(former, () => isServed(former))
    else
      storage.remove('selectCustomer')
    throw new CallDropped('outdated')
  }
  if (outcome === 'refused') {
    // Another try would not help: the salesman has been told why, and chooses somebody.
    if (isServed(customer))
      store.clearSelectCustomer()
    else
      storage.set('selectCustomer', store.selectCustomer ?? undefined)
    return outcome
  }
  // Without an answer, too: this is whom the salesman wants. He is announced again before anything is read or ordered for him.
  store.changeSelectCustomer(customer)
  if (outcome === 'confirmed') {
    isConfirmed = true
    rememberServed(customer)
  }
  return outcome
}

/**
 * Makes this the served customer, first on the server and then here. Refused, or no longer wanted by then, he leaves the
 * former one in force.
 */
export function startServing(customer: SelectCustomer, isStillWanted = () => true): Promise<Outcome> {
  const tell = bindManner(() => tellServer(customer, isStillWanted))
  const before = Promise.resolve(announcing).catch(() => {})
  const mine = before.then(() => withTabLock(oneTabAtATime, 'exclusive', tell)).finally(() => {
    if (announcing === mine)
      announcing = undefined
  })
  return announcing = mine
}

const announceAgain = (customer: SelectCustomer) => startServing(customer, () => {
  followOtherTabs() // another tab may have chosen somebody else while this one waited for its turn
  return isServed(customer)
})

/** Brings this tab up to date. Whom another one is just announcing the server may refuse: that is waited for. */
export async function catchUp() {
  if (announcing)
    return
  isConfirmed &&= isLastAnnounced(store.selectCustomer) // that tab may fail before the server serves him again
  await withTabLock(oneTabAtATime, 'shared', async () => followOtherTabs())
}

/**
 * Resolves once the server serves the customer that the app shows, or nobody is served. After a lost answer, a restart or
 * a new login he is announced for that. Rejects when the server does not answer now; the next call tries again.
 */
export async function customerConfirmed(): Promise<void> {
  const announceNow = bindManner(announceAgain)
  await catchUp()
  while (announcing || ($isLogin() && store.selectCustomer && !isConfirmed)) {
    if (await (announcing ?? announceNow(store.selectCustomer!)).catch(() => 'dropped') === 'unknown')
      throw new Failure('暂时无法确认服务的客户')
  }
}

/** Announces the customer without waiting for the first question about him. */
export const confirmCustomer = () => void customerConfirmed().catch(() => {})

/** After a login the salesman goes on with the customer he last served in this organisation. */
export function setCustomerStorage(user: UserInfo) {
  const customer = storage.get('newLoginList')?.[user.loginId]?.[user.defaultOrg.orgId]
  if (!customer)
    return store.clearSelectCustomer()
  store.changeSelectCustomer(customer)
  confirmCustomer()
}

/** Keeps the customer for the next login of this user in this organisation. */
function rememberServed(customer: SelectCustomer) {
  if (!store.userInfo)
    return
  const { loginId, defaultOrg: { orgId } } = store.userInfo
  const served = storage.get('newLoginList') ?? {}
  storage.set('newLoginList', { ...served, [loginId]: { ...served[loginId], [orgId]: withoutAttorneys(customer) } })
}
