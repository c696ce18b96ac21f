import { $isLogin } from '../session/keys'
import { store } from '../store'

export const canSeePrice = $isLogin

export const getGoodStock = (stock: number | string) => $isLogin() ? stock : '登录可见'

/** Whether goods can be sold: from stock, or without any where the goods or the organisation allow it. */
export const $chekStoreIsSale = (stock?: number | string | null, isZeroStock?: string | null): boolean =>
  isZeroStock === 'Y' || Number(stock || 0) !== 0 || store.isOverstockSales === 'Y'
