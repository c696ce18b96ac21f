// @vitest-environment jsdom
import type { ShownOrder } from '@/components/orders/one-order'
import type { OrderVo } from '@/records/orders/order-detail'
import { expect, test } from 'vitest'
import { $orderStat } from '@/core/order-stat'
import { stateNote } from '@/components/orders/order-states'
import { carrierText, controlsOf } from './order-detail'

/**
 * What an invitation to the customer needs. Rows that expect none spread this first and then
 * override one field.
 */
const waiting = { smsTipVo: {}, paymentWayCode: 'CASH' }

// For role 1 a SENDING order shows nothing because that state allows the role no actions, whereas
// FINISH shows the logistics regardless.
test.each([
  [0, { processStatCode: 'WAIT_PAY', ...waiting }, ['取消订单', '邀客支付']],
  [0, { processStatCode: 'WAIT_APPROVE', ...waiting }, ['取消订单', '邀客确认']],
  [0, { processStatCode: 'WAIT_PAY', ...waiting, smsTipVo: null }, ['取消订单']],
  [0, { processStatCode: 'WAIT_PAY', ...waiting, paymentWayCode: 'CREDIT' }, ['取消订单']],
  [0, { processStatCode: 'SENDING' }, ['查看物流', '售后']],
  [1, { processStatCode: 'SENDING' }, []],
  [1, { processStatCode: 'FINISH' }, ['查看物流']],
  [2, { processStatCode: 'WAIT_SEND' }, []],
] as const)('role %i may do with %j: %j', (role, orderVo, controls) => {
  // The actions come from the real $orderStat table, so a change there can fail these rows
  // although controlsOf is untouched.
  const actions = $orderStat[role]![orderVo.processStatCode]!.opt.map(({ name }) => name)
  // With isShowService fixed to 'Y', a row without 售后 lacks it because the state doesn't offer it
  // to the role.
  const order = { orderVo, isShowService: 'Y' } as unknown as ShownOrder
  expect(controlsOf(order, { actions, isTeamView: false, returnsGoods: false })).toEqual(controls)
})

// In the first row both partial states hold, and the note about signing wins over the one about
// sending.
test.each([
  ['待收货', { signState: 'PART_SIGN', childState: 'PART_SEND' }, '（客户已部分收货）'],
  ['待收货', { childState: 'PART_SEND' }, '（订单部分商品已发货）'],
  ['已完成', { signState: 'FINISH_SIGN' }, ''],
  ['待发货', { orderStatus: '待发货', orderType: 'GROUP_ACTIVITY', groupIsWaitSuccess: 'Y' }, ' (待成团)'],
])('%s with %j is followed by "%s"', (name, order, note) => {
  expect(stateNote(name, order as OrderVo)).toBe(note)
})

// The missing name becomes '-' and the number follows without a separator, hence '-330'.
test('goods fetched by somebody without a name', () => {
  expect(carrierText({ carrierMode: 'SELF', selfPickupType: 'STAFF', selfPickupIdentityCard: '330' } as OrderVo)).toBe('员工自提(-330)')
})
