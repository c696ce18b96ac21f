import type { DictEntry } from '@/records/app'
import type { PageQuery, PageResult } from '@/records/page'
import type { ToolEntry, ToolTips } from '@/records/tool'
import type { WorkbenchTotals } from '@/records/workbench'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/app/workBench/${operation}`)

export const totalBySalesman = () => $_http.get<WorkbenchTotals>(path('totalBySalesman'))

/** Of the last 30 days. */
export const monthTotalBySalesman = () => $_http.get<WorkbenchTotals>(path('monthTotalBySalesman'))

/** How many messages are unread. */
export const unreadMessages = () => $_http.get<number>(servicePath('lht/websiteMsg/statistics'))

/** The user's tools as JSON text, empty when he has saved none; `key` is the number of places. */
export const getTool = (places: { key: number }) =>
  $_http.get<{ value?: string }>(path('getTool'), places)

export const saveTool = (tools: { key: null, value: string }) =>
  $_http.post(path('saveTool'), tools)

export const getAllTool = () => $_http.get<ToolEntry[]>(path('getAllTool'))

export const getToolTip = () => $_http.get<ToolTips | null>(path('getToolTip'))

/** No more proposals to replace a tool. */
export const ignoreToolTip = () => $_http.get(path('ignoreToolTip'))

export const findDictDataPage = (query: PageQuery<{ dictType: string, dictLabel?: string }>) =>
  $_http.post<PageResult<DictEntry>>(servicePath('dictData/findDictDataPage'), query)
