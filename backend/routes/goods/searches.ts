/*
 * Keeps a search history per login, with a second one for the zone. Every route works out the key
 * from the login and the scope, reads the list under it and, when something changes, writes the
 * whole new list back through keep. The newest search stands first, and the length is limited at
 * that one place.
 */
import type { Context } from 'hono'
import type { SearchHistoryEntry } from '../../../src/records/goods/goods-search.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import { randomUUID } from 'node:crypto'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { searches as histories } from '../../world/people/searches.ts'

/** What each user has searched for; searches in the cloud-procurement zone are kept apart. */
export const searches = family()

interface Scope { isLcApp?: string }

/**
 * Without a scope from the body, isLcApp is read from the query string, which serves the routes
 * that have no scope in their body. Reading and writing must get the same scope, or one history
 * would overwrite the other.
 */
const ownKey = (c: Context<Env>, { isLcApp }: Scope = c.req.query()) => `${caller(c).account.loginId}${isLcApp === 'Y' ? ' zone' : ''}`

const own = (c: Context<Env>, scope?: Scope) => c.get('world').of(histories).get(ownKey(c, scope)) ?? []

const keep = (c: Context<Env>, entries: SearchHistoryEntry[], scope?: Scope) => {
  // New entries stand in front, so the cut at 50 drops the oldest.
  c.get('world').of(histories).set(ownKey(c, scope), entries.slice(0, 50))
  return ok()
}

/** A repeated search moves to the front. */
function remember(
  entries: SearchHistoryEntry[],
  { searchFiled = '', searchKey = '', searchLabel = '', searchValue = '' }: Partial<SearchHistoryEntry>,
) {
  if (!searchFiled && !searchKey) return entries
  // Two searches are the same when both searchFiled and searchValue agree; a differing label or
  // key does not keep the old one.
  const others = entries.filter(entry => entry.searchFiled !== searchFiled || entry.searchValue !== searchValue)
  return [{ userProductHistoryId: randomUUID(), searchFiled, searchKey, searchLabel, searchValue }, ...others]
}

searches.post('/userProductHistory/pageUserProductHistory', async (c) => {
  const query = await bodyOf<PageQuery<Scope>>(c)
  return ok(pageOf(own(c, query.condition), query))
})

searches.post('/userProductHistory/addUserProductHistory', async (c) => {
  const search = await bodyOf<SearchHistoryEntry & Scope>(c)
  return keep(c, remember(own(c, search), search), search)
})

searches.post('/userProductHistory/addBatchUserProductHistory', async (c) => {
  const { saveVo = [] } = await bodyOf<{ saveVo: Partial<SearchHistoryEntry>[] }>(c)
  // Working from the last to the first keeps the order of the batch: A, B added to a history of C
  // gives B, C and then A, B, C.
  return keep(c, saveVo.reduceRight(remember, own(c)))
})

searches.get('/userProductHistory/removeUserProductHistory', c =>
  keep(c, own(c).filter(entry => entry.userProductHistoryId !== c.req.query('userProductHistoryId'))))

searches.get('/userProductHistory/removeAllUserProductHistory', c => keep(c, []))
