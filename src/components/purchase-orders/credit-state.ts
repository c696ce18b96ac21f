import { reactive } from 'vue'
import { findByersCreditInfoList } from '@/api/customers/credit'
import { latestWins } from '@/core/lists/latest-wins'
import { $_msg } from '@/core/util/toast'
import { behindMask } from '@/platform/dialogs/loading'

const failed = '查询失败'

/** How the credit of an order's customer stands; empty until it is known. */
export function useCreditState() {
  const ask = latestWins(findByersCreditInfoList)
  const credit = reactive({
    state: '',
    hasFailed: (state = credit.state) => state === failed,
    /** With every load of the order. */
    async load(buyersNo: string) {
      const answer = await ask({ buyersNo }).catch(() => undefined) // the user has been told
      credit.state = answer?.data?.creditState ?? credit.state
      return answer?.data?.creditState
    },
    /** The user asks again, and is told what has come of it. */
    async askAgain(buyersNo: string) {
      const state = await behindMask(credit.load(buyersNo))
      if (state !== undefined)
        void $_msg(credit.hasFailed(state) ? failed : '资信已刷新')
      return state
    },
  })
  return credit
}

export type CreditState = ReturnType<typeof useCreditState>
