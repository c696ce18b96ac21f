/*
 * Lists credit applications and records an approval or refusal on one. `decide` carries the
 * verdict out, after which state and next approver are worked out afresh for the answer.
 */
import type { CreditApplication } from '../world/approval/applications.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { creditApplications as kept, decide, nextApprover, stateOf } from '../world/approval/applications.ts'

export const creditApplications = family()

const shown = (application: CreditApplication) =>
  ({ id: application.id, subject: application.subject, state: stateOf(application), next: nextApprover(application)?.node })

creditApplications.get('/credit-applications', c => ok(c.get('world').of(kept).map(shown)))

creditApplications.post('/credit-applications/:id/:verdict{approve|refuse}', async (c) => {
  const world = c.get('world')
  const application = world.of(kept).find(({ id }) => id === c.req.param('id')) ?? refuse('1', '没有这个申请')
  const isApproved = c.req.param('verdict') === 'approve'
  // Only a missing reason gets the default that suits the verdict; an empty one is kept as sent.
  const { reason = isApproved ? '同意' : '回款情况不佳，暂不同意' } = await bodyOf<{ reason: string }>(c)
  decide(world, application, isApproved ? '同意' : '不同意', reason)
  return ok(shown(application))
})
