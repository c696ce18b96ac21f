import type { OutOfStockCondition, OutOfStockVo } from '@/records/goods/out-of-stock'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'

export const outOfStockPageList = (query: PageQuery<OutOfStockCondition>) =>
  $_http.post<PageResult<OutOfStockVo>>('outOfStock/pageList', query)

/** How many lines fit the condition. */
export const getOrderCount = (condition: OutOfStockCondition) =>
  $_http.post<number>('outOfStock/orderCount', condition)
