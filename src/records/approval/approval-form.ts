import type { ApprovalRecord } from './approval'
import type { YesNo } from '../app/page'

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
