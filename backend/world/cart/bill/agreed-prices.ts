import type { PriceAddItem } from '../../../../src/records/cart/add-to-cart.ts'
import type { Product } from '../../goods/goods.ts'
import type { Fen } from '../../money.ts'
import type { Basket } from '../carts.ts'
import type { GoodsLine } from '../lines.ts'
import { refuse } from '../../../answer.ts'
import { lowestPrice } from '../../goods/goods.ts'
import { yuan } from '../../money.ts'
import { ERP_PRICE, priceKinds } from './price-kinds.ts'

export const TYPED_PRICE = 'SALESMAN_UPDATE_PRICE'
const highest: Fen = 9_999_999

const typed = (price: PriceAddItem['customPrice'] = '') =>
  /^\d+(\.\d{1,2})?$/.test(String(price)) ? Math.round(Number(price) * 100) : 0

/**
 * The price that a salesman has chosen for a line; nothing when it is today's price, so that promotions apply. Only a typed
 * price is taken from the request, all others from the price list.
 */
export function agreedPrice(
  basket: Basket,
  product: Product,
  { priceSource = '', customPrice }: Partial<PriceAddItem>,
  rights: string[],
): GoodsLine['agreed'] {
  const needed = priceSource === TYPED_PRICE ? 'CustomGroupPrice' : priceSource === ERP_PRICE && 'CustomRegionPrice'
  if (needed && !rights.includes(needed)) refuse('1', '您没有使用该价格的权限')
  const kinds = priceKinds(basket, product)
  const kind = kinds.find(({ type }) => type === priceSource)
  if (kind?.deal || (kind?.type === 'SALE_PRICE' && kind === kinds[0])) return undefined

  const price = priceSource === TYPED_PRICE ? typed(customPrice) : kind?.prices[0]
  if (!price) refuse('1', '价格已更新，请重新选择')
  if (price > highest) refuse('1', `自定义价格超限，最大值为${yuan(highest)}`)
  const least = lowestPrice(product)
  if (priceSource !== ERP_PRICE && price < least && !rights.includes('lhtCustomizePriceBelow')) refuse('1', `指定价不能低于考核价：¥${yuan(least)}`)
  return { source: priceSource, price }
}
