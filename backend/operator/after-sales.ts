/*
 * Lists after-sales cases and moves a single case on by a named step. The list reads the world's
 * cases, and `advanceCase` changes the found case in place, so the answer already shows its new
 * state.
 */
import type { CaseStepName } from '../world/after-sales/after-sales-steps.ts'
import { ok, refuse } from '../answer.ts'
import { family } from '../caller.ts'
import { afterSales as cases } from '../world/after-sales/after-sales-cases.ts'
import { advanceCase, caseStepNames } from '../world/after-sales/after-sales-steps.ts'

export const afterSales = family()

afterSales.get('/after-sales', (c) => {
  const { state, orderId } = c.req.query()
  // A filter that is missing or empty lets every case pass; when both are given, both must fit.
  return ok(c.get('world').of(cases).filter(found => (!state || found.state === state) && (!orderId || found.orderId === orderId))
    .map(({ caseId, caseNum, kind, orderId, state, total }) => ({ caseId, caseNum, kind, orderId, state, total })))
})

afterSales.post(`/after-sales/:case/:step{${caseStepNames.join('|')}}`, (c) => {
  const world = c.get('world')
  const found = world.of(cases).find(found => found.caseId === c.req.param('case')) ?? refuse('1', '没有这张售后单')
  advanceCase(world, found, c.req.param('step') as CaseStepName) // the pattern lets no other name pass
  return ok({ caseId: found.caseId, state: found.state })
})
