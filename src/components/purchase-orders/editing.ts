import { readonly, ref } from 'vue'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { useSendOnce } from '@/core/sending/send-once'
import { giveBackBriefly, giveBack as giveBackUnseen } from './give-back'
import { useBackToList } from './next-purchase'

const title = '取消采购单处理'

/** What leaving a page means, in its own words. */
export const leavingQuestions = {
  system: { title, content: '离开采购详情页面将使采购单解除锁定状态,相关业务人员可处理,请知晓!' },
  external: { title, content: '您正在处理采购单，是否要放弃本次处理？点击放弃来退出本次处理。', confirmText: '放弃', showClose: true },
}

/** Nobody has to stay for a lock that can't be given back: the server ends it by itself. */
const mayBeLocked = { title, content: '采购单可能仍处于锁定状态，稍后会自动解锁。是否仍要离开？', confirmText: '仍要离开' }

/**
 * The order's lock, as a page holds it that works on the order. While `isEditing`, every way back asks first and then
 * gives the lock back; where that fails, the user says whether he stays.
 */
export function useEditing(
  purchaseOrderId: string,
  { isEditing: begins, question }: { isEditing: boolean, question: keyof typeof leavingQuestions },
) {
  const page = usePage()
  const send = useSendOnce()
  const isEditing = ref(begins)

  /** The order is no longer locked for the user; the page closes. */
  function leave() {
    isEditing.value = false
    page.back()
  }

  /** Gives the lock back; without a question where everything has been done. */
  async function giveBack() {
    const { outcome } = await send(() => giveBackBriefly(purchaseOrderId), { success: '操作成功' })
    if (outcome === 'accepted' || await page.dialog(mayBeLocked))
      leave()
  }

  const askToLeave = oneAtATime(async () => {
    if (await page.dialog(leavingQuestions[question]))
      await giveBack()
  })

  // A page above it may lead elsewhere and close them all.
  page.onUnload(() => isEditing.value && giveBackUnseen(purchaseOrderId))
  useBackToList()
  page.onBack(() => {
    if (isEditing.value)
      void askToLeave()
    return !isEditing.value
  })

  return {
    isEditing: readonly(isEditing),
    /** The user turns out to hold the lock already. */
    begin: () => { isEditing.value = true },
    /** After a submission, which has ended the lock. */
    leave,
    giveBack,
  }
}
