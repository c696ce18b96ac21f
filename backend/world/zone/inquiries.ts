import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { subject } from '../subject.ts'
import { mayBuyFrom } from './trade-files.ts'
import { offersFor } from './zone-goods.ts'

export interface Answer {
  answerId: string
  time: number
  loginId: string
  operatorName: string
  /** None when it says only something. */
  price?: Fen
  content: string
  /** Users of the asking company who have seen it. */
  seenBy: Set<string>
  isWithdrawn?: boolean
}

/** One of the companies that were asked. */
export interface AskedCompany {
  partId: string
  orgId: string
  /** Its users who have read the inquiry. */
  readBy: Set<string>
  /** Oldest first, the withdrawn ones too. */
  answers: Answer[]
  /** What was ordered at an answer's price. */
  order?: { orderId: string, answerId: string }
}

export interface Inquiry {
  inquiryId: string
  created: number
  /** The asking company. */
  orgId: string
  operatorName: string
  /** The goods as the asker named them. */
  productCode: string
  productName: string
  specification: string
  unit: string
  quantity: number
  price: Fen
  contactName: string
  contactPhone: string
  remark: string
  isEnded: boolean
  asked: AskedCompany[]
}

/** What the companies of the group ask each other, newest first. */
export const inquiries = subject<Inquiry[]>()

export type NewInquiry = Omit<Inquiry, 'inquiryId' | 'created' | 'isEnded' | 'asked'> & { created?: number, orgIds: string[] }

/** Puts a new inquiry before the others. */
export function ask(all: Inquiry[], { orgIds, created = Date.now(), ...about }: NewInquiry): Inquiry {
  const inquiryId = `xj${1001 + all.length}`
  const asked = orgIds.map((orgId): AskedCompany => ({ partId: `${inquiryId}-${orgId}`, orgId, readBy: new Set(), answers: [] }))
  const inquiry: Inquiry = { ...about, inquiryId, created, isEnded: false, asked }
  all.unshift(inquiry)
  return inquiry
}

/** Answers an inquiry, which then counts as read, too. */
export function answer(
  part: AskedCompany,
  { time = Date.now(), ...said }: Pick<Answer, 'loginId' | 'operatorName' | 'price' | 'content'> & { time?: number },
) {
  part.readBy.add(said.loginId)
  part.answers.push({ ...said, time, answerId: `${part.partId}-${part.answers.length + 1}`, seenBy: new Set() })
}

/** The answers that still stand, newest first. */
export const answersOf = ({ answers }: AskedCompany) => answers.filter(answer => !answer.isWithdrawn).reverse()

/** The answer at whose price the asker can order: the newest one with a price. */
export function orderableAnswer(world: World, { isEnded, orgId, productCode }: Inquiry, part: AskedCompany): Answer | undefined {
  const newest = answersOf(part).find(answer => answer.price)
  const isOffered = offersFor(world, orgId, productCode).some(offer => offer.orgId === part.orgId)
  return !isEnded && isOffered && mayBuyFrom(part.orgId) ? newest : undefined
}

/** What a company orders by naming an answer to its own inquiry; nothing when it cannot, or no longer. */
export function orderedByAnswer(world: World, orgId: string, answerId: string) {
  for (const inquiry of world.of(inquiries).filter(inquiry => inquiry.orgId === orgId)) {
    for (const part of inquiry.asked) {
      const answer = orderableAnswer(world, inquiry, part)
      if (answer?.answerId === answerId) return { inquiry, part, answer }
    }
  }
}
