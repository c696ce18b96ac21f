import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { claimsOn } from './after-sales.ts'
import { casesOf } from './after-sales-cases.ts'
import { sum } from '../money.ts'
import { piecesInTasks } from './return-tasks.ts'

/** Pieces of a line that the customer has, and that no return is about. */
export function returnableOf(world: World, order: Order, place: number) {
  const received = sum(order.parcels, parcel => parcel.signed ? parcel.quantities[place]! : 0)
  const claims = claimsOn(casesOf(world, order), order, place, 'RETURNED')
  return received - sum(claims, claim => claim.pieces) - piecesInTasks(world, order, place)
}
