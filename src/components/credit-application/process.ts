import type { ApprovalForm } from '@/components/approval-form/form'
import type { FormData } from '@/records/approval/approval-form'
import type { CreditRecord } from '@/records/customers/credit-application'
import { $_msg } from '@/core/util/toast'

/** A customer, or one of his credit accounts. */
export interface Party {
  code: string
  name: string
}

/**
 * One of the two processes by which credit is applied for: their forms are one screen with different rules. What ends a
 * step rejects after the user has been told, and then nothing has changed.
 */
export interface CreditProcess {
  /** The field that names the customer's credit account; its customer is always "CLIENTNAME". */
  accountField: string
  /** Makes a form that has just come ready, before the user sees it. */
  prepare: (form: ApprovalForm) => void
  /** Code of the branch company that the form belongs to; empty until it is found. */
  companyOf: (form: ApprovalForm) => string
  findCompany: (form: ApprovalForm) => Promise<void>
  /** What follows from a value that the user has changed. */
  edited: (form: ApprovalForm, fieldName: string) => void
  findCustomers: (form: ApprovalForm, text: string) => Promise<Party[]>
  /** The credit accounts of the form's customer. */
  findAccounts: (form: ApprovalForm) => Promise<Party[]>
  /** Gives the accounts of which one must be chosen next. */
  chooseCustomer: (form: ApprovalForm, customer: Party) => Promise<Party[]>
  chooseAccount: (form: ApprovalForm, account: Party) => Promise<void>
  /** Brings up to date what is known of the form's customer, or of the account that is applied for. */
  renew: (form: ApprovalForm, account?: Party) => Promise<void>
  /** Looks through a complete form and gives what is to be sent. */
  beforePreview: (data: FormData, accounts: Party[]) => Promise<FormData>
  /** Before it is sent, also as a draft. */
  check: (data: FormData) => Promise<void>
}

/** Ends a step with a word to the user. */
export function refuse(text: string | undefined): never {
  const reason = text || '出错了，请稍后再试'
  void $_msg(reason)
  throw new Error(reason)
}

export const noCompany = '分公司编码异常，请联系管理员'

export const isChain = (customerType: string) => ['商业(含连锁)', '商业（含连锁）'].includes(customerType)

export const figure = (record: CreditRecord, name: string): string => String(record[name] ?? '')

/** The verdict of the service on an application. */
export const hasPassed = (flag: unknown) => flag === true || String(flag) === '1'
