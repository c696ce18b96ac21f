/*
 * Checks that lines are told apart by their id, not by their product, when an application is
 * built.
 */
import type { ChosenReturn } from '@/records/after-sales/member-return'
import { expect, test } from 'vitest'
import { applicationOf } from './return-application'

test('two lines of the same product go back in quantities of their own', () => {
  const line = (id: string, isAllCheck = true) => ({ id, productId: 'p1', settlePrice: '1,012.5', quantity: 10, isAllCheck })
  const order = { orderId: 'o1', orderItemList: [line('a'), line('b'), line('stays', false)] } as ChosenReturn
  const application = applicationOf(order, { a: 3, b: 1 }, { remark: '破损', fileIdList: ['f1', 'f2'] })
  // 4050 is 1012.5 × 3 + 1012.5 × 1, by returned pieces, while each totalAmount is 1012.5 × 10, by
  // ordered pieces.
  expect(application).toMatchObject({
    returnedOrderAmount: 4050,
    fileIdS: 'f1,f2',
    returnedPurchaseOrderItemSaveVoList: [{ id: 'a', quantity: 3, totalAmount: 10125 }, { id: 'b', quantity: 1, totalAmount: 10125 }],
  })
  // The line that isn't ticked keeps its ordered 10.
  expect(application.orderItemList.map(({ quantity }) => quantity)).toEqual([3, 1, 10])
})
