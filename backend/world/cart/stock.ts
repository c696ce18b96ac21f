import type { Customer } from '../customers.ts'
import type { Goods } from '../goods.ts'
import type { Lot } from './lines.ts'
import { lotStock, stockOf } from '../goods.ts'
import { organisationOf } from '../organisations.ts'

/** Whether the stock sets no limit. Those of promotions hold all the same. */
export const sellsBeyondStock = (goods: Goods, { orgId }: Customer) =>
  goods.isZeroStock || organisationOf(orgId).isOverstockSales === 'Y'

/** What may be sold: of the chosen lot or batch, or of all lots. */
export function stockFor(goods: Goods, { batch, batchNumber }: Lot): number {
  if (!batch && !batchNumber) return stockOf(goods).salesStockQuantity ?? 0
  const lot = goods.lots.find(lot => batch ? lot.batch === batch : lot.batches.some(entry => entry.batchNumber === batchNumber))
  if (!lot || lot.expires <= Date.now()) return 0
  return batchNumber ? lot.batches.find(entry => entry.batchNumber === batchNumber)?.quantity ?? 0 : lotStock(lot)
}
