import type { SearchHistoryEntry } from '@/records/goods/goods-search'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask, change } from '@/core/client'

export type Search = Omit<SearchHistoryEntry, 'userProductHistoryId'>

/** The searches in the cloud-procurement zone are kept apart from those in the goods catalogue. */
export interface SearchScope { isLcApp?: 'Y' }

export const pageUserProductHistory = (query: PageQuery<SearchScope>) =>
  ask.post<PageResult<SearchHistoryEntry>>('userProductHistory/pageUserProductHistory', query)

/** What could not be remembered has been found all the same: the user hears of no failure. */
export const addUserProductHistory = (search: Search | SearchScope & Pick<Search, 'searchFiled'>) =>
  change.post('userProductHistory/addUserProductHistory', search, { isQuiet: true })

export const addBatchUserProductHistory = (searches: { saveVo: Search[] }) =>
  change.post('userProductHistory/addBatchUserProductHistory', searches, { isQuiet: true })

export const removeUserProductHistory = (entry: SearchScope & { userProductHistoryId: string }) =>
  change.get('userProductHistory/removeUserProductHistory', entry)

export const removeAllUserProductHistory = (scope: SearchScope) =>
  change.get('userProductHistory/removeAllUserProductHistory', scope)
