import type { ToolEntry, ToolTips } from '@/records/people/tool'
import { ask, change } from '@/core/client'

/** The user's tools as JSON text, empty when he has saved none; `key` is the number of places. */
export const getTool = (places: { key: number }) =>
  ask.get<{ value?: string }>('lht/app/workBench/getTool', places)

export const saveTool = (tools: { key: null, value: string }) =>
  change.post('lht/app/workBench/saveTool', tools)

export const getAllTool = () => ask.get<ToolEntry[]>('lht/app/workBench/getAllTool')

export const getToolTip = () => ask.get<ToolTips | null>('lht/app/workBench/getToolTip')

/** No more proposals to replace a tool. */
export const ignoreToolTip = () => change.get('lht/app/workBench/ignoreToolTip')
