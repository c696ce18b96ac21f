import type { YesNo } from '../app/page'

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
