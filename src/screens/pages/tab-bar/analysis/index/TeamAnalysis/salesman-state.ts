/*
 * Turns three Y/N flags into one bracketed remark and its colour, or undefined when none applies.
 */
import type { TeamSalesmanSalesVo } from '@/records/sales/team-figures'

/** Whether a salesman still takes part. */
export function salesmanState({ isTeam, isWorking, isStop }: Pick<TeamSalesmanSalesVo, 'isTeam' | 'isWorking' | 'isStop'>) {
  // The first match wins: someone both out of the team and frozen reads 离团.
  if (isTeam === 'Y')
    return { text: '(离团)', colour: 'var(--warning)' }
  if (isWorking === 'N')
    return { text: '(离职)', colour: 'var(--danger)' }
  return isStop === 'Y' ? { text: '(冻结)', colour: '#0b76a0' } : undefined
}
