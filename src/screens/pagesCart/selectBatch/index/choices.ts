import type { LotFields } from '@/records/cart/add-to-cart'
import type { BatchChoice, BatchInfo, BatchPrice } from '@/records/goods/goods-lots'
import { isSellable } from '@/components/lots/lots'

export type Mode = 'lot' | 'batch'

export type PurchaseBatch = BatchPrice & Pick<BatchInfo, 'skuInfo'>

export interface Choices {
  lots: BatchInfo[]
  lotsNotSold: BatchInfo[]
  batches: PurchaseBatch[]
  batchesNotSold: PurchaseBatch[]
}

/** Who may choose purchase batches sees every lot; for others a lot is all or nothing. */
export function choicesOf(lots: BatchInfo[], mayChooseBatch: boolean): Choices {
  const soldOut = (lot: BatchInfo) => !mayChooseBatch && lot.skuInfo.salesStock === 0
  const batches = mayChooseBatch
    ? lots.flatMap(({ skuInfo, batchFactoryList }) =>
        (batchFactoryList ?? []).flatMap(supplier => (supplier.batchPriceList ?? []).map(batch => ({ ...batch, skuInfo }))))
    : []
  return {
    lots: lots.filter(lot => !soldOut(lot)),
    lotsNotSold: lots.filter(soldOut),
    batches: batches.filter(isSellable),
    batchesNotSold: batches.filter(batch => !isSellable(batch)),
  }
}

/** What the line holds now, among what is offered; a purchase batch that cannot be sold is chosen no more. */
export const chosenBefore = ({ batch, batchNumber }: LotFields, mode: Mode, { lots, lotsNotSold, batches }: Choices): BatchChoice | null =>
  (mode === 'batch'
    ? batches.findLast(entry => entry.batchNumber === batchNumber)
    : [...lots, ...lotsNotSold].findLast(lot => batch && lot.skuInfo.batch === batch)) ?? null
