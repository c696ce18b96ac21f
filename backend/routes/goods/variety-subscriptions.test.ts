/*
 * Checks subscriptions that remind a salesman of a customer's next purchase: who may create one,
 * when it becomes invalid, who sees it and on which days it reminds. The tests share a helper that
 * signs in a salesman and offers the operator's side as well. Purchases and the passing of days
 * are brought about through the operator, so no test has to wait for real time.
 */
import type { WebsiteMsg } from '../../../src/records/messages/message.ts'
import type { SalesmanInterestProduct } from '../../../src/records/goods/variety-subscription.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/**
 * Each call makes a phone of its own; session is handed out too, so that a test can sign in a
 * second user on it.
 */
async function tracking() {
  const { send, session } = phone()
  const ask = await session('sales')
  const operator = async (path: string, body?: object) => (await send(`/operator/${path}`, body)).data
  const find = async (productKeyword = ''): Promise<SalesmanInterestProduct[]> =>
    (await ask('/salesmanInterestProduct/pageInterestProduct', { pageSize: 100, condition: { productKeyword } })).data.records
  const save = (change: object) => ask('/salesmanInterestProduct/saveInterestProduct', change)
  return { ask, operator, find, save, session }
}

test('only what a customer has bought is tracked, and only once', async () => {
  const { ask, operator, find, save } = await tracking()
  await operator('orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 10 }] })
  const { data } = await ask('/lht/product/pageIndexProduct', { pageSize: 300, condition: { interestBuyersId: 'b1002' } })
  expect(data.records.find((goods: SalesmanInterestProduct) => goods.productId === 'p1005'))
    .toMatchObject({ erpLastNum: 10, daysBetween: 0 })
  // A product without a last quantity was never bought by this customer, which makes it the
  // counterexample for the refusal below.
  const unbought = data.records.find((goods: SalesmanInterestProduct) => !goods.erpLastNum)

  const wish = { buyersId: 'b1002', productId: 'p1005', days: 30, frequency: 0 }
  expect((await save({ ...wish, productId: unbought.productId })).msg).toBe('客户从未采购，无法添加跟踪')
  // Half days are refused, and nothing is stored, so the valid wish that follows is still the
  // first.
  expect((await save({ ...wish, days: 1.5 })).code).toBe('1')
  // The elements run one after the other: the first save succeeds and the second meets the
  // subscription it left.
  expect([(await save(wish)).code, (await save(wish)).code]).toEqual(['0', '1'])
  expect(await find('SP100005')).toMatchObject([{ buyersId: 'b1002', days: 30, isStop: 'N' }])
})

test('a frozen customer makes his subscriptions invalid; what is deleted is gone', async () => {
  const { ask, find, save, operator } = await tracking()
  // Takes a subscription that is stopped but could be resumed, so that the refusal after freezing
  // can only come from the freeze.
  const { salesmanInterestProductId, buyersId } = (await find()).find(entry => entry.isStop === 'Y' && !entry.failureReason)!
  await operator(`customers/${buyersId}/freeze`, {})
  expect((await save({ salesmanInterestProductId, isStop: 'N' })).msg).toMatch('冻结')
  // Deleting must still work for a frozen customer.
  await save({ salesmanInterestProductId, isDelete: 'Y' })
  expect(await ask(`/salesmanInterestProduct/interestProductDetails?salesmanInterestProductId=${salesmanInterestProductId}`))
    .toMatchObject({ code: '3' })
})

test('nobody sees or changes what another salesman tracks', async () => {
  const { find, session } = await tracking()
  const [{ salesmanInterestProductId }] = await find() as [SalesmanInterestProduct]
  const other = await session('maker')
  expect((await other('/salesmanInterestProduct/pageInterestProduct', {})).data.total).toBe(0)
  // To another salesman the subscription looks the same as a deleted one: code 3, with nothing
  // told about its existence.
  expect((await other('/salesmanInterestProduct/saveInterestProduct', { salesmanInterestProductId, isDelete: 'Y' })).code).toBe('3')
})

test('a purchase that is due reminds again and again, until the customer orders', async () => {
  const { ask, operator, find, save } = await tracking()
  const buy = () => operator('orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 10 }] })
  await buy()
  await save({ buyersId: 'b1002', productId: 'p1005', days: 30, frequency: 5 })
  const [{ salesmanInterestProductId }] = await find('SP100005') as [SalesmanInterestProduct]
  // Lets further days pass and then counts the reminders so far. Days and reminders add up from
  // one call to the next, so the calls must stay in this order.
  const remindersAfter = async (days: number) => {
    await operator(`variety-subscriptions/${salesmanInterestProductId}/wait`, { days })
    const { data } = await ask('/lht/websiteMsg/pageWebsiteMsgs', { pageSize: 500, condition: { type: 'SALESMAN_INTEREST_PRODUCT' } })
    return data.records.filter((message: WebsiteMsg) => message.transactionId === salesmanInterestProductId).length
  }
  // With 30 days and a frequency of 5, day 29 brings nothing, day 31 has passed the reminder of
  // day 30, and day 36 has passed that of day 35.
  expect([await remindersAfter(29), await remindersAfter(2), await remindersAfter(5)]).toEqual([0, 1, 2])
  await buy()
  // The new purchase starts the 30 days afresh: after 20 days the count is still 2, and after 31
  // it is 3.
  expect([await remindersAfter(20), await remindersAfter(11)]).toEqual([2, 3])
})
