/*
 * Writes a product's lots in two shapes: lotRecords groups the purchase batches of each lot by
 * supplier, and lotsToChoose gives a filtered and sorted list to pick from. Both write batches
 * through batchRecord, and the caller's showsCost decides whether costs appear. Lot totals count
 * everything there, while the sellable figures leave out held batches and expired lots.
 */
import type { BatchInfo, BatchPrice, LotCondition, SkuBatchRecord } from '../../../src/records/goods/goods-lots.ts'
import type { Batch, Product, Lot } from './goods.ts'
import { lotStock, sellableStock, stockOf } from './goods.ts'
import { sum, yuan } from '../money.ts'
import { dateText, DAY } from '../time.ts'

/**
 * A held batch keeps its quantity in salesStock but has 0 in useAbleStock, and the two flags tell
 * which hold it is. Expiry plays no part here. A batch bought 36 hours ago has 1 stock day.
 */
const batchRecord = (
  { batchId, batchNumber, bought, quantity, cost, hold, isReportLocked, remark = '' }: Batch,
  showsCost: boolean,
): BatchPrice => ({
  batchId,
  batchNumber,
  stockDays: Math.floor((Date.now() - bought) / DAY),
  salesStock: quantity,
  useAbleStock: hold ? 0 : quantity,
  batchPurchasePriceDesc: showsCost ? yuan(cost) : '',
  isLackStock: hold === 'RESERVED' ? '1' : '0',
  controlSales: hold === 'CONTROLLED' ? 'Y' : 'N',
  zxReportLock: isReportLocked ? '1' : '0',
  remark,
})

/** A product's lots with their purchase batches, grouped by supplier. What they cost is told only to those who may see it. */
export function lotRecords(product: Product, showsCost: boolean): BatchInfo[] {
  // The total over all lots, repeated on each of them.
  const erpTotalStock = stockOf(product).stockQuantity
  return product.lots.map(lot => ({
    skuInfo: {
      batch: lot.batch,
      prodDate: dateText(lot.made),
      expDate: dateText(lot.expires),
      goodsQuantity: lotStock(lot),
      salesStock: sellableStock(lot),
      erpTotalStock,
    },
    ...suppliersOf(lot, showsCost),
  }))
}

function suppliersOf(lot: Lot, showsCost: boolean): Pick<BatchInfo, 'batchFactoryList' | 'skuGoodsOwnerVoList'> {
  // The set keeps the order in which suppliers first appear among the batches.
  const parts = [...new Set(lot.batches.map(batch => batch.supplier))].map((supplier) => {
    const batches = lot.batches.filter(batch => batch.supplier === supplier)
    // The purchaser is read from the supplier's first batch, which exists because the supplier's
    // name came from these same batches.
    return { supplier, purchaserName: batches[0]!.purchaser, batches: batches.map(batch => batchRecord(batch, showsCost)) }
  })
  // The same groups are written twice with different totals: with 10 free and 5 reserved pieces,
  // batchNum is 15 and useAbleStock is 10.
  return {
    batchFactoryList: parts.map(({ supplier, purchaserName, batches }) =>
      ({ factoryNm: supplier, purchaserName, batchNum: sum(batches, batch => batch.salesStock ?? 0), batchPriceList: batches })),
    skuGoodsOwnerVoList: parts.map(({ supplier, batches }) =>
      ({ supplerName: supplier, useAbleStock: sum(batches, batch => batch.useAbleStock ?? 0), batchList: batches })),
  }
}

/** The lots whose number holds a text, in the order that was asked for. */
export function lotsToChoose(
  product: Product,
  { batch = '', expDateSort, stockQuantitySort, priceSort }: Partial<LotCondition>,
  showsCost: boolean,
): SkuBatchRecord[] {
  const dearest = (lot: Lot) => Math.max(...lot.batches.map(entry => entry.cost))
  // Stock goes before price, and price before expiry. A price sort without the right to see costs
  // falls back to expiry, since the order alone would tell which lot was dearer.
  const order = stockQuantitySort ? lotStock : priceSort && showsCost ? dearest : (lot: Lot) => lot.expires
  // The direction still comes from priceSort after that fallback, so DESC then puts the latest
  // expiry first.
  const sign = (stockQuantitySort ?? priceSort ?? expDateSort) === 'DESC' ? -1 : 1
  // filter makes a new array, so sorting it leaves product.lots alone; nextLot depends on the
  // order there.
  return product.lots
    .filter(lot => lot.batch.includes(batch.trim()))
    .sort((one, other) => sign * (order(one) - order(other)))
    .map((lot) => {
      const expDate = dateText(lot.expires)
      return {
        skuInfo: { batch: lot.batch, expDate, goodsQuantity: lotStock(lot) },
        expDate,
        lotNo: lot.batch,
        useAbleStock: sellableStock(lot),
        batchList: showsCost ? lot.batches.map(entry => batchRecord(entry, true)) : undefined,
      }
    })
}
