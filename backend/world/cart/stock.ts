import type { LotFields } from '../../../src/records/add-to-cart.ts'
import type { Customer } from '../customers.ts'
import type { Goods } from '../goods.ts'
import type { Lot } from './lines.ts'
import { sellableBatches } from '../goods.ts'
import { sum } from '../money.ts'
import { organisationOf } from '../organisations.ts'

/** Whether the stock sets no limit. Those of promotions hold all the same. */
export const sellsBeyondStock = (goods: Goods, { orgId }: Customer) =>
  goods.isZeroStock || organisationOf(orgId).isOverstockSales === 'Y'

/** As requests name it; missing fields mean none. */
export const lotOf = ({ batch, batchId, batchNumber }: LotFields): Lot =>
  ({ batch: batch ?? '', batchId: batchId ?? '', batchNumber: batchNumber ?? '' })

/** What may be sold: of the chosen lot or batch, or of all lots. */
export function stockFor(goods: Goods, { batch, batchNumber }: Lot): number {
  const lots = goods.lots.filter(lot => !batch || lot.batch === batch)
  return sum(lots.flatMap(sellableBatches).filter(entry => !batchNumber || entry.batchNumber === batchNumber), entry => entry.quantity)
}
