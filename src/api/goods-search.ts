/*
 * Supports the goods search: it suggests keywords, offers filters, counts what a condition would
 * leave and keeps the user's search history. The same `GoodsCondition` goes to the filter lookup
 * and to the count, so both speak of the same selection. History calls use an address prefix of
 * their own.
 */
import type { GoodsCondition } from '@/records/goods-condition'
import type { DosageGroup, FilterOptions, KeywordSuggestions, SearchHistoryEntry } from '@/records/goods-search'
import type { PageQuery, PageResult } from '@/records/page'
import { $_api, servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

/**
 * Puts the operation behind the goods prefix, so `path('hotKey')` asks `servicePath` for
 * `lht/product/hotKey`.
 */
const path = (operation: string) => servicePath(`lht/product/${operation}`)
const historyPath = (operation: string) => servicePath(`userProductHistory/${operation}`)

/** What most people look for. */
export const hotKey = () => $_http.get<{ SEARCH?: string[] }>(path('hotKey'))

/**
 * The address comes whole from `$_api`, so it does not pass through `path`.
 */
export const getKeyWordList = (search: { keyword: string }) =>
  $_http.get<KeywordSuggestions>($_api.KeyWordList, search)

export const getDosageFromInfo = () =>
  $_http.get<DosageGroup[]>(servicePath('dictData/getDosageFromInfo'))

/** What the goods of a condition can be filtered by. */
export const findPageIndexConditionVo = (condition: GoodsCondition) =>
  $_http.post<FilterOptions | null>(path('findPageIndexConditionVo'), condition)

/** How many goods a condition leaves. Each count has an address of its own, so that none waits for another. */
export const countPageIndexConditionNum = (condition: GoodsCondition) =>
  $_http.post<number>(path(`countPageIndexConditionNum?time=${Date.now()}`), condition)

/** Names of makers. */
export const getManufacturer = (condition: Pick<GoodsCondition, 'isOnSale' | 'orgId' | 'searchFiled'>) =>
  $_http.post<string[]>($_api.getManufacturer, condition)

/**
 * An entry before it is stored: the history id is left out, as it is only known from entries read
 * back.
 */
export type Search = Omit<SearchHistoryEntry, 'userProductHistoryId'>

export const pageUserProductHistory = (query: PageQuery) =>
  $_http.post<PageResult<SearchHistoryEntry>>(historyPath('pageUserProductHistory'), query)

export const addUserProductHistory = (search: Search) =>
  $_http.post(historyPath('addUserProductHistory'), search)

/**
 * The list has to be wrapped in `saveVo`; a bare array does not fit this call.
 */
export const addBatchUserProductHistory = (searches: { saveVo: Search[] }) =>
  $_http.post(historyPath('addBatchUserProductHistory'), searches)

/**
 * Takes the id that `pageUserProductHistory` gives with each entry.
 */
export const removeUserProductHistory = (entry: { userProductHistoryId: string }) =>
  $_http.get(historyPath('removeUserProductHistory'), entry)

/**
 * Sends no id or condition, so it cannot be limited to some of the entries.
 */
export const removeAllUserProductHistory = () =>
  $_http.get(historyPath('removeAllUserProductHistory'))
