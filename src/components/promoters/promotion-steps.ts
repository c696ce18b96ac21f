/*
 * Looks up the steps that a review status allows: none during WAIT_APPROVE, and an empty list for
 * a status that the table lacks.
 */
import type { PromotionReviewStatus } from '@/records/promoters/promoted-goods'

/** What a promoter can do with a product. */
export type PromotionStep = '代客下单' | '立即分享' | '立即申请' | '重新申请' | '驳回原因'

const steps: Record<PromotionReviewStatus, PromotionStep[]> = {
  NONE: ['立即申请'],
  WAIT_APPROVE: [],
  APPROVE_SUCCESS: ['代客下单', '立即分享'],
  APPROVE_FAILURE: ['驳回原因', '重新申请'],
}

export const promotionSteps = (status: PromotionReviewStatus) => steps[status] ?? []
