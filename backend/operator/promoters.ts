/*
 * Lets an operator list applications, approve or refuse one, and settle the commission of an
 * order. Each handler looks its record up in the caller's world, changes it in place and answers
 * with the new state.
 */
import type { Application } from '../world/promoters/applications.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { promotionApplications } from '../world/promoters/applications.ts'
import { settleCommission, settlementState } from '../world/promoters/commission.ts'

export const promoters = family()

const shown = ({ applicationId, salesmanId, popularizeId, area, state }: Application) =>
  ({ applicationId, salesmanId, popularizeId, area, state })

promoters.get('/promotion-applications', c => ok(c.get('world').of(promotionApplications).map(shown)))

promoters.post('/promotion-applications/:id/:verdict{approve|refuse}', async (c) => {
  const application = c.get('world').of(promotionApplications).find(({ applicationId }) => applicationId === c.req.param('id'))
    ?? refuse('1', '没有这个申请')
  // Only a waiting application takes a verdict, so a second one is refused and cannot overwrite
  // the first.
  if (application.state !== 'WAIT_APPROVE') refuse('1', '申请已审核')
  const { reason = '推广经验不足' } = await bodyOf<{ reason: string }>(c)
  const isApproved = c.req.param('verdict') === 'approve'
  // An approval stores an empty returnReason even if the body brings a reason.
  Object.assign(application, { state: isApproved ? 'APPROVE_SUCCESS' : 'APPROVE_FAILURE', returnReason: isApproved ? '' : reason })
  return ok(shown(application))
})

promoters.post('/commissions/:id/settle', async (c) => {
  const world = c.get('world')
  // The id may be an orderId or an orderNum.
  const order = [...world.orders.values()].find(({ orderId, orderNum }) => [orderId, orderNum].includes(c.req.param('id')))
    ?? refuse('1', '没有这张订单')
  const { share } = await bodyOf<{ share: number }>(c)
  settleCommission(world, order, share)
  return ok({ orderId: order.orderId, state: settlementState(world, order) })
})
