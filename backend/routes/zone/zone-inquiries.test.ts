/*
 * Plays price inquiries between a company that asks and one that is asked. `twoCompanies` makes a
 * new phone for each test, so inquiries do not carry over, and returns helpers bound to its two
 * sessions. A test saves an inquiry, has it answered by a session or through an operator path, and
 * reads the newest inquiry again from either side, since the two views differ.
 */
import type { InquirePrice, InquirePriceType } from '../../../src/records/zone/zone-inquiry.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

const goods = { productName: '测试商品', productCode: 'SP100001', specification: '10片', unit: '盒' }

/** `cloud` for 浙江沐溪, which asks, and `twoorgs` for 江西沐溪, which answers. */
async function twoCompanies() {
  const { send, session } = phone()
  const [cloud, twoorgs] = [await session('cloud'), await session('twoorgs')]
  // This has to come before the first answer, which is given for the company of the session.
  await twoorgs('/lht/user/changeOrg?mOrgId=1002')
  // With a page of one, the first record is the latest inquiry in that view.
  const newest = async (ask: typeof cloud, inquirePriceType: InquirePriceType): Promise<InquirePrice> =>
    (await ask('/lcWeb/inquirePrice/pageInquirePriceToApp', { pageNum: 1, pageSize: 1, condition: { inquirePriceType } })).data.records[0]
  const save = async (orgIds: string[]) =>
    (await cloud('/lcWeb/inquirePrice/saveInquirePrice', { ...goods, purchaseQuantity: '10', purchasePrice: '1234.5', orgIds })).code
  // Looks up the newest inquiry to this company first, as the answer needs its ids. The first part
  // is the right one because an asked company is shown only its own. The reply of the server is
  // handed on for its code.
  const answer = (executablePrice: string | null, content = '') => newest(twoorgs, 'TO_ME').then(({ inquirePriceId, detailsVos }) =>
    twoorgs('/lcWeb/inquirePrice/feedback', {
      inquirePriceId,
      inquireDetailId: detailsVos[0]!.inquireDetailId,
      executablePrice,
      content,
      isBuyerRead: 'Y',
    }))
  return { send, cloud, twoorgs, newest, save, answer }
}

test('an asked company learns nothing of the others, and its newest price is the one to order at', async () => {
  const { send, cloud, twoorgs, newest, save, answer } = await twoCompanies()
  expect(await save(['2001', '1002'])).toBe('0')
  const { inquirePriceId } = await newest(cloud, 'MY')
  // Company 2001 answers first, so there is something the other company must not see.
  await send(`/operator/zone-inquiries/${inquirePriceId}/answer`, { orgId: '2001', price: '9' })
  // For 1002 the inquiry is still pending and unread, with its own part alone.
  expect(await newest(twoorgs, 'TO_ME'))
    .toMatchObject({ inquirePriceId, replyStatus: 'PENDING', isRead: 'N', detailsVos: [{ orgId: '1002', replyVos: [] }] })

  // Two prices and then a text without one: the text is the newest answer but offers nothing to
  // order at.
  await answer('1300')
  await answer('1250.5')
  await answer(null, '电联 ')
  expect((await newest(twoorgs, 'TO_ME')).detailsVos).toHaveLength(1)
  const own = await newest(cloud, 'MY')
  expect(own).toMatchObject({ replyStatus: 'PROCESSED', isRead: 'Y', isSaveOrder: 'Y', purchasePrice: '1,234.50' })
  const { replyId, replyVos } = own.detailsVos.find(part => part.orgId === '1002')!
  // Answers run from newest to oldest, and the one without a price has none here. Prices get a
  // thousands separator and two decimals, so 1250.5 becomes 1,250.50.
  expect(replyVos.map(reply => reply.executablePrice)).toEqual([undefined, '1,250.50', '1,300.00'])
  // Index 1 is the newest answer that has a price; the text at index 0 is passed over.
  expect(replyId).toBe(replyVos[1]!.replyId)

  // Ending the inquiry stops both ordering and further answers, even though valid prices remain.
  await send(`/operator/zone-inquiries/${inquirePriceId}/end`, {})
  expect(await newest(cloud, 'MY')).toMatchObject({ replyStatus: 'END', isSaveOrder: 'N' })
  expect((await answer('1')).code).toBe('1')
})

test('answers can be taken back by who gave them, and companies without the buyer\'s licences sell nothing', async () => {
  const { send, cloud, twoorgs, newest, save, answer } = await twoCompanies()
  await save(['2005', '1002'])
  const { inquirePriceId } = await newest(cloud, 'MY')
  await send(`/operator/zone-inquiries/${inquirePriceId}/answer`, { orgId: '2005', price: '9' })
  // Company 2005 has given a price, yet the buyer cannot order, because it lacks a licence he
  // needs.
  expect(await newest(cloud, 'MY')).toMatchObject({ isSaveOrder: 'N' })
  await answer('1300')
  // The cast to a tuple of one lets the single reply be taken apart without a check for undefined.
  const [{ replyId, isDel }] = (await newest(twoorgs, 'TO_ME')).detailsVos[0]!.replyVos as [InquirePrice['detailsVos'][0]['replyVos'][0]]
  expect(isDel).toBe(true)
  const takeBack = async (ask: typeof cloud) => (await ask(`/lcWeb/inquirePrice/delFeedback?replyId=${replyId}`)).code
  // The buyer may not take back the seller's answer. The seller may, once; the second try finds
  // nothing.
  expect([await takeBack(cloud), await takeBack(twoorgs), await takeBack(twoorgs)]).toEqual(['1', '0', '1'])
  // With its only answer gone, the part counts as unanswered again.
  expect(await newest(twoorgs, 'TO_ME')).toMatchObject({ replyStatus: 'PENDING' })
})

test('nobody asks his own company, or one that does not offer the goods', async () => {
  const { save } = await twoCompanies()
  // Own company, a company that does not offer the goods and an empty choice are refused alike.
  expect([await save(['1001']), await save(['9999']), await save([])]).toEqual(['1', '1', '1'])
})
