/*
 * Opens the pages that a row of goods leads to. The details are addressed by product and batch,
 * with an empty batch where the row has none, while adding hands over the whole record.
 */
import type { ProductVo } from '@/records/goods/goods'
import { $toAddProductPage, $toStockDetailsPage } from '@/core/cart-pages'
import { $navigateTo } from '@/core/navigation'
import { pageAddress } from '@/core/page-address'

/** Where the taps on a row of goods lead. */
export const openGoods = ({ productId, batch = '' }: Pick<ProductVo, 'productId' | 'batch'>) =>
  $navigateTo({ url: pageAddress('pages/index/goodsDetails', { productId, batch }) })

export const addGoods = (goods: ProductVo, done?: () => void) =>
  $toAddProductPage({ data: goods, params: { priceStr: 'priceStr' } }, done)

export const showStock = (productId: string) =>
  $toStockDetailsPage({ params: { productId } })
