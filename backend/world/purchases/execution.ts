/*
 * Tells what has become of submitted lines by following each line's `ordered` into the world's
 * ledger of orders. orderedLine is the way in for the rest: executionOf turns what it finds into
 * invoiced, cancelled and missing pieces, and executeStatus sums these up for a whole purchase. No
 * result is stored on the purchase, so the answers follow the ledger.
 */
import type { PurchaseOrderItemVo } from '../../../src/records/purchases/purchase-line.ts'
import type { ExecuteStatus } from '../../../src/records/purchases/purchase-order.ts'
import type { World } from '../world.ts'
import type { Purchase, PurchaseLine } from './purchases.ts'
import type { Fen } from '../money.ts'
import { sum } from '../money.ts'
import { invoicedOf } from '../orders/orders.ts'
import { handleStatus, shortagesOf } from '../orders/out-of-stock.ts'
import { handleNames } from '../orders/out-of-stock-records.ts'
import { isWaiting } from './purchases.ts'

type Execution =
  & Required<Pick<PurchaseOrderItemVo, 'executeNum' | 'lackNum' | 'cancelNum'>>
  & Pick<PurchaseOrderItemVo, 'lackOrderId' | 'lackOrderQuantity' | 'lackOrderStatus'>

/** The order's line that a line has become, with what was missing of it. */
export function orderedLine(world: World, { ordered }: PurchaseLine) {
  const order = ordered && world.orders.get(ordered.orderId)
  // A line that was never submitted and one whose order isn't in the ledger look the same to
  // callers.
  if (!order) return undefined
  const shortage = shortagesOf(world, order).find(({ place }) => place === ordered.place)
  return { order, place: ordered.place, line: order.lines[ordered.place]!, shortage }
}

/** What transport costs: what the next submission is charged with, or what all of them were. */
export function freightOf(world: World, purchase: Purchase): Fen {
  if (isWaiting(purchase)) return purchase.freight
  // Lines can share an order, and the Set keeps its freight from being added once for each line:
  // three lines in one order with a freight of 800 add 800, not 2400.
  const orders = new Set(purchase.lines.flatMap(line => orderedLine(world, line)?.order ?? []))
  return sum([...orders], order => order.freight) + purchase.freight
}

/** What has become of a submitted line, as the ledger of orders tells. */
export function executionOf(world: World, line: PurchaseLine): Execution | undefined {
  const found = orderedLine(world, line)
  if (!found) return undefined
  const { order, place, shortage } = found
  const status = shortage && handleStatus(world, shortage)
  // A shortage with status 4 counts as none: lackNum is 0 and the lackOrder fields are left out.
  const isLacking = status !== undefined && status !== 4
  return {
    executeNum: invoicedOf(order, place),
    cancelNum: found.line.ended,
    lackNum: isLacking ? shortage!.quantity : 0,
    ...isLacking && { lackOrderId: shortage!.shortageId, lackOrderQuantity: shortage!.quantity, lackOrderStatus: handleNames[status] },
  }
}

/** How far all submitted lines of an order have come. */
export function executeStatus(world: World, { lines }: Purchase): ExecuteStatus | undefined {
  const found = lines.flatMap((line) => {
    const execution = executionOf(world, line)
    return execution ? [{ ...execution, quantity: orderedLine(world, line)!.line.quantity }] : []
  })
  // This must come first, because every() is true for an empty list and would report ALL_EXECUTE
  // for a purchase without submitted lines.
  if (!found.length) return undefined
  if (found.every(({ executeNum, quantity }) => Number(executeNum) === quantity)) return 'ALL_EXECUTE'
  // Lines of 10 and 5 with 10 and 0 invoiced fail the test above and stop here as PART_EXECUTE.
  // The cases below therefore only see purchases with nothing invoiced; one line fully cancelled
  // and another fully missing match neither of them and give WAIT_EXECUTE.
  if (found.some(({ executeNum }) => Number(executeNum) > 0)) return 'PART_EXECUTE'
  if (found.every(({ cancelNum, quantity }) => Number(cancelNum) === quantity)) return 'ALL_CANCEL'
  return found.every(({ lackNum, quantity }) => Number(lackNum) === quantity) ? 'LACK_EXECUTE' : 'WAIT_EXECUTE'
}
