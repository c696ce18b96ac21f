import type { OrderNumberVo } from '@/records/order-list'
import { shallowRef } from 'vue'
import { myPageOrderNumber } from '@/api/orders'
import { findTeamByLeaderId } from '@/api/team'
import { getOrgNameList } from '@/api/user'
import { latestWins } from '@/core/lists/latest-wins'
import { CallDropped } from '@/core/request/in-flight'
import { store } from '@/core/store'
import { useLastAnswer } from '@/screens/pages/tab-bar/salesman/index/last-answer'
import { refreshUser } from '@/screens/pages/tab-bar/salesman/index/user'

/** The tabs share a page, and a page asks a path only once at a time: what another tab has just asked goes first. */
async function inTurn<Answer>(request: () => Promise<Answer>): Promise<Answer> {
  try {
    return await request()
  }
  catch (reason) {
    if (!(reason instanceof CallDropped) || reason.reason !== 'already in flight')
      throw reason
    await new Promise(resolve => setTimeout(resolve, 200))
    return inTurn(request)
  }
}

/** Everything that the tab asks the server. The user himself is in the store. */
export function useMeData(salesmanId: () => string | undefined) {
  const organisations = useLastAnswer(() => inTurn(getOrgNameList))
  const team = useLastAnswer(async () => {
    const answer = await inTurn(() => findTeamByLeaderId({ salesmanId: salesmanId() ?? '', isMemberView: 'Y' }))
    store.setTeamInfo(answer.data)
    return answer
  })

  const orderCounts = shallowRef<OrderNumberVo>()
  const countOrders = latestWins(myPageOrderNumber)

  async function refreshCounts() {
    try {
      orderCounts.value = (await countOrders({ isMyOrder: 'Y' }))?.data
    }
    catch (reason) {
      // Old counts would pass for today's.
      orderCounts.value = undefined
      console.warn('order counts', reason)
    }
  }

  return {
    organisations: organisations.data,
    team: team.data,
    orderCounts,
    refresh() {
      void refreshCounts()
      void team.refresh()
      void refreshUser().catch(() => {})
      void organisations.refresh()
    },
  }
}
