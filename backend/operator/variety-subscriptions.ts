/*
 * Lists variety subscriptions and puts one off by a number of days.
 */
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { subscriptionRecord, varietySubscriptions as kept } from '../world/goods/variety-subscriptions.ts'

export const varietySubscriptions = family()

varietySubscriptions.get('/variety-subscriptions', (c) => {
  const world = c.get('world')
  return ok(world.of(kept).map(subscription => subscriptionRecord(world, subscription)))
})

varietySubscriptions.post('/variety-subscriptions/:id/wait', async (c) => {
  const world = c.get('world')
  const subscription = world.of(kept).find(({ subscriptionId }) => subscriptionId === c.req.param('id')) ?? refuse('1', '没有这条订阅')
  const { days = subscription.days } = await bodyOf<{ days: number }>(c)
  // Turns down 0, 2.5 and also the text "3", since Number.isInteger accepts numbers only.
  if (!Number.isInteger(days) || days < 1) refuse('1', '天数不正确')
  // The wait is added to the earlier ones with its moment; the subscription's own days stay as
  // they were.
  subscription.skips.push({ at: Date.now(), days })
  return ok(subscriptionRecord(world, subscription))
})
