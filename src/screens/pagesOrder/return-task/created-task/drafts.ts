/*
 * Keeps the list of server drafts beside the task that is being filled in. A blank task has the
 * list fetched at once; loading a draft hands its details to `task.takeDraft`, and deleting one
 * takes it out of the local list without another fetch. The returned `remove` and `load` catch
 * their own failures, by fetching the list again or by showing the offer again, so callers get no
 * rejection from them.
 */
import type { Task } from './task'
import type { ReturnTaskDraft } from '@/records/after-sales/return-task'
import { ref } from 'vue'
import { findOrderReturnTaskDetail, findOrderReturnTaskDraftList, removeOrderReturnTaskDraft } from '@/api/after-sales/return-tasks'
import { picturesOnTheirWay } from '@/components/photos/uploads'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'
import { shortage } from './task-rules'

/**
 * The drafts that the salesman has left on the server, offered where he begins with a blank task.
 * The user is told of failures by the requests themselves.
 */
export function useDrafts(task: Task, isBlank: boolean) {
  const page = usePage()
  const drafts = ref<ReturnTaskDraft[]>([])
  const isOffered = ref(false)

  async function offer() {
    const { data } = await findOrderReturnTaskDraftList()
    drafts.value = data ?? []
    isOffered.value = drafts.value.length > 0
  }

  async function remove({ orderReturnTaskId: id, buyersNm, updateTime }: ReturnTaskDraft) {
    const content = `确定删除${buyersNm || '未选择客户'}的草稿？\n上次保存时间：${updateTime}`
    if (!await page.dialog({ title: '提示', content, confirmText: '删除' }))
      return
    await page.behindMask(removeOrderReturnTaskDraft({ orderReturnTaskDraftId: id }))
    drafts.value = drafts.value.filter(draft => draft.orderReturnTaskId !== id)
    void $_msg('删除成功')
  }

  async function load(id: string) {
    // Photos still uploading are not yet part of the task, so `isBegun` alone would miss them and
    // they would be lost without a question.
    const replaces = task.isBegun || picturesOnTheirWay()
    if (replaces && !await page.dialog({ title: '提示', content: '当前已填写的内容将被草稿替换，是否继续？' }))
      return
    const { data } = await page.behindMask(findOrderReturnTaskDetail({ orderReturnTaskId: id }))
    task.takeDraft(data)
    // The form already holds the draft when this is shown; the dialog only explains which goods
    // fell short, so it has no cancel button.
    if (data.isPrompt === 'Y' && Number(data.promptStatue) === 0)
      await page.dialog({ ...shortage(data.promptProduct), confirmText: '我知道了', showCancel: false })
  }

  // Swallows the failure, as both callers run it without anything that could handle a rejection.
  const renew = () => offer().catch(() => {})
  if (isBlank)
    void renew()
  return {
    drafts,
    isOffered,
    // It may have been removed though no answer came.
    remove: (draft: ReturnTaskDraft) => remove(draft).catch(renew),
    load: (id: string) => load(id).catch(() => { isOffered.value = true }),
  }
}
