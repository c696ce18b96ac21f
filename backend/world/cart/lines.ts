import type { LotFields } from '../../../src/records/cart/add-to-cart.ts'
import type { SetMealItemType } from '../../../src/records/cart/cart.ts'
import type { Fen } from '../money.ts'
import { sum } from '../money.ts'

/** A chosen lot or purchase batch; empty texts mean none. */
export interface Lot {
  batch: string
  batchId: string
  batchNumber: string
}

export const noLot: Lot = { batch: '', batchId: '', batchNumber: '' }

/** As requests name it; missing fields mean none. */
export const lotOf = ({ batch, batchId, batchNumber }: LotFields): Lot =>
  ({ batch: batch ?? '', batchId: batchId ?? '', batchNumber: batchNumber ?? '' })

interface Line {
  itemKey: string
  /** Pieces or, of a set meal or a redemption, sets. */
  quantity: number
  selected: boolean
  /** The cart last showed it as something that can be bought. */
  shownValid?: boolean
}

/** A gift that the salesman gives along with a line. */
export interface GiftLine {
  itemKey: string
  productId: string
  quantity: number
  price: Fen
  lot: Lot
}

export interface GoodsLine extends Line {
  type: 'GOODS'
  productId: string
  lot: Lot
  /** A price that was chosen in place of today's; such a line takes part in no promotion. */
  agreed?: { source: string, price: Fen }
  /** The activity whose price it was added at. */
  joined?: string
  /** How many pieces the salesman knows to be left at that price. */
  knownLeft?: number
  gifts: GiftLine[]
}

export interface SetMealLine extends Line {
  type: SetMealItemType
  activityId: string
  productIds: string[]
  /** By productId. */
  lots: Record<string, Lot>
}

/** Goods redeemed with an add-on activity. */
export interface RedemptionLine extends Line {
  type: 'ADDITIONAL'
  activityId: string
  ruleId: string
  level: number
  lots: Record<string, Lot>
}

export type CartLine = GoodsLine | SetMealLine | RedemptionLine

export const sameLot = (one: Lot, other: Lot) => one.batch === other.batch && one.batchNumber === other.batchNumber

/** Same goods, price and lot share a line. */
export const isSame = (line: CartLine, { productId, lot, agreed }: Pick<GoodsLine, 'productId' | 'lot' | 'agreed'>): line is GoodsLine =>
  line.type === 'GOODS' && line.productId === productId && sameLot(line.lot, lot) && line.agreed?.price === agreed?.price

export const giftPieces = ({ gifts }: GoodsLine) => sum(gifts, gift => gift.quantity)
