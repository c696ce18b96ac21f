import type { ApprovalForm } from '@/components/approval-form/form'
import { fieldsOf, reset, textOf } from '@/components/approval-form/form'

/** About who applies, and where: they stay when the customer changes. */
const recorderFields = ['RECORDUSERID', 'RECORDUSER', 'RECORDDATE', 'BUSINESSUNIT', 'ISINCAMG', 'ORGID', 'FGSBM', 'FGSDSO', 'FXB']

export const isRecorders = (fieldName: string) => recorderFields.includes(fieldName)

/** Empties all that belongs to the form's customer, so that nothing of it is filed under the next one's name. */
export function forgetCustomer(form: ApprovalForm) {
  if (!textOf(form, 'CLIENTCODE'))
    return
  fieldsOf(form.node).filter(field => !isRecorders(field.fieldName)).forEach(field => reset(form, field))
  form.node.subject = ''
}
