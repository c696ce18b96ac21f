/*
 * Serves the zone's goods list, the count of a search and the labels to narrow it. All three
 * search for the company of the session with the same kind of condition; the list takes it wrapped
 * with paging, the other two as the body itself.
 */
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { LcProductCondition } from '../../../src/records/zone/zone-goods.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { countZoneGoods, findZoneGoods, zoneLabels } from '../../world/zone/zone-search.ts'

export const zoneGoods = family()

zoneGoods.post('/lc/app/product/pageList', async (c) => {
  const query = await bodyOf<PageQuery<LcProductCondition>>(c)
  // A missing condition becomes an empty one, so the list can be opened without any filter.
  return ok(pageOf(findZoneGoods(c.get('world'), caller(c).session.orgId, query.condition ?? {}), query))
})

zoneGoods.post('/lc/app/product/pageCount', async c =>
  ok(countZoneGoods(c.get('world'), caller(c).session.orgId, await bodyOf<LcProductCondition>(c))))

zoneGoods.post('/lc/app/product/labelQuery', async c =>
  ok(zoneLabels(c.get('world'), caller(c).session.orgId, await bodyOf<LcProductCondition>(c))))
