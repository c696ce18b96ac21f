/*
 * Checks how log entries of a purchase order turn into the records on screen, and how the numbers
 * of a line turn into text. Two small builders make log entries and their steps, and the order
 * passed along decides by its source which way handlingRecords takes. The later cases follow the
 * links to resulting orders and run executionText through its branches.
 */
import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import type { PurchaseOrderOperationLogVo } from '@/records/purchases/purchase-order-log'
import { expect, test } from 'vitest'
import { executionText } from './execution'
import { handlingRecords, lineResultOf } from './records'

/**
 * logType is filled in because handlingRecords drops entries without one; a case can take it away
 * again by passing undefined.
 */
const log = (more: Partial<PurchaseOrderOperationLogVo>): PurchaseOrderOperationLogVo =>
  ({
    logType: 'PURCHASE',
    logNo: '1',
    operatorRemark: '',
    operatorRemarkNew: '步骤',
    operatorUser: '沈知夏',
    createTime: '2025-01-02 08:00:00',
    ...more,
  })
/**
 * Names end up as paramName, the field from which texts and the reason for a termination are read.
 */
const step = (operateType: string, ...names: string[]) =>
  ({ operateType, valueList: names.map(paramName => ({ paramName, newValueText: '' })) })
/**
 * A source other than the collection platform keeps the logs in the order given.
 */
const hospital = { orderSource: 'HIS', buyersId: 'b1' }
const platform = { orderSource: 'QX_COLLECTION_PLATFORM', buyersId: 'b1' }

// The separator in the first row is a slash followed by "n", not a line break. PRICE is left out
// in the second row because only SUBMIT, CANCEL and HANDLE count there. With 110994 a first step
// replaces operatorMsg even if it yields no reason, hence the empty list.
test.each<[Partial<PurchaseOrderOperationLogVo>, string[]]>([
  [{ logNo: '110043', operatorMsg: 'A/nB/nC' }, ['A', 'B', 'C']],
  [{ logNo: '110992', purchaseLogValue: [step('SUBMIT', 'A', 'B'), step('PRICE', 'X'), step('CANCEL', 'C')] }, ['A', 'B', 'C']],
  [{ logNo: '110994', operatorMsg: 'X', purchaseLogValue: [step('CANCEL', '资质过期')] }, ['资质过期']],
  [{ logNo: '110994', operatorMsg: 'X', purchaseLogValue: [step('SUBMIT', 'A')] }, []],
  [{ operatorMsg: 'X' }, ['X']],
])('the step %o tells %o', (step, texts) => {
  expect(handlingRecords([log(step)], hospital)[0]?.texts).toEqual(texts)
})

test('steps of the collection platform stand newest first and tell how many goods they concern', () => {
  const records = handlingRecords([
    log({ createTime: '2025-01-01 08:00:00' }),
    log({ createTime: '2025-01-02 08:00:00', purchaseLogValue: [step('CANCEL'), step('CANCEL'), step('CANCEL')] }),
    log({ createTime: '2025-01-03 08:00:00', operatorMsg: '提交2个品规【A、B】', purchaseLogValue: [step('SUBMIT'), step('SUBMIT')] }),
    log({ createTime: '2025-01-04 08:00:00', orderType: '1', orderNo: 'L1', purchaseLogValue: [step('HANDLE')] }),
    log({ logType: undefined }),
  ], platform)
  // The entry without logType is gone before the oldest is determined, so the one of January 1st
  // gets the fixed title and no user. The HANDLE step has an orderNo with orderType "1" and so
  // leads to that order instead of "steps".
  expect(records).toMatchObject([
    { leadsTo: { query: { type: 'jump', orderNo: 'L1', startDate: '2025-01-04 08:00:00' } } },
    { texts: ['提交2个品规'], leadsTo: 'steps' },
    { texts: ['终止3个品规'], leadsTo: 'steps', user: '沈知夏' },
    { title: '创建采购计划', user: undefined, leadsTo: undefined },
  ])
})

test('only what fits the kind of result leads on', () => {
  // orderType "0" needs submitOrderId; an orderNo alone, as in D1, leads nowhere.
  expect(handlingRecords([log({ orderType: '0', orderNo: 'D1' }), log({ orderType: '2', orderNo: 'S1' })], hospital)
    .map(record => record.leadsTo))
    .toMatchObject([undefined, { query: { buyersId: 'b1', orderNum: 'S1' } }] as never)
  // "QH" may stand anywhere in operateType, so "QH_DD" matches.
  expect(lineResultOf({ logRemark: '', logDate: '', operateType: 'QH_DD', logKey: 'k' }, 'b1')?.query)
    .toMatchObject({ type: 'jumps', orderDetailNo: 'k' })
  expect(lineResultOf({ logRemark: '', logDate: '', operateType: 'OTHER', logKey: 'k' }, 'b1')).toBeUndefined()
})

// Amounts may be text or absent: "0" has to become a number first, or it would count as missing
// pieces. An absent lackOrderQuantity reads "-", and the status in the last row is not one of the
// two that let the shortage be told.
test.each<[Partial<PurchaseOrderItemVo>, string]>([
  [{}, '已开票:0'],
  [{ executeNum: '5', lackNum: '0' }, '已开票:5'],
  [{ lackNum: 4, lackOrderId: 'l', lackOrderQuantity: 4 }, '转缺货:4'],
  [{ lackNum: 4, lackOrderId: 'l' }, '转缺货:-'],
  [{ cancelNum: 3 }, '已终止:3'],
  [{ executeNum: 5, cancelNum: 3 }, '已开票:5，已终止:3'],
  [{ executeNum: 5, lackNum: 2, lackOrderId: 'l', lackOrderQuantity: 2, lackOrderStatus: '未处理' }, '已开票:5，转缺货:2'],
  [{ executeNum: 5, lackNum: 2, lackOrderQuantity: 2, lackOrderStatus: '已取消' }, '已开票:5'],
])('a line with %o reads %s', (line, text) => {
  expect(executionText(line)).toBe(text)
})
