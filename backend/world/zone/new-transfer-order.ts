/*
 * Gives a new transfer order its ids and empty lists, and stores it under its `orderId`.
 */
import type { World } from '../world.ts'
import type { TransferOrder } from './transfer-orders.ts'
import { dateText } from '../time.ts'
import { transferOrders } from './transfer-orders.ts'

export type NewTransferOrder = Omit<TransferOrder, 'orderId' | 'orderNum' | 'invoicings' | 'parcels'>

export function numbered(place: number, order: NewTransferOrder): TransferOrder {
  // The first order, at place 0, becomes `t1001`, and created on 2025-03-09 its `orderNum` is
  // DB202503091001.
  const number = 1001 + place
  return {
    ...order,
    orderId: `t${number}`,
    orderNum: `DB${dateText(order.created).replaceAll('-', '')}${number}`,
    invoicings: [],
    parcels: [],
  }
}

export function addTransferOrder(world: World, order: NewTransferOrder): TransferOrder {
  const kept = world.of(transferOrders)
  // The place is the number of orders kept, so ids stay unique only as long as none is removed.
  const placed = numbered(kept.size, order)
  kept.set(placed.orderId, placed)
  return placed
}
