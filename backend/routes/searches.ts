/*
 * Keeps a search history for each login. The routes read the list with own, build a new one and
 * store it with keep, which also gives the answer. New entries go to the front.
 */
import type { Context } from 'hono'
import type { SearchHistoryEntry } from '../../src/records/goods-search.ts'
import type { PageQuery } from '../../src/records/page.ts'
import type { Env } from '../caller.ts'
import { randomUUID } from 'node:crypto'
import { ok, pageOf } from '../answer.ts'
import { bodyOf, caller, family } from '../caller.ts'
import { searches as histories } from '../world/people/searches.ts'

/** What each user has searched for. */
export const searches = family()

const own = (c: Context<Env>) => c.get('world').of(histories).get(caller(c).account.loginId) ?? []

/**
 * Only the first 50 entries are stored, so the oldest drop out.
 */
const keep = (c: Context<Env>, entries: SearchHistoryEntry[]) => {
  c.get('world').of(histories).set(caller(c).account.loginId, entries.slice(0, 50))
  return ok()
}

/** A repeated search moves to the front. */
function remember(entries: SearchHistoryEntry[], { searchFiled = '', searchKey = '', searchLabel = '', searchValue = '' }: Partial<SearchHistoryEntry>) {
  // An entry with neither field nor key leaves the history as it was.
  if (!searchFiled && !searchKey) return entries
  // Two searches are the same if field and value agree; a changed label replaces the old entry.
  const others = entries.filter(entry => entry.searchFiled !== searchFiled || entry.searchValue !== searchValue)
  return [{ userProductHistoryId: randomUUID(), searchFiled, searchKey, searchLabel, searchValue }, ...others]
}

searches.post('/userProductHistory/pageUserProductHistory', async c => ok(pageOf(own(c), await bodyOf<PageQuery>(c))))

searches.post('/userProductHistory/addUserProductHistory', async c => keep(c, remember(own(c), await bodyOf<SearchHistoryEntry>(c))))

searches.post('/userProductHistory/addBatchUserProductHistory', async (c) => {
  const { saveVo = [] } = await bodyOf<{ saveVo: Partial<SearchHistoryEntry>[] }>(c)
  // Working from the right keeps the order sent: A and B added to C give B, C and then A, B, C.
  return keep(c, saveVo.reduceRight(remember, own(c)))
})

// An unknown id removes nothing and still succeeds.
searches.get('/userProductHistory/removeUserProductHistory', c =>
  keep(c, own(c).filter(entry => entry.userProductHistoryId !== c.req.query('userProductHistoryId'))))

searches.get('/userProductHistory/removeAllUserProductHistory', c => keep(c, []))
