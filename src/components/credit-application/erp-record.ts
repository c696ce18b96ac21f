/*
 * Writes an ERP record into the form and works out what depends on it, in two steps: writeRecord,
 * then complete. fillFromRecord runs them back to back, while renewFromRecord hands them to
 * renewForm, which puts the user's entries back in between. They must stay apart, since complete
 * computes from what stands in the form. Whether the record has an account decides which extra
 * fields are written, whether missing figures clear their fields, and how the subject reads.
 */
import type { Party } from './process'
import type { ApprovalForm } from '@/components/approval-form/form'
import type { CreditRecord } from '@/records/customers/credit-application'
import { fieldsOf, mark, numberOf, reset, textOf, write } from '@/components/approval-form/form'
import { $parseFloat } from '@/core/util/amount'
import { getTime } from '@/core/util/dates'
import { isRecorders } from './customer-fields'
import { erpComputeAll } from './erp-figures'
import { figure } from './process'
import { reasonText } from './reason'
import { renewForm } from './renewal'

/** What the ERP knows of a customer, or of one of his accounts. */
export interface ErpRecord {
  info: CreditRecord
  customer: Party
  account?: Party
  /** The reason of the customer's last application. */
  lastReason?: string
}

/** How the ERP's client and process types are called in the form. */
const processTypes: Record<string, Record<string, string>> = {
  分销: { 空: '分销客户' },
  纯销: { 公立: '公立医疗', 民营: '私立医疗' },
  终端: { 公立: '公立医疗', 民营: '私立医疗', 空: '分销客户' },
}

/**
 * An unknown pair keeps its process type, and 空 ends up as an empty string. So 纯销 with ' 民营 '
 * gives 私立医疗, 分销 with 公立 stays 公立, and 纯销 with 空 gives ''.
 */
export function processTypeOf(clientType: string, processType: string): string {
  const known = processTypes[clientType.trim()]?.[processType.trim()] ?? processType
  return known === '空' ? '' : known
}

/** What is applied for is empty then. */
function writeRecord(form: ApprovalForm, { info, customer, account, lastReason }: ErpRecord) {
  for (const field of fieldsOf(form.node)) {
    const { fieldName, inputType } = field
    if (isRecorders(fieldName) || inputType === 'file')
      continue
    // Tested as text, so a figure of 0 is written as well; only null, undefined and '' count as
    // missing. A missing one clears the field for an account, but leaves it alone for a customer.
    if (figure(info, fieldName))
      write(form, fieldName, info[fieldName])
    else if (account)
      reset(form, field)
  }
  // Written after the loop, so these values win over the record's fields of the same name. DSO,
  // CLIENTTYPE and PROCESSCTYPE are read back from the form and thus already hold what the loop
  // wrote.
  const special: CreditRecord = {
    CLIENTCODE: customer.code,
    CLIENTNAME: customer.name,
    DSO: textOf(form, 'DSO') || '0',
    ISOVERONEYEAR: info.OVERONEYEARMONEY,
    APPLYVECL: '',
    APPROVECL: '',
    APPROVELDTIME: '',
    ENDDATE: '',
    APPLYMONEY: '',
    APPLYLDDAYS: '',
    STARTDATE: getTime(),
    MEASURES: info.MEASURES || info.LOGGESTDEBTDAYS,
    CUSTOMERCREDITTYPE: info.CUSTOMERCREDITTYPE,
    LASTPROMISEMONEY: info.LASTPROMISEMONEY,
    LASTPROMISEDATE: info.LASTPROMISEDATE,
    EARLIESTDEBTDAYS: figure(info, 'MINLOGGESTDEBTDAYS') || info.EARLIESTDEBTDAYS,
    ...(account
      ? {
          CREDITACCOUNTTYPE: account.name,
          INITIALCREDITLIMIT: info.INITIALCREDITLIMIT || info.OFFICIALLIMIT,
          INITIALCREDITDAYS: info.INITIALCREDITDAYS || info.OFFICIALDAYS,
          ISINCAMG: '否',
        }
      : { LASTREASON: lastReason, PROCESSCTYPE: processTypeOf(textOf(form, 'CLIENTTYPE'), textOf(form, 'PROCESSCTYPE')) }),
  }
  for (const [name, value] of Object.entries(special))
    write(form, name, value)
  if (account)
    write(form, 'ISINCA', 'N', '否')

  // A type that the record knows is locked. renewForm looks at this state after filling: a locked
  // field keeps the record's type, an open one gets the user's entry back.
  mark(form, 'CUSTOMERCREDITTYPE', { editstate: figure(info, 'CUSTOMERCREDITTYPE') ? 'R' : 'W' })

  // The record gives the option's text, while the field stores its value. Without a matching
  // option the text serves as both.
  const clientType = textOf(form, 'CLIENTTYPE').trim()
  const option = fieldsOf(form.node)
    .find(field => field.fieldName === 'CLIENTTYPE')?.nodeoptions
    ?.find(option => option.text === clientType)
  write(form, 'CLIENTTYPE', option?.value ?? clientType, clientType)
  // The smaller of the two: 35 days of debt and a DSO of 30 give 30.
  write(form, 'CKDSO', Math.min(numberOf(form, 'LOGGESTDEBTDAYS'), numberOf(form, 'DSO')))
}

/** Until days are applied for, the reason goes by those of the last application. */
function complete(form: ApprovalForm, { info, account }: ErpRecord) {
  // Must run first, because the reason below reads APPRODAYS.
  erpComputeAll(form)
  form.node.subject = subjectOf(form, account)
  const lastDays = ($parseFloat(info.LOGGESTDEBTDAYS) || 0) + ($parseFloat(info.APPLYLDDAYS) || 0)
  // A debt of 0 is still named, since figure makes it '0', but a return of 0 becomes empty and
  // drops out of the sentence.
  write(form, 'REASON', reasonText({
    days: numberOf(form, 'APPLYLDDAYS') ? numberOf(form, 'APPRODAYS') : lastDays,
    debt: figure(info, 'TOTALDEBTMONEY'),
    month: String(info.LASTRETURN || ''),
    threeMonths: String(info.THREERETURN || ''),
  }))
}

export function fillFromRecord(form: ApprovalForm, record: ErpRecord) {
  writeRecord(form, record)
  complete(form, record)
}

export const renewFromRecord = (form: ApprovalForm, record: ErpRecord) =>
  renewForm(form, { fill: () => writeRecord(form, record), compute: () => complete(form, record) })

/** The service's form begins with the customer's code and name. */
function subjectOf(form: ApprovalForm, account?: Party): string {
  // Goes by position, not by field name: the second field of the first tab comes first. A form
  // that begins with the name Shop and the code A001 gives A001--Shop--…. A missing field leaves
  // an empty part between its dashes.
  const [first, second] = (form.node.nodeTabLists[0]?.nodeTableLists ?? []).map(field => textOf(form, field.fieldName).trim())
  const parts = [
    second ?? '',
    first ?? '',
    ...(account ? [account.code, account.name] : []),
    form.node.applyUserDto?.companyName ?? '',
    '超信申请',
  ]
  return parts.join('--') + (account ? ' ' : '')
}
