/*
 * Checks that read marks belong to a user and not to his company. Two sessions begin with the same
 * unread counts; one then reads messages by id, by transaction and all at once, and the other's
 * counts must end unchanged. The steps build on one another, since each reading leaves fewer
 * unread messages for the later lines to find.
 */
import type { LcMsg, LcMsgCondition, LcMsgCounts } from '../../../src/records/zone/zone-message.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

test('two users of a company hear the same, and each reads for himself', async () => {
  const { session } = phone()
  const [cloud, twoorgs] = [await session('cloud'), await session('twoorgs')]
  const unread = async (ask: typeof cloud): Promise<LcMsgCounts> => (await ask('/lht/websiteMsg/countLcMsgNum')).data
  const list = async (condition: Partial<LcMsgCondition>): Promise<LcMsg[]> =>
    (await cloud('/lht/websiteMsg/pageLcMsgs', {
      pageSize: 1000,
      condition: { type: 'ORDER', dateType: 'SIX_MONTH', ...condition },
    })).data.records

  const [recent, older] = [await list({}), await list({ dateType: 'ALL' })]
  // A set drops duplicates, so equal sizes prove that no message is in both lists: ALL gives what
  // SIX_MONTH leaves out, not both together.
  expect(new Set([...recent, ...older].map(({ msgId }) => msgId)).size).toBe(recent.length + older.length)
  expect(older.length).toBeGreaterThan(0)
  // Both lists run newest first, so the newest of the older messages must come before the last of
  // the recent ones.
  expect(older[0]!.createTime < recent.at(-1)!.createTime).toBe(true)

  const before = await unread(cloud)
  expect(before).toEqual(await unread(twoorgs))
  const news = recent.find(({ isRead }) => isRead === 'N')!
  await cloud(`/lht/websiteMsg/lcMsgIsRead?msgId=${encodeURIComponent(news.msgId)}`)
  expect((await unread(cloud)).ORDER).toBe(before.ORDER! - 1)
  const pushed = (await list({ transactionType: 'SALES_ORDER' })).find(({ isRead }) => isRead === 'N')!
  await cloud(`/lht/websiteMsg/pushIsRead?transactionId=${pushed.transactionId}`)
  expect((await list({})).find(({ msgId }) => msgId === pushed.msgId)?.isRead).toBe('Y')
  await cloud('/lht/websiteMsg/lcMsgIsRead?type=ALL')
  expect(await unread(cloud)).toEqual({ ORDER: 0, LC_INQUIRE_PRICE: 0 })
  expect(await unread(twoorgs)).toEqual(before)
})
