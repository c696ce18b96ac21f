/*
 * Answers requests for unread counts, pages of messages and read marks in the zone. Each handler
 * works out the viewer from the caller and asks the world for the messages as that viewer sees
 * them, then narrows them down itself. Nothing is kept here: a mark is written to the world, where
 * the next count finds it.
 */
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { LcMsgCondition, LcMsgCounts, LcMsgType } from '../../../src/records/zone/zone-message.ts'
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { isRecent, readZoneMessages, zoneMessages as messagesOf } from '../../world/zone/zone-messages.ts'

/** What users hear of their company's orders and inquiries in the cloud-procurement zone. */
export const zoneMessages = family()

/**
 * Listing and marking must pass the same pair, or a message marked as read would still count as
 * unread.
 */
const viewerOf = (c: Context<Env>) => {
  const { account, session } = caller(c)
  return { loginId: account.loginId, orgId: session.orgId }
}

zoneMessages.get('/lht/websiteMsg/countLcMsgNum', (c) => {
  const unread = messagesOf(c.get('world'), viewerOf(c)).filter(({ isRead }) => isRead === 'N')
  const count = (wanted: LcMsgType) => unread.filter(({ type }) => type === wanted).length
  return ok({ ORDER: count('ORDER'), LC_INQUIRE_PRICE: count('LC_INQUIRE_PRICE') } satisfies LcMsgCounts)
})

zoneMessages.post('/lht/websiteMsg/pageLcMsgs', async (c) => {
  const query = await bodyOf<PageQuery<LcMsgCondition>>(c)
  // Without a condition the type is undefined and matches no message. An empty transactionType
  // lets every kind through. A dateType of ALL gives only messages that are not recent; any other
  // value, even a missing one, gives only recent ones.
  const { type, dateType, transactionType } = query.condition ?? {}
  return ok(pageOf(messagesOf(c.get('world'), viewerOf(c)).filter(message => message.type === type
    && isRecent(message) === (dateType !== 'ALL') && (!transactionType || message.transactionType === transactionType)), query))
})

zoneMessages.get('/lht/websiteMsg/lcMsgIsRead', (c) => {
  const { msgId, type } = c.req.query()
  if (!msgId && type !== 'ALL') refuse('1', '缺少消息标识')
  // ALL wins over a msgId sent with it, because the first test already accepts every message.
  readZoneMessages(c.get('world'), viewerOf(c), message => type === 'ALL' || message.msgId === msgId)
  return ok()
})
