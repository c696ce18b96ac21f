import type { OrderQueryCondition } from '@/records/orders/order-list'
import type { SalesmanIdentity } from '@/records/people/team'

export type TeamView = 'person' | 'order'

/** The team that the page is about. */
export interface ShownTeam {
  teamId: string
  teamName: string
  /** It lies below the user's own team. */
  isJunior: boolean
}

export const teamOf = ({ teamId = '', navTitle = '', isDownTeam }: Partial<Record<string, string>>): ShownTeam =>
  ({ teamId, teamName: navTitle, isJunior: isDownTeam === 'Y' })

/** What every question about the team's orders says. */
export const teamCondition = (
  { salesmanId, saleSmanType, userId }: SalesmanIdentity,
  { teamId, isJunior }: ShownTeam,
): OrderQueryCondition =>
  ({ leaderAudit: 'Y', salesmanId, salesmanType: saleSmanType, memberUserId: userId, ...isJunior && { juniorTeamId: teamId } })
