import { findInformationList } from '@/api/information'
import { pageListCount } from '@/api/purchase'
import { getOrgNameList } from '@/api/user'
import { monthTotalBySalesman, totalBySalesman, unreadMessages } from '@/api/workbench'
import { findHomeTools } from '@/components/tools/home-tools'
import { useLastAnswer } from '@/core/lists/last-answer'
import { store } from '@/core/store'
import { findRights, refreshTeam, refreshUser } from '@/components/user/user-data'

async function refreshUnread() {
  store.setUnreadInfoQuantity({ type: 1, value: (await unreadMessages()).data })
}

/** What the home shows besides the goods. Everything fills in as it arrives. */
export function useHomeData() {
  const today = useLastAnswer(totalBySalesman)
  const month = useLastAnswer(monthTotalBySalesman)
  const news = useLastAnswer(findInformationList)
  const tools = useLastAnswer(async () => ({ data: await findHomeTools() }))
  const rights = useLastAnswer(findRights)
  const purchases = useLastAnswer(pageListCount)
  const organisations = useLastAnswer(getOrgNameList)

  const refreshBody = () => Promise.all([today, month, news, tools].map(part => part.refresh()))

  return {
    today: today.data,
    month: month.data,
    news: news.data,
    tools: tools.data,
    rights: rights.data,
    purchases: purchases.data,
    organisations: organisations.data,

    /** The home is in front. Both steps resolve when their part has come or failed. */
    show() {
      void refreshUnread().catch(() => {})
      void purchases.refresh()
      void organisations.refresh()
      return { rights: rights.refresh(), body: refreshBody() }
    },
    /** The home has been chosen. */
    load: () => void Promise.allSettled([refreshUser(), refreshTeam()]),
    customerChanged: () => void refreshUser().catch(() => {}),
    /** The user has pulled the home down. */
    pulled: () => void Promise.allSettled([refreshUser(), refreshUnread(), rights.refresh(), refreshBody()]),
  }
}
