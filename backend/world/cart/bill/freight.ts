/*
 * Works out the freight of an order, whether it meets the minimum, and what is missing to that
 * minimum or to free transport. Amounts are compared in fen and turned into yuan only in the
 * result.
 */
import type { CalcFreightResult } from '../../../../src/records/cart/freight.ts'
import type { FreightRule } from '../../orders/freight-rules.ts'
import type { Fen } from '../../money.ts'
import { yuan } from '../../money.ts'

interface Load {
  amount: Fen
  pieces: number
  /** What the customer has ordered before on the same day. */
  today: Fen
  isFetched?: boolean
}

/**
 * Steps must ascend by `from`, since the last one reached wins; below the first, the basic freight
 * holds.
 */
export const freightFor = ({ freight, steps }: FreightRule, amount: Fen): Fen =>
  steps.findLast(step => step.from <= amount)?.freight ?? freight

export function freightResult(rule: FreightRule, { amount, pieces, today, isFetched }: Load): CalcFreightResult {
  const { startAmount, startNum, relation, perDay, steps } = rule
  // Earlier orders of the day lower the freight but do not help to reach the minimum, which looks
  // at `amount` alone.
  const counted = amount + (perDay ? today : 0)
  const charged = isFetched ? 0 : freightFor(rule, counted)
  const enough = { amount: amount >= startAmount, pieces: pieces >= (startNum ?? 1) }
  // Without `startNum` an OR has no second minimum, so the amount stays required.
  const fullStart = relation === 'OR' && startNum !== undefined ? enough.amount || enough.pieces : enough.amount && enough.pieces
  // Where one of the two minimums is enough, nothing is missing once one is met.
  const fullStartAmount = fullStart || enough.amount
  const fullStartNum = fullStart || enough.pieces
  // With no free step this is 0, which makes `missing` negative and leaves `subLadderAmount`
  // empty.
  const free = steps.find(step => !step.freight)?.from ?? 0
  const missing = fullStartAmount ? (charged ? free - counted : 0) : startAmount - amount
  return {
    free: !charged,
    fullStart,
    fullStartAmount,
    fullStartNum,
    startAmount: yuan(startAmount),
    startNum,
    subStartNum: Math.max(0, (startNum ?? 1) - pieces),
    subLadderAmount: missing > 0 ? yuan(missing) : '',
    freightAmount: yuan(charged),
    freightLadderAmount: yuan(counted >= (steps[0]?.from ?? Infinity) ? charged : 0),
    finalTotalAmount: yuan(free),
    billType: perDay ? 'TODAY_TOTAL_ORDER_AMOUNT' : 'ORDER_AMOUNT',
    startRelation: relation,
  }
}
