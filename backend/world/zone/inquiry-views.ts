/*
 * Turns a stored inquiry into the record that one side of it gets to see. The asking company gets
 * every asked company with its answers, while an asked company gets its own part alone. Both views
 * start from the same shared pieces and then override or add the fields that differ between them.
 * Nothing here changes the inquiry: who has read or seen what is only looked up.
 */
import type { YesNo } from '../../../src/records/app/page.ts'
import type { InquireDetail, InquirePrice, InquireReply, ReplyStatus } from '../../../src/records/zone/zone-inquiry.ts'
import type { World } from '../world.ts'
import type { Answer, AskedCompany, Inquiry } from './inquiries.ts'
import { grouped } from '../money.ts'
import { timeText } from '../time.ts'
import { tradeNameOf } from './contacts.ts'
import { answersOf, orderableAnswer } from './inquiries.ts'

/** A user in one company. */
export interface Viewer { loginId: string, orgId: string }

const yesNo = (is: unknown): YesNo => is ? 'Y' : 'N'

/**
 * Withdrawn answers don't count, so a part whose only answer is taken back is PENDING again.
 */
const isAnswered = (part: AskedCompany) => answersOf(part).length > 0

/**
 * The caller chooses the parts: the asker passes all of them, so one answer is enough for
 * PROCESSED, while an asked company passes only its own and can't learn that another has answered.
 */
const statusOf = ({ isEnded }: Inquiry, parts: AskedCompany[]): ReplyStatus =>
  isEnded ? 'END' : parts.some(isAnswered) ? 'PROCESSED' : 'PENDING'

/** Each user takes back what he has said himself, unless it was ordered by. */
export const mayWithdraw = ({ loginId }: Viewer, { isEnded }: Inquiry, part: AskedCompany, answer: Answer) =>
  !isEnded && answer.loginId === loginId && part.order?.answerId !== answer.answerId

/**
 * Spreading a missing or zero price adds nothing, so a reply that only says something has no
 * `executablePrice` at all.
 */
const replyOf = ({ answerId, operatorName, price, content, time }: Answer): InquireReply => ({
  replyId: answerId,
  operatorName,
  ...price && { executablePrice: grouped(price) },
  content,
  createTime: timeText(time),
})

const partOf = (part: AskedCompany): InquireDetail => ({
  inquireDetailId: part.partId,
  orgId: part.orgId,
  orgNm: tradeNameOf(part.orgId),
  processStatus: isAnswered(part) ? 'PROCESSED' : 'PENDING',
  isSalesRead: yesNo(part.readBy.size),
  isReply: yesNo(isAnswered(part)),
  isSaveOrder: 'N',
  replyVos: answersOf(part).map(replyOf),
})

const commonFacts = (inquiry: Inquiry) => ({
  inquirePriceId: inquiry.inquiryId,
  productCode: inquiry.productCode,
  productName: inquiry.productName,
  specification: inquiry.specification,
  unit: inquiry.unit,
  purchasePrice: grouped(inquiry.price),
  purchaseQuantity: inquiry.quantity,
  remark: inquiry.remark,
  createTime: timeText(inquiry.created),
  operatorName: inquiry.operatorName,
  contactName: inquiry.contactName,
  contactPhone: inquiry.contactPhone,
})

/** How the asking company sees it. */
export function ownInquiry(world: World, inquiry: Inquiry, { loginId }: Viewer): InquirePrice {
  const detailsVos = inquiry.asked.map((part): InquireDetail => {
    // `replyId` names the newest answer with a price, and only while an order is possible; it
    // replaces the fixed 'N' of `partOf`, so it must be spread after it.
    const orderable = orderableAnswer(world, inquiry, part)
    return { ...partOf(part), isSaveOrder: yesNo(orderable), replyId: orderable?.answerId, orderId: part.order?.orderId }
  })
  return {
    ...commonFacts(inquiry),
    replyStatus: statusOf(inquiry, inquiry.asked),
    isRead: yesNo(inquiry.asked.some(part => answersOf(part).some(answer => !answer.seenBy.has(loginId)))),
    isSaveOrder: yesNo(detailsVos.some(part => part.isSaveOrder === 'Y')),
    detailsVos,
  }
}

/** How an asked company sees it: nothing of the others. */
export function othersInquiry(inquiry: Inquiry, part: AskedCompany, viewer: Viewer): InquirePrice {
  // These replies replace those of `partOf`, because `isDel` depends on the viewer: colleagues of
  // one company see the same answers but can each withdraw only their own.
  const replyVos = answersOf(part).map(answer => ({ ...replyOf(answer), isDel: mayWithdraw(viewer, inquiry, part, answer) }))
  return {
    ...commonFacts(inquiry),
    replyStatus: statusOf(inquiry, [part]),
    isRead: yesNo(part.readBy.has(viewer.loginId)),
    buyersName: tradeNameOf(inquiry.orgId),
    detailsVos: [{ ...partOf(part), replyVos }],
  }
}
