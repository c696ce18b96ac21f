/*
 * Runs four customers against six products and compares the purchase status of the control query
 * with what the cart does, so that the two routes can't drift apart.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('the cart takes exactly what is called buyable', async () => {
  const ask = await phone().session('sales')
  const outcomes = new Set<boolean>()
  for (const customer of ['1001', '1002', '1008', '1010']) {
    // The cart request below names no buyer, so the branch is selected first.
    await ask(`/app/member/user/selectBranch?ettleAccountId=e${customer}&buyersUserId=b${customer}-u1`)
    for (const product of ['1005', '1257', '1264', '1273', '1293', '1008']) {
      const { data } = await ask(`/lht/product/findControlSalesDetails?buyersId=b${customer}&productId=p${product}`)
      const { code } = await ask('/app/member/normalShoppingFlow/batchAddItem', {
        itemList: [{ skuId: `k${product}`, quantity: 10 }],
        shoppingCartType: 'NORMAL_CART',
      })
      const isBuyable = data.purchaseStatus === '可见可购买'
      // Customer and product stand on both sides so that a failure shows which pair disagreed.
      expect([customer, product, code === '0']).toEqual([customer, product, isBuyable])
      outcomes.add(isBuyable)
    }
  }
  // Both outcomes must have occurred, or the loop would prove little.
  expect(outcomes.size).toBe(2)
  const { data: frozen } = await ask('/lht/product/findControlSalesDetails?buyersId=b1012&productId=p1005')
  expect(frozen).toMatchObject({ purchaseStatus: '可见不可购买', byersCreditStatus: '已冻结' })
})
