/*
 * Serves the user's messages, marks them read and stores which kinds he wants. Nearly every route
 * begins with inbox, which gathers the messages for the login, salesman and organisation of the
 * session, so a message outside it can be neither seen nor marked. Marking changes the message
 * objects in place, and the unread count is worked out from them each time instead of being
 * stored. Saving the settings depends on an order of steps: the inbox is brought up to date first.
 */
import type { MessageCondition, WebsiteMsg, WebsiteMsgSetting } from '../../../src/records/messages/message.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { isListedUnder } from '../../../src/records/messages/message-types.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { inboxOf } from '../../world/messages/inbox.ts'
import { messageSettings, settingOf } from '../../world/messages/message-settings.ts'
import { readZoneMessages } from '../../world/zone/zone-messages.ts'

/** The user's messages, how many he has not read, and which kinds he wants. */
export const messages = family()

function inbox(c: Context<Env>) {
  const { account: { loginId, salesmanId }, session: { orgId } } = caller(c)
  return inboxOf(c.get('world'), { loginId, salesmanId, orgId })
}

/** The goods that one of the user's messages tells of. */
export const goodsOfMessage = (c: Context<Env>, msgId: string): string[] =>
  inbox(c).find(message => message.msgId === msgId)?.productIds ?? refuse('1', '消息不存在')

const unread = (c: Context<Env>) => inbox(c).filter(message => message.isRead !== 'Y')

/**
 * Marking a message that is already read changes nothing, so callers may pass everything they
 * find.
 */
const read = (found: WebsiteMsg[]) => {
  for (const message of found) message.isRead = 'Y'
  return ok()
}

messages.get('/lht/websiteMsg/statistics', c => ok(unread(c).length))

// The set names each type once, in the order in which its first unread message appears.
messages.get('/lht/websiteMsg/getUnreadMsgTypes', c => ok([...new Set(unread(c).map(message => message.type))]))

messages.post('/lht/websiteMsg/pageWebsiteMsgs', async (c) => {
  const query = await bodyOf<PageQuery<MessageCondition>>(c)
  const { type, isShowConfirmFlagMsg } = query.condition ?? {}
  // Kept apart from the filtered list, because whether a message is the newest about its order has
  // to be judged against the whole inbox.
  const all = inbox(c)
  // A type filter goes through isListedUnder, so one tab can take in several types. The one
  // held-back type appears only when the request asks for it.
  const found = all.filter(message => (!type || isListedUnder(type, message.type))
    && (isShowConfirmFlagMsg === 'Y' || message.type !== 'EXTERNAL_PURCHASE_ORDER_INTERFERE'))
  // The newest message about an order leads to the ones before it.
  const isNewest = (message: WebsiteMsg) => all.find(other => other.transactionId === message.transactionId) === message
  // An order with a single message has nothing earlier to show. With two, the newer gets
  // orderIsMore 'Y' and the older 'N'.
  const isAlone = (message: WebsiteMsg) => all.filter(other => other.transactionId === message.transactionId).length < 2
  const page = pageOf(found, query)
  // The flag goes on a copy, since it depends on the other messages and would be out of date as
  // soon as a new one arrives.
  return ok({ ...page, records: page.records.map(message => message.type === 'ORDER'
    ? { ...message, orderIsMore: isNewest(message) && !isAlone(message) ? 'Y' : 'N' }
    : message) })
})

// Tells the steps of one order, with the short status text in place of the usual content; the
// stored messages stay as they are.
messages.get('/lht/websiteMsg/getTransactionMsgs', c =>
  ok(inbox(c).filter(message => message.type === 'ORDER' && message.transactionId === c.req.query('transactionId'))
    .map(message => ({ ...message, content: message.orderStatusCopy }))))

messages.post('/lht/websiteMsg/websiteMsgIsRead', async (c) => {
  const { msgId } = await bodyOf<WebsiteMsg>(c)
  // An id that is not in the user's own inbox is refused, even if another user has such a message.
  return read([inbox(c).find(message => message.msgId === msgId) ?? refuse('1', '消息不存在')])
})

/** A tapped notification names what its message is about, or the message itself. */
messages.get('/lht/websiteMsg/pushIsRead', (c) => {
  // An empty value is refused like a missing one.
  const about = c.req.query('transactionId') || refuse('1', '缺少消息标识')
  const { account: { loginId }, session: { orgId } } = caller(c)
  // Zone messages are kept apart from the inbox, so they have to be marked separately and by
  // transaction alone.
  readZoneMessages(c.get('world'), { loginId, orgId }, message => message.transactionId === about)
  return read(inbox(c).filter(message => [message.transactionId, message.msgId].includes(about)))
})

// Marks everything in the inbox, including the type that the list holds back, because the bell
// counts it too.
messages.get('/lht/websiteMsg/clearUnread', c => read(inbox(c)))

messages.get('/lht/websiteMsg/findWebsiteMsgSetting', c => ok(settingOf(c.get('world'), caller(c).account.loginId)))

messages.post('/lht/websiteMsg/saveWebsiteMsgSetting', async (c) => {
  const { loginId } = caller(c).account
  const world = c.get('world')
  inbox(c) // news of what has happened so far is still told by the old wishes
  const wished = await bodyOf<WebsiteMsgSetting>(c)
  const { websiteMsgSettingId, ...present } = settingOf(world, loginId)
  // Goes through the known fields only, so extra ones in the body are dropped. Whatever is not
  // exactly 'N' becomes 'Y': a body with nothing but isComplaint 'N' switches all other kinds on.
  const changed = Object.fromEntries(Object.keys(present).map(field => [field, wished[field as keyof typeof present] === 'N' ? 'N' : 'Y']))
  // The id is taken from the present setting and not from the body, so a request cannot replace
  // it.
  world.of(messageSettings).set(loginId, { websiteMsgSettingId, ...present, ...changed })
  return ok()
})
