import type { ToolEntry } from '@/records/tool'
import { toolTable } from '@/records/tool'
import { settings } from '@/settings'

/** Only a whole web address opens in the web view. */
const indicatorsPage = () => new URL(settings.indicatorsPageAddress, location.href).href

/** Every tool as the app itself knows it. */
export const homeToolTable = (): ToolEntry[] => toolTable.map(([value, label, picture, path, auth]) =>
  ({ value, label, src: settings.toolImageBase + picture, path: path || indicatorsPage(), auth }))
