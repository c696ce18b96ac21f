/*
 * Turns one approval step into the texts shown for it. The order is tested first, so a step 0 is
 * the start whatever isApproved says.
 */
import type { ReturnTaskApproveVo } from '@/records/after-sales/return-task'

/**
 * Leaves out empty and missing parts: "售后" and "" give "售后" without a trailing blank.
 */
const spaced = (...texts: (string | undefined)[]) => texts.filter(Boolean).join(' ')

/** What a step of the approval says: its head, and who it is about. */
export function approvalText({ order, isApproved, approveNode, approveAction, approveReason, approve, approveTime }: ReturnTaskApproveVo): {
  head: string
  person?: string
} {
  if (order === 0)
    return { head: '发起审批', person: `发起人：${spaced(approve, approveTime)}` }
  if (isApproved === 'Y') {
    const remark = approveReason ? `(备注：${approveReason})` : ''
    // An empty name is passed on as it is, so no label stands there without a name.
    return { head: spaced(approveNode, approveAction) + remark, person: approve && `审核人：${spaced(approve, approveTime)}` }
  }
  if (isApproved === 'N')
    return { head: spaced(approveNode, '待审核'), person: approve && `审核人：${approve}` }
  return { head: approveNode === 'End' ? '审批结束' : '' }
}
