import type { SelectCustomer } from '@/records/customers/customer'
import type { Page } from '../navigation'
import { promiseTimeout } from '@vueuse/core'
import { customerCallsEnded } from '../request/in-flight'
import { aMoment, inTheWayOf, nothingInTheWayOf } from '../request/on-its-way'
import StillOnItsWay from './StillOnItsWay.vue'

/**
 * For what has the server serve somebody else, `next`, or nobody. What is done for the former customer comes to its end first.
 * What is asked about him need not, for nobody waits for it any more; before the user enters another organisation it has a
 * moment. Gives nothing when the user has given it up.
 */
export async function afterFormer<Result>(
  page: Page,
  step: () => Promise<Result>,
  next?: SelectCustomer,
  unwanted?: AbortSignal,
): Promise<Result | undefined> {
  const moment = promiseTimeout(aMoment)
  if (!next)
    await Promise.race([moment, customerCallsEnded()])
  await Promise.race([moment, nothingInTheWayOf(next)])
  const mustWait = inTheWayOf(next).length > 0 && !unwanted?.aborted
  return mustWait && !await page.askOverPage<boolean>(StillOnItsWay, { next }) ? undefined : step()
}
