/*
 * Sums up one salesman's orders for his workbench. Both halves start from the same orders and the
 * same moment: the order counts come from the orders themselves, the amount and kinds of goods
 * from their sold lines.
 */
import type { TodayOrderState } from '../../../src/records/sales/today-data.ts'
import type { WorkbenchTotals } from '../../../src/records/people/workbench.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { counts } from '../orders/orders.ts'
import { amountOf, goodsIn } from '../sales/sales-figures.ts'
import { soldLines } from '../sales/sold-lines.ts'
import { todayState } from './today-data.ts'

/** A salesman's figures since a moment. */
export function workbenchTotals(world: World, own: Order[], from: number): WorkbenchTotals {
  const counted = own.filter(order => order.created >= from && counts(order))
  // Takes all his orders, not the counted ones, because soldLines gets the period itself.
  const sold = soldLines(world, own, { from, until: Infinity })
  // An order without a state stays undefined here, so the four state counts may add up to less
  // than orderTotal.
  const states = counted.map(todayState)
  const inState = (state: TodayOrderState) => states.filter(found => found === state).length
  return {
    dayTop: {
      totalSalesAmount: amountOf(sold) / 100,
      orderTotal: counted.length,
      productKindTotal: goodsIn(sold),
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
