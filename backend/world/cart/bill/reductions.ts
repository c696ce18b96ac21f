import type { FullReduction, ReductionStep } from '../../promotions/promotions.ts'
import type { Entry } from './entries.ts'
import type { Fen } from '../../money.ts'
import { sum } from '../../money.ts'
import { totalOf } from './entries.ts'
import { shares } from './prices.ts'

export interface Reduction {
  activity: FullReduction
  /** The step that is reached, if any, and the one after it. */
  step?: ReductionStep
  next?: ReductionStep
  /** What is missing to the next step. */
  missing: Fen
}

export function reductionOf(activity: FullReduction, amount: Fen): Reduction {
  const next = activity.steps.find(step => step.full > amount)
  return { activity, step: activity.steps.findLast(step => step.full <= amount), next, missing: next ? next.full - amount : 0 }
}

/** The full reductions that the lines take part in; only selected ones count. What they take off is parted among them in `nets`. */
export function reduce(entries: Entry[], nets: Map<Entry, Fen>): Reduction[] {
  const activities = new Set(entries.flatMap(({ promotion }) => promotion?.activityType === 'FULL_REDUCE_SEND' ? promotion : []))
  return [...activities].map((activity) => {
    const counting = entries.filter(entry => entry.promotion === activity && entry.selected)
    const reduction = reductionOf(activity, sum(counting, totalOf))
    takeOff(counting, nets, reduction.step?.off ?? 0)
    return reduction
  })
}

/** Parts an amount among entries by what each still costs. */
export function takeOff(entries: Entry[], nets: Map<Entry, Fen>, amount: Fen) {
  const parts = shares(amount, entries.map(entry => nets.get(entry)!))
  entries.forEach((entry, index) => nets.set(entry, nets.get(entry)! - parts[index]!))
}
