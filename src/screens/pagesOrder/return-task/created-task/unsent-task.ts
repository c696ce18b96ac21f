import type { Task } from './task'
import { ref } from 'vue'
import { usePage } from '@/core/navigation'
import { unsentForm, useUnsentForm } from '@/core/unsent-form'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'

/** Goes on with a task that was cut off, and keeps the present one until it is submitted or the salesman leaves it. */
export function useUnsentTask(task: Task) {
  const page = usePage()
  const left = unsentForm('returnTask')
  /** It has been submitted, and nobody knows yet what has become of it. */
  const isSent = ref(false)
  const isBegun = () => Object.keys(task.form).length > 0 || task.photos.length > 0
  const { drop } = useUnsentForm('returnTask', () => isBegun() ? { ...task.draft(), isSent: isSent.value } : undefined)

  page.onBack(() => {
    drop()
    return true
  })

  const isWanted = async () => !left?.isSent || dialog({
    title: '提交结果未知',
    content: '上次的退货任务可能已经提交成功。如退货任务列表中没有该任务，请继续填写并重新提交。',
    confirmText: '继续填写',
    cancelText: '新建任务',
  })

  async function goOn() {
    if (!left || !await isWanted())
      return
    task.takeDraft(left)
    void $_msg('已恢复上次填写的退货任务')
  }

  return {
    isSent,
    drop,
    /** What was cut off is there again, or not wanted. */
    ready: goOn(),
  }
}

export type UnsentTask = ReturnType<typeof useUnsentTask>
