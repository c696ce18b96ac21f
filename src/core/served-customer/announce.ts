import type { SelectCustomer } from '@/records/customers/customer'
import type { UserInfo } from '@/records/people/user'
import { promiseTimeout } from '@vueuse/core'
import { $_api } from '../api-paths'
import { isRefusal } from '../request/answer-rules'
import { sendCall } from '../request/call'
import { customerKey } from '../request/for-whom'
import { CallDropped, NeverSent } from '../request/in-flight'
import { inManner } from '../request/manner'
import { inTheWayOf } from '../request/on-its-way'
import { $isLogin } from '../session/keys'
import { storage } from '../storage'
import { store } from '../store'
import { withoutAttorneys } from '../store/kept-customer'

/*
 * The server is told here for whom the salesman works. It remembers one customer for the whole session: an order does not say
 * whose it is, but is placed for whoever is served when it arrives. If the salesman orders for A on a slow line and then
 * chooses B, the order could arrive after that, and B would get the goods of A.
 *
 * One rule prevents it: the server is told of B only when nothing is on its way for A, and nothing is sent for either until it
 * has answered.
 *
 * - What changes something for a customer is on its way until it has ended (`request/on-its-way.ts`). So is an announcement: if
 *   it came late, it would put its customer back in the place of the next one.
 * - Who chooses B while something is on its way for A waits for it, and reads why (`former-ended.ts`).
 * - The client awaits `customerConfirmed` before it sends anything that depends on the customer. Where it is not certain whom
 *   the server serves, such as after a lost answer or when the app has been started again, he is announced first.
 */

/** What came of an announcement. */
type Outcome =
  | 'confirmed'
  | 'refused'
  /** No answer came: the server may serve him or the former one. */
  | 'unknown'
  /** It is not needed any more: the salesman has gone back or signed out, or the server serves him already. */
  | 'dropped'

/** Whom the server certainly serves, as `customerKey` names him. */
let confirmedKey: string | undefined
const isConfirmed = () => confirmedKey === customerKey.value

/** The announcement that now waits for its answer: there is one at a time. */
let telling: Promise<Outcome> | undefined

let announced = 0
/** How many announcements there have been. A question that was asked before the last one may be answered for another customer. */
export const announcements = () => announced

/** Every request waits for this one, so it is tried again early in place of being given a minute. */
async function selectBranch({ ettleAccountId, userId }: SelectCustomer): Promise<Outcome> {
  try {
    await sendCall($_api.selectBranch, { ettleAccountId, buyersUserId: userId }, 'GET', { isPersistent: true, announces: ettleAccountId })
    return 'confirmed'
  }
  catch (reason) {
    return reason instanceof CallDropped ? 'dropped' : isRefusal(reason) ? 'refused' : 'unknown'
  }
}

async function tellServer(customer: SelectCustomer, unwanted?: AbortSignal): Promise<Outcome> {
  confirmedKey = undefined
  announced += 1
  // The server may serve him from now on. So the app, if it is ended now and started again, goes on with him.
  storage.set('selectCustomer', withoutAttorneys(customer))
  // He is told of a failure also when the app has asked by itself: whatever he does next needs the customer.
  const outcome = await inManner({ isQuiet: false, unwanted }, () => selectBranch(customer))

  const isShown = customer.ettleAccountId === store.selectCustomer?.ettleAccountId
  if (outcome === 'confirmed' || outcome === 'unknown')
    store.changeSelectCustomer(customer) // also without an answer: the salesman wants him, and the next request announces him again
  else if (outcome === 'refused' && isShown)
    store.clearSelectCustomer() // the salesman has been told why, and chooses somebody else
  else
    storage.set('selectCustomer', store.selectCustomer ?? undefined) // the former one stays

  if (outcome === 'confirmed') {
    confirmedKey = customerKey.value
    rememberServed(customer)
  }
  return outcome
}

/** Tells the server of a customer as soon as it may. `whom` says who it is by then, or nobody when that is not needed any more. */
async function announce(whom: () => SelectCustomer | null, unwanted?: AbortSignal): Promise<Outcome> {
  for (;;) {
    const customer = whom()
    if (!customer || unwanted?.aborted)
      return 'dropped'
    if (!telling && !inTheWayOf(customer).length)
      return telling = tellServer(customer, unwanted).finally(() => { telling = undefined })
    await (telling ?? promiseTimeout(100))
  }
}

/**
 * Makes this the served customer, first on the server and then here. The former one stays when this one is refused, or when
 * `unwanted` says that the salesman has gone back.
 */
export const startServing = (customer: SelectCustomer, unwanted?: AbortSignal) => announce(() => customer, unwanted)

/** The announcement of the customer that the app shows. All requests that need him wait for the same one. */
let confirming: Promise<Outcome> | undefined

/**
 * Resolves once the server serves the customer that the app shows, or when there is none. Rejects when the server does not
 * answer; the next request tries again.
 */
export async function customerConfirmed(): Promise<void> {
  while ($isLogin() && store.selectCustomer && !isConfirmed()) {
    confirming ??= announce(() => isConfirmed() ? null : store.selectCustomer).finally(() => { confirming = undefined })
    if (await confirming === 'unknown')
      throw new NeverSent('暂时无法确认服务的客户')
  }
}

/** Announces the customer before the first request needs him. */
export const confirmCustomer = () => void customerConfirmed().catch(() => {})

/** After a login, or in another organisation, the salesman goes on with the customer whom he last served there. */
export function restoreCustomer(user: UserInfo) {
  confirmedKey = undefined // the server may serve somebody else there by now
  const customer = storage.get('newLoginList')?.[user.loginId]?.[user.defaultOrg.orgId]
  if (!customer)
    return store.clearSelectCustomer()
  store.changeSelectCustomer(customer)
  confirmCustomer()
}

/** Keeps him for `restoreCustomer`. */
function rememberServed(customer: SelectCustomer) {
  if (!store.userInfo)
    return
  const { loginId, defaultOrg: { orgId } } = store.userInfo
  const served = storage.get('newLoginList') ?? {}
  storage.set('newLoginList', { ...served, [loginId]: { ...served[loginId], [orgId]: withoutAttorneys(customer) } })
}
