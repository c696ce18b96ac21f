import Big from 'big.js'
import { addCalc, subtractCalc } from '@/core/util/decimal'

export interface StepLimits { min: number, max: number, multiple: number }

const bounds = ({ min, max, multiple }: StepLimits) => ({ lowest: Math.max(min, multiple), highest: Math.max(max, multiple) })

/** One step up or down; the quantity stays where the step would leave the limits. */
export function step(quantity: number, direction: 'up' | 'down', limits: StepLimits): number {
  const { lowest, highest } = bounds(limits)
  const next = direction === 'up' ? addCalc(quantity, limits.multiple) : subtractCalc(quantity, limits.multiple)
  const allowed = direction === 'up' ? next <= highest : next >= lowest
  return allowed ? next : quantity
}

/** What a typed text orders: whole multiples within the limits, the lowest quantity for anything unreadable. */
export function typedQuantity(text: string, limits: StepLimits): number {
  const { lowest, highest } = bounds(limits)
  const wanted = Math.min(Math.abs(Number(text)) || lowest, highest)
  const whole = new Big(wanted).div(limits.multiple).round(0, Big.roundDown).times(limits.multiple).toNumber()
  return Math.max(lowest, whole)
}
