/*
 * Serves the zone's goods list: the body gives condition and paging, the session gives the company
 * it is searched for, and a missing condition searches with an empty one.
 */
import type { PageQuery } from '../../src/records/page.ts'
import type { LcProductCondition } from '../../src/records/zone-goods.ts'
import { ok, pageOf } from '../answer.ts'
import { bodyOf, caller, family } from '../caller.ts'
import { findZoneGoods } from '../world/zone/zone-goods.ts'

export const zoneGoods = family()

zoneGoods.post('/lc/app/product/pageList', async (c) => {
  const query = await bodyOf<PageQuery<LcProductCondition>>(c)
  return ok(pageOf(findZoneGoods(c.get('world'), caller(c).session.orgId, query.condition ?? {}), query))
})
