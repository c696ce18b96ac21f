import type { DayPrice, DayPriceInfo, PricePoint, PriceRange } from '../../../src/records/goods/goods-prices.ts'
import type { Product } from './goods.ts'
import type { PastPromotion } from '../promotions/past-promotions.ts'
import type { World } from '../world.ts'
import { yuan } from '../money.ts'
import { counts } from '../orders/orders.ts'
import { promotionHistory } from '../promotions/past-promotions.ts'
import { subject } from '../subject.ts'
import { dateText, DAY, midnight } from '../time.ts'

export interface DayOfPrices {
  day: number
  highest: number
  lowest: number
  promotion: string
}

/** What customers were asked for a product on every day of a year, today last. */
export const askedPrices = subject<(product: Product, promotions: PastPromotion[]) => DayOfPrices[]>()

/** The dates on which a product's price from outside changed, over two years. */
export const listedPriceChanges = subject<(product: Product) => { day: number, price: number }[]>()

/** What a product cost on one day, in fen. */
interface DayCost {
  prices: number[]
  promotion: string
}

/** Days "2025-03-09" with what was asked or paid: of everybody, or of one customer, who has prices only where he bought. */
function costs(world: World, orgId: string, product: Product, buyersId?: string): Map<string, DayCost> {
  const found = new Map(buyersId
    ? []
    : world.of(askedPrices)(product, promotionHistory(world, product))
        .map(({ day, highest, lowest, promotion }) => [dateText(day), { prices: [highest, lowest], promotion }]))
  for (const order of world.orders.values()) {
    const line = order.lines.find(line => line.productId === product.productId)
    if (!line || order.orgId !== orgId || !counts(order) || (buyersId && order.buyersId !== buyersId)) continue
    const day = dateText(order.created)
    const known = found.get(day) ?? { prices: [], promotion: '' }
    found.set(day, { ...known, prices: [...known.prices, line.price] })
  }
  return found
}

const inYuan = (price: number) => price / 100

export function priceRange(world: World, orgId: string, product: Product): PriceRange | null {
  const prices = [...costs(world, orgId, product).values()].flatMap(day => day.prices)
  return prices.length ? { maxPrice: yuan(Math.max(...prices)), minPrice: yuan(Math.min(...prices)) } : null
}

/** The days of a month "2025-03" up to today. */
export function monthPrices(world: World, orgId: string, product: Product, month: string, buyersId?: string): DayPrice[] {
  const [year = 0, number = 0] = month.split('-').map(Number)
  const known = costs(world, orgId, product, buyersId)
  return Array.from({ length: new Date(year, number, 0).getDate() }, (_, index) => new Date(year, number - 1, index + 1).getTime())
    .filter(day => day <= Date.now())
    .map((day) => {
      const prices = known.get(dateText(day))?.prices
      return { key: dateText(day), value: prices ? [inYuan(Math.max(...prices)), inYuan(Math.min(...prices))] : null }
    })
}

export function dayPriceInfo(world: World, orgId: string, product: Product, date: string, buyersId?: string): DayPriceInfo {
  const { prices = [], promotion = '' } = costs(world, orgId, product, buyersId).get(date) ?? {}
  return { averagePrice: prices.length ? yuan(prices.reduce((sum, price) => sum + price) / prices.length) : '', activityName: promotion }
}

/** The lowest price of every day, over all time or the last days. */
export function lowestPrices(world: World, orgId: string, product: Product, type: string): PricePoint[] {
  const from = Number(type) ? midnight(Number(type) - 1) : 0
  return [...costs(world, orgId, product)].sort(([one], [other]) => one.localeCompare(other))
    .filter(([day]) => day >= dateText(from))
    .map(([day, { prices }]) => ({ key: from ? day.replaceAll('-', '') : day, value: inYuan(Math.min(...prices)) }))
}

const spans: Record<string, number> = { 30: 30, 180: 180, YEAR: 365 }

/** The dates on which the price from outside changed. */
export const listedPriceHistory = (world: World, product: Product, type: string): PricePoint[] =>
  world.of(listedPriceChanges)(product)
    .filter(({ day }) => day >= Date.now() - (spans[type] ?? 9999) * DAY)
    .map(({ day, price }) => ({ key: dateText(day), value: inYuan(price) }))
