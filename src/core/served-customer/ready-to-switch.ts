import type { SelectCustomer } from '@/records/customers/customer'
import type { Page } from '../navigation'
import { promiseTimeout } from '@vueuse/core'
import { aMoment, inTheWayOf, nothingInTheWayOf } from '../request/on-its-way'
import StillOnItsWay from './StillOnItsWay.vue'

/**
 * Call this before the server is told of the `next` customer, or moves to another organisation (without a `next`). It waits until
 * nothing is on its way for the present customer, and gives true then. After a moment the user reads what he waits for. It gives
 * false when he goes back instead.
 */
export async function readyToSwitch(page: Page, next?: SelectCustomer, unwanted?: AbortSignal): Promise<boolean> {
  await Promise.race([promiseTimeout(aMoment), nothingInTheWayOf(next)])
  if (unwanted?.aborted)
    return false
  return !inTheWayOf(next).length || page.askOverPage<boolean>(StillOnItsWay, { next }).then(Boolean)
}
