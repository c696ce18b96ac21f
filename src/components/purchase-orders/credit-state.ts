import { reactive } from 'vue'
import { findByersCreditInfoList } from '@/api/customers/credit'
import { latestWins } from '@/core/lists/latest-wins'
import { usePage } from '@/core/navigation'
import { $_msg } from '@/core/util/toast'

const queryFailed = '查询失败'

/** How the credit of an order's customer stands; empty until it is known. */
export function useCreditState() {
  const page = usePage()
  const ask = latestWins(findByersCreditInfoList)
  let customerNo = ''
  const credit = reactive({
    state: '',
    loading: false,
    /** No answer came. */
    failed: false,
    /** The server could not find it out. */
    hasFailed: (state = credit.state) => state === queryFailed,
    /** With every load of the order. A customer whom only the outside system knows has no number, and no credit. */
    async load(buyersNo: string) {
      if (!buyersNo)
        return
      customerNo = buyersNo
      credit.loading = true
      credit.failed = false
      const answer = await ask({ buyersNo }).catch(() => null) // the user has been told
      if (answer === undefined)
        return // a newer question is on its way
      credit.loading = false
      credit.failed = !answer
      credit.state = answer?.data?.creditState ?? credit.state
      return answer?.data?.creditState
    },
    refresh: async () => { await credit.load(customerNo) },
    /** The user asks again, and is told what has come of it. */
    async askAgain(buyersNo: string) {
      const state = await page.behindMask(credit.load(buyersNo))
      if (state !== undefined)
        void $_msg(credit.hasFailed(state) ? queryFailed : '资信已刷新')
      return state
    },
  })
  return credit
}

export type CreditState = ReturnType<typeof useCreditState>
