import type { VarietySubscription } from '../../world/goods/variety-subscriptions.ts'
import { lastPurchases } from '../../world/goods/last-purchases.ts'
import { varietySubscriptions } from '../../world/goods/variety-subscriptions.ts'
import { starts } from '../../world/subject.ts'
import { DAY, midnight } from '../../world/time.ts'

/** Days by which each customer's next purchase is late; below zero it is not due yet. */
const delays: [buyersId: string, delay: number, more?: Partial<VarietySubscription>][] = [
  ['b1006', 5, { frequency: 3 }],
  ['b1009', -10],
  ['b1005', 1, { frequency: 1 }],
  ['b1014', -3, { isStopped: true }],
  ['b1012', 2],
  ['b1012', 4, { isStopped: true }],
  ['b1016', -20, { frequency: 7 }],
  ['b1017', 12],
  ['b1018', -6, { frequency: 5 }],
  ['b1006', -8],
]

/** `sales` tracks what his customers bought some weeks ago. */
starts(varietySubscriptions, (world) => {
  const remaining = new Map(delays.map(([buyersId]) =>
    [
      buyersId,
      [...lastPurchases(world, buyersId)].filter(([, { time }]) => time < midnight(21)).sort(([, one], [, other]) => other.time - one.time),
    ]))
  return delays.flatMap(([buyersId, delay, more], place): VarietySubscription[] => {
    const [productId, purchase] = remaining.get(buyersId)!.shift() ?? []
    if (!productId || !purchase) return []
    const days = Math.max(1, Math.floor((midnight() - purchase.time) / DAY) - delay)
    return [{
      subscriptionId: `dy${1020 - place}`,
      salesmanId: 's1',
      buyersId,
      productId,
      days,
      frequency: 0,
      isStopped: false,
      // Reminders come at midnight, so that none is added in the course of the day.
      since: Math.max(purchase.time, midnight(Math.max(delay, 0))),
      skips: [],
      ...more,
    }]
  })
})
