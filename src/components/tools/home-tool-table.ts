import type { ToolEntry } from '@/records/people/tool'
import { webAddress } from '@/core/page-address'
import { toolTable } from '@/records/people/tool'
import { settings } from '@/settings'

/** Every tool as the app itself knows it. */
export const homeToolTable = (): ToolEntry[] => toolTable.map(([value, label, picture, path, auth]) =>
  ({ value, label, src: settings.toolImageBase + picture, path: path || webAddress(settings.indicatorsPageAddress), auth }))
