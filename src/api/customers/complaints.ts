import type { ComplaintInfo, ComplaintReply, ComplaintVo } from '@/records/customers/complaint'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'

export const pageComplaintList = (query: PageQuery) =>
  $_http.post<PageResult<ComplaintVo>>('lht/complaint/pageComplaintList', query)

export const getComplaintInfo = (complaint: { complaintId: string }) =>
  $_http.get<ComplaintInfo>('lht/complaint/getComplaintInfo', complaint)

export const replyComplaint = (reply: ComplaintReply) =>
  $_http.post('lht/complaint/replyComplaint', reply)
