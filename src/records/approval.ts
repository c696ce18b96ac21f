import type { YesNo } from './page'

/** Every answer of the approval service. */
export interface ApprovalResponseBody<T = unknown> {
  /** "200" is success; the number may come as text. */
  status: string | number
  /** Why a credit query failed. */
  msg?: string
  /** Why anything else failed. */
  message?: string
  data: T
}

/** The two approval processes for credit. */
export type CreditProcessName = 'CDPApproveCreditProcess' | 'INCAPFApproveCreditProcess'

/** A process that the user may start. */
export interface ProcessEntry {
  NAME: string
  PROJECTNAME: string
  /** What every later call names it by. */
  URLNAME: string
}

export interface BpmUserInfo {
  empuid: string
  userId?: string
  securityClassification?: string
}

/** A post under which the user may apply, such as "浙江沐溪-销售部-业务员". */
export interface ApprovalPost {
  id: string
  name: string
}

export interface MyApplyItem {
  instanceId: string
  processName: string
  subject: string
  /** "已终止", "已完成" or how far it is. */
  status: string
  /** The application may be withdrawn. */
  cancelOrder: YesNo
  reqNo: string
  reqDate: string
  /** Where it waits, and for whom. */
  activityName?: string
  currentUser?: string
}

export interface DraftBoxItem {
  id: string
  name: string
  createon: string
  processName: string
  processCnname: string
  businessId: string
  /** The post that the draft was made under. */
  defOrg: string
}

export interface AttachmentRecord {
  id: string
  newName: string
  oldName?: string
}

export interface StoredValue {
  value?: string | number | null
  showValue?: string | number | null
}

export interface NodeField {
  /** The field's id at the service. */
  id: string
  /** Under which its value is sent. */
  fieldName: string
  fieldShowName: string
  inputType: string
  /** Writable, read-only, hidden. */
  editstate: 'W' | 'R' | 'H'
  /** "required", or anything else. */
  isrequired?: string
  /** A macro such as "${当前人}", or the value itself. */
  defaultvalue?: string
  nodeoptions?: { text: string, value: string }[]
  /** The longest value accepted. */
  length?: number | string
  /** How a date is shown. */
  format?: string
  applyvalue?: string | number | null
  /** Of a table within the form. */
  rows?: { nodeTableLists: NodeField[] }[]
  value?: string
}

export interface NodeTab {
  tabname: string
  editstate?: string
  nodeTableLists: NodeField[]
}

export interface ApplyUserDto {
  /** Employee number. */
  empuid: string
  displayname: string
  cnname?: string
  id?: string
  department?: string
  positionId?: string
  companyCode?: string
  companyName?: string
}

/** What macros stand for. */
export interface DefaultDto {
  userId: string
  username: string
  telphone: string
  companyId: string
  companyName: string
  deptId: string
  deptName: string
  posId: string
  posName: string
  email: string
}

export interface ApprovalRecord {
  username: string
  userid: string
  /** On whose behalf it was given, and his name. */
  attribute1?: string
  grantorName?: string
  processnodename: string
  result: string
  createdate: string
  reason?: string
  isimportant?: YesNo
}

/** A step of a process with its form: the first one to be filled in, or one to be read. */
export interface NodeData {
  bizId: string
  instanceId?: string
  positionId?: string
  draftId?: string
  processName: string
  processNodeName?: string
  projectName?: string
  subject?: string
  subjectRequired?: YesNo
  draftName?: string
  securityClassification?: string
  userId?: string
  /** What has been entered so far; of attachments the records. */
  bizData?: Record<string, StoredValue | AttachmentRecord[] | null> | null
  applyUserDto?: ApplyUserDto
  defaultDto?: DefaultDto
  nodeTabLists: NodeTab[]
  approvalRecordList?: ApprovalRecord[]
}

/** A filled form as it is sent: texts by field, and a list of such records for a table. */
export interface FormData {
  [fieldName: string]: string | FormData[]
}

export interface ApproverPreviewItem {
  processNode: { activityname: string }
  userNames?: string
  /** Nobody was found for a step that cannot be skipped. */
  noApprovalUser?: boolean
}

export interface ProgressNode {
  nodeName: string
  /** "未完成" and "进行中" are still to come. */
  nodeStatus: string
  approveType?: string
  nodeUserDtoList?: { approveUserId: string, approveUserName: string, applyDate?: string }[]
}

/** From which organisations people may be chosen for a field; ids joined by commas. */
export interface FormNodeOrgs {
  orgs?: string | null
  /** Codes joined by commas; with "1" the applicant's own organisation counts as well. */
  selectType?: string | null
  applyOrg?: string | null
}

export interface ApprovalPerson {
  displayname: string
  empuid: string
}

/** Figures of a customer by the names of the form's fields. */
export type CreditRecord = Record<string, string | number | null | undefined>

export interface GrabDataResponse<Row = CreditRecord> {
  RESPONSE: {
    HEAD?: { COMMENTS?: string, RESULT?: string, ERRORINFO?: string }
    LIST?: Row[]
    INFO?: CreditRecord
    REASON?: { Reason?: string }
  }
}

/** A customer or a credit account as the ERP names them. */
export interface ErpClient {
  CLIENTCODE: string
  CLIENTNAME: string
}

/** A customer as the credit centre names him. */
export interface CreditCustomer {
  CUSTOMERCODE: string
  CUSTOMERNAME: string
}

export interface SecondaryAccount {
  CREDITACCOUNTCODE: string
  CREDITACCOUNTNAME: string
}

/** Whether an application for the same account is in approval. */
export interface InApproval {
  isExisted?: boolean
  msg?: string
}

export interface CreditValidation {
  applyMoney: string | number
  applyldDays: string | number
  customerCreditType: string
  earliestDebtDays: string | number
  initialCreditDays: string | number
  internalCustomer: string | number
  orgId: string
  sfdxsy: string
  yfje: string | number
  ysje: string | number
}
