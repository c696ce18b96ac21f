import type { FilterKey, QuickFilter } from './quick-filters'
import type { Search, SearchScope } from '@/api/goods/searches'
import { addBatchUserProductHistory, addUserProductHistory, pageUserProductHistory } from '@/api/goods/searches'
import { events } from '@/core/events'
import { useRecord } from '@/core/lists/record'
import { store } from '@/core/store'

/**
 * An entry as the phone has kept it: a text, or a search whose quick filter stands under one of several names, by the
 * version that kept it.
 */
type Entry = string | Partial<Search & Record<keyof QuickFilter, string>>

/** A search as the server keeps it. */
export function searchRecord(entry: Entry): Search {
  const { searchFiled = '', ...filter } = typeof entry === 'string' ? { searchFiled: entry } : entry
  return {
    searchFiled,
    searchKey: filter.key || filter.searchKey || '',
    searchLabel: filter.label || filter.searchLabel || '',
    searchValue: filter.value || filter.searchValue || '',
  }
}

/** The filter of a kept search, if it had one. */
export const filterOf = ({ searchKey, searchLabel, searchValue }: Search): QuickFilter | undefined =>
  searchKey ? { key: searchKey as FilterKey, label: searchLabel, value: searchValue } : undefined

const keep = (search: Parameters<typeof addUserProductHistory>[0]) =>
  void addUserProductHistory(search).then(() => events.emit('searchUpdate'), () => {})

/** The user's searches, on every phone of his. A search for nothing is not kept; the search itself waits for no answer. */
export function rememberSearch(text: string, filter?: QuickFilter) {
  if (text || filter)
    keep(searchRecord({ searchFiled: text, ...filter }))
}

/** The same for a search in the cloud-procurement zone, which knows texts only. */
export function rememberZoneSearch(text: string) {
  if (text)
    keep({ searchFiled: text, isLcApp: 'Y' })
}

/** Sends the searches that the phone has kept to the server. They stay on the phone until the server has taken them. */
async function handOver() {
  if (!store.searchHistory.length)
    return
  try {
    await addBatchUserProductHistory({ saveVo: store.searchHistory.map(searchRecord) })
    store.changeSearchHistory({ val: '', type: 2 })
  }
  catch {}
}

export const useSearchHistory = (scope: SearchScope) => useRecord(async () => {
  if (!scope.isLcApp)
    await handOver()
  const { data } = await pageUserProductHistory({ pageNum: 1, pageSize: 10, condition: scope })
  return { data: data.records }
})
