import type { GoodsIdentity, StockVo } from '../../../src/records/goods/goods.ts'
import type { Customer } from '../customers/customers.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { offeredDeal } from '../promotions/deals.ts'
import { sum, yuan } from '../money.ts'
import { dateText, DAY } from '../time.ts'

/** A purchase batch: what came in one delivery. */
export interface Batch {
  batchId: string
  batchNumber: string
  supplier: string
  purchaser: string
  cost: Fen
  bought: number
  quantity: number
  /** Kept for orders that wait for goods, or its sale is controlled: nobody can order it. */
  hold?: 'RESERVED' | 'CONTROLLED'
  /** Its inspection report is locked, which stops no sale. */
  isReportLocked?: boolean
  remark?: string
}

export interface Lot {
  batch: string
  made: number
  expires: number
  batches: Batch[]
}

export interface Product extends GoodsIdentity {
  dosageForm: string
  otcType: string
  category: string
  approvalNumber: string
  /** 0: not priced yet. */
  price: Fen
  cost: Fen
  retailPrice: Fen
  listedPrices: Fen[]
  lots: Lot[]
  packTotal: number
  midPackTotal: number
  minOrderQuantity: number
  minBuyMultiple: number
  isZeroStock: boolean
  /** On file in the organisations. */
  isExist: boolean
  isOnSale: boolean
  isMedicare: boolean
  /** The maker says whom it is sold to. */
  isControlled: boolean
  /** Only sold by telephone. */
  isOffline?: boolean
  /** Its stock is not kept in step with the ERP. */
  isOutOfStep?: boolean
}

export const lotStock = (lot: Lot) => sum(lot.batches, batch => batch.quantity)

/** The purchase batches of a lot that can be sold. */
export const sellableBatches = (lot: Lot) => lot.expires > Date.now() ? lot.batches.filter(batch => !batch.hold) : []

export const sellableStock = (lot: Lot) => sum(sellableBatches(lot), batch => batch.quantity)

export function stockOf({ lots }: Product): StockVo & { salesStockQuantity: number } {
  const reserved = lots.flatMap(lot => lot.batches).filter(batch => batch.hold === 'RESERVED')
  return {
    stockQuantity: sum(lots, lotStock),
    salesStockQuantity: sum(lots, sellableStock),
    storeStockQuantity: sum(reserved, batch => batch.quantity),
  }
}

/** The first lot that can still be sold. */
export const nextLot = ({ lots }: Product) => lots.find(lot => sellableStock(lot) > 0)

const nearExpiry = 263 * DAY

export const isNearExpiry = (product: Product) => (nextLot(product)?.expires ?? Number.POSITIVE_INFINITY) < Date.now() + nearExpiry

/** The first and the last of several expiries. */
export function expiryRange(expiries: number[]): string {
  const ends = expiries.map(dateText).sort()
  return [...new Set([ends[0], ends.at(-1)])].filter(Boolean).join('/')
}

/** The expiries of what is there. */
export const expiryText = ({ lots }: Product) => expiryRange(lots.filter(lot => lotStock(lot) > 0).map(lot => lot.expires))

/** The price that no salesman may go below without a special right. */
export const lowestPrice = (product: Product): Fen => Math.round(product.cost * 1.03)

export const isSpecialDrug = (product: Product) => product.category === '特殊药品'

const medicalInstitution = '1'
export const wholesaler = '4'

/** Controlled drugs go to medical institutions and wholesalers only. */
export const mayBuy = (customer: Customer, product: Product) =>
  !isSpecialDrug(product) || [medicalInstitution, wholesaler].includes(customer.buyerTypeCode)

/** What a piece costs a customer today: the price at which he is offered it first. */
export const priceNow = (world: World, product: Product, customer?: Customer): Fen =>
  offeredDeal(world, product.productId, customer)?.price ?? product.price

/** Empty for what has no price. */
export const priceText = (price: Fen) => price ? yuan(price) : ''

/** What records say of a price: its texts, the range around it and the margin that it leaves belong together. */
export function shownPrice({ cost, price: ordinary }: Product, price: Fen) {
  const margin = price ? (price - cost) / price : undefined
  return {
    price: priceText(price),
    priceStr: price ? `¥${yuan(price)}` : '',
    minPrice: priceText(Math.round(price * 0.95)),
    maxPrice: priceText(Math.round(price * 1.05)),
    minRate: margin,
    agentGrossProfitRate: margin,
    isDiscount: price < ordinary ? 'Y' as const : 'N' as const,
  }
}

/** Of several listed prices the lowest counts. */
export const listedPrice = ({ listedPrices }: Product): string => listedPrices.length ? yuan(Math.min(...listedPrices)) : ''

export const goodsPicture = (product: Product) => `/pictures/goods/${product.productId}.png`

/** The part that the records of lists, carts and orders share. */
export const identityOf = ({ productId, skuId, productCode, drugNm, productNm, spec, unit, manufacturer }: Product): GoodsIdentity =>
  ({ productId, skuId, productCode, drugNm, productNm, spec, unit, manufacturer })
