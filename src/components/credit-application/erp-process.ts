/*
 * Supplies the steps of a credit application whose figures and verdict come from the ERP. Choosing
 * and renewing first make sure that no other application is in approval, then fetch a record, and
 * change the form only once the answers are in, so a step that rejects leaves the form as it was.
 * The record goes to the form through fillFromRecord or renewFromRecord. findCompany has to come
 * before the other requests, because they identify the applicant by the company code that it
 * stores in the form's node.
 */
import type { CreditProcess, Party } from './process'
import type { ApprovalForm } from '@/components/approval-form/form'
import type { ErpRecord } from './erp-record'
import type { Page } from '@/core/navigation'
import type { FormData } from '@/records/approval/approval-form'
import type { CreditRecord, ErpClient, GrabDataResponse, InApproval } from '@/records/customers/credit-application'
import {
  findErpAccounts,
  findErpClients,
  getAccountInfo,
  getCDPCreditProcessInApprove,
  getCreditProcessInApprove,
  getCustomInfo,
  getOrg,
  validateApplyCredit,
} from '@/api/customers/credit-applications'
import { mark, textOf, write } from '@/components/approval-form/form'
import { $_msg } from '@/core/util/toast'
import { forgetCustomer } from './customer-fields'
import { erpComputeAll, erpEdited } from './erp-figures'
import { fillFromRecord, renewFromRecord } from './erp-record'
import { beginNoEarlierThanToday } from './field-rules'
import { headroomFault, numberIn, textIn } from './form-data'
import { figure, hasPassed, isChain, noCompany, refuse } from './process'

/**
 * Empty while the applicant has no company code; findCompany sets it on the same applyUserDto.
 */
const companyOf = ({ node }: ApprovalForm) => node.applyUserDto?.companyCode ?? ''

const askerOf = (form: ApprovalForm) => ({ company: companyOf(form), userId: form.node.applyUserDto?.empuid ?? '' })

const partyOf = ({ CLIENTCODE, CLIENTNAME }: ErpClient): Party => ({ code: CLIENTCODE, name: CLIENTNAME })
const clientOf = ({ code, name }: Party): ErpClient => ({ CLIENTCODE: code, CLIENTNAME: name })

/**
 * Reads the customer from the form, so the steps for accounts and renewal work only after a
 * customer has been written there.
 */
const customerOf = (form: ApprovalForm): Party => ({ code: textOf(form, 'CLIENTCODE'), name: textOf(form, 'CLIENTNAME') })

/**
 * Rejects only after the user has closed the dialog. As it never resolves, openRecord can return
 * it in place of a record.
 */
async function explain(page: Page, content: string): Promise<never> {
  await page.dialog({ title: '温馨提示', content, showCancel: false })
  throw new Error(content)
}

/** The record of a customer whose account is open. */
async function openRecord(page: Page, { HEAD, INFO }: GrabDataResponse['RESPONSE'], ifNone: string): Promise<CreditRecord> {
  // A RESULT of '1' marks a failure here, not a success.
  if (HEAD?.RESULT === '1')
    return explain(page, HEAD.ERRORINFO || '出错了，请稍后再试')
  // An answer with an empty INFO object counts as no record, just like a missing one.
  if (!INFO || !Object.keys(INFO).length)
    return explain(page, ifNone)
  return figure(INFO, 'OPENDATE') ? INFO : explain(page, '客户未开户 , 请先开户!')
}

/** An account has one application in approval at a time. */
async function refuseSecond(page: Page, question: Promise<{ data: InApproval | null }>) {
  // No data means that nothing is running. Otherwise refuse throws, which keeps the caller from
  // going on to fetch a record.
  const { data: running } = await page.behindMask(question)
  if (running?.isExisted)
    refuse(running.msg)
}

/**
 * Only this record carries the reason of the last application; one made by accountRecord has none.
 */
async function customerRecord(page: Page, form: ApprovalForm, customer: Party): Promise<ErpRecord> {
  const answer = await page.behindMask(getCustomInfo(askerOf(form), clientOf(customer)))
  const info = await openRecord(page, answer, '没有查到该客户的资信信息，请联系管理员')
  return { info, customer, lastReason: answer.REASON?.Reason }
}

async function accountRecord(page: Page, form: ApprovalForm, account: Party): Promise<ErpRecord> {
  // The company comes from the form's own FGSBM here, not from the applicant as in the requests
  // about customers. findCompany writes the same code to both.
  const asker = { ...askerOf(form), company: textOf(form, 'FGSBM') }
  const customer = customerOf(form)
  const key = { clientCode: customer.code, creditAccountType: account.code }
  await refuseSecond(page, getCDPCreditProcessInApprove(asker, key))
  const info = await openRecord(page, await page.behindMask(getAccountInfo(asker, key)), '当前选中的二级资信账户没有上一次超信信息,请联系管理员')
  return { info, customer, account }
}

async function accountsOf(page: Page, form: ApprovalForm, customer: Party): Promise<Party[]> {
  const { HEAD, LIST } = await page.behindMask(findErpAccounts(askerOf(form), clientOf(customer)))
  // Unlike openRecord, this shows the error and goes on. Without a LIST the result is an empty
  // array, which chooseCustomer takes for a customer without accounts.
  if (HEAD?.RESULT === '1')
    void $_msg(HEAD.ERRORINFO || '出错了，请稍后再试')
  return (LIST ?? []).map(partyOf)
}

/** Applications that the wholesale ERP decides on. */
export const erpProcess = (page: Page): CreditProcess => ({
  accountField: 'CREDITACCOUNTTYPE',

  prepare(form) {
    mark(form, 'CLIENTNAME', { inputType: 'selectCustomer' })
    mark(form, 'CREDITACCOUNTTYPE', { inputType: 'selectCustomer2' })
    const department = form.node.applyUserDto?.department ?? ''
    // Only 分销部 gets '0'; another department, or none, gets '1'.
    const defaults = { FGSDSO: department === '分销部' ? '0' : '1', FXB: department === '分销部' ? '0' : '1', BUSINESSUNIT: department }
    for (const [name, value] of Object.entries(defaults)) {
      // A draft keeps its own.
      if (!form.node.bizData?.[name])
        write(form, name, value)
    }
    // The start must be settled before the figures are computed, since the end is counted from it.
    // Ten days kept from 1 March and opened on 5 March then end on 14 March.
    beginNoEarlierThanToday(form, 'STARTDATE')
    erpComputeAll(form)
  },

  companyOf,

  async findCompany(form) {
    const { applyUserDto } = form.node
    // Without a position or a user there is nothing to ask by, and the company stays unset without
    // a message.
    if (!applyUserDto?.positionId || !applyUserDto.empuid)
      return
    const { data } = await getOrg({ orgId: applyUserDto.positionId, userId: applyUserDto.empuid, instanceId: 'BPM2INCAZT' })
      .catch(() => refuse(noCompany))
    if (!data?.[0])
      return
    write(form, 'FGSBM', data[0].COMPANYCODE)
    // Changes the node's object in place, so that companyOf and the subject line find the company
    // there.
    Object.assign(applyUserDto, { companyCode: data[0].COMPANYCODE, companyName: data[0].NAME })
  },

  edited: erpEdited,

  async findCustomers(form, text) {
    const { LIST = [] } = await findErpClients(askerOf(form), text)
    return LIST.map(partyOf)
  },

  findAccounts: form => accountsOf(page, form, customerOf(form)),

  async chooseCustomer(form, customer) {
    // Comes first, so that a customer with a running application is turned away before his
    // accounts are looked up.
    await refuseSecond(page, getCreditProcessInApprove(askerOf(form), customer.code))
    const accounts = await accountsOf(page, form, customer)
    if (accounts.length) {
      // Declining rejects with a plain error instead of refuse, so no message follows. The form
      // still holds the previous customer then.
      if (!await page.dialog({ title: '温馨提示', content: '请选择一个二级资信账户类型' }))
        throw new Error('No account was wanted.')
      // With accounts to choose from, only the name and code are written. The figures wait for
      // chooseAccount, which reads the customer back from these fields.
      forgetCustomer(form)
      write(form, 'CLIENTNAME', customer.name)
      write(form, 'CLIENTCODE', customer.code)
      erpComputeAll(form)
      return accounts
    }
    // Fetched before the old customer is forgotten; the other way round, a failed request would
    // leave an emptied form.
    const record = await customerRecord(page, form, customer)
    forgetCustomer(form)
    fillFromRecord(form, record)
    return []
  },

  async chooseAccount(form, account) {
    fillFromRecord(form, await accountRecord(page, form, account))
  },

  async renew(form, account) {
    const customer = customerOf(form)
    // accountRecord puts the question for its account itself, so only the way without an account
    // needs it here.
    if (!account)
      await refuseSecond(page, getCreditProcessInApprove(askerOf(form), customer.code))
    renewFromRecord(form, await (account ? accountRecord(page, form, account) : customerRecord(page, form, customer)))
  },

  async beforePreview(data, accounts) {
    if (isChain(textIn(data, 'CUSTOMERCREDITTYPE')) && !textIn(data, 'SFDXSY'))
      refuse('商业客户的是否大型商业不能为空!!!')
    if (accounts.length && !textIn(data, 'CREDITACCOUNTTYPE'))
      refuse('请选择二级资信账户类型!!!')
    // For example, a limit of 3000 with 1500 owed leaves room for 1500: asking for 1000 is
    // refused, asking for 2000 goes on.
    const fault = headroomFault(data)
    if (fault)
      refuse(fault)
    const orZero = (name: string) => textIn(data, name) || '0'
    const { flag, msg } = await page.behindMask(validateApplyCredit({
      applyMoney: orZero('APPLYMONEY'),
      applyldDays: orZero('APPLYLDDAYS'),
      customerCreditType: textIn(data, 'CUSTOMERCREDITTYPE'),
      earliestDebtDays: orZero('EARLIESTDEBTDAYS'),
      initialCreditDays: orZero('INITIALCREDITDAYS'),
      orgId: orZero('FGSBM'),
      sfdxsy: textIn(data, 'SFDXSY'),
      yfje: orZero('YFJE'),
      ysje: orZero('YSJE'),
      internalCustomer: textIn(data, 'INTERNALCUSTOMER'),
    }))
    if (!hasPassed(flag))
      refuse(`超信发起校验不通过：${msg ?? ''}`)
    // Called through this, so beforePreview must be invoked on the process object and not taken
    // out of it. The check comes before the copy below, which is what gets sent.
    await this.check(data)
    return {
      ...data,
      CLIENTNAME: textIn(data, 'CLIENTNAME').trim(),
      CLIENTTYPE: textIn(data, 'CLIENTTYPE').trim(),
      APPLYMONEY: textIn(data, 'APPLYMONEY').replaceAll(',', ''),
      VERSION: '2',
      // The service spells it so.
      ISMOBLIE: 'Y',
      ISINCAMG: '否',
      ISINCA: 'N',
    } satisfies FormData
  },

  // Changes the data it is given: '5,000' becomes '5000' in the very object that the caller sends
  // afterwards.
  async check(data) {
    if (typeof data.APPLYMONEY === 'string')
      data.APPLYMONEY = data.APPLYMONEY.replaceAll(',', '')
    // Empty or unreadable text counts as 0, and one figure other than 0 is enough.
    if (!numberIn(data, 'APPLYMONEY') && !numberIn(data, 'APPLYLDDAYS'))
      refuse('本次申请金额 和 本次申请天数不能同时为0')
    // Repeats the test of beforePreview, because a draft is checked here without passing through
    // that step.
    const fault = headroomFault(data)
    if (fault)
      refuse(fault)
  },
})
