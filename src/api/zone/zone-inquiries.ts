/*
 * Handles price inquiries from asking to answering. An inquiry is saved, listed by page and opened
 * by its id and type, and feedback to it is sent or deleted. Requests that read go through `ask`,
 * and those that alter something through `change`, even where they are sent as GET.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type {
  InquireFeedbackVo,
  InquireOrgVo,
  InquirePrice,
  InquirePriceCondition,
  InquirePriceSaveVo,
  InquirePriceType,
} from '@/records/zone/zone-inquiry'
import { ask, change } from '@/core/client'

/**
 * The id is sent together with the type of inquiry, so keep both when passing on an entry.
 */
interface InquiryAsked {
  inquirePriceId: string
  inquirePriceType: InquirePriceType
}

export const pageInquirePriceToApp = (query: PageQuery<InquirePriceCondition>) =>
  ask.post<PageResult<InquirePrice>>('lcWeb/inquirePrice/pageInquirePriceToApp', query)

export const findInquirePriceDetails = (inquiry: InquiryAsked) =>
  ask.get<InquirePrice>('lcWeb/inquirePrice/findInquirePriceDetails', inquiry)

/**
 * Not a test, despite its name: the promise it returns is truthy whatever the server answers.
 */
export const isRead = (inquiry: InquiryAsked) =>
  change.get('lcWeb/inquirePrice/isRead', inquiry, { isQuiet: true })

export const feedback = (answer: InquireFeedbackVo) =>
  change.post('lcWeb/inquirePrice/feedback', answer)

/**
 * Needs the id of the reply, not that of the inquiry.
 */
export const delFeedback = (replyId: string) =>
  change.get('lcWeb/inquirePrice/delFeedback', { replyId })

export const saveInquirePrice = (inquiry: InquirePriceSaveVo) =>
  change.post('lcWeb/inquirePrice/saveInquirePrice', inquiry)

/** Whom the asked companies may turn to: the user himself. */
export const findUserNameAndPhone = () =>
  ask.get<{ name: string, mobile: string }>('lcWeb/inquirePrice/findUserNameAndPhone')

/** Who offers the goods, with those first that have it or that are near. */
export const findOrgSortAndStock = (productCode: string, type: 'STOCK' | 'DISTANCE') =>
  ask.get<InquireOrgVo[]>('user/front/findOrgSortAndStock', { productCode, type })
