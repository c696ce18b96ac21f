import type { ApprovalForm } from '@/components/approval-form/form'
import { textOf, write } from '@/components/approval-form/form'

interface Figures { days: number, debt: string, month: string, threeMonths: string }

const daysPhrase = /批准授信天数为-?\d+(\.\d+)?天/

export const reasonText = ({ days, debt, month, threeMonths }: Figures): string => `该客户${[
  `批准授信天数为${days}天`,
  debt && `累计欠款金额${debt}元`,
  month && `近一个月回款${month}元`,
  threeMonths && `近三个月回款${threeMonths}元`,
].filter(Boolean).join('，')}`

/** New days take their place in what stands there, which the user may have worded himself. */
export function changeReasonDays(form: ApprovalForm, figures: Figures) {
  const reason = textOf(form, 'REASON')
  write(form, 'REASON', reason ? reason.replace(daysPhrase, `批准授信天数为${figures.days}天`) : reasonText(figures))
}
