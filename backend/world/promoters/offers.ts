import type { Customer } from '../customers/customers.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import type { Area } from './areas.ts'
import { refuse } from '../../answer.ts'
import { subject } from '../subject.ts'

/** A product that promoters may sell for a fee. */
export interface Offer {
  popularizeId: string
  productId: string
  created: number
  price: Fen
  /** What the promoter earns with each piece. */
  fee: Fen
  area: Area
  /** Kinds of customers who may buy it; none: all. */
  buyerTypeCodes: string[]
  minBuyMultiple: number
  /** Pieces that may still be sold; missing: as many as there are. */
  left?: number
  /** Promoters of the area need no application for it. */
  isOpen?: boolean
  labels: string[]
  remarks: string
  /** Over: nobody can buy by it any more. */
  isOver?: boolean
}

export const offers = subject<Map<string, Offer>>()

export const offerOf = (world: World, popularizeId = ''): Offer =>
  world.of(offers).get(popularizeId) ?? refuse('1', '该推广商品不存在')

/** Of a limited offer less is left with what is sold, and more again with what will not come. */
export function sellOffered(world: World, popularizeId: string | undefined, pieces: number) {
  const offer = world.of(offers).get(popularizeId ?? '')
  if (offer?.left !== undefined) offer.left -= pieces
}

/** Where a promoter may work. */
export const promoterAreas = subject<Map<string, Area>>()

export const mayHave = ({ buyerTypeCodes }: Offer, { buyerTypeCode }: Customer) =>
  !buyerTypeCodes.length || buyerTypeCodes.includes(buyerTypeCode)
