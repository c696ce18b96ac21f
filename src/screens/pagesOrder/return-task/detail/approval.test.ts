/*
 * Checks the texts of approvalText by laying a few changed fields over one approved step.
 */
import type { ReturnTaskApproveVo } from '@/records/after-sales/return-task'
import { expect, test } from 'vitest'
import { approvalText } from './approval'

const step: ReturnTaskApproveVo = {
  order: 1,
  isApproved: 'Y',
  approveNode: '售后',
  approveAction: '同意',
  approveReason: '',
  approve: '王',
  approveTime: '10:00',
}

// A waiting step shows the name without the time, although the base step has one. Where nobody is
// named yet, person is the empty name itself.
test.each([
  ['the start, whatever else it says', { order: 0, isApproved: 'N' }, '发起审批', '发起人：王 10:00'],
  ['a decision with a remark', { approveReason: '少一件' }, '售后 同意(备注：少一件)', '审核人：王 10:00'],
  ['a waiting step', { isApproved: 'N' }, '售后 待审核', '审核人：王'],
  ['a waiting step of nobody yet', { isApproved: 'N', approve: '' }, '售后 待审核', ''],
  ['the end', { isApproved: '', approveNode: 'End' }, '审批结束', undefined],
] as const)('%s', (_, fields, head, person) => {
  // The end returns no person at all, which toEqual takes as equal to undefined.
  expect(approvalText({ ...step, ...fields })).toEqual({ head, person })
})
