import type { SelectCustomer } from '@/records/customers/customer'
import type { UserInfo } from '@/records/people/user'
import { promiseTimeout } from '@vueuse/core'
import { watch } from 'vue'
import { $_api } from '../api-paths'
import { isRefusal } from '../request/answer-rules'
import { sendCall } from '../request/call'
import { customerKey, userKey } from '../request/for-whom'
import { CallDropped, NeverSent } from '../request/in-flight'
import { inManner } from '../request/manner'
import { $isLogin } from '../session/keys'
import { storage } from '../storage'
import { store } from '../store'
import { withoutAttorneys } from '../store/kept-customer'
import { inTheWayOf } from '../request/on-its-way'

/**
 * "unknown": no answer came, so the server may serve either customer. "dropped": he need not be announced any more, such as
 * one who has been given up.
 */
type Outcome = 'confirmed' | 'refused' | 'unknown' | 'dropped'

/** The server is told of one after another. Empty once the last has ended. */
let telling: Promise<unknown> | undefined

/** The announcement of the customer that the app shows: all who need him wait for the same. */
let confirming: Promise<Outcome> | undefined

/** For whom the server is known to act, as `customerKey` names him. Nobody while it is being told of somebody. */
let confirmedKey: string | undefined
const isConfirmed = () => confirmedKey === customerKey.value
// Who comes back to an organisation may find the server serving somebody else there.
watch(userKey, () => { confirmedKey = undefined }, { flush: 'sync' })

let announced = 0
/** How many have been announced. What was asked before the last one may be answered for him. */
export const announcements = () => announced

/** Tells the server for whom this session buys. Everything waits for it, so it is not given the usual minute. */
async function selectBranch({ ettleAccountId, userId }: SelectCustomer): Promise<Outcome> {
  try {
    await sendCall($_api.selectBranch, { ettleAccountId, buyersUserId: userId }, 'GET', { isPersistent: true, announces: ettleAccountId })
    return 'confirmed'
  }
  catch (reason) {
    return reason instanceof CallDropped ? 'dropped' : isRefusal(reason) ? 'refused' : 'unknown'
  }
}

/** Whom the app serves once the server has been told of this customer. */
function settle(customer: SelectCustomer, outcome: Outcome) {
  const isShown = customer.ettleAccountId === store.selectCustomer?.ettleAccountId
  if (outcome === 'refused' && isShown)
    return store.clearSelectCustomer() // another try would not help: the salesman has been told why, and chooses somebody
  if (outcome === 'refused' || outcome === 'dropped')
    return void storage.set('selectCustomer', store.selectCustomer ?? undefined) // the former one stays
  // Without an answer, too: this is whom the salesman wants.
  store.changeSelectCustomer(customer)
  if (outcome === 'confirmed') {
    confirmedKey = customerKey.value
    rememberServed(customer)
  }
}

/**
 * Nothing when something is still on its way for another one: it would be done for this one, and a late announcement of that
 * one would undo his.
 */
async function tellServer(customer: SelectCustomer | null, unwanted?: AbortSignal): Promise<Outcome | undefined> {
  if (!customer || unwanted?.aborted)
    return 'dropped'
  if (inTheWayOf(customer).length)
    return undefined
  confirmedKey = undefined
  announced += 1
  // From now on the server may serve him at any time. If the app ends meanwhile, it goes on with him.
  storage.set('selectCustomer', withoutAttorneys(customer))
  const outcome = await inManner({ unwanted }, () => selectBranch(customer))
  settle(customer, outcome)
  return outcome
}

/** `whom` says, once his turn has come, who is to be served, or nobody any more. */
async function announce(whom: () => SelectCustomer | null, unwanted?: AbortSignal): Promise<Outcome> {
  for (;;) {
    const mine = Promise.resolve(telling)
      .then(() => tellServer(whom(), unwanted))
      .finally(() => { telling = telling === mine ? undefined : telling })
    telling = mine
    const outcome = await mine
    if (outcome)
      return outcome
    await promiseTimeout(100)
  }
}

/**
 * Makes this the served customer, first on the server and then here. Refused, or `unwanted` by then, he leaves the former
 * one in force.
 */
export const startServing = (customer: SelectCustomer, unwanted?: AbortSignal) => announce(() => customer, unwanted)

/** Whom the app shows, unless the server is known to serve him. */
const unconfirmedCustomer = () => isConfirmed() ? null : store.selectCustomer

/**
 * Resolves once the server serves the customer that the app shows, or nobody is served. After a lost answer, a restart, a new
 * login or a choice that was given up he is announced for that. Rejects when the server does not answer now; the next call
 * tries again.
 */
export async function customerConfirmed(): Promise<void> {
  while ($isLogin() && store.selectCustomer && !isConfirmed()) {
    confirming ??= announce(unconfirmedCustomer).finally(() => { confirming = undefined })
    if (await confirming === 'unknown')
      throw new NeverSent('暂时无法确认服务的客户')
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
