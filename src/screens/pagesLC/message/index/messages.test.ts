/*
 * Runs useZoneMessages against a faked server that has fifteen messages for each dateType, in
 * pages of ten and five. All thirty rows are loaded, one is marked as in view, and after
 * refreshInPlace the last row tells which lists kept their length.
 */
import type { PageQuery } from '@/records/app/page'
import type { LcMsg, LcMsgCondition } from '@/records/zone/zone-message'
import { expect, test, vi } from 'vitest'
import { markInView } from '@/core/lists/in-view'
import { useZoneMessages } from './messages'

vi.mock('@/api/zone/zone-messages', () => ({
  pageLcMsgs: async ({ pageNum, condition }: PageQuery<LcMsgCondition>) => {
    const all = Array.from({ length: 15 }, (_, place) => ({ msgId: `${condition?.dateType}${place}` }))
    return { data: { records: all.slice((pageNum - 1) * 10, pageNum * 10), pages: 2 } }
  },
}))

test.each([
  ['older', 29, 'ALL14'],
  ['recent', 0, 'SIX_MONTH9'],
])('who comes back to %s messages finds them, and none is left out above the older ones', async (_, seen, last) => {
  const messages = useZoneMessages({ type: 'ORDER', transactionType: '' })
  await messages.refresh()
  await messages.more()
  await messages.goBack()
  await messages.more()
  // Row 29 is the last older one, so the recent list stays whole. Row 0 is recent, so that list
  // shrinks to its first ten and the older ones disappear until it has ended again.
  const row: LcMsg = messages.rows[seen]!
  const sight = () => row
  markInView(sight, true)
  await messages.refreshInPlace()
  markInView(sight, false)
  expect(messages.rows.at(-1)?.msgId).toBe(last)

  for (let page = 0; page < 4; page++) await messages.more()
  expect(messages.rows).toHaveLength(30)
})
