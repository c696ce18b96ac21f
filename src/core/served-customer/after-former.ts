import type { SelectCustomer } from '@/records/customers/customer'
import type { Page } from '../navigation'
import { promiseTimeout } from '@vueuse/core'
import { customerCallsEnded } from '../request/in-flight'
import { aMoment, inTheWayOf, nothingInTheWayOf } from './on-its-way'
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
  const moment = promiseTimeout(aMoment)
  await Promise.race([moment, customerCallsEnded()])
  await Promise.race([moment, nothingInTheWayOf(next)])
  const mustWait = inTheWayOf(next).length > 0 && !unwanted?.aborted
  return mustWait && !await page.askOverPage<boolean>(StillOnItsWay, { next }) ? undefined : step()
}
