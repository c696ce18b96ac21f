/*
 * Walks one cart from its lines to a saved order through the HTTP routes. The steps depend on each
 * other: a customer is selected, quantities are cut to their limits, payment is chosen, and only
 * then is the order saved and read back.
 */
import type { ShoppingCart } from '../../../src/records/cart/cart.ts'
import type { CheckSettlementResult } from '../../../src/records/cart/settlement-check.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('a cart with every kind of line becomes an order', async () => {
  const ask = await phone().session('sales')
  await ask('/app/member/user/selectBranch?ettleAccountId=e1002&buyersUserId=b1002-u1')
  // Comparing the path along with the message makes a failure show which step broke.
  const flow = async <T>(path: string, body?: unknown): Promise<T> => {
    const answer = await ask(`/app/member/normalShoppingFlow/${path}`, body)
    expect([path, answer.msg]).toEqual([path, '操作成功'])
    return answer.data
  }
  const check = async () => (await ask('/member/normalShoppingFlow/checkSettlement')).data as CheckSettlementResult
  // Packages hold their parts in itemDetailList, so nested lines are flattened in beside their
  // parents before the kinds are gathered.
  const kinds = async () => new Set((await flow<ShoppingCart>('getCart')).itemList
    .flatMap(item => [item, ...item.itemDetailList ?? []])
    .map(item => item.shoppingCartItemType))
  expect([...await kinds()].sort())
    .toEqual(['ADDITIONAL', 'APPOINT_PRESENT', 'COLLOCATE_DISCOUNT_PACKAGE', 'FIX_DISCOUNT_PACKAGE', 'NORMAL', 'VALIDITY'])

  // The cart must start with articles above their purchase limit, otherwise this lookup throws.
  // Each is set to the most that may be bought, which clears the check.
  const short = (await check()).normalShoppingCartSkuMap!.SKU_LIMIT!
  await flow('batchUpdateItemNum', {
    batchItemNumList: short.map(({ itemKey, skuMaxBuyQuantity }) => ({ itemKey, quantity: skuMaxBuyQuantity })),
  })
  expect((await check()).isCheckSettlement).toBe('Y')

  await flow('updatePaymentWay', { paymentWayCode: 'CORPORATE_PAYMENT' })
  // The total is read before saving, because saving empties the cart.
  const { originalTotalPrice } = await flow<{ originalTotalPrice: string }>('getSettlement')
  const saved = await ask('/lht/order/saveOrder', { shoppingCartType: 'NORMAL_CART', remark: '' })
  expect(saved.data).toMatchObject({ processStatCode: 'WAIT_APPROVE' })
  const { data } = await ask(`/order/findDetail?orderId=${saved.data.orderId}&orgId=1001`)
  expect(data.orderVo).toMatchObject({ paymentWayCode: 'CORPORATE_PAYMENT' })
  // Searching the serialized detail finds the total wherever it stands in the answer.
  expect(JSON.stringify(data)).toContain(originalTotalPrice)
  expect([...await kinds()]).toEqual([])
})
