/*
 * Checks how a reply step is put into words for the signed-in user, and in which states a
 * complaint can still be answered.
 */
import type { ComplaintReplyStep } from '@/records/customers/complaint'
import { expect, test } from 'vitest'
import { contentOf, isOpen, routeOf, speakerOf } from './handling'

// Each row ends with speaker, route and content as the user "sales" reads them. His own CLOSE
// doesn't read "我", because closing steps skip that case and are named by their path. AUTO_CLOSE
// shows its fixed text even though "超时" was sent along.
test.each<[string, ComplaintReplyStep['operation'], ComplaintReplyStep['complaintPath'], string, string[]]>([
  ['sales', 'ACCEPT_REPLY', 'COMPANY', '已处理', ['我', '投诉反馈到商家', '已处理']],
  ['sales', 'CLOSE', 'COMPANY', '', ['商家客服助手', '投诉反馈到商家', '投诉已关闭']],
  ['李明', 'ACCEPT_REPLY', 'BUYER', '谢谢', ['李明', '', '谢谢']],
  ['李明', 'CLOSE', 'BUYER', '', ['客户', '', '投诉已关闭']],
  ['客服', 'TRANSFER', 'PLATFORM', '', ['平台服务助手', '投诉反馈到平台', '投诉已转交给商家处理']],
  ['system', 'AUTO_CLOSE', 'PLATFORM', '超时', ['平台服务助手', '', '平台自动关闭']],
])('%s: %s from %s', (operator, operation, complaintPath, replyContent, shown) => {
  const step = { complaintReplyId: '1', operator, operation, complaintPath, replyContent, isRead: 'Y', operateTime: '' } as const
  expect([speakerOf(step, 'sales'), routeOf(step), contentOf(step)]).toEqual(shown)
})

// An empty status can't be answered either, just like the two closed ones.
test.each([
  ['处理中', true],
  ['自动关闭', false],
  ['已关闭', false],
  ['', false],
])('a complaint "%s" can be answered: %s', (complaintStatus, open) => {
  expect(isOpen({ complaintStatus })).toBe(open)
})
