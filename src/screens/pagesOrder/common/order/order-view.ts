import type { StateChoice } from '@/components/orders/order-states'
import type { LoggedPage } from '@/core/visits/activity-log'
import type { OrderQueryCondition } from '@/records/orders/order-list'

type Query = Partial<Record<string, string>>

/** Whose orders the page shows, by what it was opened with. */
export interface OrderView {
  /** A leader looks at his team. */
  isTeam: boolean
  /** It begins with the served customer, else with all. */
  isForServed: boolean
  /** A customer can be searched for by name. */
  findsCustomers: boolean
  startsOffline: boolean
  /** The state it begins with. */
  state: StateChoice
  /** Narrows the condition of every request. */
  scope: OrderQueryCondition
}

export function orderView(query: Query): OrderView {
  const { pageType, source, salesmanId, salesmanType, memberUserId, teamId, processStatCode, memberStatus, isLeader, leaderAudit } = query
  const isTeam = source === 'team'
  const view: OrderView = {
    isTeam,
    isForServed: false,
    findsCustomers: pageType === 'ALL',
    startsOffline: false,
    state: (processStatCode ?? memberStatus ?? '') as StateChoice,
    scope: { leaderAudit: 'N', ...isTeam && { isTeamLeader: 'Y' } },
  }
  if (salesmanId && salesmanType) {
    const member = { mUserType: salesmanType, mSalesmanId: salesmanId, mUserId: memberUserId, teamId }
    return { ...view, scope: { ...view.scope, ...member } }
  }
  if (isLeader)
    return { ...view, scope: { ...view.scope, leaderAudit: 'Y' } }
  if (leaderAudit === 'Y')
    return { ...view, state: 'UNREVIEWED', scope: { ...view.scope, leaderAudit } }
  return { ...view, isForServed: pageType !== 'ALL', startsOffline: pageType === 'OFFLINE' }
}

/** How the activity log names the page. */
export function loggedPage({ pageType, leaderAudit }: Query): LoggedPage {
  if (pageType === 'customer')
    return { page: 'CustomerOrder', logTypeName: '客户订单' }
  return leaderAudit === 'Y'
    ? { page: 'TeamOrder', logTypeName: '团队订单审核' }
    : { page: 'AllOrder', logTypeName: '全部订单' }
}
