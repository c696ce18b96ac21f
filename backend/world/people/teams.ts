import type { World } from '../world.ts'
import type { Salesman, Team } from './people.ts'

/** Whether he leads the team, or one above it. */
export function leadsTeam(world: World, salesmanId: string, teamId?: string): boolean {
  const team = world.teams.find(team => team.teamId === teamId)
  return Boolean(team) && (team!.leaderId === salesmanId || leadsTeam(world, salesmanId, team!.aboveId))
}

/** The teams that he looks after, his own first. */
export const teamsUnder = (world: World, salesmanId: string): Team[] =>
  world.teams
    .filter(team => leadsTeam(world, salesmanId, team.teamId))
    .sort((one, other) => Number(other.leaderId === salesmanId) - Number(one.leaderId === salesmanId))

export const membersOf = ({ salesmen }: World, teamId: string): Salesman[] => salesmen.filter(salesman => salesman.teamId === teamId)

/** The salesmen whom a leader looks after, himself among them. A user who leads nobody is the only one. */
export const salesmenUnder = (world: World, salesmanId: string): string[] =>
  [...new Set([
    salesmanId,
    ...teamsUnder(world, salesmanId).flatMap(team => membersOf(world, team.teamId)).map(member => member.salesmanId),
  ])]
