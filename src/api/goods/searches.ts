import type { SearchHistoryEntry } from '@/records/goods/goods-search'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'
import { quietly } from '@/core/request/manner'

export type Search = Omit<SearchHistoryEntry, 'userProductHistoryId'>

/** The searches in the cloud-procurement zone are kept apart from those in the goods catalogue. */
export interface SearchScope { isLcApp?: 'Y' }

export const pageUserProductHistory = (query: PageQuery<SearchScope>) =>
  $_http.post<PageResult<SearchHistoryEntry>>('userProductHistory/pageUserProductHistory', query)

/** What could not be remembered has been found all the same: the user hears of no failure. */
export const addUserProductHistory = (search: Search | SearchScope & Pick<Search, 'searchFiled'>) =>
  quietly(() => $_http.post('userProductHistory/addUserProductHistory', search))

export const addBatchUserProductHistory = (searches: { saveVo: Search[] }) =>
  quietly(() => $_http.post('userProductHistory/addBatchUserProductHistory', searches))

export const removeUserProductHistory = (entry: SearchScope & { userProductHistoryId: string }) =>
  $_http.get('userProductHistory/removeUserProductHistory', entry)

export const removeAllUserProductHistory = (scope: SearchScope) =>
  $_http.get('userProductHistory/removeAllUserProductHistory', scope)
