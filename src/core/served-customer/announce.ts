import type { SelectCustomer } from '@/records/customers/customer'
import type { UserInfo } from '@/records/people/user'
import { promiseTimeout } from '@vueuse/core'
import { $_api } from '../api-paths'
import { isRefusal } from '../request/answer-rules'
import { sendCall } from '../request/call'
import { customerKey } from '../request/for-whom'
import { CallDropped, NeverSent } from '../request/in-flight'
import { inTheWayOf } from '../request/on-its-way'
import { $isLogin } from '../session/keys'
import { storage } from '../storage'
import { store } from '../store'
import { withoutAttorneys } from '../store/kept-customer'

/*
 * This file tells the server for whom the salesman works: it announces the customer whom he has chosen.
 *
 * The server remembers one customer for the whole session. An order does not say whose it is: it is placed for the customer who
 * is served when it arrives. So if the salesman orders for A on a slow line and then chooses B, the order may arrive after the
 * announcement of B, and B gets the goods of A.
 *
 * One rule prevents that: B is announced only when nothing is on its way for A, and until the server has answered, nothing is
 * sent for either of them.
 *
 * - A change for a customer is on its way until it has ended (`request/on-its-way.ts`). So is an announcement: if it arrived
 *   late, its customer would take the place of the next one.
 * - A salesman who chooses B while something is on its way for A has to wait, and reads why (`ready-to-switch.ts`).
 * - The client awaits `customerConfirmed` before each request that depends on the customer. When it is not certain whom the
 *   server serves, such as after a lost answer or a new start of the app, that announces him first.
 */

/** What came of an announcement. */
type Outcome =
  | 'confirmed'
  | 'refused'
  /** No answer came: the server may serve him, or still the customer before him. */
  | 'unknown'
  /** It is not needed any more: the salesman has gone back or signed out, or the server serves him already. */
  | 'dropped'

/** The `customerKey` of the one whom the server certainly serves. Undefined while it is not certain. */
let confirmedKey: string | undefined
const isConfirmed = () => confirmedKey === customerKey.value

/** The announcement whose answer has not come yet. There is one at a time. */
let telling: Promise<Outcome> | undefined

let announced = 0
/**
 * How many announcements there have been. When it grows while a question runs, the answer may be about the wrong customer, and the
 * client asks again.
 */
export const announcements = () => announced

/** All requests about the customer wait for this one. So when no answer comes, it is sent again after some seconds, not a minute. */
async function selectBranch({ ettleAccountId, userId }: SelectCustomer, unwanted?: AbortSignal): Promise<Outcome> {
  try {
    await sendCall($_api.selectBranch, { ettleAccountId, buyersUserId: userId }, 'GET', {
      isPersistent: true,
      announces: ettleAccountId,
      unwanted,
    })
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
  // The salesman is told of a failure also when the app has asked by itself: whatever he does next needs the customer.
  const outcome = await selectBranch(customer, unwanted)

  const isShown = customer.ettleAccountId === store.selectCustomer?.ettleAccountId
  if (outcome === 'confirmed' || outcome === 'unknown')
    store.changeSelectCustomer(customer) // without an answer, the next request announces him again
  else if (outcome === 'refused' && isShown)
    store.clearSelectCustomer() // the salesman has been told why, and chooses somebody else
  else
    storage.set('selectCustomer', store.selectCustomer ?? undefined) // the customer before him stays

  if (outcome === 'confirmed') {
    confirmedKey = customerKey.value
    rememberServed(customer)
  }
  return outcome
}

/**
 * Waits until the server may be told of a customer, and tells it then. `whom` is asked again after each wait, for the salesman may
 * have chosen somebody else meanwhile. It gives null when nobody needs to be announced any more.
 */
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
 * Makes this the served customer, first on the server and then in the app. If the server refuses him, or the salesman goes back
 * (`unwanted`), the customer before him stays.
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
