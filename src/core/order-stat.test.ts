/*
 * Checks the description and the button names of four order states in the variants of $orderStat,
 * in the order of that list.
 */
import { expect, test } from 'vitest'
import { $orderStat } from './order-stat'

test.each([
  ['WAIT_PAY', ['等待用户付款', '请等待用户付款', '等待用户付款', '等待用户付款', '等待用户付款'], ['取消订单 去支付', '取消订单 去支付', '取消订单 去支付', '取消订单 去支付', '取消订单 邀客支付']],
  ['WAIT_SEND', ['商家正在备货，请耐心等待', '正在备货，请耐心等待', '厂家正在备货，请耐心等待', '厂家正在备货，请耐心等待'], ['售后', '售后', '', '']],
  ['SENDING', ['商家正在发货中，请耐心等待', '正在发货中，请耐心等待', '厂家正在发货中，请耐心等待', '厂家正在发货中，请耐心等待'], ['售后', '', '', '']],
  ['SEND', Array(4).fill('货物已发出，请留意物流信息'), ['售后', '', '', '']],
] as const)('%s reads and offers what suits each role', (code, texts, buttons) => {
  // A variant without the code adds nothing: WAIT_PAY gives five entries, the other codes four.
  const entries = $orderStat.flatMap(variant => variant[code] ?? [])
  expect(entries.map(({ desc }) => desc)).toEqual(texts)
  expect(entries.map(({ opt }) => opt.map(({ name }) => name).join(' '))).toEqual(buttons)
})
