import type { ComplaintReplyStep, ComplaintVo } from '@/records/customers/complaint'

/** Only an open complaint can be answered. */
export const isOpen = ({ complaintStatus }: Pick<ComplaintVo, 'complaintStatus'>) =>
  Boolean(complaintStatus) && !['自动关闭', '已关闭'].includes(complaintStatus)

/** Who has done the step, as the signed-in user reads it. */
export function speakerOf({ operator, operation, complaintPath }: ComplaintReplyStep, loginId: string): string {
  const isEnd = operation === 'CLOSE'
  if (operator === loginId && !isEnd)
    return '我'
  switch (complaintPath) {
    case 'COMPANY': return '商家客服助手'
    case 'PLATFORM': return '平台服务助手'
    case 'BUYER': return isEnd ? '客户' : operator
    default: return ''
  }
}

const routes: Partial<Record<string, string>> = { COMPANY: '投诉反馈到商家', PLATFORM: '投诉反馈到平台' }

export const routeOf = ({ operation, complaintPath }: ComplaintReplyStep) =>
  operation === 'AUTO_CLOSE' ? '' : routes[complaintPath] ?? ''

const outcomes: Partial<Record<string, string>> = { ACCEPT: '投诉已受理', TRANSFER: '投诉已转交给商家处理', CLOSE: '投诉已关闭' }

/** What was said, or else what was done. */
export const contentOf = ({ operation, replyContent }: ComplaintReplyStep) =>
  operation === 'AUTO_CLOSE' ? '平台自动关闭' : replyContent || outcomes[operation] || ''
