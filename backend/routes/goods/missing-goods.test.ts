/*
 * Plays a signed-in salesman against the registration and follow routes. Each test changes
 * something through one route and reads the effect back through another, so a reply that merely
 * says yes would not pass.
 */
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('a registration names the customer who is served, whatever the request says', async () => {
  const ask = await phone().session('sales')
  const register = () => ask('/lht/productSearchRegistration/saveOutStockRegistration', {
    productId: 'p1012',
    enquiryNumber: 30,
    buyersId: 'b1001',
    buyersName: '浙江沐溪',
  })
  // No customer has been chosen yet, so the buyer named in the body must not count.
  expect((await register()).code, 'nobody is served').toBe('1')
  await ask('/app/member/user/selectBranch?ettleAccountId=e1002&buyersUserId=b1002-u1')
  // The body still names b1001 while branch e1002 is chosen; the record must carry the name found
  // under KH20002.
  await register()
  const [customer] = (await ask('/lht/customer/pageSelectEttleAccount', { condition: { searchField: 'KH20002' } })).data.records
  const { data } = await ask('/lht/productSearchRegistration/pageOutStockRegistration', {})
  expect(data.records[0]).toMatchObject({ buyersName: customer.buyersNm, productGeneralName: '阿奇霉素片', enquiryNumber: 30 })
})

test('goods are followed one by one, all together, or not at all', async () => {
  const ask = await phone().session('sales')
  // Saves first and counts afterwards, so each expectation below sees the total that its own
  // change left behind.
  const change = async (what: object) => {
    await ask('/lht/websiteMsg/saveProductSetting', what)
    return (await ask('/salesmanSupplierRel/lhtPageSupplierProductTotalNum')).data
  }
  expect(await change({ saveProduct: 'p1012' })).toBe(1)
  const { data } = await ask('/lht/websiteMsg/lhtPageSupplierProduct', { condition: { searchFiled: '', isAttention: 'Y' } })
  expect(data.records).toMatchObject([{ productId: 'p1012', isAttention: 'Y' }])
  expect(await change({ delProduct: 'p1012' })).toBe(0)
  expect(await change({ isAll: 'Y' })).toBeGreaterThan(200)
  expect(await change({ isDelAll: 'Y' })).toBe(0)
})
