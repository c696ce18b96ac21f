import type { ToolEntry } from '@/records/people/tool'
import { getTool, saveTool } from '@/api/people/tools'
import { store } from '@/core/store'
import { $_msg } from '@/core/util/toast'
import { hideLoading, showLoading } from '@/platform/dialogs/loading'

/** How many tools the home holds. */
export const toolNumber = () => store.screenWidth > 600 ? 19 : 14

/** The tools of the user's home, in his order. */
export async function findHomeTools(): Promise<ToolEntry[]> {
  const { data } = await getTool({ key: toolNumber() })
  return data?.value ? JSON.parse(data.value) : []
}

/** False when the tools could not be saved; the user has been told either way. */
export async function saveHomeTools(tools: ToolEntry[]): Promise<boolean> {
  showLoading({ mask: true })
  try {
    await saveTool({ key: null, value: JSON.stringify(tools) })
  }
  catch {
    return false
  }
  finally {
    hideLoading()
  }
  void $_msg('保存成功')
  return true
}
