import Big from 'big.js'
import type { Fen } from '../money.ts'
import type { Order } from './orders.ts'
import { sum } from '../money.ts'
import { goodsAmount, goodsPaid, openOf } from './orders.ts'

/** What a line costs after the order's discounts. As a difference of running totals, no fen is lost between lines. */
export function lineCost(order: Order, place: number): Fen {
  const { paid } = order.lines[place]!
  if (paid !== undefined) return paid
  const goods = goodsAmount(order)
  const upTo = (end: number) =>
    goods ? Math.round(goodsPaid(order) * sum(order.lines.slice(0, end), line => line.price * line.quantity) / goods) : 0
  return upTo(place + 1) - upTo(place)
}

export const invoicedCost = (order: Order, place: number): Fen => sum(order.salesDocuments, document => document.costs[place] ?? 0)

/** What its pieces cost that have been neither invoiced nor ended. */
export const openCost = (order: Order, place: number): Fen =>
  lineCost(order, place) - order.lines[place]!.endedCost - invoicedCost(order, place)

/** Freight that no document charges yet. */
export const freightDue = ({ freight, freightBack, salesDocuments }: Order): Fen =>
  freight - freightBack - sum(salesDocuments, document => document.freight)

/** What so many pieces at a price come to. */
export const costAt = (price: number, pieces: number): Fen => new Big(price).times(pieces).round().toNumber()

/**
 * The price of one piece, in fen, when so many cost so much together: with as many decimals as it takes for the pieces to
 * add up to that again.
 */
export function piecePrice(cost: Fen, pieces: number): number {
  if (pieces <= 0) return 0
  let decimals = 0
  const price = () => Number((cost / pieces).toFixed(decimals))
  while (costAt(price(), pieces) !== cost) decimals++
  return price()
}

/** What some of a line's open pieces cost. The last ones cost all that is left. */
export const costOfOpen = (order: Order, place: number, pieces: number): Fen =>
  costAt(piecePrice(openCost(order, place), openOf(order, place)), pieces)
