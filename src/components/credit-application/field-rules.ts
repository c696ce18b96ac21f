import type { ApprovalForm } from '@/components/approval-form/form'
import { mark, textOf, write } from '@/components/approval-form/form'
import { getTime } from '@/core/util/dates'
import { daysBetween } from './credit-period'
import { isChain } from './process'

/** Only a mortgage has an amount. */
export function applyMortgageRule(form: ApprovalForm) {
  const isMortgaged = textOf(form, 'MORTGAGE') === '是'
  if (!isMortgaged)
    write(form, 'MORTGAGEAMOUNT', '')
  mark(form, 'MORTGAGEAMOUNT', isMortgaged ? { isrequired: 'required', editstate: 'W' } : { isrequired: 'N', editstate: 'R' })
}

export const applyCustomerType = (form: ApprovalForm) =>
  mark(form, 'SFDXSY', { isrequired: isChain(textOf(form, 'CUSTOMERCREDITTYPE')) ? 'required' : 'N' })

/** A draft that is finished on a later day asks for credit from that day on. */
export function beginNoEarlierThanToday(form: ApprovalForm, startField: string) {
  if (daysBetween(getTime(), textOf(form, startField)) < 0)
    write(form, startField, getTime())
}
