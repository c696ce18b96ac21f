/*
 * Checks the offers for one product and the conditions for ordering from a company. The first two
 * tests read the sorted list through one helper; the last goes through the order itself, with the
 * buyer's address, an attorney and a price inquiry that the operator sets up. Answer code 0 stands
 * for an order that went through and 1 for one that was refused.
 */
import type { LcOrgProduct } from '../../../src/records/zone/zone-offer.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/**
 * Each call starts a phone of its own, so the tests share no session. The condition is spread last
 * and can replace the product code.
 */
const offersOf = async (condition: object): Promise<LcOrgProduct[]> =>
  (await (await phone().session('cloud'))('/lc/app/product/appOrgProductPage', {
    pageNum: 1,
    pageSize: 100,
    condition: { productCode: 'SP100001', ...condition },
  })).data.records

test('companies with stock come first, whatever they are sorted by', async () => {
  const offers = await offersOf({ allOrgSort: 'Y', lcPriceSort: 'N' })
  expect(offers).toHaveLength(45)
  // With 25 of 45 companies in stock, places 0 to 24 must be true and 25 to 44 false.
  expect(offers.map(({ stockQuantity }) => stockQuantity > 0)).toEqual(offers.map((_, place) => place < 25))
  expect(offers[0]).toMatchObject({ stockOrgNum: 25, noStockOrgNum: 20 })
  const prices = offers.slice(0, 25).map(({ lcPrice }) => Number(lcPrice))
  // An lcPriceSort of N means dearest first, checked only within the part that has stock.
  expect(prices).toEqual([...prices].sort((one, other) => other - one))
})

test('counts are those of the companies that are listed', async () => {
  const offers = await offersOf({ salesSort: 'Y' })
  expect(offers.every(({ orderNum }) => orderNum > 0)).toBe(true)
  expect(offers[0]!.stockOrgNum + offers[0]!.noStockOrgNum).toBe(offers.length)
})

test('an order needs a company that accepts the buyer, and an attorney whose powers hold there today', async () => {
  const { send, session } = phone()
  const cloud = await session('cloud')
  const base = '/lcWeb/userTransferOrder'
  const [{ buyersReceiverAddrId }] = (await cloud(`${base}/getBuyersAddressList`)).data
  // Turns the list into a record from name to ipNum. A name that is not listed gives undefined,
  // and the order is then sent without an ipNum.
  const attorneys = async (skuId: string): Promise<Record<string, string>> =>
    Object.fromEntries((await cloud(`${base}/findBuyersProxyList?skuId=${skuId}`)).data
      .map(({ name, ipNum }: { name: string, ipNum: string }) => [name, ipNum]))
  // The attorneys are looked up for a product of company 1002 but used below for orders at 2001
  // and 2005, so their powers are tested at a company other than the one that listed them.
  const own = await attorneys('1002-p1001')
  const order = async (skuId: string, ipNum?: string, answer = {}) =>
    (await cloud(`${base}/saveUserTransferOrder`, {
      saveType: 'PRODUCT',
      skuId,
      ipNum,
      buyersReceiverAddrId,
      quantity: '1',
      remark: '',
      ...answer,
    })).code
  // The orders run one after another with the same product and address, so only the attorney can
  // explain the different codes.
  expect([await order('2001-p1001', own.尹嘉木), await order('2001-p1001', own.阮怀瑾), await order('2001-p1001', own.程书瑶)])
    .toEqual(['0', '1', '1'])

  // An answered inquiry gives the buyer a real replyId from company 2005. The refusal below
  // therefore cannot be blamed on a missing reply.
  const { data: inquiry } = await send('/operator/zone-inquiries', { orgId: '1001', orgIds: ['2005'], productCode: 'SP100001' })
  await send(`/operator/zone-inquiries/${inquiry.inquirePriceId}/answer`, { orgId: '2005', price: '8' })
  const { data } = await cloud(`/lcWeb/inquirePrice/findInquirePriceDetails?inquirePriceId=${inquiry.inquirePriceId}&inquirePriceType=MY`)
  const { replyId } = data.detailsVos[0].replyVos[0]
  // The attorney is the one whose order at 2001 went through, so it is the company that turns the
  // buyer down, both for a plain order and for one based on its own answer.
  expect([await order('2005-p1001', own.尹嘉木), await order('2005-p1001', own.尹嘉木, { saveType: 'INQUIRY', replyId })]).toEqual(['1', '1'])
})
