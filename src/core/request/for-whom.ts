import { computed } from 'vue'
import { store } from '../store'
import { sameForEveryCustomer } from './same-for-every-customer'

/** Changes when another user signs in, or the same one in another organisation. */
export const userKey = computed(() => `${store.token} ${store.organisation?.orgId}`)

/** Changes also when another customer is served. An answer that came for the former key must not be used any more. */
export const customerKey = computed(() =>
  `${userKey.value} ${store.selectCustomer?.ettleAccountId} ${store.selectCustomer?.userId} ${store.currentNaturalPerson?.buyersId}`)

/** Gives the step back as one that does nothing once another customer is served. */
export function forThisCustomer<Input extends unknown[], Result>(step: (...input: Input) => Result | Promise<Result>) {
  const customer = customerKey.value
  return async (...input: Input) => customer === customerKey.value ? step(...input) : undefined
}

/** Reports of what the user has seen: a log-out does not abort them, and he is not told when they fail. */
export const isReport = (path: string) => path.includes('/userActiveLog/')

export const dependsOnCustomer = (path: string) =>
  !isReport(path) && !sameForEveryCustomer.some(family => path.includes(`/${family}`))

/** What `askAndClassify` is calling at this moment. */
let asked: { isForCustomer?: boolean, unwanted?: AbortSignal } = {}

/** Each client calls this first, so that `askAndClassify` learns of the call. Gives the signal by which it may end the call. */
export function notePath(path: string, isForCustomer = dependsOnCustomer(path)): AbortSignal | undefined {
  asked.isForCustomer ||= isForCustomer
  return asked.unwanted
}

/**
 * Lists and records only get a function `ask`, and don't know which paths it asks. This calls it, and says whether the answer may
 * depend on the served customer. If `ask` awaits something before it asks, that can't be seen, and counts as yes. The signal
 * `unwanted` ends what it asks at once.
 */
export function askAndClassify<Answer>(ask: () => Answer, unwanted: AbortSignal) {
  const before = asked
  const mine: typeof asked = asked = { unwanted }
  try {
    return { answer: ask(), isForCustomer: mine.isForCustomer ?? true }
  }
  finally {
    asked = before
  }
}

/**
 * Gives a function that says later whether an answer may still be used. It may, as long as the user is the same as now, and also the
 * customer where the path depends on him.
 */
export function trackValidity(path: string): () => boolean {
  if (isReport(path))
    return () => true
  const present = dependsOnCustomer(path) ? customerKey : userKey
  const asked = present.value
  return () => present.value === asked
}
