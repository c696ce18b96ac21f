/*
 * Computes the days, the limits and the period of the credit centre's form from what is applied
 * for and what the customer already owes. Results are written back into the form, which is the
 * only state. computeAll brings the whole form up to date, while centreEdited recomputes just what
 * depends on the edited field.
 */
import type { ApprovalForm } from '@/components/approval-form/form'
import { numberOf, textOf, write } from '@/components/approval-form/form'
import { addCalc, round, subtractCalc } from '@/core/util/decimal'
import { getTime } from '@/core/util/dates'
import { endOfDays } from './credit-period'
import { applyCustomerType, applyMortgageRule } from './field-rules'
import { changeReasonDays, reasonText } from './reason'

/** The computed fields of the credit centre's form. */

const figures = (form: ApprovalForm, days: number) => ({
  days,
  debt: String(numberOf(form, 'TOTALDEBTMONEY')),
  month: String(numberOf(form, 'LASTRETURN') || ''),
  threeMonths: String(numberOf(form, 'THREERETURN') || ''),
})

function approvedDays(form: ApprovalForm) {
  const applied = numberOf(form, 'APPLYLDDAYS')
  // Nothing applied for gives 0, whatever LOGGESTDEBTDAYS holds; 10 applied and 5 there give 15.
  return applied ? addCalc(applied, numberOf(form, 'LOGGESTDEBTDAYS')) : 0
}

export const composeReason = (form: ApprovalForm) => write(form, 'REASON', reasonText(figures(form, approvedDays(form))))

/** What was agreed at first; where nothing was, the official figure. */
function initial(form: ApprovalForm, initialField: string, officialField: string): number {
  // Zero counts as not set. The official figure is written into the form, so later computations
  // start from the same value.
  if (!numberOf(form, initialField))
    write(form, initialField, numberOf(form, officialField))
  return numberOf(form, initialField)
}

function computeApprovedDays(form: ApprovalForm) {
  const applied = numberOf(form, 'APPLYLDDAYS')
  const approved = approvedDays(form)
  write(form, 'APPRODAYS', approved)
  const start = textOf(form, 'CREDITSTARTDATE') || getTime()
  write(form, 'CREDITSTARTDATE', start)
  // Ten days from 2024-05-01 end on 2024-05-10 at 23:59:59, as the first day counts. With no days
  // applied for, the period ends where it starts.
  const end = applied ? endOfDays(start, applied) : start
  // A start that is no date leaves the end and the differences below as they were.
  if (!end)
    return
  write(form, 'CREDITENDDATE', end)
  write(form, 'BCSQTSDYQC', subtractCalc(approved, initial(form, 'INITIALCREDITDAYS', 'OFFICIALDAYS')))
  write(form, 'CREDITDAYS', round(subtractCalc(addCalc(numberOf(form, 'LOGGESTDEBTDAYS'), applied), numberOf(form, 'OFFICIALDAYS'))))
}

function computeApprovedLimit(form: ApprovalForm) {
  const applied = numberOf(form, 'APPLYMONEY')
  const total = addCalc(applied, numberOf(form, 'TOTALDEBTMONEY'))
  // With 500 applied for, a debt of 1000, an official limit of 800 and no initial one, the limit
  // is 1500, the initial limit becomes 800 and both differences are 700.
  const limit = applied ? round(total) : '0'
  write(form, 'APPROLIMIT', limit)
  write(form, 'BCSQJEDYQC', subtractCalc(limit, initial(form, 'INITIALCREDITLIMIT', 'OFFICIALLIMIT')))
  write(form, 'CREDITLIMIT', applied ? round(subtractCalc(total, numberOf(form, 'OFFICIALLIMIT'))) : '0')
}

export function computeAll(form: ApprovalForm) {
  applyMortgageRule(form)
  applyCustomerType(form)
  computeApprovedDays(form)
  computeApprovedLimit(form)
}

export function centreEdited(form: ApprovalForm, fieldName: string) {
  switch (fieldName) {
    case 'APPLYLDDAYS':
      computeApprovedDays(form)
      // The reason mentions days but not the amount applied for, which is why APPLYMONEY leaves it
      // alone.
      return changeReasonDays(form, figures(form, approvedDays(form)))
    case 'APPLYMONEY': return computeApprovedLimit(form)
    case 'MORTGAGE': return applyMortgageRule(form)
    case 'CUSTOMERCREDITTYPE': return applyCustomerType(form)
  }
}
