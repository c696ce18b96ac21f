/*
 * Keeps credit forms, as drafts or as submitted applications, and takes the submitted ones through
 * a fixed row of approvers. An application's state is not stored but worked out from its
 * withdrawal mark and its decisions, and the place of a decision in that list tells which approver
 * made it. Each decision is appended in turn, and the last consent adds a credit raise to the
 * customer. The records and the progress view are built afresh from the same two lists, so the
 * order of both must stay stable.
 */
import type { ApprovalRecord, ProgressNode } from '../../../src/records/approval/approval.ts'
import type { FormData } from '../../../src/records/approval/approval-form.ts'
import type { CreditProcessName } from '../../../src/records/customers/credit-application.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { fenOf } from '../money.ts'
import { subject } from '../subject.ts'
import { momentOf, timeText } from '../time.ts'
import { accountsOf } from './customer-figures.ts'

/** A form as it lies with the service. */
export interface KeptForm {
  id: string
  processName: CreditProcessName
  /** Employee number. */
  userId: string
  postId: string
  subject: string
  created: number
  data: FormData
}

export interface CreditDraft extends KeptForm { name: string }

export interface CreditApplication extends KeptForm {
  number: string
  /**
   * The decision at index i belongs to the approver at index i of the process, so entries may only
   * be appended, never sorted or removed.
   */
  decisions: { result: '同意' | '不同意', reason: string, time: number }[]
  isWithdrawn?: boolean
}

export const creditApplications = subject<CreditApplication[]>()
export const creditDrafts = subject<CreditDraft[]>()

/** Who decides, one after the other. The second one's opinion counts most. */
export const approvers: Record<CreditProcessName, { node: string, name: string, userId: string }[]> = {
  CDPApproveCreditProcess: [
    { node: '区域经理审批', name: '宋知远', userId: 'MX9001' },
    { node: '资信中心审批', name: '黎若谷', userId: 'MX9002' },
    { node: '财务总监审批', name: '方砚秋', userId: 'MX9003' },
  ],
  INCAPFApproveCreditProcess: [
    { node: '分公司经理审批', name: '邵听澜', userId: 'MX9011' },
    { node: '财务经理审批', name: '乔一诺', userId: 'MX9012' },
  ],
}

/**
 * Finished means as many decisions as the process has approvers: three for
 * CDPApproveCreditProcess, two for INCAPFApproveCreditProcess.
 */
export function stateOf({ processName, decisions, isWithdrawn }: CreditApplication): '审批中' | '已完成' | '已终止' {
  // This has to come before the count. A refusal by the last approver also fills the list and
  // would otherwise pass for a completed application.
  if (isWithdrawn || decisions.some(({ result }) => result === '不同意')) return '已终止'
  return decisions.length === approvers[processName].length ? '已完成' : '审批中'
}

/** Whose turn it is. */
export const nextApprover = (application: CreditApplication) =>
  stateOf(application) === '审批中' ? approvers[application.processName][application.decisions.length] : undefined

/**
 * A value that is absent or not a string gives an empty text, which lets callers chain
 * alternatives with ||.
 */
export const textOf = ({ data }: Pick<KeptForm, 'data'>, name: string): string => typeof data[name] === 'string' ? data[name] : ''

/**
 * The two forms keep the account in different fields, so whichever is filled counts. The result
 * may be empty, and grant accepts it as either a code or a name.
 */
export const accountOf = (form: Pick<KeptForm, 'data'>): string => textOf(form, 'CREDITACCOUNTCODE') || textOf(form, 'CREDITACCOUNTTYPE')

/**
 * Without an account, a running application of the customer for whichever account matches; with
 * one, the account text must be equal too.
 */
export const runningFor = (world: World, clientCode: string, account?: string) =>
  world.of(creditApplications).find(application =>
    stateOf(application) === '审批中' && textOf(application, 'CLIENTCODE') === clientCode && (!account || accountOf(application) === account))

/** The next approver decides. The last one's consent gives the customer his credit. */
export function decide(world: World, application: CreditApplication, result: '同意' | '不同意', reason: string) {
  // An application that is withdrawn, refused or completed has no next approver. Without this stop
  // a further decision would have no approver at its index.
  if (!nextApprover(application)) refuse('1', '该申请已结束审批')
  application.decisions.push({ result, reason, time: Date.now() })
  // The state is read after the push, so only the consent that fills the list leads to a grant; a
  // refusal leaves the customer as he was.
  if (stateOf(application) === '已完成') grant(world, application)
}

/**
 * Does nothing when no customer has the form's client code or when the form yields no end date;
 * the application counts as completed all the same.
 */
function grant(world: World, application: CreditApplication) {
  const customer = [...world.customers.values()].find(customer => customer.buyersNo === textOf(application, 'CLIENTCODE'))
  // The end of the credit lies in CREDITENDDATE on one form and in APPROVELDTIME on the other.
  const until = momentOf(textOf(application, 'CREDITENDDATE') || textOf(application, 'APPROVELDTIME'))
  if (!customer || !until) return
  const accounts = accountsOf(world, customer)
  // An account text that matches no code and no name falls back to the customer's first account.
  const { code } = accounts.find(({ code, name }) => [code, name].includes(accountOf(application))) ?? accounts[0]!
  // Only the difference to the official limit is added: 50000 approved against 30000 official
  // makes a raise of 20000. An empty field counts as 0, and a negative difference is raised to 0
  // below.
  const amount = fenOf(textOf(application, 'APPROLIMIT') || 0) - fenOf(textOf(application, 'OFFICIALLIMIT') || 0)
  const raise = { accountCode: code, amount: Math.max(0, amount), days: Number(textOf(application, 'APPRODAYS')) || 0, until }
  customer.creditRaises = [...customer.creditRaises ?? [], raise]
}

/** What approvers have said, the newest first. */
export const recordsOf = ({ processName, decisions }: CreditApplication): ApprovalRecord[] =>
  decisions.map(({ result, reason, time }, index) => {
    // The index still follows the order of deciding here; the list is reversed only afterwards, or
    // names would be paired with the wrong decisions.
    const { node, name, userId } = approvers[processName][index]!
    return {
      username: name,
      userid: userId,
      processnodename: node,
      result,
      reason,
      createdate: timeText(time),
      isimportant: index === 1 ? 'Y' as const : 'N' as const,
    }
  }).reverse()

/**
 * The applicant's own step comes first and is always finished; after it comes one node for each
 * approver, decided or not.
 */
export const progressOf = (application: CreditApplication, applicant: string): ProgressNode[] => [
  {
    nodeName: '发起申请',
    nodeStatus: '已完成',
    nodeUserDtoList: [{ approveUserId: application.userId, approveUserName: applicant, applyDate: timeText(application.created) }],
  },
  ...approvers[application.processName].map(({ node, name, userId }, index) => {
    // Undefined for an approver who has not decided, which leaves his date empty.
    const decision = application.decisions[index]
    // Compared by node name, so names must differ within a process. After a refusal or withdrawal
    // nobody is next, and the undecided nodes stay 未完成.
    const isNext = nextApprover(application)?.node === node
    return {
      nodeName: node,
      nodeStatus: decision ? '已完成' : isNext ? '进行中' : '未完成',
      approveType: '单人审批',
      nodeUserDtoList: [{ approveUserId: userId, approveUserName: name, applyDate: decision && timeText(decision.time) }],
    }
  }),
]
