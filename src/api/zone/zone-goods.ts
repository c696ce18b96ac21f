import type { PageQuery, PageResult } from '@/records/app/page'
import type { LcLabelGroup, LcProduct, LcProductCondition } from '@/records/zone/zone-goods'
import { $_http } from '@/core/client'

export const productPageList = (query: PageQuery<LcProductCondition>) =>
  $_http.post<PageResult<LcProduct>>('lc/app/product/pageList', query)

export const productPageCount = (condition: LcProductCondition) =>
  $_http.post<number>('lc/app/product/pageCount', condition)

/** Without a condition the labels of all goods. */
export const productLabelQuery = (condition?: LcProductCondition) =>
  $_http.post<LcLabelGroup[]>('lc/app/product/labelQuery', condition)
