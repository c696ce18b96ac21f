import type { ShoppingCartItem } from '@/records/cart/cart'
import type { OrderProductRemarkVo } from '@/records/cart/settlement'

/** Goods of a settlement; those of a set meal know its key. */
export type SettledGoods = Pick<
  ShoppingCartItem,
  'itemKey' | 'sort' | 'shoppingCartItemType' | 'drugNm' | 'productNm' | 'spec' | 'unit' | 'manufacturer' | 'originalUnitPrice' | 'quantity'
> & Partial<Pick<ShoppingCartItem, 'productCode' | 'batch' | 'batchNumber' | 'salePrice' | 'isZeroStock' | 'isNearEffectivePeriod'>> & {
  parentKey?: string
  picture?: string
  otcType?: string
}

/** What a remark on these goods is sent with. */
const remarkOn = ({ parentKey, itemKey, sort = 0, shoppingCartItemType }: SettledGoods): Omit<OrderProductRemarkVo, 'productRemark'> =>
  ({ itemKey: parentKey ?? itemKey, detailItemKey: parentKey ? itemKey : '', sort, shoppingCartItemType })

/** The remarks on single goods, by their `remarkKey`. An emptied one is sent as well. */
export type ProductRemarks = Map<string, string>

export const hasRemarks = (remarks: ProductRemarks) => [...remarks.values()].some(Boolean)

/** Names the goods wherever they stand: another payment way may join the lines before them. */
export const remarkKey = (goods: SettledGoods) => JSON.stringify({ ...remarkOn(goods), sort: undefined })

/**
 * Describes what is ordered, to notice changes that the total doesn't show: other goods may cost the same, and free goods
 * may be gone.
 */
export const contentOf = (goods: SettledGoods[]): string => JSON.stringify(goods.map(line =>
  [remarkKey(line), line.productCode, line.quantity, line.batch, line.batchNumber]))

export const setRemark = (remarks: ProductRemarks, goods: SettledGoods, text: string) => remarks.set(remarkKey(goods), text)

/** As the order carries them, with the places that their goods have by now. */
export const remarksFor = (goods: SettledGoods[], remarks: ProductRemarks): OrderProductRemarkVo[] => goods.flatMap((line) => {
  const productRemark = remarks.get(remarkKey(line))
  return productRemark === undefined ? [] : { ...remarkOn(line), productRemark }
})
