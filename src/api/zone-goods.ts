/*
 * Requests one page of the goods that match a condition, by posting the paged query.
 */
import type { PageQuery, PageResult } from '@/records/page'
import type { LcProduct, LcProductCondition } from '@/records/zone-goods'
import { $_http } from '@/core/request/client'

export const productPageList = (query: PageQuery<LcProductCondition>) =>
  $_http.post<PageResult<LcProduct>>('lc/app/product/pageList', query)
