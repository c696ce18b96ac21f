import type { NearbyCustomer } from '@/components/map/customer-map'
import type { SearchTime } from '@/records/customers/customer-map'
import type { ProductVo } from '@/records/goods/goods'

/** Whose last purchase of which product is looked for. */
export interface GoodsFilter {
  product?: ProductVo
  time: SearchTime
}

/** As the server is asked. */
export const askedBy = ({ product, time }: GoodsFilter) => ({ searchTime: time, ...product && { productIdList: [product.productId] } })

export const hasBought = ({ lastSellQuantity }: NearbyCustomer) => Boolean(Number(lastSellQuantity))

/**
 * What the customer's record says of his last purchase. "untold" means that the record was loaded without the chosen goods,
 * as for a customer who was found by his name.
 */
export function purchaseState({ asked, lastSellDate }: NearbyCustomer, filter: GoodsFilter): 'bought' | 'nothing' | 'no filter' | 'untold' {
  const { searchTime, productIdList } = askedBy(filter)
  const isTold = asked?.searchTime === searchTime && asked.productIdList?.[0] === productIdList?.[0]
  if (isTold && lastSellDate)
    return 'bought'
  if (!productIdList)
    return 'no filter'
  return isTold ? 'nothing' : 'untold'
}
