import type { ToolEntry, ToolTips } from '@/records/people/tool'

export interface ToolChange {
  /** Key of the home's tool that is rarely used. */
  rare?: string
  /** The one that should take its place. */
  better: ToolEntry
}

/** What the tips propose for the home; nothing when the better tool is there already or the user may not use it. */
export function proposedChange(tips: ToolTips['toolTipList'], home: ToolEntry[], usable: ToolEntry[]): ToolChange | undefined {
  const named = (isCommon: boolean) => tips.findLast(tip => (tip.isCommonUse === 'Y') === isCommon)?.value
  const better = usable.find(tool => tool.value === named(false))
  if (!better || home.some(tool => tool.value === better.value))
    return undefined
  return { better, rare: named(true) }
}

export const replaceTool = (home: ToolEntry[], key: string, tool: ToolEntry): ToolEntry[] =>
  home.map(known => known.value === key ? tool : known)

/** Whether the installed app is too old for a tool. Versions are compared part by part: 2.10 comes after 2.9. */
export const needsNewerApp = (toolVersion: string | undefined, installed: string): boolean =>
  Boolean(toolVersion) && toolVersion!.localeCompare(installed, undefined, { numeric: true }) > 0
