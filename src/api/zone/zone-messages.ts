import type { PageQuery, PageResult } from '@/records/app/page'
import type { LcMsg, LcMsgCondition, LcMsgCounts } from '@/records/zone/zone-message'
import { ask, change } from '@/core/client'

export const countLcMsgNum = () => ask.get<LcMsgCounts>('lht/websiteMsg/countLcMsgNum')

/** Newest first. */
export const pageLcMsgs = (query: PageQuery<LcMsgCondition>) =>
  ask.post<PageResult<LcMsg>>('lht/websiteMsg/pageLcMsgs', query)

/** Marks one message as read, which the app does by itself, or all. */
export const lcMsgIsRead = (which: { msgId: string } | { type: 'ALL' }) =>
  change.get('lht/websiteMsg/lcMsgIsRead', which, { isQuiet: 'msgId' in which })
