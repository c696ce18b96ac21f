/*
 * Sums up a list of orders for the workbench. Orders that do not count are dropped first, so they
 * appear in none of the figures.
 */
import type { WorkbenchTotals } from '../../src/records/workbench.ts'
import type { Order } from './orders.ts'
import { sum } from './money.ts'
import { childState, counts, orderAmount } from './orders.ts'

/** A salesman's figures over some orders of the ledger. */
export function workbenchTotals(orders: Order[]): WorkbenchTotals {
  const counted = orders.filter(counts)
  // The distribution state is asked only of orders that wait to be sent; those already sent are
  // counted apart.
  const waiting = counted.filter(order => order.processStatCode === 'WAIT_SEND').map(childState)
  const inState = (state: string) => waiting.filter(found => found === state).length
  // Fen become yuan here: 12345 gives 123.45. Products and buyers are counted once, however many
  // lines or orders name them.
  return {
    dayTop: {
      totalSalesAmount: sum(counted, orderAmount) / 100,
      orderTotal: counted.length,
      productKindTotal: new Set(counted.flatMap(order => order.lines.map(line => line.productId))).size,
      buyersTotal: new Set(counted.map(order => order.buyersId)).size,
    },
    orderTopVo: {
      waitDistributionNum: inState('WAIT_DISTRIBUTION'),
      partDistributionNum: inState('PART_DISTRIBUTION'),
      finishDistributionNum: inState('FINISH_DISTRIBUTION'),
      sendNum: counted.filter(order => order.processStatCode === 'SEND').length,
    },
  }
}
