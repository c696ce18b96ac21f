import type { LineTermination } from '@/records/purchase-handling'

export const reasons = ['补点计划', '资质过期', '超账期或额度不足', '其他'] as const

export type Reason = typeof reasons[number]

export type Termination = Pick<LineTermination, 'cancelMsg' | 'isConfirmFlag'>

interface Answers {
  reason: Reason
  text: string
  /** One of the lines is ordered by itself unless it is ended: no reason is chosen for it. */
  isAwaited: boolean
}

export const hasReason = ({ reason, text, isAwaited }: Answers) => isAwaited || reason !== '其他' || text.trim() !== ''

export const terminationOf = ({ reason, text, isAwaited }: Answers): Termination => isAwaited
  ? { cancelMsg: text, isConfirmFlag: 'Y' }
  : { cancelMsg: `${reason}${text}`, isConfirmFlag: 'N' }
