/*
 * Places orders between companies and follows them through invoice, parcels and closing. One phone
 * and one session serve the whole file: `beforeAll` loads offers, addresses and proxies once,
 * `place` sends an order built from them, and `newest` reads back the latest purchase. Orders stay
 * in that shared world from test to test, so stock and lists have to be read again where they
 * matter, and each step must be awaited before the next.
 */
import type { LcOrgProduct } from '../../../src/records/zone/zone-offer.ts'
import type { InquirePrice } from '../../../src/records/zone/zone-inquiry.ts'
import type { TransferOrderSaveVo, TransferOrderVo } from '../../../src/records/zone/transfer-order.ts'
import type { ZoneAddress, ZoneProxy } from '../../../src/records/zone/zone-user.ts'
import { beforeAll, expect, test } from 'vitest'
import { phone } from '../../phone.ts'

const base = '/lcWeb/userTransferOrder'
const productCode = 'SP100001'
const { send, session } = phone()
let ask: Awaited<ReturnType<typeof session>>
let offers: LcOrgProduct[]
let proxies: ZoneProxy[]
let addresses: ZoneAddress[]

/**
 * `find` returns the same object for the same condition, so offers can be compared by identity.
 * The `!` means a test breaks at once if no offer fits.
 */
const sellerWhere = (fits: (offer: LcOrgProduct) => boolean) => offers.find(fits)!
/**
 * The first offer for which this holds is what the tests order from by default: documents in
 * place, licence normal and a price given.
 */
const isOpen = ({ isDocumentation, licenseStatus, lcPrice }: LcOrgProduct) =>
  isDocumentation === 'Y' && licenseStatus === 'NORMAL' && Boolean(lcPrice)

// The proxies are asked for by `skuId`, so the offers have to be loaded before them.
beforeAll(async () => {
  ask = await session('cloud')
  offers = (await ask('/lc/app/product/appOrgProductPage', { pageSize: 100, condition: { productCode } })).data.records
  addresses = (await ask(`${base}/getBuyersAddressList`)).data
  proxies = (await ask(`${base}/findBuyersProxyList?skuId=${sellerWhere(isOpen).skuId}`)).data
})

async function place(changed: Partial<TransferOrderSaveVo>) {
  // These defaults make an order that is accepted, with the last proxy and the first address. A
  // test overrides single fields, so a refusal can be put down to what it changed.
  const order: TransferOrderSaveVo = {
    saveType: 'PRODUCT',
    skuId: sellerWhere(isOpen).skuId,
    quantity: '1.5',
    ipNum: proxies.at(-1)!.ipNum,
    buyersReceiverAddrId: addresses[0]!.buyersReceiverAddrId,
    remark: '',
    ...changed,
  }
  return (await ask(`${base}/saveUserTransferOrder`, order)).code
}
/**
 * Takes the first record, relying on the list to put the latest order first.
 */
const newest = async (): Promise<TransferOrderVo> =>
  (await ask(`${base}/findTransferOrderList`, { condition: { orderType: 'PURCHASE' } })).data.records[0]

test('an order at the company\'s own price, whatever the request says of it', async () => {
  const { lcPrice, orgName } = sellerWhere(isOpen)
  // The cast lets a field through that the save type does not know. The order must still carry the
  // offer's `lcPrice`, not 0.01.
  expect(await place({ price: '0.01' } as object)).toBe('0')
  expect(await newest()).toMatchObject({ saleMerchantNm: orgName, productVoList: [{ originalUnitPrice: lcPrice, num: 1.5 }] })
})

test('what stands against an order', async () => {
  const before = await newest()
  // Each entry spoils the good order in one respect: quantity, proxy, address, goods or the
  // missing reply. `1e3` is there because `Number` would read it as 1000, yet it is no plain
  // decimal.
  const refused: Partial<TransferOrderSaveVo>[] = [
    { quantity: '0.00' },
    { quantity: '1e3' },
    { ipNum: proxies[0]!.ipNum },
    { buyersReceiverAddrId: addresses.find(({ isCheck }) => isCheck === 'N')!.buyersReceiverAddrId },
    { buyersReceiverAddrId: 'za6' },
    { skuId: '1001-p1001' },
    { skuId: sellerWhere(({ isDocumentation }) => isDocumentation !== 'Y').skuId },
    { skuId: sellerWhere(({ licenseStatus }) => licenseStatus === 'LACK').skuId },
    { saveType: 'INQUIRY' },
  ]
  // The wish is compared along with its code, so a failure shows which one was let through.
  for (const wish of refused) expect([wish, await place(wish)]).toEqual([wish, '1'])
  // A refusal must also leave nothing behind: the newest order is still the one from before.
  expect(await newest()).toEqual(before)
})

test('an order at the newest price that a company has answered, and at no other\'s', async () => {
  // The second seller is equally open but a different object, so only the reply can be the reason
  // for refusing him.
  const [seller, other] = [sellerWhere(isOpen), sellerWhere(offer => isOpen(offer) && offer !== sellerWhere(isOpen))]
  const { inquirePriceId } = (await send('/operator/zone-inquiries', {
    orgId: '1001',
    orgIds: [seller.orgId, other.orgId],
    productCode,
  })).data
  // Answers as the seller from outside, then reads the buyer's view, where `replyId` names the
  // reply that can be ordered at.
  const answered = async (price: string) => {
    await send(`/operator/zone-inquiries/${inquirePriceId}/answer`, { orgId: seller.orgId, price })
    const inquiry: InquirePrice = (await ask(
      `/lcWeb/inquirePrice/findInquirePriceDetails?inquirePriceId=${inquirePriceId}&inquirePriceType=MY`,
    )).data
    return inquiry.detailsVos.find(({ orgId }) => orgId === seller.orgId)!.replyId!
  }
  // Both answers come before any order, so 9.9 is already out of date when it is first tried.
  const [first, last] = [await answered('9.9'), await answered('8.8')]
  const wish = { saveType: 'INQUIRY', skuId: seller.skuId } as const
  // Refused are the outdated reply and the newest one used for another company's goods; only the
  // newest with its own seller passes.
  expect([
    await place({ ...wish, replyId: first }),
    await place({ ...wish, skuId: other.skuId, replyId: last }),
    await place({ ...wish, replyId: last }),
  ]).toEqual(['1', '1', '0'])
  // The answer 8.8 comes back with two decimals, as 8.80.
  expect(await newest()).toMatchObject({ productVoList: [{ originalUnitPrice: '8.80' }] })
})

test('a company delivers what its offer says, and goods are found by it', async () => {
  const { skuId, expDate } = sellerWhere(offer => isOpen(offer) && offer.stockQuantity > 0)
  expect(await place({ skuId })).toBe('0')
  const { orderId } = await newest()
  // The batch and expiry of what is delivered are looked at after the invoice step.
  await send(`/operator/transfer-orders/${orderId}/invoice`, {})
  const { data } = await ask(`${base}/getTransferOrderByOrderId?orderId=${orderId}&orderType=PURCHASE`)
  expect(data.distributionItemVoList).toMatchObject([{ expDate, batch: expect.stringMatching(/^\d+$/) }])

  // Offers without an expiry date yield an empty array, which `flatMap` drops. The first and last
  // of the sorted dates make the range shown for the product.
  const ends = offers.flatMap(offer => offer.expDate || []).sort()
  const goods = (await ask(`/lc/app/product/getInfoByCode?productCode=${productCode}`)).data
  expect(goods.expDate).toBe(`${ends[0]}/${ends.at(-1)}`)
  const count = async (expType: string) => (await ask('/lc/app/product/pageCount', { expType, searchName: productCode })).data
  // The search name leaves one product, so each count is 0 or 1.
  expect([await count('SIX_MONTHS'), await count('THAN_TWO_YEARS')], 'the oldest is good for another year').toEqual([0, 1])
})

test('parcels hold what was ordered, to the hundredth, and what a closed order has not sent is in stock again', async () => {
  // More than 20 in stock covers the 2.1 and 10 ordered below. `offers` dates from the start of
  // the file, so the present stock is asked for through `stock`.
  const { skuId } = sellerWhere(offer => isOpen(offer) && offer.stockQuantity > 20)
  const stock = async () => {
    const { data } = await ask('/lc/app/product/appOrgProductPage', { pageSize: 100, condition: { productCode } })
    return data.records.find((offer: LcOrgProduct) => offer.skuId === skuId).stockQuantity
  }
  // Places one order and takes it through the steps in turn. The order is looked up straight after
  // placing, since a later one would take its place as newest.
  const follow = async (quantity: string, steps: [string, number][]) => {
    await place({ skuId, quantity })
    const { orderId } = await newest()
    for (const [step, share] of steps) await send(`/operator/transfer-orders/${orderId}/${step}`, { share })
    return (await ask(`${base}/getTransferOrderByOrderId?orderId=${orderId}&orderType=PURCHASE`)).data
  }
  const before = await stock()
  const { packageVos } = await follow('2.1', [['ship', 0.5], ['ship', 1]])
  // The parcels must add up to 2.1 without rounding noise: in floating point 2.1 - 2 gives
  // 0.10000000000000009, which would not equal 0.1.
  expect(packageVos).toMatchObject([{ itemDetailVos: [{ quantity: 0.1 }] }, { itemDetailVos: [{ quantity: 2 }] }])
  await follow('10', [['invoice', 1], ['ship', 0.4], ['close', 1]])
  // The first order used 2.1 for good. Of the second, 0.4 of 10 is 4 sent, and closing returns the
  // other 6, so 2.1 + 4 = 6.1 is gone. The comparison is approximate because stock is a fraction
  // too.
  expect(await stock()).toBeCloseTo(before - 6.1)
})
