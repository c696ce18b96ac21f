import type { OrderNumberVo } from '@/records/orders/order-list'
import { shallowRef } from 'vue'
import { myPageOrderNumber } from '@/api/orders/orders'
import { findTeamByLeaderId } from '@/api/people/team'
import { latestWins } from '@/core/lists/latest-wins'
import { useRecord } from '@/core/lists/record'
import { store } from '@/core/store'
import { refreshOrganisations, refreshUser } from '@/components/user/user-data'

/** Everything that the tab asks the server. The user himself is in the store. */
export function useMeData(salesmanId: () => string | undefined) {
  const team = useRecord(async () => {
    const answer = await findTeamByLeaderId({ salesmanId: salesmanId() ?? '', isMemberView: 'Y' })
    // A member sees his team here; for the rest of the app only its leader has one.
    store.setTeamInfo(answer.data?.isLeader === 'Y' ? answer.data : null)
    return answer
  })

  const orderCounts = shallowRef<OrderNumberVo>()
  const countOrders = latestWins(myPageOrderNumber, refreshCounts)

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
    team,
    orderCounts,
    refresh() {
      void refreshCounts()
      void team.refresh()
      void refreshUser().catch(() => {})
      void refreshOrganisations().catch(() => {})
    },
  }
}
