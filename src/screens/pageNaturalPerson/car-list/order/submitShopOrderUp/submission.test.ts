// @vitest-environment jsdom
import type { PromoterSettlement } from '@/records/promoters/promoter-cart'
import { expect, test } from 'vitest'
import { setRemark } from '@/components/settlement/goods-remarks'
import { readableSettlement } from './settlement'
import { orderOf } from './submission'

// Both names are tried because `readableSettlement` accepts the lines under either, and the order
// must come out the same.
test.each(['cartItemList', 'itemList'])('an order names the lines in %s, the sum without commas and emptied remarks', (lines) => {
  const line = { itemKey: 'tg-1', sort: 0, shoppingCartItemType: 'NORMAL' }
  const settlement = readableSettlement({
    [lines]: [line, { ...line, itemKey: 'tg-2', sort: 1 }],
    settleAmount: '1,234,567.80',
  } as unknown as PromoterSettlement)
  const productRemarks = new Map()
  // An emptied remark stays in the map, so "tg-2" is sent with an empty text, while "tg-1", which
  // was never touched, gets no entry in `orderProductList`.
  setRemark(productRemarks, settlement.goods[1]!, '')
  expect(orderOf('b1', settlement, { remark: '急', productRemarks })).toEqual({
    buyersId: 'b1',
    itemKeyList: ['tg-1', 'tg-2'],
    settleAmount: '1234567.80',
    remark: '急',
    orderProductList: [{ itemKey: 'tg-2', detailItemKey: '', sort: 1, shoppingCartItemType: 'NORMAL', productRemark: '' }],
    isSettle: 'Y',
  })
})
