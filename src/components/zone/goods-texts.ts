import type { LcProduct } from '@/records/zone-goods'
import { $parseFloat } from '@/core/util/amount'
import { priceText } from '@/core/util/money'

/** 0 is no price. */
const isPrice = (price: LcProduct['minPrice']) => $parseFloat(price) !== 0

/** "¥12.5-¥20", or the one price that there is. */
export const groupPrice = ({ minPrice, maxPrice }: Pick<LcProduct, 'minPrice' | 'maxPrice'>): string =>
  [minPrice, maxPrice].filter(isPrice).map(price => priceText(price)).join('-') || '暂未定价'

export const outsidePrice = ({ ysbPrice }: Pick<LcProduct, 'ysbPrice'>): string =>
  isPrice(ysbPrice) ? priceText(ysbPrice) : '-'

/** "2024年3月5日价格" for "2024-03-05"; empty when there is no such day. */
export function outsidePriceDay({ ysbPriceDate = '' }: Pick<LcProduct, 'ysbPriceDate'>): string {
  const [, year, month, day] = /^(\d+)-(\d+)-(\d+)/.exec(ysbPriceDate ?? '') ?? []
  return year ? `${year}年${Number(month)}月${Number(day)}日价格` : ''
}
