/*
 * Searches purchase orders, counts them, opens one, and marks lines as read. `OnePurchase` is also
 * the key on which the requests in purchase-handling.ts are built.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type { PurchaseErrorCode, PurchaseOrderDetailVo, PurchaseOrderRow } from '@/records/purchases/purchase-order'
import type { PurchaseCondition, PurchaseCountBlocks, PurchaseCounts, PurchaseSource } from '@/records/purchases/purchase-search'
import { ask, change } from '@/core/client'

/**
 * A field added here becomes part of each request type that extends it, there as well as here.
 */
export interface OnePurchase { purchaseOrderId: string }

export const pageList = (query: PageQuery<PurchaseCondition>) =>
  ask.post<PageResult<PurchaseOrderRow>>('lht/purchase/pageList', query)

/**
 * The condition is the list's without `orderStatus`, so that field has to be dropped before a page
 * reuses its filters here. Without an argument `{}` is sent.
 */
export const pageListCount = (condition: Omit<PurchaseCondition, 'orderStatus'> = {}) =>
  ask.post<PurchaseCounts>('lht/purchase/pageListCount', condition)

export const getOrderSource = () =>
  ask.post<PurchaseSource[]>('lht/purchase/getOrderSource')

export const findAppPurchaseCount = () =>
  ask.post<PurchaseCountBlocks>('lht/purchase/findAppPurchaseCount')

/**
 * `errorState` may be missing, empty or a code, so a row's value can be passed on without a check.
 */
export const getDetailById = (order: OnePurchase & { errorState?: PurchaseErrorCode | '' }) =>
  ask.get<PurchaseOrderDetailVo>('lht/purchase/getDetailById', order, { needsData: true })

/**
 * Takes several line ids at once, so one request can cover all the lines a page has shown.
 */
export const updateItemRead = (items: { purchaseItemIds: string[] }) =>
  change.post('lht/purchase/updateItemRead', items, { isQuiet: true })

/** Names of manufacturers that hold a text. */
export const findAllCompany = (search: { keyword: string }) =>
  ask.get<string[]>('pc/front/product/findAllCompany', search)
