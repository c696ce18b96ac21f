import type { PageQuery, PageResult } from '@/records/app/page'
import type { LcMsg, LcMsgCondition, LcMsgCounts } from '@/records/zone/zone-message'
import { $_http } from '@/core/client'

export const countLcMsgNum = () => $_http.get<LcMsgCounts>('lht/websiteMsg/countLcMsgNum')

/** Newest first. */
export const pageLcMsgs = (query: PageQuery<LcMsgCondition>) =>
  $_http.post<PageResult<LcMsg>>('lht/websiteMsg/pageLcMsgs', query)

/** Marks one message as read, or all. */
export const lcMsgIsRead = (which: { msgId: string } | { type: 'ALL' }) =>
  $_http.get('lht/websiteMsg/lcMsgIsRead', which)
