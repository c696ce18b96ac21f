/*
 * Plays the companies that ask each other for prices: one request opens an inquiry, another
 * answers for a company that was asked, a third ends it. All of them answer with the same short
 * form of the inquiry, in which the answers are only counted.
 */
import type { Context } from 'hono'
import type { Env } from '../caller.ts'
import type { Inquiry } from '../world/zone/inquiries.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { fenOf } from '../world/money.ts'
import { contactOf } from '../world/zone/contacts.ts'
import { answer, answersOf, ask, inquiries } from '../world/zone/inquiries.ts'
import { offersFor, zoneGoodsFacts } from '../world/zone/zone-goods.ts'

export const zoneInquiries = family()

const shown = ({ inquiryId, orgId, productCode, isEnded, asked }: Inquiry) =>
  ({
    inquirePriceId: inquiryId,
    orgId,
    productCode,
    isEnded,
    asked: asked.map(part => ({ orgId: part.orgId, answers: answersOf(part).length })),
  })

/**
 * Relies on refuse not returning: callers change the inquiry without checking it.
 */
const named = (c: Context<Env>) =>
  c.get('world').of(inquiries).find(({ inquiryId }) => inquiryId === c.req.param('id')) ?? refuse('1', '没有这个询价')

zoneInquiries.get('/zone-inquiries', c => ok(c.get('world').of(inquiries).slice(0, 50).map(shown)))

zoneInquiries.post('/zone-inquiries', async (c) => {
  const world = c.get('world')
  // Every field has a default, so an empty body already describes a whole inquiry.
  const { orgId = '2001', orgIds = ['1001'], productCode = 'SP100001', quantity = 100, price = '10', remark = '' } = await bodyOf<{
    orgId: string
    orgIds: string[]
    productCode: string
    quantity: number
    price: string
    remark: string
  }>(c)
  const offering = offersFor(world, orgId, productCode).map(offer => offer.orgId)
  // One company that does not offer the product is enough to refuse the whole inquiry, before
  // anything is stored.
  if (!orgIds.every(asked => offering.includes(asked))) refuse('1', '所选公司暂不供应该商品')
  return ok(shown(ask(world.of(inquiries), {
    ...zoneGoodsFacts(world, productCode),
    orgId,
    orgIds,
    quantity,
    price: fenOf(price),
    remark,
    operatorName: contactOf(orgId).name,
    contactName: contactOf(orgId).name,
    contactPhone: contactOf(orgId).mobile,
  })))
})

zoneInquiries.post('/zone-inquiries/:id/answer', async (c) => {
  const inquiry = named(c)
  // Without an orgId the first company asked gives the answer.
  const { orgId = inquiry.asked[0]!.orgId, price, content = '' } = await bodyOf<{ orgId: string, price: string, content: string }>(c)
  const part = inquiry.asked.find(part => part.orgId === orgId) ?? refuse('1', '没有向该公司询价')
  // A missing or empty price is passed on as undefined, so an answer may consist of content alone.
  answer(part, { loginId: `office ${orgId}`, operatorName: contactOf(orgId).name, price: price ? fenOf(price) : undefined, content })
  return ok(shown(inquiry))
})

zoneInquiries.post('/zone-inquiries/:id/end', (c) => {
  const inquiry = named(c)
  // Ending sets the flag only; the answers given so far stay and are still counted.
  inquiry.isEnded = true
  return ok(shown(inquiry))
})
