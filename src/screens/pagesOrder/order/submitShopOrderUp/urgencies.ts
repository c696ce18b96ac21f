/*
 * Pairs each urgency code of an order with its label.
 */
import type { OrderUrgent } from '@/records/orders/order'

export const urgencies: [OrderUrgent, string][] = [
  ['0', '不加急'],
  ['1', '加急放波次'],
  ['2', '加急发班车'],
  ['3', '加急自提'],
  ['4', '加急发货运'],
  ['5', '加急送货'],
]
