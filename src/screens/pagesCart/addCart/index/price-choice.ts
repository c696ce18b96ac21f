import type { PriceGroup } from '@/records/cart/add-to-cart'
import type { BatchChoice, BatchInfo } from '@/records/goods/goods-lots'

const ERP_PRICE = 'ERP_LAST_PRICE'
const ACTIVITY_PRICE = 'FIXE_ACTIVITY_PRICE'

/** The prices that the server offers: a choice of its own, and what the customer last paid outside the app. */
export interface PriceKinds {
  listed: PriceGroup[]
  erp?: PriceGroup
}

export type PriceWay = 'LISTED' | 'ERP' | 'CUSTOM'

export interface PriceChoice {
  way?: PriceWay
  /** Which of the listed prices; it stays when another way is chosen. */
  listed?: PriceGroup
  custom: string
}

/** What the salesman may choose beside the listed prices. */
export interface PriceRights { erp: boolean, custom: boolean }

export const kindsOf = (groups: PriceGroup[]): PriceKinds => ({
  listed: groups.filter(group => group.priceType !== ERP_PRICE),
  erp: groups.find(group => group.priceType === ERP_PRICE && group.priceList?.length),
})

/** The server's own choice, unless the salesman could not see it. */
export function firstChoice(groups: PriceGroup[], rights: PriceRights): PriceChoice {
  const { listed, erp } = kindsOf(groups)
  const preferred = groups.find(group => group.isUse === 'Y')
  const way = preferred && (preferred.priceType !== ERP_PRICE ? 'LISTED' : erp && rights.erp ? 'ERP' : undefined)
  return { way, listed: listed.find(group => group.isUse === 'Y') ?? listed[0], custom: '' }
}

/** What the chosen way costs, "-" before a price of his own has been typed. Nothing before one is chosen. */
export function chosenPrice({ way, listed, custom }: PriceChoice, { erp }: PriceKinds): string | undefined {
  if (way === 'CUSTOM')
    return custom || '-'
  return way === 'ERP' ? erp?.priceList[0] : way && listed?.price
}

export const isActivityPrice = ({ priceType }: PriceGroup) => priceType === ACTIVITY_PRICE
export const isSamePrice = (one?: PriceGroup, other?: PriceGroup) => one?.priceType === other?.priceType && one?.price === other?.price

/** What has been chosen, among the prices as they are by now. Nothing when the chosen one is gone or has changed. */
export function choiceAmong(groups: PriceGroup[], choice: PriceChoice): PriceChoice | undefined {
  const { listed } = kindsOf(groups)
  const same = listed.find(group => isSamePrice(group, choice.listed))
  return choice.way && (same || choice.way !== 'LISTED') ? { ...choice, listed: same ?? listed[0] } : undefined
}

/** The lot or purchase batch without which an activity's price does not hold. */
export function boundLot(group?: PriceGroup): BatchChoice | undefined {
  if (group?.priceType !== ACTIVITY_PRICE)
    return undefined
  const { productBatch, batchNumber, batchId, goodsQuantity = 0 } = group
  if (batchNumber)
    return { batchId, batchNumber, useAbleStock: goodsQuantity }
  return productBatch ? { skuInfo: { batch: productBatch, goodsQuantity } } : undefined
}

export const firstBoundLot = (groups: PriceGroup[]): BatchChoice | null =>
  boundLot(groups.find(isActivityPrice)) ?? null

export const isSameLot = (one: BatchChoice | null | undefined, other: BatchChoice) => other.batchNumber
  ? one?.batchNumber === other.batchNumber
  : Boolean(one) && !one?.batchNumber && one?.skuInfo?.batch === other.skuInfo?.batch

/** The lot that the chosen price needs. */
export const neededLot = ({ way, listed }: PriceChoice) => way === 'LISTED' ? boundLot(listed) : undefined

/** The chosen price comes with promotions, which another would forgo. */
export const isInActivity = ({ way, listed }: PriceChoice) => way === 'LISTED' && listed?.isActivity === 'Y'

/** What somebody types as a price: no commas, no sign, two decimals. */
export function cleanPrice(text: string): string {
  const [, whole = '', decimals = ''] = /^(\d*)(\.\d{0,2})?/.exec(text.replaceAll(',', '')) ?? []
  return whole.replace(/^0+(?=\d)/, '') + decimals
}

/** The lot with its stock as the list of all lots has it, which knows better than the price. */
export function withStock(lot: BatchChoice | null, lots: BatchInfo[] = []): BatchChoice | null {
  if (lot?.batchNumber) {
    const batches = lots.flatMap(({ batchFactoryList }) => batchFactoryList ?? []).flatMap(({ batchPriceList }) => batchPriceList ?? [])
    const { useAbleStock = lot.useAbleStock } = batches.findLast(batch => batch.batchNumber === lot.batchNumber) ?? {}
    return { ...lot, useAbleStock }
  }
  const skuInfo = lots.findLast(entry => entry.skuInfo.batch === lot?.skuInfo?.batch)?.skuInfo
  return lot && skuInfo ? { ...lot, skuInfo } : lot
}
