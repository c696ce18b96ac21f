/*
 * Pages through complaints, opens one by its id and sends a reply to it. The two reads go through
 * `ask` and the reply through `change`.
 */
import type { ComplaintInfo, ComplaintReply, ComplaintVo } from '@/records/customers/complaint'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask, change } from '@/core/client'

export const pageComplaintList = (query: PageQuery) =>
  ask.post<PageResult<ComplaintVo>>('lht/complaint/pageComplaintList', query)

/**
 * Takes the id alone, not the whole list row.
 */
export const getComplaintInfo = (complaint: { complaintId: string }) =>
  ask.get<ComplaintInfo>('lht/complaint/getComplaintInfo', complaint)

export const replyComplaint = (reply: ComplaintReply) =>
  change.post('lht/complaint/replyComplaint', reply)
