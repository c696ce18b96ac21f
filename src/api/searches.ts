import type { SearchHistoryEntry } from '@/records/goods-search'
import type { PageQuery, PageResult } from '@/records/page'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const historyPath = (operation: string) => servicePath(`userProductHistory/${operation}`)

export type Search = Omit<SearchHistoryEntry, 'userProductHistoryId'>

export const pageUserProductHistory = (query: PageQuery) =>
  $_http.post<PageResult<SearchHistoryEntry>>(historyPath('pageUserProductHistory'), query)

export const addUserProductHistory = (search: Search) =>
  $_http.post(historyPath('addUserProductHistory'), search)

export const addBatchUserProductHistory = (searches: { saveVo: Search[] }) =>
  $_http.post(historyPath('addBatchUserProductHistory'), searches)

export const removeUserProductHistory = (entry: { userProductHistoryId: string }) =>
  $_http.get(historyPath('removeUserProductHistory'), entry)

export const removeAllUserProductHistory = () =>
  $_http.get(historyPath('removeAllUserProductHistory'))
