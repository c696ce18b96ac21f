import type { ToolEntry } from '@/records/people/tool'
import type { PermissionResource } from '@/records/people/user'
import { store } from '@/core/store'

/** The tools that the user's rights allow. A tool without a right of its own is for everybody. */
export function allowedTools<Tool extends Pick<ToolEntry, 'auth'>>(
  tools: Tool[],
  pages: PermissionResource[] = store.rights ?? [],
): Tool[] {
  const granted = pages.flatMap(page => page.btnList ?? []).map(button => button.permissionResCode.replace('lhtApp', ''))
  return tools.filter(({ auth }) => !auth || granted.includes(auth))
}
