/*
 * Checks the rules by which a purchase order's lines, checks and customer are judged and put into
 * words. Most cases call pure functions with small literals; only the ticks keep state, so the
 * steps of their test depend on their order. The last cases compare lines as they were sent with
 * the same lines as loaded later.
 */
import type { PurchaseHandleCheckVo } from '@/records/purchases/purchase-handling'
import type { PurchaseLineStatus, PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import { expect, test } from 'vitest'
import { customerMarks } from './customer-marks'
import { tipOf, verdictOf } from './handling-check'
import { useLineTicks } from './lines/line-ticks'
import { fateOf, linesTotal, remainingLines, statusText, terminations } from './lines/lines'
import { displayLength } from './remark-length'

const line = (id: string, detailStatus: PurchaseLineStatus = 'WAIT_APPROVE', confirmFlag?: PurchaseOrderItemVo['confirmFlag']) =>
  ({ purchaseOrderDetailId: id, detailStatus, confirmFlag })

test('ticks stay as the user left them while lines come anew', () => {
  const ticks = useLineTicks()
  const first = [line('a'), line('b'), line('c', 'CANCEL'), line('d', 'WAIT_APPROVE', '0')]
  ticks.renew(first)
  expect(ticks.chosen(first).map(one => one.purchaseOrderDetailId)).toEqual(['a', 'b'])
  ticks.toggle(first[0]!)
  // Line d has confirmFlag '0', so this tap must do nothing, while the one on a takes its tick
  // off.
  ticks.toggle(first[3]!)

  const later = [line('a'), line('b', 'SUBMIT_SUCCESS'), line('e')]
  ticks.renew(later)
  // a is known and stays unticked, b has been submitted and loses its tick, and e is new and gets
  // one.
  expect(ticks.chosen(later).map(one => one.purchaseOrderDetailId)).toEqual(['e'])
  ticks.toggleAll(later)
  expect(ticks.areAllTicked(later)).toBe(true)
  // Given a alone, which is ticked by now, toggleAll unticks it; e is not among the lines passed
  // and keeps its tick.
  ticks.toggleAll([later[0]!])
  expect(ticks.chosen(later), 'what is out of view stays').toEqual([later[2]])
})

// A check speaks only when its level and a fault come together: 'Y' with an empty credit list
// blocks nothing, nor does a missing licence whose level is 'N'. In the first case the licence
// blocks although credit only warns.
test.each<[PurchaseHandleCheckVo, string]>([
  [{ creditMustCheck: 'PROMPT', creditCheckList: [{} as never], licenseMustCheck: 'Y', licenseLackStr: '营业执照' }, 'blocking'],
  [{ creditMustCheck: 'Y', creditCheckList: [], licenseMustCheck: 'N', licenseLackStr: '营业执照' }, 'clear'],
  [{ licenseMustCheck: 'PROMPT', isIdExpire: 'Y' }, 'warning'],
  [{ licenseMustCheck: 'Y', isIdExpire: 'N' }, 'clear'],
  [{}, 'clear'],
])('the check %o is %s', (check, verdict) => {
  expect(verdictOf(check)).toBe(verdict)
})

test.each([
  [{ creditMsgList: ['A', 'B'], licenseLackList: ['C'], licenseExpireList: ['D'] }, 'A,B、【C】缺失、【D】已过期'],
  [{ creditMsgList: [], licenseLackList: ['C'], licenseList: ['E'] }, '【C】缺失、E'],
])('%o reads %s', (faults, text) => {
  expect(tipOf({ productName: '', ...faults })).toBe(text)
})

test('lines tell their state, their end and their total', () => {
  expect([line('a', 'SUBMIT_SUCCESS'), line('a', 'SUBMIT_SUCCESS', '0'), line('a', 'END'), line('a')].map(statusText))
    .toEqual(['待开票', '全部处理', '全部处理', '待处理'])
  expect(terminations({ cancelMsg: '[{"operateUser":"沈","operateMsg":"资质过期","operateDate":"2025-01-01"}]' }))
    .toEqual(['沈终止:资质过期(2025-01-01)'])
  // Text that can't be parsed counts as no record at all, so a broken cancelMsg doesn't stop the
  // page.
  expect(terminations({ cancelMsg: '{' })).toEqual([])
  // The thousands separator must not cut the amount short: 1234.50 + 0.1 + 0.2 gives 1234.80.
  expect(linesTotal([{ originalTotalPrice: '1,234.50' }, { originalTotalPrice: '0.1' }, { originalTotalPrice: '0.2' }])).toBe('1234.80')
  expect(linesTotal([])).toBe('0.00')
})

test('ended lines count only in an order that was ended as a whole', () => {
  const ended = [line('a', 'CANCEL'), line('b', 'END')]
  expect(remainingLines(ended)).toEqual(ended)
  expect(remainingLines([...ended, line('c', 'SUBMIT_SUCCESS'), line('d')]).map(one => one.purchaseOrderDetailId)).toEqual(['c', 'd'])
})

// leadsOn needs a customer known here and something short of normal: a licence that ends soon is
// enough, but 客户未建档 rules it out whatever the credit.
test.each([
  ['资质正常', '正常', { credit: '', licence: '', leadsOn: false }],
  ['资质临期', '正常', { credit: '', licence: '资质临期', licenceTone: 'warning', leadsOn: true }],
  ['客户未建档', '查询失败', { credit: '资信查询失败', licence: '客户未建档', licenceTone: 'danger', leadsOn: false }],
])('a customer with %s and credit %s', (licenseStatusName, credit, marks) => {
  expect(customerMarks({ licenseStatusName }, credit)).toMatchObject(marks)
})

// The full-width comma counts two like a Chinese character, so 'ab，1' takes 1 + 1 + 2 + 1 = 5.
test('a remark of eleven Chinese characters takes 22, Latin ones half of that', () => {
  expect([displayLength('请尽快安排发货谢谢您啊'), displayLength('ab，1')]).toEqual([22, 5])
})

// Line c was ended before sending, so fateOf leaves it out and it can't spoil a submission. Each
// open line must have changed in the wished way for 'Y'; END passes for a submission, since only
// CANCEL tells the two wishes apart.
test.each<[string, PurchaseLineStatus[], 'SUBMIT' | 'CANCEL', 'Y' | 'N' | undefined]>([
  ['nothing has happened', ['WAIT_APPROVE', 'WAIT_APPROVE'], 'SUBMIT', undefined],
  ['it was submitted', ['SUBMIT_SUCCESS', 'END'], 'SUBMIT', 'Y'],
  ['somebody has ended one', ['SUBMIT_SUCCESS', 'CANCEL'], 'SUBMIT', 'N'],
  ['only one is ended', ['CANCEL', 'WAIT_APPROVE'], 'CANCEL', 'N'],
  ['it was ended', ['CANCEL', 'CANCEL'], 'CANCEL', 'Y'],
])('after a lost answer: %s', (_, [first, second], wish, isErpsuccess) => {
  expect(fateOf(
    [line('a'), line('b'), line('c', 'CANCEL')],
    [line('a', first), line('b', second), line('c', 'CANCEL')],
    wish,
  )?.isErpsuccess).toBe(isErpsuccess)
})
