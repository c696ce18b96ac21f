/*
 * Operator calls that approve, refuse, freeze or unfreeze a customer. Approval and freezing are
 * separate fields, so unfreezing brings back whatever approval the customer had.
 */
import type { Context } from 'hono'
import type { Env } from '../caller.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { refusalTimes, returnReasons } from '../world/customers/applications.ts'

export const customers = family()

const named = (c: Context<Env>) => c.get('world').customers.get(c.req.param('buyersId') ?? '') ?? refuse('1', '没有这个客户')

customers.post('/customers/:buyersId/:verdict{approve|refuse}', async (c) => {
  const customer = named(c)
  const isApproved = c.req.param('verdict') === 'approve'
  customer.approveStat = isApproved ? 'APPROVE_SUCCESS' : 'APPROVE_FAILURE'
  // An approval blanks the reason of an earlier refusal; a refusal without a reason stores an
  // empty one.
  c.get('world').of(returnReasons).set(customer.buyersId, isApproved ? '' : (await bodyOf<{ reason: string }>(c)).reason ?? '')
  // An approval leaves the time of the last refusal as it was.
  if (!isApproved) c.get('world').of(refusalTimes).set(customer.buyersId, Date.now())
  return ok({ buyersId: customer.buyersId, approveStat: customer.approveStat })
})

customers.post('/customers/:buyersId/:change{freeze|unfreeze}', (c) => {
  const customer = named(c)
  customer.isFrozen = c.req.param('change') === 'freeze'
  return ok({ buyersId: customer.buyersId, isFrozen: customer.isFrozen })
})
