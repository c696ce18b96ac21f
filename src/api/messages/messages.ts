import type { MessageCondition, WebsiteMsg, WebsiteMsgSetting } from '@/records/messages/message'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask, change } from '@/core/client'

/** The types of which there are unread messages. */
export const getUnreadMsgTypes = () => ask.get<string[]>('lht/websiteMsg/getUnreadMsgTypes')

/** Newest first. */
export const pageWebsiteMsgs = (query: PageQuery<MessageCondition>) =>
  ask.post<PageResult<WebsiteMsg>>('lht/websiteMsg/pageWebsiteMsgs', query)

export const websiteMsgIsRead = (msgId: string) =>
  change.post('lht/websiteMsg/websiteMsgIsRead', { msgId })

/** All messages about the states of one order. */
export const getTransactionMsgs = (transactionId: string) =>
  ask.get<WebsiteMsg[]>('lht/websiteMsg/getTransactionMsgs', { transactionId })

export const clearUnread = () => change.get('lht/websiteMsg/clearUnread')

export const findWebsiteMsgSetting = () =>
  ask.get<Partial<WebsiteMsgSetting>>('lht/websiteMsg/findWebsiteMsgSetting')

export const saveWebsiteMsgSetting = (setting: WebsiteMsgSetting) =>
  change.post('lht/websiteMsg/saveWebsiteMsgSetting', setting)
