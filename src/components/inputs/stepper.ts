import type { QuantityGrid } from '@/core/util/quantity-grid'
import { cutToGrid, nextOnGrid } from '@/core/util/quantity-grid'

/** `min` is the least quantity, from which the others follow in steps of `multiple`. */
export interface StepLimits { min: number, max: number, multiple: number }

const gridOf = ({ min, multiple }: StepLimits): QuantityGrid => ({ own: multiple, from: min, step: multiple })

/** Limits that leave room for one whole multiple. */
export const roomForOne = ({ min, max, multiple }: StepLimits): StepLimits =>
  ({ min: Math.max(min, multiple), max: Math.max(max, multiple), multiple })

/** One step up or down; the quantity stays where the step would leave the limits. */
export function step(quantity: number, direction: 'up' | 'down', limits: StepLimits): number {
  const next = nextOnGrid(quantity, direction, gridOf(limits))
  return next >= limits.min && next <= limits.max ? next : quantity
}

/** What a typed text orders: the least quantity for anything unreadable. */
export function typedQuantity(text: string | number, limits: StepLimits): number {
  const wanted = Math.min(Math.abs(Number(text)) || limits.min, limits.max)
  return Math.max(limits.min, cutToGrid(wanted, gridOf(limits)))
}
