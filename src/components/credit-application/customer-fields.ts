import type { ApprovalForm } from '@/components/approval-form/form'
import { fieldsOf, reset, textOf } from '@/components/approval-form/form'

/** About who applies, and where: they stay when the customer changes. */
const recorderFields = ['RECORDUSERID', 'RECORDUSER', 'RECORDDATE', 'BUSINESSUNIT', 'ISINCAMG', 'ORGID', 'FGSBM', 'FGSDSO', 'FXB']

export const isRecorders = (fieldName: string) => recorderFields.includes(fieldName)

/** Fields that begin with what is known of the customer, and that the user may change. */
const knownFields = ['CLIENTNAME', 'CREDITACCOUNTNAME', 'CREDITACCOUNTTYPE', 'CUSTOMERCREDITTYPE', 'REASON']

/**
 * Empties what was known of the form's customer, what was computed from it and what has been attached for him, so that
 * nothing of it is filed under the next one's name. What else the user has entered stays.
 */
export function forgetCustomer(form: ApprovalForm) {
  if (!textOf(form, 'CLIENTCODE'))
    return
  fieldsOf(form.node)
    .filter(({ fieldName, editstate, inputType }) =>
      !isRecorders(fieldName) && (editstate !== 'W' || inputType === 'file' || knownFields.includes(fieldName)))
    .forEach(field => reset(form, field))
  form.node.subject = ''
}

/** These stay when another account of the same customer is chosen. */
const forEveryAccount = ['CLIENTCODE', 'CREDITSTARTDATE']

/** Empties the figures of the account that was chosen before: the record of the next one may leave some out. */
export const forgetAccount = (form: ApprovalForm) =>
  fieldsOf(form.node)
    .filter(({ fieldName, editstate }) => editstate !== 'W' && !isRecorders(fieldName) && !forEveryAccount.includes(fieldName))
    .forEach(field => reset(form, field))
