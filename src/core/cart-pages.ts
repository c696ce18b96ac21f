import type { PageAddress } from '@/pages'
import { $navigateTo, $reLaunch } from './navigation'
import { store } from './store'

/** What the add-to-cart, stock and lot pages are told when they open. */
export interface InitPageData<Data = unknown> {
  data?: Data
  params: Record<string, unknown>
}

const openWithData = (url: PageAddress, initPageData: InitPageData, callback: (payload: never) => void = () => {}) =>
  $navigateTo({ url, events: { callback }, messages: { initPageData } })

/** `done` runs after the goods have been put into the cart. */
export const $toAddProductPage = (payload: InitPageData, done?: () => void) =>
  openWithData('/pagesCart/addCart/index', payload, () => done?.())

export const $toStockDetailsPage = (payload: InitPageData) =>
  openWithData('/pagesCart/stockDetails/index', payload)

/** `done` gets the chosen lot or purchase batch. */
export const $toSelectBatchPage = <Lot>(payload: InitPageData<Lot>, done?: (chosen: { data: Lot }) => void) =>
  openWithData('/pagesCart/selectBatch/index', payload, (chosen?: { data: Lot }) => chosen && done?.(chosen))

/** The cart is a tab of the shell, and there is one shell only. */
export function $toCart() {
  store.setindexCurrent(1)
  return $reLaunch({ url: '/pages/tab-bar/index' })
}
