/*
 * Opens the after-sales cases that a world starts with and brings each to a wanted state. Orders
 * are picked from the world, so they must be there first; each is paired by position with a state
 * from a list, a case is opened on it, and approval, warehouse and finance steps follow. All three
 * rounds share one list of cases, which the last round reads to pass over orders that have a case
 * already.
 */
import type { AfterSalesState, AfterSalesType } from '../../../src/records/after-sales/after-sales.ts'
import type { AfterSalesCase } from '../../world/after-sales/after-sales.ts'
import type { CaseStepName } from '../../world/after-sales/after-sales-steps.ts'
import type { Order } from '../../world/orders/orders.ts'
import type { World } from '../../world/world.ts'
import { afterSales } from '../../world/after-sales/after-sales-cases.ts'
import { goodsPicture } from '../../world/goods/goods.ts'
import { starts } from '../../world/subject.ts'
import { enterState, openCase } from '../../world/after-sales/after-sales.ts'
import { approve, caseLineId, reject } from '../../world/after-sales/after-sales-review.ts'
import { advanceCase } from '../../world/after-sales/after-sales-steps.ts'
import { openOf, sentOf } from '../../world/orders/orders.ts'
import { byNow, hour } from '../moments.ts'
import { cycle } from '../random.ts'

/** One case or more in every state that there is. */
const refunds: AfterSalesState[] = [
  'FINISH',
  'CANCEL',
  'SALESMAN_APPROVE_FAILURE',
  'APPROVE_FAILURE',
  'FINISH',
  'REFUND_FAILURE',
  'WAIT_REFUND',
  'WAIT_REFUND',
  'WAIT_APPROVE',
  'WAIT_APPROVE',
  'WAIT_APPROVE',
]
/**
 * The length also sets how many finished orders are taken, and the state at an index goes to the
 * order at that index.
 */
const returns: AfterSalesState[] = [
  'FINISH',
  'REFUSE',
  'REFUSE_STOCK_IN',
  'CANCEL',
  'FINISH',
  'REFUND_FAILURE',
  'WAIT_REFUND',
  'WAIT_STOCK_IN',
  'WAIT_STOCK_IN',
  'WAIT_APPROVE',
  'WAIT_APPROVE',
]

/**
 * The states of the cases of the customer who comes first in the first salesman's list: all that customers are told of, so
 * that his own pages show each.
 */
const toldStates: AfterSalesState[] = ['FINISH', 'REFUSE', 'CANCEL', 'WAIT_STOCK_IN', 'WAIT_APPROVE']

/** What warehouse and finance did after the salesman had agreed. */
const steps: Partial<Record<AfterSalesState, CaseStepName[]>> = {
  REFUSE_STOCK_IN: ['refuse-stock-in'],
  WAIT_REFUND: ['stock-in'],
  FINISH: ['stock-in', 'refund'],
  REFUND_FAILURE: ['stock-in', 'fail-refund'],
  APPROVE_FAILURE: ['stock-in', 'refuse-refund'],
}

/**
 * Expects a case just opened, since the first state returns without touching it. Each call of
 * `soon` moves `time` on, so a step is dated from the one before it and not from the opening.
 */
function bringTo(world: World, found: AfterSalesCase, state: AfterSalesState) {
  let time = found.created
  const soon = () => time = byNow(time, 3 * hour)
  if (state === 'WAIT_APPROVE') return
  if (state === 'CANCEL') return enterState(found, state, '客户已撤销申请', soon())
  // `reject` is not told which of the two states is wanted. The lists ask for the first only with
  // returns and for the second only with refunds.
  if (state === 'REFUSE' || state === 'SALESMAN_APPROVE_FAILURE') return reject(found, '商品已在配送途中', soon())
  // Of what is on its way back, a piece less was approved.
  const quantities = state === 'WAIT_STOCK_IN'
    ? found.lines.map(({ place, applied }) =>
        ({ refundOrderItemId: caseLineId(found, place), orderItemId: '', approvedQuantity: Math.max(1, applied - 1) }))
    : []
  // The list is empty unless goods are on their way back. There, 3 pieces applied for become 2
  // approved, and 1 stays 1, so that no line falls to zero.
  approve(world, found, { quantities, time: soon() })
  // A refund skips both steps whose names end in 'stock-in', so it gets to FINISH by 'refund'
  // alone and to WAIT_REFUND by approval alone.
  for (const step of steps[state] ?? [])
    if (found.kind === 'RETURNED' || !step.endsWith('stock-in')) advanceCase(world, found, step, soon())
}

const reasons: Record<AfterSalesType, string[]> = { REFUND: ['不想要了', '商品信息拍错', '长时间未发货'], RETURNED: ['外包装破损', '效期不符', '多发商品'] }

/** The customers of the first salesman want refunds of what has not come, and send back some of what came weeks ago. */
starts(afterSales, (world) => {
  const cases: AfterSalesCase[] = []
  const own = [...world.orders.values()].filter(order => order.salesmanId === 's1' && !order.isOffline)
  // With fewer orders than states, the states at the end of the list get no case.
  const add = (kind: AfterSalesType, orders: Order[], states: AfterSalesState[], piecesOf: (order: Order, place: number) => number) =>
    orders.slice(0, states.length).forEach((order, index) => {
      // Half of the pieces are applied for, rounded up: 5 give 3, and a line with 0 is dropped.
      // `place` is noted before the filter, so it still points to the right line of the order.
      const lines = order.lines
        .map((_, place) => ({ place, applied: Math.ceil(piecesOf(order, place) / 2) }))
        .filter(line => line.applied)
        .slice(0, 1 + index % 4)
      const time = byNow(order.created, (kind === 'REFUND' ? 3 : 60) * hour)
      const pictures = kind === 'RETURNED' ? lines.map(({ place }) => goodsPicture(world.goods.get(order.lines[place]!.productId)!)) : []
      const found = openCase(
        cases,
        order,
        { kind, lines, freight: 0, remarkType: cycle(reasons[kind], index), remark: '', description: '', pictures },
        time,
      )
      bringTo(world, found, states[index]!)
    })
  add(
    'REFUND',
    own.filter(order => order.processStatCode === 'WAIT_SEND' && order.isPayed && !order.salesDocuments.length),
    refunds,
    openOf,
  )
  add('RETURNED', own.filter(order => order.processStatCode === 'FINISH' && order.isPayed).slice(-returns.length), returns, sentOf)
  // Has to come after both rounds above, or an order could get a second case. It looks through all
  // orders, not just those of the first salesman.
  const ofFirst = [...world.orders.values()].filter(order => order.buyersId === 'b1001'
    && order.processStatCode === 'FINISH'
    && order.isPayed
    && !order.isOffline
    && !cases.some(found => found.orderId === order.orderId))
  add('RETURNED', ofFirst.slice(-toldStates.length), toldStates, sentOf)
  return cases.sort((one, other) => one.created - other.created)
})
