/*
 * Checks the message inbox from the salesman's side while the operator makes things happen. Unread
 * numbers are compared with the count taken beforehand, because the world already holds messages
 * at the start. Besides the count, the tests cover how messages about one order hang together, how
 * switched-off kinds stay silent and how a message leads to its goods.
 */
import type { WebsiteMsg } from '../../../src/records/messages/message.ts'
import { expect, test } from 'vitest'
import { messageTypes } from '../../../src/records/messages/message-types.ts'
import { phone } from '../../phone.ts'

/**
 * Each test gets a phone of its own, and all four helpers work on that same world.
 */
async function salesman() {
  const { send, session } = phone()
  const ask = await session('sales')
  return {
    ask,
    happen: async (path: string, body = {}) => (await send(`/operator/${path}`, body)).data,
    unread: async (): Promise<number> => (await ask('/lht/websiteMsg/statistics')).data,
    // Asks for 500 at once and for the kind that is normally held back, so the list can be
    // compared with the bell.
    messages: async (type?: string): Promise<WebsiteMsg[]> =>
      (await ask('/lht/websiteMsg/pageWebsiteMsgs', { pageSize: 500, condition: { type, isShowConfirmFlagMsg: 'Y' } })).data.records,
  }
}

test('there are messages of every type, read and unread, which the bell counts', async () => {
  const { ask, messages, unread } = await salesman()
  const all = await messages()
  // Collects the types without a message, so a failure names exactly those that are missing.
  expect(Object.keys(messageTypes).filter(type => !all.some(message => message.type === type))).toEqual([])
  // The bell and the full list must agree on what is unread.
  expect(all.filter(message => message.isRead !== 'Y')).toHaveLength(await unread())
  expect(all.some(message => message.isRead === 'Y')).toBe(true)
  expect(new Set(all.map(message => message.msgId)).size).toBe(all.length)
  await ask('/lht/websiteMsg/clearUnread')
  expect(await unread()).toBe(0)
  expect((await ask('/lht/websiteMsg/getUnreadMsgTypes')).data).toEqual([])
})

test('each step of an order is told once, and all of them are kept together', async () => {
  const { ask, happen, messages, unread } = await salesman()
  const before = await unread()
  const { orderId } = await happen('orders', { buyersId: 'b1001', paymentWayCode: 'CREDIT' })
  expect(await unread()).toBe(before + 1)
  await happen(`orders/${orderId}/ship`)
  expect(await unread()).toBe(before + 2)
  // The newest message comes first, so this is the one about the shipment.
  const [sent] = await messages('ORDER')
  expect(sent).toMatchObject({ transactionId: orderId, transactionType: 'ORDER_SEND', orderIsMore: 'Y', isRead: 'N' })
  const { data } = await ask(`/lht/websiteMsg/getTransactionMsgs?transactionId=${orderId}`)
  expect(data.map((entry: WebsiteMsg) => entry.transactionType)).toEqual(['ORDER_SEND', 'ORDER_WAIT_SEND'])
  // Of the two new messages this reads one, which leaves one more than before.
  await ask('/lht/websiteMsg/websiteMsgIsRead', { msgId: sent!.msgId })
  expect(await unread()).toBe(before + 1)
  // Named by the order instead of a message, the request reads everything about it, and the count
  // is back where it began.
  await ask(`/lht/websiteMsg/pushIsRead?transactionId=${orderId}`)
  expect(await unread()).toBe(before)
})

test('who switches a kind off hears nothing of it, also not later', async () => {
  const { ask, happen, unread } = await salesman()
  const before = await unread()
  const { data: setting } = await ask('/lht/websiteMsg/findWebsiteMsgSetting')
  await ask('/lht/websiteMsg/saveWebsiteMsgSetting', { ...setting, isComplaint: 'N' })
  // This complaint falls into the time when the kind is off.
  await happen('complaints', { buyersId: 'b1001' })
  expect(await unread()).toBe(before)
  await ask('/lht/websiteMsg/saveWebsiteMsgSetting', { ...setting, isComplaint: 'Y' })
  // Switching the kind on again must not bring up the complaint that was missed; only the next one
  // counts.
  expect(await unread()).toBe(before)
  await happen('complaints', { buyersId: 'b1001' })
  expect(await unread()).toBe(before + 1)
})

test('who follows a product hears that it is back, and can order it', async () => {
  const { ask, happen, messages } = await salesman()
  await ask('/lht/websiteMsg/saveProductSetting', { saveProduct: 'p1012' })
  await happen('goods/p1012/restock', { quantity: 60 })
  // Nobody follows p1013, so its return must not show up: the newest product message lists p1012
  // alone.
  await happen('goods/p1013/restock')
  const [message] = await messages('PRODUCT')
  expect(message).toMatchObject({ productIds: ['p1012'], isRead: 'N' })
  const { data } = await ask('/lht/product/pageIndexProduct', { condition: { msgId: message!.msgId } })
  expect(data.records).toMatchObject([{ productId: 'p1012', stockQuantity: 60 }])
})
