import type { ApproveStat } from '@/records/customers/customer'

/** How far the opening of an account has come, as promoters are told. */
export const openingStates = [
  { code: 'WAIT_APPROVE', name: '待审核', tone: 'warning' },
  { code: 'APPROVE_SUCCESS', name: '开户成功', tone: 'success' },
  { code: 'APPROVE_FAILURE', name: '开户驳回', tone: 'danger' },
] as const

export const openingState = ({ approveStat }: { approveStat?: ApproveStat }) =>
  openingStates.find(({ code }) => code === approveStat)
