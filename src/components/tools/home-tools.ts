import type { ToolEntry } from '@/records/people/tool'
import { getTool, saveTool } from '@/api/people/tools'
import { useSendOnce } from '@/core/sending/send-once'
import { store } from '@/core/store'

/** How many tools the home holds. */
export const toolNumber = () => store.screenWidth > 600 ? 19 : 14

/** The tools of the user's home, in his order. */
export async function findHomeTools(): Promise<ToolEntry[]> {
  const { data } = await getTool({ key: toolNumber() })
  return data?.value ? JSON.parse(data.value) : []
}

/** Gives the step that saves the tools of the home: false when they could not be saved. The user has been told either way. */
export function useToolSaving() {
  const sendOnce = useSendOnce()
  return async (tools: ToolEntry[]): Promise<boolean> => {
    const { outcome } = await sendOnce(() => saveTool({ key: null, value: JSON.stringify(tools) }), { success: '保存成功' })
    return outcome === 'accepted'
  }
}
