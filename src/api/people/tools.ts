import type { ToolEntry, ToolTips } from '@/records/people/tool'
import { $_http } from '@/core/client'

/** The user's tools as JSON text, empty when he has saved none; `key` is the number of places. */
export const getTool = (places: { key: number }) =>
  $_http.get<{ value?: string }>('lht/app/workBench/getTool', places)

export const saveTool = (tools: { key: null, value: string }) =>
  $_http.post('lht/app/workBench/saveTool', tools)

export const getAllTool = () => $_http.get<ToolEntry[]>('lht/app/workBench/getAllTool')

export const getToolTip = () => $_http.get<ToolTips | null>('lht/app/workBench/getToolTip')

/** No more proposals to replace a tool. */
export const ignoreToolTip = () => $_http.get('lht/app/workBench/ignoreToolTip')
