import type { LcProduct } from '@/records/zone/zone-goods'
import type { Amount } from '@/core/util/amount'
import { $parseFloat } from '@/core/util/amount'
import { priceText } from '@/core/util/money'

type Prices = Pick<LcProduct, 'minPrice' | 'maxPrice'>

interface PriceRules {
  /** Where one product is shown, a price of 0 counts; in lists it is none. */
  zeroCounts?: boolean
}

export const isPrice = (price: Amount, { zeroCounts = false }: PriceRules = {}): boolean =>
  zeroCounts ? ![undefined, null, ''].includes(price as string) : $parseFloat(price) !== 0

/** "¥12.5-¥20", or the one price that there is. */
export const groupPrice = ({ minPrice, maxPrice }: Prices, rules?: PriceRules): string =>
  [minPrice, maxPrice].filter(price => isPrice(price, rules)).map(price => priceText(price)).join('-') || '暂未定价'

export const outsidePrice = ({ ysbPrice }: Pick<LcProduct, 'ysbPrice'>, rules?: PriceRules): string =>
  isPrice(ysbPrice, rules) ? priceText(ysbPrice) : '-'

/** "2024年3月5日价格" for "2024-03-05"; empty when there is no such day. */
export function outsidePriceDay({ ysbPriceDate = '' }: Pick<LcProduct, 'ysbPriceDate'>): string {
  const [, year, month, day] = /^(\d+)-(\d+)-(\d+)/.exec(ysbPriceDate ?? '') ?? []
  return year ? `${year}年${Number(month)}月${Number(day)}日价格` : ''
}

/** "【善存】维生素C片", or the drug's name alone. */
export const zoneGoodsName = ({ productName, drugName = '' }: Partial<Pick<LcProduct, 'productName' | 'drugName'>>): string =>
  productName ? `【${productName}】${drugName}` : drugName

/** The addresses of its pictures, the main one first. */
export const zonePictures = ({ picUrl }: { picUrl?: string }): string[] => picUrl ? picUrl.split(',') : []
