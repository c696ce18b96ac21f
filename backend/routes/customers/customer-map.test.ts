/*
 * Checks the map of customers around a point and the card of a single customer. The helper asked
 * signs an account in and returns functions for both requests, next to the app's own, so that a
 * test can place orders as the operator and look again in the same app.
 */
import type { DistanceBuyer, DistanceCondition } from '../../../src/records/customers/customer-map.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/**
 * The card request repeats these coordinates as text, so the two have to be changed together.
 */
const centre = { lat: 30.2741, lon: 120.1551 }

async function asked(account: string) {
  const app = phone()
  const ask = await app.session(account)
  const around = async (condition: Partial<DistanceCondition> = {}): Promise<DistanceBuyer[]> =>
    (await ask('/lht/customer/pageDistanceBuyersIndex', { pageSize: 300, pageNum: 1, condition: { ...centre, ...condition } })).data.records
  const card = async (buyersId: string) =>
    (await ask(`/lht/customer/getCardByBuyersId?buyersId=${buyersId}&latitude=30.2741&longitude=120.1551`)).data
  return { ...app, ask, around, card }
}

test('customers come by their distance, and last who is on no map', async () => {
  const { around } = await asked('sales')
  const all = await around()
  // Customers without a distance count as infinitely far, which puts them last. Two of them would
  // give Infinity - Infinity, which is NaN, and a sort treats that as equal.
  const distances = all.map(({ distance = Infinity }) => distance)
  expect(distances).toEqual(distances.toSorted((one, other) => one - other))
  expect(all.at(-1)).toMatchObject({ buyersId: 'b1022' })
  expect(all.at(-1)).not.toHaveProperty('latitude')
  // No goods were asked for, so no customer comes with the date of a last purchase.
  expect(all.filter(customer => customer.lastSellDate)).toEqual([])
  expect((await around({ buyerTypeCodes: ['1', '3'] })).every(({ customerTypeName }) => ['诊所', '连锁公司'].includes(customerTypeName)))
    .toBe(true)
})

test('the last purchase is that of the asked goods, without pieces that will not come', async () => {
  const { around, send } = await asked('sales')
  const bought = async (productId: string) =>
    (await around({ productIdList: [productId], searchTime: 'MARCH' })).find(({ buyersId }) => buyersId === 'b1002')?.lastSellQuantity
  // The quantity of other goods serves as a control: an order for p1002 must not move it.
  const others = await bought('p1030')
  // The quantity is meant to exceed the stock, so that a shortage is left waiting.
  const { data: { orderId } } = await send('/operator/orders', {
    buyersId: 'b1002',
    lines: [{ productId: 'p1002', quantity: 100_000 }],
    waits: 'PART',
  })
  // While the missing pieces may still come, the full 100,000 count as bought.
  expect([await bought('p1002'), await bought('p1030')]).toEqual([100_000, others])
  const { data: [shortage] } = await send(`/operator/out-of-stock?orderId=${orderId}`)
  await send(`/operator/out-of-stock/${shortage.shortageId}/end`, {})
  // Ending the shortage takes the missing pieces off again.
  expect(await bought('p1002')).toBe(100_000 - shortage.quantity)
  // Naming goods changes what is told about the customers, not how many are listed.
  expect(await around({ productIdList: ['p1002'] })).toHaveLength((await around()).length)
})

test('the card counts what the customer bought, and makers’ salesmen see which of it is theirs', async () => {
  const [own, maker] = [await asked('sales'), await asked('maker')]
  const before = await own.card('b1004')
  await own.send('/operator/orders', { buyersId: 'b1004', lines: [{ productId: 'p1002', quantity: 10, price: 1000 }], freight: 0 })
  const after = await own.card('b1004')
  expect(after).toMatchObject({ showSupplierProductNum: 'N', orderNum: before.orderNum + 1 })
  // Ten pieces at 1000 cents are 10,000 cents, which the card shows as 100. The amounts are
  // fractions, so they are compared closely and not exactly.
  expect(after.orderAmount).toBeCloseTo(before.orderAmount + 100)
  const shared = await maker.card('b1004')
  expect(shared.showSupplierProductNum).toBe('Y')
  // The maker's own goods are a part of the kinds bought and can't outnumber them.
  expect(shared.supplierProductNum).toBeLessThanOrEqual(shared.buyKindNum)
  expect((await own.ask('/lht/customer/getCardByBuyersId?buyersId=b1080')).code).toBe('1')
})
