/*
 * Moves a case through the steps that follow its approval, taking in goods and paying money back.
 * A table says from which state each step starts and where it leads; the function checks that,
 * does what the step means for stock, dues or the order, and enters the new state last.
 */
import type { AfterSalesState } from '../../../src/records/after-sales/after-sales.ts'
import type { AfterSalesCase } from './after-sales.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { enterState } from './after-sales.ts'
import { deliverAfterAll, orderOf } from './after-sales-review.ts'
import { openAmount, pay } from '../customers/dues.ts'
import { putBack } from '../goods/stock.ts'

interface Step { from: AfterSalesState, to: AfterSalesState, what: string }

/** What warehouse and finance do about a case. */
const steps = {
  'stock-in': { from: 'WAIT_STOCK_IN', to: 'WAIT_REFUND', what: '商品已入库，等待退款' },
  'refuse-stock-in': { from: 'WAIT_STOCK_IN', to: 'REFUSE_STOCK_IN', what: '商品异常，拒绝入库' },
  'refund': { from: 'WAIT_REFUND', to: 'FINISH', what: '退款已完成' },
  'fail-refund': { from: 'WAIT_REFUND', to: 'REFUND_FAILURE', what: '退款失败，请重新发起退款' },
  'refuse-refund': { from: 'WAIT_REFUND', to: 'APPROVE_FAILURE', what: '财务审核：无需退款' },
} satisfies Record<string, Step>

/**
 * Follows the table, whose keys stay exact because it is checked with satisfies.
 */
export type CaseStepName = keyof typeof steps

export const caseStepNames = Object.keys(steps) as CaseStepName[]

export function advanceCase(world: World, found: AfterSalesCase, name: CaseStepName, time = Date.now()) {
  const { from, to, what } = steps[name]
  // Comes before any effect. As a step also leaves its state, the same goods can't be taken in
  // twice.
  if (found.state !== from) refuse('1', `售后单状态为 ${found.state}，不能执行 ${name}`)
  const order = orderOf(world, found)
  if (name === 'stock-in') for (const { place, approved } of found.lines) putBack(world, order.lines[place]!, approved)
  // What the customer is given back first pays for what he still owes.
  if (name === 'refund' && openAmount(order)) pay(order, time, Math.min(found.total, openAmount(order)))
  // Goods of a refund were not sent yet, so without the money they are to be delivered. For a
  // return there is nothing to reopen.
  if (name === 'refuse-refund' && found.kind === 'REFUND') deliverAfterAll(world, found)
  enterState(found, to, what, time)
}
