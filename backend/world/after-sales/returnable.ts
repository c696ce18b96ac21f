import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { isInVain } from './after-sales.ts'
import { casesOf } from './after-sales-cases.ts'
import { sum } from '../money.ts'
import { piecesInTasks } from './return-tasks.ts'

/** Pieces of a line that the customer has, and that no return is about. */
export function returnableOf(world: World, order: Order, place: number) {
  const received = sum(order.parcels, parcel => parcel.signed ? parcel.quantities[place]! : 0)
  const returns = casesOf(world, order).filter(found => found.kind === 'RETURNED' && !isInVain(found)).flatMap(found => found.lines)
  return received - sum(returns, line => line.place === place ? line.approved || line.applied : 0) - piecesInTasks(world, order, place)
}
