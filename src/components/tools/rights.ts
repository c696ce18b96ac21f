import type { ToolEntry } from '@/records/tool'
import type { PermissionResource } from '@/records/user'

/** The tools that the rights in the permission tree allow. A tool without a right of its own is for everybody. */
export function allowedTools<Tool extends Pick<ToolEntry, 'auth'>>(tools: Tool[], pages: PermissionResource[] = []): Tool[] {
  const granted = pages.flatMap(page => page.btnList ?? []).map(button => button.permissionResCode.replace('lhtApp', ''))
  return tools.filter(({ auth }) => !auth || granted.includes(auth))
}
