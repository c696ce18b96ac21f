import type { MessageCondition, WebsiteMsg, WebsiteMsgSetting } from '@/records/messages/message'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'

/** The types of which there are unread messages. */
export const getUnreadMsgTypes = () => $_http.get<string[]>('lht/websiteMsg/getUnreadMsgTypes')

/** Newest first. */
export const pageWebsiteMsgs = (query: PageQuery<MessageCondition>) =>
  $_http.post<PageResult<WebsiteMsg>>('lht/websiteMsg/pageWebsiteMsgs', query)

export const websiteMsgIsRead = (msgId: string) =>
  $_http.post('lht/websiteMsg/websiteMsgIsRead', { msgId })

/** All messages about the states of one order. */
export const getTransactionMsgs = (transactionId: string) =>
  $_http.get<WebsiteMsg[]>('lht/websiteMsg/getTransactionMsgs', { transactionId })

export const clearUnread = () => $_http.get('lht/websiteMsg/clearUnread')

export const findWebsiteMsgSetting = () =>
  $_http.get<Partial<WebsiteMsgSetting>>('lht/websiteMsg/findWebsiteMsgSetting')

export const saveWebsiteMsgSetting = (setting: WebsiteMsgSetting) =>
  $_http.post('lht/websiteMsg/saveWebsiteMsgSetting', setting)
