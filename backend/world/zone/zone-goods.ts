import type { LcProduct } from '../../../src/records/zone/zone-goods.ts'
import type { Lot, Product } from '../goods/goods.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { goodsFacts } from '../goods/goods-facts.ts'
import { wholesaler } from '../goods/goods.ts'
import { yuan } from '../money.ts'
import { counts } from '../orders/orders.ts'
import { subject } from '../subject.ts'
import { dateText, midnight } from '../time.ts'

/** What a company asks the others for goods. */
export interface Offer {
  orgId: string
  /** 0: not priced yet. */
  price: Fen
  stock: number
  /** What it delivers from. */
  lot: Pick<Lot, 'batch' | 'expires'>
}

export interface ZoneGoods {
  offers: Offer[]
  /** The zone's office has put it in front. */
  isTop: boolean
  /** Buyers get something in addition. */
  hasPolicy: boolean
  /** Bought by the state for all hospitals. */
  isJicai: boolean
  offeredSince: number
  labels: LcProduct['labelListMap']
}

/** When what can be had expires. */
export const expiriesOf = (offers: Offer[]): number[] => offers.flatMap(({ stock, lot }) => stock ? lot.expires : [])

/** What the companies of the group offer each other, by productId. */
export const zoneGoods = subject<Map<string, ZoneGoods>>()

export interface Sold { all: number, terminal: number }

/** Pieces of each product that the whole group has sold in six months. */
export function soldByGroup({ orders, customers }: World): Map<string, Sold> {
  const sold = new Map<string, Sold>()
  for (const order of orders.values()) {
    if (order.created < midnight(182) || !counts(order)) continue
    const isTerminal = customers.get(order.buyersId)?.buyerTypeCode !== wholesaler
    for (const { productId, quantity } of order.lines) {
      const { all, terminal } = sold.get(productId) ?? { all: 0, terminal: 0 }
      sold.set(productId, { all: all + quantity, terminal: terminal + (isTerminal ? quantity : 0) })
    }
  }
  return sold
}

export interface OfferedGoods { product: Product, entry: ZoneGoods, offers: Offer[] }

/** What other companies than this one offer. */
export const offeredTo = (world: World, orgId: string): OfferedGoods[] =>
  [...world.of(zoneGoods)].map(([productId, entry]) => ({
    entry,
    product: world.goods.get(productId)!,
    offers: entry.offers.filter(offer => offer.orgId !== orgId),
  })).filter(({ offers }) => offers.length)

export function zoneRecord(world: World, { product, entry, offers }: OfferedGoods, sold: Sold = { all: 0, terminal: 0 }): LcProduct {
  const prices = offers.map(offer => offer.price).filter(Boolean)
  const [lowest, highest] = [Math.min(...prices), Math.max(...prices)]
  const { rivalPrice } = world.of(goodsFacts).get(product.productId)!
  return {
    productCode: product.productCode,
    productName: product.productNm,
    drugName: product.drugNm,
    spec: product.spec,
    unit: product.unit,
    manufacturer: product.manufacturer,
    otcType: product.otcType,
    minPrice: prices.length ? yuan(lowest) : '',
    maxPrice: highest > lowest ? yuan(highest) : '',
    ysbPrice: rivalPrice ? yuan(rivalPrice) : '',
    ysbPriceDate: rivalPrice ? dateText(midnight(1)) : '',
    sales: sold.all,
    terminalSales: sold.terminal,
    stockOrgNum: offers.filter(offer => offer.stock > 0).length,
    labelListMap: entry.labels,
  }
}

/** What other companies than this one want for a product, those that have put no price on it too. */
export const offersFor = (world: World, orgId: string, productCode: string): Offer[] =>
  offeredTo(world, orgId).find(({ product }) => product.productCode === productCode)?.offers ?? []

/** The goods as inquiries name them. */
export function zoneGoodsFacts({ goods }: World, productCode: string) {
  const { productNm, drugNm, spec, unit } = [...goods.values()].find(product => product.productCode === productCode)
    ?? refuse('1', '没有这个商品')
  return { productCode, productName: productNm ? `【${productNm}】${drugNm}` : drugNm, specification: spec, unit }
}
