/*
 * Lists what a promoter has under way: the prospects kept in the world, and the customers for whom
 * an application is stored. The first list is narrowed to the caller's salesman id and the
 * organisation of the session, the second begins with ownCustomers. Both are filtered in full
 * before pageOf cuts them, and just the rows of the page are turned into records.
 */
import type { OpeningCondition } from '../../../src/records/customers/opening-record.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, family, ownCustomers } from '../../caller.ts'
import { customerRecord } from '../../world/customers/customers.ts'
import { applications } from '../../world/customers/applications.ts'
import { prospectRecord, prospects as kept } from '../../world/customers/prospects.ts'

export const prospects = family()

prospects.post('/lht/talk/findListTalkRecord', async (c) => {
  const query = await bodyOf<PageQuery<{ buyersNm: string }>>(c)
  const { account, session } = caller(c)
  // Without a name this is an empty string, which every name includes, so the condition then
  // leaves nothing out.
  const name = query.condition?.buyersNm?.trim() ?? ''
  // The salesman comes from the account but the organisation from the session, so the same
  // salesman sees other prospects in a session of another organisation.
  const own = c.get('world').of(kept).filter(({ salesmanId, orgId, shop }) =>
    salesmanId === account.salesmanId && orgId === session.orgId && shop.buyersNm.includes(name))
  const page = pageOf(own, query)
  return ok({ ...page, records: page.records.map(prospect => prospectRecord(c.get('world'), prospect)) })
})

/** The accounts that the promoter has applied for, the newest first. */
prospects.post('/lht/talk/findListTalkRecordLht', async (c) => {
  const query = await bodyOf<PageQuery<OpeningCondition>>(c)
  // An empty status means any status, as the filter below compares it only when it is filled.
  const { buyersNm = '', approveStat = '' } = query.condition ?? {}
  const sent = c.get('world').of(applications)
  // Customers without a stored application are left out. The reversal relies on ownCustomers
  // giving the oldest first, and it must come before paging, or each page would be turned round by
  // itself. It works on the array that filter has made, so the source keeps its order.
  const found = ownCustomers(c)
    .filter(customer =>
      sent.has(customer.buyersId) && customer.buyersNm.includes(buyersNm.trim()) && (!approveStat || customer.approveStat === approveStat))
    .reverse()
  const page = pageOf(found, query)
  return ok({ ...page, records: page.records.map(customer => customerRecord(c.get('world'), customer)) })
})
