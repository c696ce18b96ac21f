/*
 * Holds what the views of lots and batches share: the user's rights, the fields of a choice for
 * the cart, the order of suppliers and batches, and the texts and tags of a batch. The sorting
 * works on copies, so the lists passed in keep their order.
 */
import type { LotFields } from '@/records/cart/add-to-cart'
import type { BatchChoice, BatchFactory, BatchInfo, BatchPrice } from '@/records/goods/goods-lots'
import { hasRole } from '@/core/session/role'
import { priceText } from '@/core/util/money'

const mayUse = (role: string | string[]) => hasRole({ role, page: 'lhtAppCustom' })

/**
 * Functions, so that the role is asked for at each call and not once when the module loads.
 */
export const lotRights = {
  chooseLot: () => mayUse(['BatchSales', 'BatchNumberSales']),
  chooseBatch: () => mayUse('BatchNumberSales'),
  seeCost: () => mayUse('BatchPurchasePriceShow'),
}

/** A choice as a line of the cart names it. */
export const lotFieldsOf = (choice: BatchChoice | null): LotFields =>
  ({ batch: choice?.skuInfo?.batch ?? null, batchId: choice?.batchId ?? null, batchNumber: choice?.batchNumber ?? null })

/** Deliveries of one lot may stand apart. */
export const lotKey = ({ skuInfo }: BatchInfo) => [skuInfo.batch, skuInfo.expDate, skuInfo.goodsQuantity].join()

/** Figures may come as text. */
const figure = (value: unknown) => Number(value) || 0
/**
 * The 0 keeps a supplier without batches from getting -Infinity.
 */
const longestInStock = ({ batchPriceList }: BatchFactory) => Math.max(0, ...(batchPriceList ?? []).map(batch => figure(batch.stockDays)))

/** Whose goods have lain longest comes first. */
export const sortedBatchFactoryList = ({ batchFactoryList }: Partial<BatchInfo>): BatchFactory[] =>
  [...batchFactoryList ?? []].sort((one, other) => longestInStock(other) - longestInStock(one))

/**
 * A difference of 0 in days is falsy, so the stock then decides.
 */
export const sortedBatchPriceList = ({ batchPriceList }: Partial<BatchFactory>): BatchPrice[] =>
  [...batchPriceList ?? []].sort((one, other) =>
    figure(other.stockDays) - figure(one.stockDays) || figure(other.salesStock) - figure(one.salesStock))

/**
 * Only these exact values block a sale; a missing field does not.
 */
export const isSellable = ({ isLackStock, controlSales }: BatchPrice) => isLackStock !== '1' && controlSales !== 'Y'

/**
 * Several tags can apply at once. The report lock gets a tag but plays no part in `isSellable`.
 */
export const batchTags = ({ isLackStock, controlSales, zxReportLock }: BatchPrice): string[] => [
  ...isLackStock === '1' ? ['缺货预留'] : [],
  ...controlSales === 'Y' ? ['控销'] : [],
  ...zxReportLock === '1' ? ['报告锁'] : [],
]

export function formatBatchPurchasePrice({ batchPurchasePriceDesc }: Partial<BatchPrice>): string {
  // Becomes text before the check, so a price of 0 is kept, while null or blanks give "-".
  const price = String(batchPurchasePriceDesc ?? '').trim()
  return price ? priceText(price) : '-'
}
