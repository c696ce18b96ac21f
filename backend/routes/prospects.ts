/*
 * Pages through the prospects that the calling salesman has in the organisation of his session,
 * searched by a part of the shop's name. Records are built after paging, for the page asked for
 * alone.
 */
import type { PageQuery } from '../../src/records/page.ts'
import { ok, pageOf } from '../answer.ts'
import { bodyOf, caller, family } from '../caller.ts'
import { prospectRecord, prospects as kept } from '../world/customers/prospects.ts'

export const prospects = family()

prospects.post('/lht/talk/findListTalkRecord', async (c) => {
  const query = await bodyOf<PageQuery<{ buyersNm: string }>>(c)
  const { account, session } = caller(c)
  // Spaces around the name are dropped before the comparison.
  const name = query.condition?.buyersNm?.trim() ?? ''
  const own = c.get('world').of(kept).filter(({ salesmanId, orgId, shop }) => salesmanId === account.salesmanId && orgId === session.orgId && shop.buyersNm.includes(name))
  const page = pageOf(own, query)
  return ok({ ...page, records: page.records.map(prospect => prospectRecord(c.get('world'), prospect)) })
})
