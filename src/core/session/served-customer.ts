import type { SelectCustomer } from '@/records/customers/customer'
import type { UserInfo } from '@/records/people/user'
import { watch } from 'vue'
import { Failure } from '@/platform/failure'
import { storage } from '../storage'
import { $_api } from '../api-paths'
import { isRefusal } from '../request/answer-rules'
import { sendCall } from '../request/call'
import { CallDropped, customerCallsEnded } from '../request/in-flight'
import { customerKey } from '../request/for-whom'
import { bindManner } from '../request/manner'
import { onItsWay } from '../request/on-its-way'
import { store } from '../store'
import { withoutAttorneys } from '../store/kept-customer'
import { $isLogin } from './keys'
import { followOtherTabs } from './other-tabs'
import { withTabLock } from './tab-lock'

/** Whether the server is known to serve the customer that the app shows. */
let isConfirmed = false
watch(customerKey, () => { isConfirmed = false }, { flush: 'sync' })

interface Announcement {
  customer: SelectCustomer
  outcome: Promise<Outcome>
}
let announcing: Announcement | undefined

/** While this is so, the server may still take for another customer's what belongs to the present one. */
export const isHeldUp = () => announcing !== undefined || onItsWay().length > 0

/** "unknown": no answer came, so the server may serve either customer. */
type Outcome = 'confirmed' | 'refused' | 'unknown'

/** Tells the server for whom this session buys. Everything waits for it, so it is not given the usual minute. */
async function selectBranch({ ettleAccountId, userId }: SelectCustomer): Promise<Outcome> {
  try {
    await sendCall($_api.selectBranch, { ettleAccountId, buyersUserId: userId }, 'GET', { timeout: 8000, retries: [500, 2000] })
    return 'confirmed'
  }
  catch (reason) {
    if (reason instanceof CallDropped)
      throw reason
    return isRefusal(reason) ? 'refused' : 'unknown'
  }
}

export const isServed = ({ ettleAccountId }: SelectCustomer) => ettleAccountId === store.selectCustomer?.ettleAccountId

async function announce(customer: SelectCustomer, isStillWanted: () => boolean): Promise<Outcome> {
  const tell = bindManner(() => tellServer(customer, isStillWanted))
  // What is asked about the former customer must not be answered with the next one's data.
  await Promise.race([customerCallsEnded(), new Promise(resolve => setTimeout(resolve, 2000))])
  return withTabLock('exclusive', tell)
}

async function tellServer(customer: SelectCustomer, isStillWanted: () => boolean): Promise<Outcome> {
  if (!isStillWanted())
    throw new CallDropped('outdated')
  isConfirmed = false
  const outcome = await selectBranch(customer)
  if (outcome === 'refused') {
    // Another try would not help: the salesman has been told why, and chooses somebody.
    if (isServed(customer))
      store.clearSelectCustomer()
    return outcome
  }
  // Without an answer, too: this is whom the salesman wants, and the server may serve him already. He is announced again
  // before anything is read or ordered for him.
  store.changeSelectCustomer(customer)
  if (outcome === 'confirmed') {
    isConfirmed = true
    rememberServed(customer)
  }
  return outcome
}

function startAnnouncing(customer: SelectCustomer, isStillWanted: () => boolean): Announcement {
  const before = announcing?.outcome.catch(() => {})
  const outcome = Promise.resolve(before).then(bindManner(() => announce(customer, isStillWanted))).finally(() => {
    if (announcing === mine)
      announcing = undefined
  })
  const mine = announcing = { customer, outcome }
  return mine
}

/** Makes this the served customer, first on the server and then here. Refused, he leaves the former one in force. */
export const startServing = (customer: SelectCustomer, isStillWanted = () => true) => startAnnouncing(customer, isStillWanted).outcome

function announceAgain(customer: SelectCustomer): Announcement {
  return startAnnouncing(customer, () => {
    void followOtherTabs()
    return isServed(customer)
  })
}

/**
 * Resolves once the server serves the customer that the app shows, or nobody is served. After a lost answer, a restart or
 * a new login he is announced for that. Rejects when the server does not answer now; the next call tries again.
 */
export async function customerConfirmed(): Promise<void> {
  const announceNow = bindManner(announceAgain)
  if (!announcing)
    await withTabLock('shared', async () => void followOtherTabs())
  while (announcing || ($isLogin() && store.selectCustomer && !isConfirmed)) {
    const { outcome } = announcing ?? announceNow(store.selectCustomer!)
    if (await outcome.catch(() => 'dropped') === 'unknown')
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
