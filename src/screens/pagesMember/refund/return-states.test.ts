/*
 * Checks both wordings of a return's state: one that the customers' table lacks still reads as
 * something, but stays blank in lists.
 */
import type { MemberReturnStat } from '@/records/after-sales/member-return'
import { expect, test } from 'vitest'
import { listedState, returnState } from './return-states'

test.each<[MemberReturnStat, string, string]>([
  ['FINSH', '已完成', '已完成'],
  ['FINISH', '已完成', '已完成'],
  ['CANCEL', '已撤销', '已取消'],
  ['WAIT_REFUND', '等待退款', ''],
  ['NEW' as MemberReturnStat, '退货退款', ''],
])('a return that is %s reads %s, and "%s" in lists', (stat, text, listed) => {
  expect(returnState(stat).text).toBe(text)
  expect(listedState(stat)).toBe(listed)
})
