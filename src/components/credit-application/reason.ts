import type { ApprovalForm } from '@/components/approval-form/form'
import { numberOf, textOf, write } from '@/components/approval-form/form'
import { $parseFloat } from '@/core/util/amount'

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

/** The sentence as it is made, with its amounts. */
const sentence = /该客户批准授信天数为-?[\d.]+天(?:，累计欠款金额(-?[\d.,]+)元)?(?:，近一个月回款(-?[\d.,]+)元)?(?:，近三个月回款(-?[\d.,]+)元)?/
const amountFields = ['TOTALDEBTMONEY', 'LASTRETURN', 'THREERETURN']

/** The reason as the form has written it from its figures; nothing when the user has worded it himself. */
export function madeReason(form: ApprovalForm): string | undefined {
  const [made, ...amounts] = sentence.exec(textOf(form, 'REASON')) ?? []
  return amountFields.every((name, place) => $parseFloat(amounts[place]) === numberOf(form, name)) ? made : undefined
}
