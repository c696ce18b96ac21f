import { computed } from 'vue'
import { findInformationList } from '@/api/messages/information'
import { pageListCount } from '@/api/purchases/purchase'
import { monthTotalBySalesman, totalBySalesman, unreadMessages } from '@/api/people/workbench'
import { findHomeTools } from '@/components/tools/home-tools'
import { useRecord } from '@/core/lists/record'
import { store } from '@/core/store'
import { findRights, refreshOrganisations, refreshTeam, refreshUser } from '@/components/user/user-data'

async function refreshUnread() {
  store.setUnreadInfoQuantity({ type: 1, value: (await unreadMessages()).data })
}

/** What the home shows besides the goods. Everything fills in as it arrives. */
export function useHomeData() {
  const today = useRecord(totalBySalesman)
  const month = useRecord(monthTotalBySalesman)
  const news = useRecord(findInformationList)
  const tools = useRecord(async () => ({ data: await findHomeTools() }))
  const rights = useRecord(findRights)
  const purchases = useRecord(pageListCount)

  const body = [today, month, news, tools]
  const refreshBody = () => Promise.all(body.map(part => part.refresh()))
  const missing = computed(() => [...body, rights].filter(part => part.state === 'failed'))

  const load = () => void Promise.allSettled([refreshUser(), refreshTeam()])

  /** The home is in front. Both steps resolve when their part has come or failed. */
  function show() {
    void refreshUnread().catch(() => {})
    void purchases.refresh()
    void refreshOrganisations().catch(() => {})
    return { rights: rights.refresh(), body: refreshBody() }
  }

  return {
    today,
    month,
    news,
    tools,
    purchases,
    /** The parts that have failed and are not being loaded again. */
    missing,

    show,
    /** The home has been chosen. */
    load,
    customerChanged: () => void refreshUser().catch(() => {}),
    /** The user has pulled the home down, or tries again after a failure. */
    askAnew() {
      load()
      show()
    },
  }
}
