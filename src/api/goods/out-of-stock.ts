import type { OutOfStockCondition, OutOfStockVo } from '@/records/goods/out-of-stock'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask } from '@/core/client'

export const outOfStockPageList = (query: PageQuery<OutOfStockCondition>) =>
  ask.post<PageResult<OutOfStockVo>>('outOfStock/pageList', query)

/** How many lines fit the condition. */
export const getOrderCount = (condition: OutOfStockCondition) =>
  ask.post<number>('outOfStock/orderCount', condition, { isCount: true })
