import type { ProductVo } from '@/records/goods/goods'
import { $parseFloat } from '@/core/util/amount'
import { rideCalc, round } from '@/core/util/decimal'
import { priceRange, priceText } from '@/core/util/money'

/** Who looks at a product. */
export interface Viewer {
  signedIn: boolean
  servesCustomer: boolean
  /** May see what the product went for before, and its margin. */
  seesReference: boolean
}

const isRefused = (state?: string | null) => Boolean(state) && state !== 'Y'
export const isOnFile = ({ isExist }: ProductVo) => !isRefused(isExist)
export const isOffered = (goods: ProductVo) => isOnFile(goods) && !isRefused(goods.isLhtOnSale)

/** A price may be shown. */
export const isPriced = (goods: ProductVo, { signedIn }: Viewer) => signedIn && goods.isPermission === 'Y'

/** The text of a price field. Some hold the bare amount. */
export function priceIn(goods: Partial<ProductVo>, field: string): string {
  const price = String(goods[field as keyof ProductVo] ?? '')
  return /^\d/.test(price) ? priceText(price, { form: 'cut' }) : price
}

/** The price or what stands in its place. */
export function offerText(goods: ProductVo, viewer: Viewer, priceStr?: string): string {
  if (!isPriced(goods, viewer))
    return viewer.signedIn && goods.isPermission === 'N' ? '暂无权限 ' : '登录可见'
  if (viewer.servesCustomer)
    return (priceStr && priceIn(goods, priceStr)) || '-'
  const { minPrice, maxPrice } = goods
  return minPrice || maxPrice ? ` ${priceRange(minPrice, maxPrice, ' ~ ')}` : '未报价'
}

/** The price before a promotion, struck through beside the price. */
export const formerPrice = (goods: ProductVo, viewer: Viewer) =>
  isPriced(goods, viewer) && viewer.servesCustomer && !Object.is(goods.salePrice, goods.price) ? goods.salePrice : ''

export const marginText = ({ minRate }: Pick<ProductVo, 'minRate'>) =>
  typeof minRate === 'number' ? `${round(rideCalc(minRate, 100))}%` : '-'

/** The margin beside this price: it is known for the product's own one only. */
export const marginBeside = (price: string, goods: Partial<ProductVo>) =>
  $parseFloat(price) === $parseFloat(goods.price) ? marginText(goods) : '-'

/** What the product went for before. */
export const formerPrices = ({ lastSalePrice, examPrice, erpLastPriceList }: Partial<ProductVo>) => [
  { label: '上次平台销价最低：', text: lastSalePrice && priceText(lastSalePrice) },
  { label: '售前考核成本：', text: examPrice && priceText(examPrice) },
  { label: '上次ERP销售：', text: erpLastPriceList?.map(price => priceText(price)).join('  /  ') },
].filter(({ text }) => text)

/** The same on a list, to those who may see it. */
export const referencePrices = (goods: ProductVo, viewer: Viewer) =>
  viewer.seesReference && goods.isPermission === 'Y' && isOffered(goods) ? formerPrices(goods) : []

export function stockLines({ isPermission, isZeroStock, stockVo }: ProductVo, { signedIn }: Viewer): string[] {
  if (!signedIn)
    return ['登录可见']
  if (isPermission !== 'Y' || isZeroStock === 'Y')
    return []
  const sellable = stockVo?.salesStockQuantity
  return [`总库存：${stockVo?.stockQuantity ?? 0}`, ...typeof sellable === 'number' ? [`可销：${sellable}`] : []]
}

/** All listed prices as one: the lowest and the highest. */
export function listedRange(prices?: (string | number)[] | null): string {
  const sorted = [...prices ?? []].sort((a, b) => Number(a) - Number(b))
  if (sorted.length < 2)
    return sorted.length ? priceText(sorted[0], { sign: '￥' }) : '-'
  return priceRange(sorted[0], sorted.at(-1), '-', { sign: '￥' })
}
