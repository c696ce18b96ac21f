import type { PageQuery, PageResult } from '@/records/app/page'
import type { PurchaseErrorCode, PurchaseOrderDetailVo, PurchaseOrderRow } from '@/records/purchases/purchase-order'
import type { PurchaseCondition, PurchaseCountBlocks, PurchaseCounts, PurchaseSource } from '@/records/purchases/purchase-search'
import { $_http } from '@/core/client'
import { quietly } from '@/core/request/manner'

export interface OnePurchase { purchaseOrderId: string }

export const pageList = (query: PageQuery<PurchaseCondition>) =>
  $_http.post<PageResult<PurchaseOrderRow>>('lht/purchase/pageList', query)

export const pageListCount = (condition: Omit<PurchaseCondition, 'orderStatus'> = {}) =>
  $_http.post<PurchaseCounts>('lht/purchase/pageListCount', condition)

export const getOrderSource = () =>
  $_http.post<PurchaseSource[]>('lht/purchase/getOrderSource')

export const findAppPurchaseCount = () =>
  $_http.post<PurchaseCountBlocks>('lht/purchase/findAppPurchaseCount')

export const getDetailById = (order: OnePurchase & { errorState?: PurchaseErrorCode | '' }) =>
  $_http.get<PurchaseOrderDetailVo>('lht/purchase/getDetailById', order, { needsData: true })

export const updateItemRead = (items: { purchaseItemIds: string[] }) =>
  quietly(() => $_http.post('lht/purchase/updateItemRead', items))

/** Names of manufacturers that hold a text. */
export const findAllCompany = (search: { keyword: string }) =>
  $_http.get<string[]>('pc/front/product/findAllCompany', search)
