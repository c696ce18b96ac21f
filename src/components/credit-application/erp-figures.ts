/*
 * Computes the amounts, the days and the period of the ERP's form and writes them back into it.
 * Days and end date depend on each other: an edit of the days moves the end, and an edit of the
 * end recounts the days. After either, the approved days are computed and then passed on to the
 * reason. erpComputeAll starts from the days, so a stored end gives way to them when they are
 * positive.
 */
import type { ApprovalForm } from '@/components/approval-form/form'
import { mark, numberOf, textOf, write } from '@/components/approval-form/form'
import { getTime } from '@/core/util/dates'
import { addCalc, round, subtractCalc } from '@/core/util/decimal'
import { daysBetween, endOfDays } from './credit-period'
import { applyCustomerType, applyMortgageRule } from './field-rules'
import { isChain } from './process'
import { changeReasonDays } from './reason'

/** The computed fields of the ERP's form. */

function computeAmounts(form: ApprovalForm) {
  const applied = numberOf(form, 'APPLYMONEY')
  const initial = numberOf(form, 'INITIALCREDITLIMIT')
  // With nothing applied for, the limit is 0 and the difference is the whole initial limit as a
  // minus: 800 gives -800.
  if (!applied) {
    write(form, 'APPROLIMIT', '0')
    write(form, 'BCSQJEDYQC', subtractCalc(0, initial))
    write(form, 'APPROVECL', '0')
  }
  else if (textOf(form, 'CLIENTCODE')) {
    // 500 applied for and a debt of 1000 make 1500, which is 700 above an initial limit of 800.
    // Without a customer these fields keep their values.
    const total = addCalc(applied, numberOf(form, 'TOTALDEBTMONEY'))
    write(form, 'APPROLIMIT', round(total))
    write(form, 'BCSQJEDYQC', round(subtractCalc(total, initial)))
    write(form, 'APPROVECL', round(total))
  }
}

/** The first day; today when none is set. */
function startOf(form: ApprovalForm): string {
  // The time of day is cut to midnight and written back, so the form shows the same start that the
  // computation uses.
  const start = `${(textOf(form, 'STARTDATE') || getTime()).slice(0, 10)} 00:00:00`
  write(form, 'STARTDATE', start)
  return start
}

function computeApproved(form: ApprovalForm) {
  const applied = numberOf(form, 'APPLYLDDAYS')
  // 10 days applied for and 5 in LOGGESTDEBTDAYS make 15, which is 7 more than 8 initial days.
  const approved = addCalc(applied, numberOf(form, 'LOGGESTDEBTDAYS'))
  write(form, 'APPRODAYS', applied ? approved : 0)
  write(form, 'BCSQTSDYQC', subtractCalc(approved, numberOf(form, 'INITIALCREDITDAYS')))
}

function computeFromDays(form: ApprovalForm) {
  const start = startOf(form)
  const applied = numberOf(form, 'APPLYLDDAYS')
  computeApproved(form)
  // Zero or negative days give no period, and the end on the form stays as it is.
  const end = applied > 0 ? endOfDays(start, applied) : undefined
  if (end)
    write(form, 'APPROVELDTIME', end)
}

function computeFromEnd(form: ApprovalForm) {
  const end = textOf(form, 'APPROVELDTIME')
  if (!end)
    return
  // Both ends count: 2024-05-01 to 2024-05-10 makes 10 days, and the same day twice makes 1. An
  // end on the day before the start gives -1.
  const days = daysBetween(startOf(form), end)
  write(form, 'APPLYLDDAYS', days)
  // Only a period of at least one day has its end moved to the day's last second.
  if (days > 0)
    write(form, 'APPROVELDTIME', `${end.slice(0, 10)} 23:59:59`)
  // Reads the days that were written just above, so it cannot come earlier.
  computeApproved(form)
}

/**
 * Takes the days from APPRODAYS, so it has to run after computeFromDays or computeFromEnd.
 */
const newDays = (form: ApprovalForm) => changeReasonDays(form, {
  days: numberOf(form, 'APPRODAYS'),
  debt: textOf(form, 'TOTALDEBTMONEY'),
  month: textOf(form, 'LASTRETURN'),
  threeMonths: textOf(form, 'THREERETURN'),
})

/** Only chains are asked whether they are large. */
function askForSize(form: ApprovalForm) {
  applyCustomerType(form)
  // Once the customer is no chain, the earlier answer is emptied and the field is locked, so no
  // answer given for a chain remains.
  const isAsked = isChain(textOf(form, 'CUSTOMERCREDITTYPE'))
  if (!isAsked)
    write(form, 'SFDXSY', '')
  mark(form, 'SFDXSY', { editstate: isAsked ? 'W' : 'R' })
}

export function erpComputeAll(form: ApprovalForm) {
  applyMortgageRule(form)
  askForSize(form)
  computeAmounts(form)
  computeFromDays(form)
}

export function erpEdited(form: ApprovalForm, fieldName: string) {
  switch (fieldName) {
    case 'APPLYMONEY': return computeAmounts(form)
    case 'MORTGAGE': return applyMortgageRule(form)
    case 'CUSTOMERCREDITTYPE': return askForSize(form)
    case 'APPLYLDDAYS':
      computeFromDays(form)
      return newDays(form)
    case 'APPROVELDTIME':
      computeFromEnd(form)
      return newDays(form)
  }
}
