/*
 * Pins the state wording and the notice about split deliveries by laying small changes over one
 * sent order.
 */
import { expect, test } from 'vitest'
import { parcelNotice, stateText } from './order-card'

const order = { orderStatus: '已发货', processStatCode: 'SEND', isSinglePackage: 'N' } as const

test.each([
  [{}, '待收货', ''],
  [{ signState: 'PART_SIGN' }, '待收货', '部分收货'],
  [{ orderStatus: '待付款', signState: 'FINISH_SIGN' }, '待付款', ''],
] as const)('state of %o', (change, state, detail) => {
  expect(stateText({ ...order, ...change })).toEqual({ state, detail })
})

// An undefined part stands for an empty notice: the goods come in a single parcel, or the state
// shown is not 待收货.
test.each([
  [{}, '已经拆分多个包裹'],
  [{ processStatCode: 'SENDING' }, '部分商品还未发货'],
  [{ isSinglePackage: 'Y' }, undefined],
  [{ orderStatus: '已完成' }, undefined],
] as const)('notice of %o', (change, part) => {
  expect(parcelNotice({ ...order, ...change })).toBe(part ? `亲，订单由于特殊原因，${part}，请你谅解。` : '')
})
