import type { SelectCustomer } from '@/records/customers/customer'
import type { Page } from '../navigation'
import { promiseTimeout } from '@vueuse/core'
import { customerCallsEnded } from '../request/in-flight'
import { aMoment, inTheWayOf } from './on-its-way'
import StillOnItsWay from './StillOnItsWay.vue'

/**
 * For what has the server serve somebody else, `next`, or nobody. What is asked about the former customer has a moment to be
 * answered, or is cut off; what is done for him comes to its end first. Gives nothing when the user has given it up.
 */
export async function afterFormer<Result>(
  page: Page,
  step: () => Promise<Result>,
  next?: SelectCustomer,
  unwanted?: AbortSignal,
): Promise<Result | undefined> {
  let mustKnow = false
  const moment = promiseTimeout(aMoment).then(() => { mustKnow = true })
  await Promise.race([moment, customerCallsEnded()])
  while (inTheWayOf(next).length && !unwanted?.aborted) {
    if (mustKnow && !await page.askOverPage<boolean>(StillOnItsWay, { next }))
      return undefined
    await promiseTimeout(100)
  }
  return step()
}
