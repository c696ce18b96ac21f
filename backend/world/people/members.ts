/*
 * Builds what a leader sees of a team: the list of its members and the profile of a single one.
 * Name and standing come from the salesman, phone and user id from the account that works as him,
 * activity from page visits and sales from sold lines. The list is worked out in numbers first and
 * turned into display text only at the end.
 */
import type { MemberProfile, TeamMember } from '../../../src/records/people/team-member.ts'
import type { World } from '../world.ts'
import type { Salesman, Team } from './people.ts'
import { customersServedBy } from '../customers/last-orders.ts'
import { saleableGoods } from '../goods/saleable.ts'
import { yuan } from '../money.ts'
import { amountOf } from '../sales/sales-figures.ts'
import { soldByStaff } from '../sales/sold-lines.ts'
import { periodOf } from '../sales/time-frames.ts'
import { DAY, midnight } from '../time.ts'
import { organisationOf } from './organisations.ts'
import { pageVisits } from './page-visits.ts'
import { isExpired } from './standing.ts'

/**
 * Undefined when no account works as the salesman; callers then fall back to empty text.
 */
const accountOf = (world: World, { salesmanId }: Salesman) => world.accounts.find(account => account.salesmanId === salesmanId)

/** When each account last opened a page. */
function lastVisits(world: World): Map<string, number> {
  const visits = new Map<string, number>()
  // Math.max keeps the latest visit whatever the order in which the visits are stored.
  for (const { loginId = '', opened } of world.of(pageVisits).values()) visits.set(loginId, Math.max(opened, visits.get(loginId) ?? 0))
  return visits
}

function activityText(visited = 0): string {
  // Counts back from the last midnight and rounds up. A visit at 10:00 two days ago lies 38 hours
  // before midnight, which gives 2; one made today gives zero or less. With no visit the time is
  // 0, far beyond 30 days.
  const days = Math.ceil((midnight() - visited) / DAY)
  if (days <= 0) return '今日活跃'
  return days <= 30 ? `${days}天前活跃` : '30天内未活跃'
}

/**
 * The keys are the values that sortField may take, so renaming one breaks the sorting. All three
 * put the highest first.
 */
const orders = {
  activeDays: (one: Member, other: Member) => other.visited - one.visited,
  todaySales: (one: Member, other: Member) => other.today - one.today,
  monthSales: (one: Member, other: Member) => other.month - one.month,
}

interface Member { salesman: Salesman, visited: number, today: number, month: number }

/** The members of a team that fit, with what they have sold. */
export function teamMembers(world: World, viewerId: string, team: Team, { searchField = '', sortField = '' }): TeamMember[] {
  const visits = lastVisits(world)
  const sales = (salesmanId: string, frame: 'TODAY' | 'MONTH') => amountOf(soldByStaff(world, [salesmanId], periodOf(frame)))
  // An empty search fits everyone, as each text includes the empty string.
  const members = world.salesmen.filter(salesman => salesman.teamId === team.teamId
    && [salesman.salesmanName, accountOf(world, salesman)?.mobile ?? ''].some(text => text.includes(searchField.trim())))
    .map((salesman): Member => ({
      salesman,
      visited: visits.get(accountOf(world, salesman)?.loginId ?? '') ?? 0,
      today: sales(salesman.salesmanId, 'TODAY'),
      month: sales(salesman.salesmanId, 'MONTH'),
    }))
  // Must come before the mapping below, where sales and activity become text that no longer sorts
  // by size. Without a known sortField the order of world.salesmen stays.
  if (sortField in orders) members.sort(orders[sortField as keyof typeof orders])
  return members.map(({ salesman, visited, today, month }) => ({
    memberSalesmanId: salesman.salesmanId,
    salesmanType: salesman.memberType,
    memberUserId: accountOf(world, salesman)?.userId ?? '',
    memberSalesmanName: salesman.salesmanName,
    phone: accountOf(world, salesman)?.mobile ?? '',
    todaySales: yuan(today),
    monthSales: yuan(month),
    activeDays: activityText(visited),
    isMe: salesman.salesmanId === viewerId ? 'Y' : 'N',
    isLeader: salesman.salesmanId === team.leaderId ? 'Y' : 'N',
    isStop: salesman.isFrozen ? 'Y' : 'N',
  }))
}

/**
 * Customers and goods are counted within the given organisation only, so the same salesman may
 * show other numbers elsewhere. Without a team he is no leader, and an unknown orgId throws in
 * organisationOf.
 */
export function memberProfile(world: World, salesman: Salesman, orgId: string): MemberProfile {
  const account = accountOf(world, salesman)
  const team = world.teams.find(team => team.teamId === salesman.teamId)
  return {
    salesmanId: salesman.salesmanId,
    salesmanType: salesman.memberType,
    userId: account?.userId ?? '',
    salesmanName: salesman.salesmanName,
    salesmanContactTel: account?.mobile ?? '',
    employeeNo: salesman.erpCode,
    erpCode: salesman.erpCode,
    orgNm: organisationOf(orgId).orgNm,
    teamId: team?.teamId,
    teamNm: team?.teamName,
    isLeader: team?.leaderId === salesman.salesmanId ? 'Y' : 'N',
    cooperateTime: salesman.cooperateTime,
    isExpire: isExpired(salesman) ? 'Y' : 'N',
    isStop: salesman.isFrozen ? 'Y' : 'N',
    customNum: customersServedBy(world, orgId, salesman.salesmanId).length,
    productNum: saleableGoods(world, orgId, salesman).length,
  }
}
