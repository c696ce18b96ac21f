import type { CreditProcess, Party } from './process'
import type { ApprovalForm } from '@/components/approval-form/form'
import type { FormData } from '@/records/approval/approval-form'
import { ref, shallowRef } from 'vue'
import { approvalLogin, saveDraft, submitProcess } from '@/api/approval/approval'
import { collect } from '@/components/approval-form/collect'
import { usePage } from '@/core/navigation'
import { pageAddress } from '@/core/page-address'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { useSendOnce } from '@/core/sending/send-once'
import { useUntilBack } from '@/core/sending/until-back'
import { refuse } from './process'

const longestName = 200

const applications = 'pagesMemSetting/credit-application/index'

interface Surroundings {
  form: ApprovalForm
  process: CreditProcess
  /** Waits for attachments on their way; false when one is missing. */
  isReady: () => Promise<boolean>
  /** The credit accounts of the form's customer. */
  accounts: () => Promise<Party[]>
}

/** Sends the application, after a look at who will approve it, or keeps it as a draft. */
export function useSending({ form, process, isReady, accounts }: Surroundings) {
  const page = usePage()
  const sendOnce = useSendOnce()
  const untilBack = useUntilBack('申请未提交')
  /** What the next confirmation sends. */
  const application = shallowRef<FormData>()
  const isNaming = ref(false)

  /** One step at a time; a step that ends early has told the user why. */
  const alone = oneAtATime((step: () => Promise<unknown>) => step().catch(() => {}))

  /** Signs in anew first: the approval service may have ended the session while the user was filling in the form. */
  const mayBegin = () => untilBack(approvalLogin).then(isReady)

  function withSubject() {
    if (form.node.subjectRequired === 'Y' && !form.node.subject)
      refuse('主题不能为空')
    return collect(form)
  }

  async function send(request: () => Promise<unknown>, success: string) {
    const { outcome } = await sendOnce(request, {
      success,
      inDoubt: { what: '申请', place: '申请列表和草稿箱', confirmText: '查看列表', shownAt: pageAddress(applications) },
    })
    if (outcome === 'accepted')
      await page.redirect(applications)
  }

  return {
    application,
    isNaming,

    submit: () => alone(async () => {
      if (!await mayBegin())
        return
      const known = await accounts()
      const { data, errors: [error] } = withSubject()
      if (error)
        refuse(`${error.fieldShowName}不能为空`)
      application.value = await untilBack(() => process.beforePreview(data, known))
    }),

    confirm: () => alone(async () => {
      const data = application.value!
      await untilBack(() => process.check(data))
      await send(() => submitProcess(form.node, data), '提交成功')
    }),

    nameDraft: () => alone(async () => {
      if (await mayBegin() && withSubject())
        isNaming.value = true
    }),

    keepDraft: (draftName: string) => alone(async () => {
      if (!draftName)
        refuse('请输入草稿箱名称！！')
      if (draftName.length > longestName)
        refuse('草稿箱名称长度不能超过200个字符！！')
      const { data } = withSubject()
      await untilBack(() => process.check(data))
      await send(() => saveDraft(form.node, data, draftName), '保存草稿成功')
    }),
  }
}
