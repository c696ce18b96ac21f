/*
 * Checks the order in which orderFault names what is missing, and which of an offer's two prices
 * unitPrice takes.
 */
import type { AnsweredOffer } from '@/records/zone/zone-offer'
import { expect, test } from 'vitest'
import { orderFault, unitPrice } from './order-form'

test('an order asks for its attorney first, then for the address, then for a quantity', () => {
  // Empty objects will do, since orderFault only asks whether they are there.
  const [proxy, address] = [{}, {}]
  expect([{ quantity: '0' }, { proxy, quantity: '1' }, { proxy, address, quantity: '0.00' }, { proxy, address, quantity: '1.5' }]
    .map(orderFault))
    .toEqual(['请选择采购委托书', '请选择收货地址', '请填写采购数量', undefined])
})

test('an order by way of an answer names the answer\'s price', () => {
  // Both prices are filled, so that saveType alone decides: "1,012.5" becomes "1012.50", "9"
  // becomes "9.00".
  const offer = {
    lcPrice: '1,012.5',
    executablePrice: '9',
    replyId: 'r1',
    drugName: '黄芪',
    spec: '',
    unit: '',
  } as AnsweredOffer & { drugName: string, spec: string, unit: string }
  expect([unitPrice({ ...offer, saveType: 'PRODUCT' }), unitPrice({ ...offer, saveType: 'INQUIRY' })]).toEqual(['1012.50', '9.00'])
})
