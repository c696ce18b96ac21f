import type { Task } from './task'
import type { ReturnTaskDraft } from '@/records/after-sales/return-task'
import { ref } from 'vue'
import { findOrderReturnTaskDetail, findOrderReturnTaskDraftList, removeOrderReturnTaskDraft } from '@/api/after-sales/return-tasks'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'
import { shortage } from './task-rules'

/**
 * The drafts that the salesman has left on the server, offered once the page is ready.
 * The user is told of failures by the requests themselves.
 */
export function useDrafts(task: Task, ready: Promise<void>) {
  const page = usePage()
  const drafts = ref<ReturnTaskDraft[]>([])
  const isOffered = ref(false)

  async function offer() {
    const { data } = await findOrderReturnTaskDraftList()
    drafts.value = data ?? []
    isOffered.value = drafts.value.length > 0
  }

  /** For a user who doesn't know whether there are any. */
  async function show() {
    await behindMask(offer())
    if (!isOffered.value)
      void $_msg('草稿箱中没有草稿，请重新保存')
  }

  async function remove(id: string) {
    await behindMask(removeOrderReturnTaskDraft({ orderReturnTaskDraftId: id }))
    drafts.value = drafts.value.filter(draft => draft.orderReturnTaskId !== id)
    void $_msg('删除成功')
  }

  async function load(id: string) {
    const { data } = await behindMask(findOrderReturnTaskDetail({ orderReturnTaskId: id }))
    task.takeDraft(data)
    if (data.isPrompt === 'Y' && Number(data.promptStatue) === 0)
      await page.unlessClosed(() => dialog({ ...shortage(data.promptProduct), confirmText: '我知道了', showCancel: false }))
  }

  const renew = () => offer().catch(() => {})
  void ready.then(renew)
  return {
    drafts,
    isOffered,
    show,
    // It may have been removed though no answer came.
    remove: (id: string) => remove(id).catch(renew),
    load: (id: string) => load(id).catch(() => { isOffered.value = true }),
  }
}
