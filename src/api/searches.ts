/*
 * Keeps the user's search history on the server: entries are read by page, added singly or in a
 * batch, and removed singly or altogether.
 */
import type { SearchHistoryEntry } from '@/records/goods-search'
import type { PageQuery, PageResult } from '@/records/page'
import { $_http } from '@/core/request/client'

/**
 * A search before it is saved has no id yet; removing one needs the `userProductHistoryId` of a
 * stored entry.
 */
export type Search = Omit<SearchHistoryEntry, 'userProductHistoryId'>

export const pageUserProductHistory = (query: PageQuery) =>
  $_http.post<PageResult<SearchHistoryEntry>>('userProductHistory/pageUserProductHistory', query)

export const addUserProductHistory = (search: Search) =>
  $_http.post('userProductHistory/addUserProductHistory', search)

/**
 * The list has to be wrapped in `saveVo`, not sent bare.
 */
export const addBatchUserProductHistory = (searches: { saveVo: Search[] }) =>
  $_http.post('userProductHistory/addBatchUserProductHistory', searches)

export const removeUserProductHistory = (entry: { userProductHistoryId: string }) =>
  $_http.get('userProductHistory/removeUserProductHistory', entry)

export const removeAllUserProductHistory = () =>
  $_http.get('userProductHistory/removeAllUserProductHistory')
