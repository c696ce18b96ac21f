/*
 * Works out what a promoter earns with an order and records what has been paid of it. The
 * commission is computed from the pieces the customer keeps, so later returns lower it, while
 * settlements is a list of payments that only grows here. State and open amount both come from
 * comparing the two.
 */
import type { SettlementState } from '../../../src/records/promoters/promoter-earnings.ts'
import type { Fen } from '../money.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { isInVain } from '../after-sales/after-sales.ts'
import { casesOf } from '../after-sales/after-sales-cases.ts'
import { sum } from '../money.ts'
import { subject } from '../subject.ts'

/** Commission that has been paid for an order. */
export interface Settlement { orderId: string, time: number, amount: Fen }

export const settlements = subject<Settlement[]>(() => [])

/** Pieces of each line that stay with the customer, or are on their way to him. */
function keptPieces(world: World, order: Order): number[] {
  const back = casesOf(world, order)
    .filter(found => found.kind === 'RETURNED' && !isInVain(found) && !['WAIT_APPROVE', 'WAIT_STOCK_IN'].includes(found.state))
    .flatMap(found => found.lines)
  // Returns are matched to an order line by its position. Of 10 pieces with 2 ended and 3 approved
  // for return, 5 are kept.
  return order.lines.map(({ quantity, ended }, place) => quantity - ended - sum(back, line => line.place === place ? line.approved : 0))
}

/** What the promoter earns with an order. */
export function commissionOf(world: World, order: Order): Fen {
  const kept = keptPieces(world, order)
  // The fee is read from the order line, not from the offer; a line without promotion earns 0.
  // Five kept pieces at 120 fen give 600.
  return sum(order.lines.map(({ promoted }, place) => (promoted?.fee ?? 0) * kept[place]!), fee => fee)
}

const settledOf = (world: World, { orderId }: Order): Fen =>
  sum(world.of(settlements).filter(settlement => settlement.orderId === orderId), settlement => settlement.amount)

export const settlementNames: Record<SettlementState, string> = {
  NO_SETTLEMENT: '待结算',
  PART_SETTLEMENT: '部分结算',
  FINISH_SETTLEMENT: '结算完成',
  INVALID: '失效',
}

export function settlementState(world: World, order: Order): SettlementState {
  // Tested first, so an order of which nothing is kept is invalid even if commission was already
  // paid for it.
  if (keptPieces(world, order).every(pieces => pieces <= 0)) return 'INVALID'
  const settled = settledOf(world, order)
  if (!settled) return 'NO_SETTLEMENT'
  return settled < commissionOf(world, order) ? 'PART_SETTLEMENT' : 'FINISH_SETTLEMENT'
}

/** Pays a share of what is still open, once the customer has everything. */
export function settleCommission(world: World, order: Order, share = 1) {
  // The share applies to the open rest, not to the whole commission, and is held between 0 and 1.
  // With 1001 fen open, a share of 0.5 pays 501 and leaves 500. At least 1 fen is paid, so even a
  // tiny share moves the settlement on.
  const open = commissionOf(world, order) - settledOf(world, order)
  if (order.processStatCode !== 'FINISH') refuse('1', '订单尚未完成')
  if (open <= 0) refuse('1', '没有可结算的佣金')
  world.of(settlements)
    .push({ orderId: order.orderId, time: Date.now(), amount: Math.max(1, Math.round(open * Math.min(1, Math.max(0, share)))) })
}
