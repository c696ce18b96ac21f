/*
 * Sets the moment at which a promotion ends, found by its activityId or its activityNm.
 */
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { promotions } from '../world/promotions/promotions.ts'
import { timeText } from '../world/time.ts'

export const campaigns = family()

campaigns.post('/promotions/:promotion/end', async (c) => {
  const name = c.req.param('promotion')
  const { seconds = 0 } = await bodyOf<{ seconds: number }>(c)
  const promotion = c.get('world').of(promotions).find(({ activityId, activityNm }) => [activityId, activityNm].includes(name))
    ?? refuse('1', '没有这个活动')
  // Without seconds it ends at once; 30 puts the end 30000 ms from now.
  promotion.ends = Date.now() + seconds * 1000
  return ok({ activityId: promotion.activityId, endTime: timeText(promotion.ends) })
})
