/*
 * Lets companies ask each other for prices, answer, take answers back and mark them as read. An
 * inquiry holds one part per asked company, and a part holds that company's answers. `ownOnes` and
 * `othersOnes` pick what belongs to the session's company, as asker or as asked, and the handlers
 * look things up through them, so ids of strangers are answered as unknown. Reading goes through
 * views made for the viewer, while writing changes the stored inquiry directly.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { InquireFeedbackVo, InquirePrice, InquirePriceCondition, InquirePriceSaveVo } from '../../../src/records/zone/zone-inquiry.ts'
import type { Env } from '../../caller.ts'
import type { Viewer } from '../../world/zone/inquiry-views.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { fenOf } from '../../world/money.ts'
import { remoteness } from '../../world/zone/companies.ts'
import { tradeNameOf } from '../../world/zone/contacts.ts'
import { answer, ask, inquiries } from '../../world/zone/inquiries.ts'
import { mayWithdraw, othersInquiry, ownInquiry } from '../../world/zone/inquiry-views.ts'
import { offersFor } from '../../world/zone/zone-goods.ts'

/** What companies of the group ask each other before they buy. */
export const zoneInquiries = family()

const viewerOf = (c: Context<Env>): Viewer => {
  const { account, session } = caller(c)
  return { loginId: account.loginId, orgId: session.orgId }
}

/**
 * Belonging goes by company, not by user, so colleagues see each other's inquiries.
 */
const ownOnes = (c: Context<Env>) => c.get('world').of(inquiries).filter(inquiry => inquiry.orgId === viewerOf(c).orgId)

/** The inquiries to the caller's company, each with its own part of it. */
const othersOnes = (c: Context<Env>) => c.get('world').of(inquiries).flatMap(inquiry =>
  inquiry.asked.filter(part => part.orgId === viewerOf(c).orgId).map(part => ({ inquiry, part })))

/**
 * Any type other than `TO_ME`, a missing one included, gives the company's own inquiries.
 */
const seen = (c: Context<Env>, type?: string): InquirePrice[] => type === 'TO_ME'
  ? othersOnes(c).map(({ inquiry, part }) => othersInquiry(inquiry, part, viewerOf(c)))
  : ownOnes(c).map(inquiry => ownInquiry(c.get('world'), inquiry, viewerOf(c)))

/**
 * Used after `??`, so it must throw. Inquiries of others and inquiries that do not exist get the
 * same answer.
 */
const unknown = () => refuse('1', '询价不存在')

zoneInquiries.post('/lcWeb/inquirePrice/pageInquirePriceToApp', async (c) => {
  const query = await bodyOf<PageQuery<InquirePriceCondition>>(c)
  const { productKeyword = '', inquirePriceType, replyStatus } = query.condition ?? {}
  const keyword = productKeyword.trim().toLowerCase()
  // The filter runs on finished views because `replyStatus` is made there: one inquiry can be
  // pending for one company and processed for another.
  return ok(pageOf(
    seen(c, inquirePriceType).filter(inquiry =>
      `${inquiry.productName} ${inquiry.productCode}`.toLowerCase().includes(keyword)
      && (!replyStatus || inquiry.replyStatus === replyStatus)),
    query,
  ))
})

zoneInquiries.get('/lcWeb/inquirePrice/findInquirePriceDetails', (c) => {
  const { inquirePriceId, inquirePriceType } = c.req.query()
  return ok(seen(c, inquirePriceType).find(inquiry => inquiry.inquirePriceId === inquirePriceId) ?? unknown())
})

// A GET that changes state: the asked side marks its part as read, the asking side marks the
// answers it has received.
zoneInquiries.get('/lcWeb/inquirePrice/isRead', (c) => {
  const { inquirePriceId, inquirePriceType } = c.req.query()
  const { loginId } = viewerOf(c)
  if (inquirePriceType === 'TO_ME') {
    const { part } = othersOnes(c).find(({ inquiry }) => inquiry.inquiryId === inquirePriceId) ?? unknown()
    // `readBy` collects login ids, so reading is noted for each user and reading twice changes
    // nothing.
    part.readBy.add(loginId)
    return ok()
  }
  const inquiry = ownOnes(c).find(inquiry => inquiry.inquiryId === inquirePriceId) ?? unknown()
  // Answers given later are not marked by this, so they count as unseen until the call is made
  // again.
  for (const answer of inquiry.asked.flatMap(part => part.answers)) answer.seenBy.add(loginId)
  return ok()
})

zoneInquiries.post('/lcWeb/inquirePrice/feedback', async (c) => {
  const { inquireDetailId, executablePrice, content = '' } = await bodyOf<InquireFeedbackVo>(c)
  // The part is sought among those of the caller's company, so he cannot answer for another by
  // sending its id.
  const { inquiry, part } = othersOnes(c).find(({ part }) => part.partId === inquireDetailId) ?? unknown()
  if (inquiry.isEnded) refuse('1', '询价已完结，不能再反馈')
  // Null and an empty text both mean an answer without a price, which then needs a content.
  const price = executablePrice ? fenOf(executablePrice) : undefined
  // Written as a negation so that NaN is refused along with zero and negative prices.
  if (price !== undefined && !(price > 0)) refuse('1', '可执行售价不正确')
  if (price === undefined && !content) refuse('1', '请输入内容后提交反馈')
  if (content.length > 100) refuse('1', '回复内容最多100字')
  const { account } = caller(c)
  // Who answers is taken from the account, not from the body.
  answer(part, { loginId: account.loginId, operatorName: account.name, price, content })
  return ok()
})

zoneInquiries.get('/lcWeb/inquirePrice/delFeedback', (c) => {
  const replyId = c.req.query('replyId')
  for (const { inquiry, part } of othersOnes(c)) {
    // A withdrawn answer no longer matches, so taking it back twice ends in the refusal at the
    // bottom.
    const answer = part.answers.find(answer => answer.answerId === replyId && !answer.isWithdrawn)
    if (!answer) continue
    // Belonging to the asked company is not enough: `mayWithdraw` has the last word on this
    // answer.
    if (!mayWithdraw(viewerOf(c), inquiry, part, answer)) refuse('1', '该回复不能删除')
    // The answer is only flagged and stays in the list, so whoever reads `answers` must heed the
    // flag.
    answer.isWithdrawn = true
    return ok()
  }
  return refuse('1', '回复不存在')
})

zoneInquiries.get('/lcWeb/inquirePrice/findUserNameAndPhone', (c) => {
  const { name, mobile } = caller(c).account
  return ok({ name, mobile })
})

zoneInquiries.get('/user/front/findOrgSortAndStock', (c) => {
  const { productCode = '', type } = c.req.query()
  const { orgId } = viewerOf(c)
  const offers = offersFor(c.get('world'), orgId, productCode)
  const byDistance = (one: string, other: string) => remoteness(orgId, one) - remoteness(orgId, other)
  // By distance the nearest company comes first, as a smaller remoteness gives a negative
  // difference. Otherwise the largest stock comes first.
  offers.sort((one, other) => type === 'DISTANCE' ? byDistance(one.orgId, other.orgId) : other.stock - one.stock)
  return ok(offers.map(offer => ({ orgId: offer.orgId, merchantNm: tradeNameOf(offer.orgId), stock: offer.stock })))
})

zoneInquiries.post('/lcWeb/inquirePrice/saveInquirePrice', async (c) => {
  const {
    productName = '',
    productCode = '',
    specification = '',
    unit = '',
    purchaseQuantity,
    purchasePrice = '',
    contactName = '',
    contactPhone = '',
    remark = '',
    orgIds = [],
  } = await bodyOf<InquirePriceSaveVo>(c)
  const { account, session } = caller(c)
  // A missing quantity becomes NaN here and is refused by the comparison below.
  const [quantity, price] = [Number(purchaseQuantity), fenOf(purchasePrice)]
  // Only companies with an offer for this product, seen from the caller's company, may be asked.
  const offering = new Set(offersFor(c.get('world'), session.orgId, productCode).map(offer => offer.orgId))
  // Repeated companies are dropped before counting: six ids with one repeated are five companies
  // and pass the limit. It also keeps a company from getting two parts.
  const asked = [...new Set(orgIds)]
  // `every` holds for an empty list, so the length has to be checked separately.
  if (!productName || !asked.length || !asked.every(orgId => offering.has(orgId))) refuse('1', '所选公司暂不供应该商品')
  if (asked.length > 5) refuse('1', '最多可向5家公司询价')
  if (!(quantity > 0 && price > 0)) refuse('1', '采购数量或单价不正确')
  // The phone number may be left out. If given, it must have 11 digits, a 1 followed by 3 to 9 and
  // nine more: 13800000000 fits, 12800000000 does not.
  if (contactPhone && !/^1[3-9]\d{9}$/.test(contactPhone)) refuse('1', '请填写正确联系电话')
  // Reached only when all checks have passed, so a refused inquiry is not stored even in part.
  ask(c.get('world').of(inquiries), {
    orgId: session.orgId,
    operatorName: account.name,
    productCode,
    productName,
    specification,
    unit,
    quantity,
    price,
    contactName,
    contactPhone,
    remark,
    orgIds: asked,
  })
  return ok()
})
