import { computed } from 'vue'
import { store } from '../store'
import { sameForEveryCustomer } from './same-for-every-customer'

/** Changes when another user signs in, or the same one in another organisation. */
export const userKey = computed(() => `${store.token} ${store.organisation?.orgId}`)

/** Changes also when another customer is served. An answer that came for the former key must not be used any more. */
export const customerKey = computed(() =>
  `${userKey.value} ${store.selectCustomer?.ettleAccountId} ${store.selectCustomer?.userId} ${store.currentNaturalPerson?.buyersId}`)

/** Gives the step back as one that does nothing once another customer is served. */
export function forThisCustomer<Input extends unknown[], Result>(step: (...input: Input) => Result) {
  const customer = customerKey.value
  return async (...input: Input) => customer === customerKey.value ? step(...input) : undefined
}

/** Reports of what the user has seen: a log-out does not abort them, and he is not told when they fail. */
export const isReport = (path: string) => path.includes('/userActiveLog/')

export const dependsOnCustomer = (path: string) =>
  !isReport(path) && !sameForEveryCustomer.some(family => path.includes(`/${family}`))

/** What a list is asking in this moment. */
let asked: { isForCustomer?: boolean, unwanted?: AbortSignal } = {}

/** The clients note each path that they are asked for, so that `askAndClassify` can see it. Gives what ends the call. */
export function notePath(path: string, isHis = dependsOnCustomer(path)): AbortSignal | undefined {
  asked.isForCustomer ||= isHis
  return asked.unwanted
}

/**
 * Calls `ask`, and says whether the answer may be the served customer's: also where `ask` awaits something before it asks. What
 * it asks at once ends when it is `unwanted`.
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
 * Gives a function that says whether an answer may still be used: the user, and the customer where the path depends on
 * him, are the same as now.
 */
export function trackValidity(path: string): () => boolean {
  if (isReport(path))
    return () => true
  const present = dependsOnCustomer(path) ? customerKey : userKey
  const asked = present.value
  return () => present.value === asked
}
