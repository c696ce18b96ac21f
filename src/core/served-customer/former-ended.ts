import type { SelectCustomer } from '@/records/customers/customer'
import type { Page } from '../navigation'
import { promiseTimeout } from '@vueuse/core'
import { aMoment, inTheWayOf, nothingInTheWayOf } from '../request/on-its-way'
import StillOnItsWay from './StillOnItsWay.vue'

/**
 * Goes before the server is told of `next`, or moves to another organisation: true once nothing is on its way for the former
 * customer. After a moment the user reads what he waits for; false when he would rather not wait, or `unwanted` says so.
 */
export async function formerEnded(page: Page, next?: SelectCustomer, unwanted?: AbortSignal): Promise<boolean> {
  await Promise.race([promiseTimeout(aMoment), nothingInTheWayOf(next)])
  if (unwanted?.aborted)
    return false
  return !inTheWayOf(next).length || page.askOverPage<boolean>(StillOnItsWay, { next }).then(Boolean)
}
