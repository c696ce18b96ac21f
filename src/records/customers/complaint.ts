import type { YesNo } from '../app/page'

/** What has been done about a complaint, or said. */
export interface ComplaintReplyStep {
  complaintReplyId: string
  /** The login of a member of staff, or the customer's name. */
  operator: string
  /** Another than these only says something. */
  operation: 'ACCEPT' | 'TRANSFER' | 'CLOSE' | 'AUTO_CLOSE' | 'ACCEPT_REPLY'
  /** Whose side it came from. */
  complaintPath: 'COMPANY' | 'PLATFORM' | 'BUYER'
  isRead: YesNo
  operateTime: string
  replyContent: string
}

/** What a customer complains about. */
export interface ComplaintVo {
  complaintId: string
  /** "N" once somebody has looked at it. */
  newComplaintSign: YesNo
  /** A text, such as "已关闭". */
  complaintStatus: string
  complaintType: string
  typeDesc: string
  complaintDesc: string
  createTime: string
  buyersNm: string
}

export interface ComplaintInfo extends ComplaintVo {
  picUrlList?: string[] | null
  complaintReplyStepList?: ComplaintReplyStep[]
}

export interface ComplaintReply {
  complaintId: string
  replyContent: string
  operateType: 'ACCEPT_REPLY'
}
