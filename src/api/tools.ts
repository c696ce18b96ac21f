import type { ToolEntry, ToolTips } from '@/records/tool'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

const path = (operation: string) => servicePath(`lht/app/workBench/${operation}`)

/** The user's tools as JSON text, empty when he has saved none; `key` is the number of places. */
export const getTool = (places: { key: number }) =>
  $_http.get<{ value?: string }>(path('getTool'), places)

export const saveTool = (tools: { key: null, value: string }) =>
  $_http.post(path('saveTool'), tools)

export const getAllTool = () => $_http.get<ToolEntry[]>(path('getAllTool'))

export const getToolTip = () => $_http.get<ToolTips | null>(path('getToolTip'))

/** No more proposals to replace a tool. */
export const ignoreToolTip = () => $_http.get(path('ignoreToolTip'))
