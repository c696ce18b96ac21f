/*
 * Carries an application to the credit centre from the choice of customer and account to the last
 * check before it is filed. Choosing a customer brings the accounts to choose from, and choosing
 * an account brings the figures, from which the computed fields and the reason follow. The form
 * holds all the state, so old values have to be emptied before new ones are written. Service
 * failures and broken rules end in refuse, with the message for the user.
 */
import type { CreditProcess, Party } from './process'
import type { CustomerAccounts } from '@/api/customers/credit-applications'
import type { ApprovalForm } from '@/components/approval-form/form'
import type { Page } from '@/core/navigation'
import type { FormData } from '@/records/approval/approval-form'
import type { CreditRecord, SecondaryAccount } from '@/records/customers/credit-application'
import {
  findAccountFigures,
  findCreditCustomers,
  findCustomerAccounts,
  getCDPCreditProcessInApprove,
  getOrg,
  validateApplyCredit,
} from '@/api/customers/credit-applications'
import { mark, textOf, write } from '@/components/approval-form/form'
import { getTime } from '@/core/util/dates'
import { $_msg } from '@/core/util/toast'
import { centreEdited, composeReason, computeAll } from './centre-figures'
import { forgetAccount, forgetCustomer, isRecorders } from './customer-fields'
import { beginNoEarlierThanToday } from './field-rules'
import { headroomFault, numberIn, textIn } from './form-data'
import { hasPassed, refuse } from './process'
import { renewForm } from './renewal'

const companyOf = (form: ApprovalForm) => textOf(form, 'ORGID')

const askerOf = (form: ApprovalForm) => ({ company: companyOf(form), userId: form.node.applyUserDto?.empuid ?? '' })

const partyOf = ({ CREDITACCOUNTCODE, CREDITACCOUNTNAME }: SecondaryAccount): Party =>
  ({ code: CREDITACCOUNTCODE, name: CREDITACCOUNTNAME })

/** What the credit centre has on a customer; nothing when it does not know him. */
async function recordOf(page: Page, form: ApprovalForm, customer: Party) {
  const key = { CUSTOMERCODE: customer.code, CUSTOMERNAME: customer.name }
  const { HEAD, LIST } = await page.behindMask(findCustomerAccounts(askerOf(form), key))
  if (HEAD?.COMMENTS === '失败')
    refuse(HEAD.ERRORINFO)
  // A customer without a record gives undefined, which accountsIn takes to mean that no account is
  // required.
  return LIST?.[0]
}

/** The accounts to choose from. A customer whom the credit centre knows applies for one of them. */
function accountsIn(form: ApprovalForm, record?: CustomerAccounts): Party[] {
  // The list and the mark have to agree, so both ways of loading accounts pass through here.
  mark(form, 'CREDITACCOUNTNAME', { isrequired: record ? 'required' : 'N' })
  return (record?.CHILD_TABLE_LIST ?? []).map(partyOf)
}

function writeAccount(form: ApprovalForm, { code, name }: Party) {
  write(form, 'CREDITACCOUNTCODE', code)
  write(form, 'CREDITACCOUNTNAME', name)
}

async function figuresOf(form: ApprovalForm, account: Party) {
  const key = { clientCode: textOf(form, 'CLIENTCODE'), creditAccountType: account.code }
  // An application already under way for this account is refused before its figures are asked for.
  const { data: running } = await getCDPCreditProcessInApprove(askerOf(form), key)
  if (running?.isExisted)
    refuse(running.msg)
  const { HEAD, LIST } = await findAccountFigures(askerOf(form), key)
  // A reported failure is final only when no figures came with it. When some did, the user sees
  // the message and the first record is used.
  if (HEAD?.COMMENTS === '失败' && !LIST?.length)
    refuse(HEAD.ERRORINFO)
  if (HEAD?.COMMENTS === '失败')
    void $_msg(HEAD.ERRORINFO || '出错了，请稍后再试')
  return LIST?.[0] ?? {}
}

function writeFigures(form: ApprovalForm, figures: CreditRecord) {
  for (const [name, value] of Object.entries(figures)) {
    // A customer's record may not overwrite who applies, when and for which company.
    if (!isRecorders(name))
      write(form, name, value)
  }
}

function complete(form: ApprovalForm) {
  // Both steps read the debt and the returns from the form, so the account's figures have to be
  // written before this runs.
  computeAll(form)
  composeReason(form)
}

function localFault(data: FormData): string | undefined {
  // One of the two is enough: days without an amount pass, and so does an amount without days.
  if (!numberIn(data, 'APPLYLDDAYS') && !numberIn(data, 'APPLYMONEY'))
    return '本次申请天数和本次申请额度不能同时为0'
  const isFree = textIn(data, 'ISINCAMG') === '是'
  // CREDITLIMIT turns negative when the amount applied for and the debt stay below the official
  // limit: 100 and 200 against 500 give -200, a reduction.
  if (!isFree && (numberIn(data, 'CREDITLIMIT') < 0 || numberIn(data, 'CREDITDAYS') < 0))
    return '减少资信请走资信变更流程！'
  const headroom = isFree ? undefined : headroomFault(data)
  // The headroom fault takes precedence. The mortgage amount is checked even where ISINCAMG waives
  // the other rules.
  return headroom ?? (textIn(data, 'MORTGAGE') === '是' && numberIn(data, 'MORTGAGEAMOUNT') <= 0 ? '请输入抵押质押金额' : undefined)
}

/** Applications that the credit centre decides on. */
export const centreProcess = (page: Page): CreditProcess => ({
  accountField: 'CREDITACCOUNTNAME',

  prepare(form) {
    mark(form, 'CLIENTNAME', { inputType: 'selectCDPCustomer' })
    mark(form, 'CREDITACCOUNTNAME', { inputType: 'selectCDPCreditCustomer' })
    const { applyUserDto } = form.node
    // Without a client code the form is still blank, so the applicant's details are filled in;
    // those already present are kept.
    if (!textOf(form, 'CLIENTCODE')) {
      const writeIfEmpty = (name: string, value?: string) => { if (!textOf(form, name)) write(form, name, value) }
      write(form, 'ISINCAMG', '否')
      writeIfEmpty('RECORDUSERID', applyUserDto?.empuid)
      writeIfEmpty('RECORDUSER', applyUserDto?.displayname)
      writeIfEmpty('RECORDDATE', getTime())
      writeIfEmpty('BUSINESSUNIT', applyUserDto?.department)
    }
    // The start has to be settled first, because computeAll derives the end of the period from it.
    beginNoEarlierThanToday(form, 'CREDITSTARTDATE')
    computeAll(form)
  },

  companyOf,

  async findCompany(form) {
    const { applyUserDto, instanceId } = form.node
    // Both codes have to be there to skip the request; a client code without a company still leads
    // to a lookup.
    if (textOf(form, 'CLIENTCODE') && textOf(form, 'ORGID'))
      return
    const { data } = await getOrg({
      orgId: applyUserDto?.positionId ?? '',
      userId: applyUserDto?.empuid ?? '',
      instanceId: instanceId || 'BPM2INCAPF',
    })
    if (data?.[0])
      write(form, 'ORGID', data[0].COMPANYCODE)
  },

  edited: centreEdited,

  async findCustomers(form, text) {
    const { LIST = [] } = await findCreditCustomers(askerOf(form), text)
    return LIST.map(({ CUSTOMERCODE, CUSTOMERNAME }) => ({ code: CUSTOMERCODE, name: CUSTOMERNAME }))
  },

  async findAccounts(form) {
    // Loads the accounts for the customer already on the form and, unlike chooseCustomer, empties
    // nothing.
    return accountsIn(form, await recordOf(page, form, { code: textOf(form, 'CLIENTCODE'), name: textOf(form, 'CLIENTNAME') }))
  },

  async chooseCustomer(form, customer) {
    // The record is fetched before the form is touched, so a failed request leaves the previous
    // customer in place.
    const record = await recordOf(page, form, customer)
    if (record?.ISOPENED === '否')
      refuse('当前客户代码对应的客户还没有开户，请先开户！')
    // This has to precede the writing of the new code: it does nothing on a form without
    // CLIENTCODE, and it would otherwise wipe the new customer's name.
    forgetCustomer(form)
    // Emptied here as well, since forgetCustomer returns early on a form without a customer and
    // spares some editable fields.
    writeAccount(form, { code: '', name: '' })
    write(form, 'CLIENTNAME', customer.name)
    write(form, 'CLIENTCODE', customer.code)
    computeAll(form)
    return accountsIn(form, record)
  },

  async chooseAccount(form, account) {
    const figures = await page.behindMask(figuresOf(form, account)).catch((reason) => {
      // The account's code and name are emptied, so that no account stands on the form whose
      // figures could not be had; the caller still gets the error.
      writeAccount(form, { code: '', name: '' })
      throw reason
    })
    // Emptying comes first, then the account, then its figures. A figure that the new record
    // leaves out thus stays empty and does not keep the previous account's value.
    forgetAccount(form)
    writeAccount(form, account)
    writeFigures(form, figures)
    // Built from the form after customer and account have been written; forgetCustomer empties it
    // again.
    form.node.subject = [
      textOf(form, 'CLIENTCODE'),
      textOf(form, 'CLIENTNAME'),
      textOf(form, 'CREDITACCOUNTNAME'),
      form.node.applyUserDto?.companyName ?? '',
      '超信申请',
    ].join('--')
    complete(form)
  },

  async renew(form, account) {
    if (!account)
      return
    const figures = await page.behindMask(figuresOf(form, account))
    // The figures are fetched beforehand; renewForm receives the writing and the computing as
    // separate steps.
    renewForm(form, { fill: () => writeFigures(form, figures), compute: () => complete(form) })
  },

  beforePreview: async data => data,

  async check(data) {
    // The local rules come first, so an application that breaks one of them does not reach the
    // service.
    const fault = localFault(data)
    if (fault)
      refuse(fault)
    // These applications are judged by the local rules alone.
    if (textIn(data, 'ISINCAMG') === '是')
      return
    const { flag, msg } = await validateApplyCredit({
      applyMoney: numberIn(data, 'APPLYMONEY'),
      applyldDays: numberIn(data, 'APPLYLDDAYS'),
      customerCreditType: textIn(data, 'CUSTOMERCREDITTYPE'),
      earliestDebtDays: numberIn(data, 'EARLIESTDEBTDAYS'),
      initialCreditDays: numberIn(data, 'INITIALCREDITDAYS'),
      // The service takes the limit under this name.
      internalCustomer: numberIn(data, 'INITIALCREDITLIMIT'),
      orgId: textIn(data, 'ORGID'),
      sfdxsy: textIn(data, 'SFDXSY'),
      yfje: textIn(data, 'YFJE'),
      ysje: textIn(data, 'YSJE'),
    })
    if (!hasPassed(flag))
      refuse(msg)
  },
})
