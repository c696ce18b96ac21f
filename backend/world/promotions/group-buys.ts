import type { OrderHead } from '../../../src/records/orders/order-list.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { participants } from './activity-records.ts'
import { isPriceActivity, promotions } from './promotions.ts'

/** Whether an order belongs to a group buy, whose goods are sent only when enough customers have joined. */
export function groupOf(world: World, { lines }: Order): Pick<OrderHead, 'orderType' | 'groupIsWaitSuccess'> {
  const ids = lines.flatMap(line => line.activityId ?? [])
  const activity = ids.length
    ? world.of(promotions).filter(isPriceActivity).find(activity => activity.group && ids.includes(activity.activityId))
    : undefined
  if (!activity?.group) return {}
  return { orderType: 'GROUP_ACTIVITY', groupIsWaitSuccess: participants(world, activity).size < activity.group.size ? 'Y' : 'N' }
}
