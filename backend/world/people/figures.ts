import type { TodayOrderState } from '../../../src/records/today-data.ts'
import type { WorkbenchTotals } from '../../../src/records/workbench.ts'
import type { Order } from '../orders/orders.ts'
import { sum } from '../money.ts'
import { counts, orderAmount } from '../orders/orders.ts'
import { todayState } from './today-data.ts'

/** A salesman's figures over some orders of the ledger. */
export function workbenchTotals(orders: Order[]): WorkbenchTotals {
  const counted = orders.filter(counts)
  const states = counted.map(todayState)
  const inState = (state: TodayOrderState) => states.filter(found => found === state).length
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
      sendNum: inState('SEND'),
    },
  }
}
