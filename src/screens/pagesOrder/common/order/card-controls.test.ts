/*
 * Checks which buttons an order card offers, depending on the order's state and on who looks at
 * it. The actions come from the real $orderStat table, so a change there can alter the results
 * here.
 */
import type { ProcessStatCode } from '@/records/orders/order'
import { expect, test } from 'vitest'
import { $orderStat } from '@/core/order-stat'
import { cardControls } from './card-controls'

/**
 * Stands in each order unless a case overrides it; with null instead, 发给客户确认 is no longer offered.
 */
const customer = { sendPhone: '', desensitizePhone: '', desensitizeName: '', orderStatus: '' }

/**
 * Whatever isn't role, isTeam or isLeader lands in order and overrides the defaults, as
 * paymentWayCode 'CREDIT' does; role picks the entry of $orderStat.
 */
const controls = (processStatCode: ProcessStatCode, { role = 0, isTeam = false, isLeader = false, ...order } = {}) => cardControls(
  { processStatCode, paymentWayCode: 'CASH', smsTipVo: customer, isShowService: 'Y', ...order },
  { actions: $orderStat[role]![processStatCode]!.opt.map(({ name }) => name), isTeam, isLeader },
)

test.each([
  ['UNREVIEWED', {}, ['取消订单', '请等待队长审核']],
  ['UNREVIEWED', { isLeader: true }, ['去审核']],
  ['WAIT_APPROVE', {}, ['取消订单', '分享', '发给客户确认']],
  ['WAIT_APPROVE', { smsTipVo: null }, ['取消订单', '分享']],
  ['WAIT_PAY', {}, ['取消订单', '发给客户支付']],
  ['WAIT_PAY', { paymentWayCode: 'CREDIT' }, ['取消订单']],
  ['WAIT_SEND', {}, ['售后']],
  ['WAIT_SEND', { isShowService: 'N' }, []],
  ['WAIT_SEND', { role: 2 }, []],
  ['SENDING', {}, ['查看物流', '售后']],
  ['SEND', { role: 1 }, ['查看物流']],
  ['FINISH', {}, ['查看物流']],
  ['CLOSED', {}, []],
  ['UNREVIEWED', { isTeam: true }, ['去审核']],
  ['WAIT_APPROVE', { isTeam: true }, []],
  ['WAIT_PAY', { isTeam: true }, ['取消订单']],
  ['SEND', { isTeam: true }, ['查看物流']],
] as const)('%s for %o', (state, viewer, expected) => {
  expect(controls(state, viewer as object)).toEqual(expected)
})
