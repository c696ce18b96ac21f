/*
 * Checks the pure rules behind the return task form: reading a label, finding the first gap,
 * merging lines, choosing payment terms and wording the server's answer. Each test passes plain
 * values in and compares what comes back, so no page, store or request is needed.
 */
import type { OrderReturnTaskDetailVo, ReturnPickupAddressVo, ReturnTaskPromptVo } from '@/records/after-sales/return-task'
import type { TaskForm } from './task-rules'
import { expect, test } from 'vitest'
import { readLabel } from './return-label'
import { messageOf, missingIn, taskOf, withLine } from './task-rules'

/**
 * Fills the 32 characters between the three digits and the return code, so that `readLabel` finds
 * the code from index 35 on.
 */
const own = 'x'.repeat(32)

// The organisation is compared by its last three digits, padded with zeros: 7 becomes "007", and
// "1007" is cut to "007" too, which "008" does not match. What follows a second "?s=" is dropped
// by the split.
test.each([
  ['a label', `https://l.cn/r?s=007${own}TH1`, 7, { returnCode: 'TH1' }],
  ['a label with a second mark', `https://l.cn/r?s=007${own}TH1?s=2`, 7, { returnCode: 'TH1' }],
  ['a label without a return code', `https://l.cn/r?s=007${own}`, 7, { refusal: '二维码错误' }],
  ['another code', 'https://l.cn/r', 7, { refusal: '二维码错误' }],
  ['another organisation\'s label', `https://l.cn/r?s=008${own}TH1`, '1007', { refusal: '不是当前机构的退货码' }],
  ['a label for somebody without organisation', `https://l.cn/r?s=00${own}TH1`, undefined, { refusal: '不是当前机构的退货码' }],
])('%s', (_, text, merchantCode, result) => {
  expect(readLabel(text, merchantCode)).toEqual(result)
})

const line = (fields: Partial<OrderReturnTaskDetailVo>) =>
  ({ lno: '1', returnReason: 1, paydaysWay: '月结', ...fields }) as OrderReturnTaskDetailVo
const complete: TaskForm = { buyersId: 'b1', cases: '2', returnCode: 'TH1', returnReason: 1, wayCode: '1' }

test('what is missing is asked for one by one', () => {
  // The same form is filled step by step between the calls of `ask`, so the recorded places also
  // prove the order in which `missingIn` looks.
  const form: TaskForm = {}
  const asked: (string | undefined)[] = []
  const ask = (lines: OrderReturnTaskDetailVo[] = []) => asked.push(missingIn(form, lines)?.place)
  ask()
  form.buyersId = 'b1'
  ask()
  form.cases = '2'
  ask()
  // The first line has its reason and the second has not, so the place must name the second by its
  // `lno`.
  ask([line({}), line({ lno: '2', returnReason: undefined })])
  ask([line({})])
  expect(asked).toEqual(['customer', 'cases', 'goods', 'line-2', 'code'])
  expect(missingIn({ ...complete, returnReason: undefined }, [line({})])?.place).toBe('reason')
  expect(missingIn({ ...complete, wayCode: '' }, [line({})])?.place).toBe('carrier')
  expect(missingIn(complete, [line({})])).toBeUndefined()
})

test('a line that is chosen again takes the place of the former one', () => {
  // Both the old and the added line have `lno` "1". The added one goes to the front, and the
  // former reason must not be carried over into it.
  const lines = withLine([line({ lno: '2' }), line({ reason: '滞销', returnNum: 1 })], line({ reason: undefined, returnNum: 3 }))
  expect(lines.map(({ lno, returnNum, reason }) => [lno, returnNum, reason])).toEqual([['1', 3, undefined], ['2', undefined, undefined]])
})

// The terms of the lines count only if there is exactly one distinct value and it is not empty;
// otherwise those of the address are taken. Two empty values are one shared value, yet still fall
// back.
test.each([
  ['one way that all lines share', ['月结', '月结'], '月结'],
  ['different ways', ['月结', '现结'], '货到付款'],
  ['a line without', ['', ''], '货到付款'],
  ['no lines', [], '货到付款'],
])('payment terms of %s', (_, ways, expected) => {
  const lines = ways.map(paydaysWay => line({ paydaysWay }))
  expect(taskOf({}, lines, [], { paydaysWay: '货到付款' } as ReturnPickupAddressVo).paydaysWay).toBe(expected)
})

// The same `promptStatue` can mean different things: 3 is silent after a success but asks for a
// split after a failure.
test.each([
  [{ isSuccess: 'Y', isPrompt: 'N' }, undefined],
  [{ isSuccess: 'Y', isPrompt: 'Y', promptStatue: 1 }, '送审失败'],
  [{ isSuccess: 'Y', isPrompt: 'Y', promptStatue: 3 }, undefined],
  [{ isSuccess: 'N', isPrompt: 'Y', promptStatue: 0 }, '可退货数量不足'],
  [{ isSuccess: 'N', isPrompt: 'Y', promptStatue: 2 }, '采购员失效'],
  [{ isSuccess: 'N', isPrompt: 'Y', promptStatue: 3 }, '请拆分'],
  [{ isSuccess: 'N', isPrompt: 'N' }, '未提交成功'],
])('the user is told of %j: %s', (answer, words) => {
  const content = messageOf(answer as ReturnTaskPromptVo)?.content
  // Only a telling part of the text is compared; where no words are expected, there must be no
  // message at all.
  expect(words ? content?.includes(words) : content === undefined).toBe(true)
})
