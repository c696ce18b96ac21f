import type { PageAddress } from '@/pages'
import type { LotFields } from '@/records/cart/add-to-cart'
import type { GoodsIdentity, ProductVo } from '@/records/goods/goods'
import type { BatchChoice } from '@/records/goods/goods-lots'
import type { Page } from './navigation'
import { $navigateTo, $reLaunch, usePage } from './navigation'
import { forThisCustomer } from './request/for-whom'
import { store } from './store'

/** What the add-to-cart, stock and lot pages are told when they open. */
export interface InitPageData<Data, Params> {
  data?: Data
  params?: Params
}

/** What a cart needs to know of a product. The other facts are shown if the list that offers it has them. */
export type GoodsToAdd =
  & GoodsIdentity
  & Pick<ProductVo, 'stockQuantity' | 'minOrderQuantity' | 'minBuyMultiple' | 'tagList'>
  & Partial<ProductVo>

export interface AddCartParams {
  /** The field of the product that holds the price to show. */
  priceStr?: string
  /** False: goods near their expiry are added without a question. */
  isCheckJxq?: boolean
  /** Whether the served customer may join the activity of `searchForm` is checked first. */
  checkIsnormal?: boolean
  searchForm?: { activityType?: string, activityId?: string }
}

export interface SelectBatchParams {
  productId: string
  productCode?: string
  /** `data` only names the lot or batch of a line. */
  isFilter?: boolean
}

const openWithData = (url: PageAddress, initPageData: InitPageData<unknown, unknown>, callback: (payload: never) => void = () => {}) =>
  $navigateTo({ url, events: { callback }, messages: { initPageData } })

/** `done` runs after the goods have been put into the cart. */
export const $toAddProductPage = (payload: InitPageData<GoodsToAdd, AddCartParams>, done?: () => void) =>
  openWithData('/pagesCart/addCart/index', payload, () => done?.())

export const $toStockDetailsPage = (payload: InitPageData<never, { productId: string }>) =>
  openWithData('/pagesCart/stockDetails/index', payload)

/** `done` gets the chosen lot or purchase batch, null for none; of a choice for a former customer it hears nothing. */
export const $toSelectBatchPage = (
  payload: InitPageData<BatchChoice | LotFields | null, SelectBatchParams>,
  done?: (chosen: { data: BatchChoice | null }) => void,
) => openWithData('/pagesCart/selectBatch/index', payload, forThisCustomer((chosen?: { data: BatchChoice | null }) =>
  chosen && done?.(chosen)))

/** What this page was opened with. Nothing when it was opened by its address alone, as after a reload in the browser. */
export function useInitPageData<Data, Params>(): InitPageData<Data, Params> {
  let told: InitPageData<Data, Params> = {}
  // The opener has spoken before this page's setup runs.
  usePage().opener.on<InitPageData<Data, Params>>('initPageData', (payload) => { told = payload })
  return told
}

/** The cart is a tab of the shell, and there is one shell only. */
export function $toCart() {
  store.setindexCurrent(1)
  return $reLaunch({ url: '/pages/tab-bar/index' })
}

/** Leads from a page that has filled the cart to it, if it is still the served customer's by the time the page is in front. */
export const $toFilledCart = (page: Page) => page.onceInFront(forThisCustomer($toCart))
