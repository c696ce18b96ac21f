import type { DictEntry } from '@/records/app'
import type { PageQuery, PageResult } from '@/records/page'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

/** The user's tools as JSON text, empty when he has saved none; `key` is the number of places. */
export const getTool = (places: { key: number }) =>
  $_http.get<{ value?: string }>(servicePath('lht/app/workBench/getTool'), places)

export const saveTool = (tools: { key: null, value: string }) =>
  $_http.post(servicePath('lht/app/workBench/saveTool'), tools)

export const findDictDataPage = (query: PageQuery<{ dictType: string, dictLabel?: string }>) =>
  $_http.post<PageResult<DictEntry>>(servicePath('dictData/findDictDataPage'), query)
