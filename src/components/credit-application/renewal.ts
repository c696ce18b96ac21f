import type { ApprovalForm } from '@/components/approval-form/form'
import { fieldsOf, textOf, write } from '@/components/approval-form/form'
import { forgetCustomer } from './customer-fields'
import { madeReason } from './reason'

/** Whom credit is for, and from when on. */
const lasting = ['CLIENTCODE', 'CREDITACCOUNTCODE', 'CREDITSTARTDATE', 'STARTDATE']

interface Steps {
  /** Writes what is known of the form's customer by now. */
  fill: () => void
  /** Works out what follows from it, and the reason. */
  compute: () => void
}

/** Fills a form anew for the same customer. What the user has entered stays, and so does a reason that he has worded. */
export function renewForm(form: ApprovalForm, { fill, compute }: Steps) {
  const values = { ...form.values }
  const { subject } = form.node
  const reason = textOf(form, 'REASON')
  const made = madeReason(form)

  forgetCustomer(form)
  fill()
  for (const { fieldName, editstate } of fieldsOf(form.node)) {
    if (editstate === 'W' || lasting.includes(fieldName))
      form.values[fieldName] = values[fieldName]!
  }
  compute()
  write(form, 'REASON', made ? reason.replace(made, textOf(form, 'REASON')) : reason)
  form.node.subject = subject
}
